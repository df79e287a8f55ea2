using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The one door for questions about the main line: its levels, worlds and chapter chests.</summary>
public sealed class ClassicGameSystem : ISystem
{
    private SubwordRewardTable? _subWorldRewardTable;

    public IntSyncField currentLevel => Player.ClassicLevel;
    public ClassicUpgradeLevelSystem upgradeSys => AppEngine.SSystemManager.GetSystem<ClassicUpgradeLevelSystem>();
    public ClassicCrossLevelSystem crossSys => AppEngine.SSystemManager.GetSystem<ClassicCrossLevelSystem>();

    private static bool PlaysCrosswords => Player.IsDTC;
    private static ClassicLevelSystem OlderLevels => AppEngine.SSystemManager.GetSystem<ClassicLevelSystem>();

    /// <summary>The main line is played on the plain board.</summary>
    public bool IsPlain => !PlaysCrosswords && OlderLevels.IsOpen;

    private IEnumerable<SubwordRewardTable_Data> Chests => _subWorldRewardTable?.dataList ?? [];

    public ClassicGameSystem() => SoundManager.MusicHere = () => GetCurClassicWorld()?.BGMusic;

    public override void InitSystem()
    {
        _subWorldRewardTable = PreLoadManager.GetPreLoadConfig<SubwordRewardTable>("SubwordRewardTable_Table.asset");
        OnCompleted();
    }

    public void LoadClassicLevel(int level, Action<bool>? callback)
    {
        if (PlaysCrosswords) crossSys.LoadLevel(level, callback);
        else if (IsPlain) OlderLevels.LoadLevel(level, callback);
        else upgradeSys.LoadLevel(level, callback);
    }

    /// <summary>The content id of a level that has been loaded.</summary>
    public int? GetLevelID(int level) => PlaysCrosswords ? crossSys.GetLevel(level)?.ID : GetClassicLevel(level)?.ID ?? upgradeSys.GetLevel(level)?.ID;

    public bool IsHardLevel(int level) => upgradeSys.IsHardLevel(level);

    public string GetAbTestSpecialId() => upgradeSys.GetWorldConfigVersionName();

    public Task<ClassicWorldContainer?> GetClassicWorldContainer() => upgradeSys.GetClassicWorldContainer();

    public ClassicWorldEntity? GetClassicWorld(int level) => upgradeSys.GetWorld(level);

    public ClassicWorldEntity? GetCurClassicWorld() => GetClassicWorld(currentLevel.Value);

    public ClassicSubWorldEntity? GetClassicSubWorld(int level) => crossSys.ClassicCrossEnable ? crossSys.GetSubWorld(level) : null;

    public ClassicSubWorldEntity? GetCurClassicSubWorld() => GetClassicSubWorld(currentLevel.Value);

    public ClassicPackage? GetClassicPackage(int level) => PlaysCrosswords ? crossSys.GetPackage(level) : upgradeSys.GetPackage(level);

    public ClassicPackage? GetCurClassicPackage() => GetClassicPackage(currentLevel.Value);

    public List<LocalKnowledgeCard> GetOwnCards() => crossSys.ClassicCrossEnable ? crossSys.GetOwnCards() : [];

    /// <summary>Null while the plain board is closed: no other level is kept in the older format.</summary>
    public ClassicLevelEntity? GetClassicLevel(int level) => IsPlain ? OlderLevels.GetLevel(level) : null;

    public ClassicLevelEntity? GetCurClassicLevel() => GetClassicLevel(currentLevel.Value);

    /// <summary>The chest at the end of the chapter that a level belongs to.</summary>
    public SubwordRewardTable_Data? GetSubWorldRewardData(int level) => Chests.FirstOrDefault(chest => chest.LevelIndex >= level);

    public string GetSubWorldRewardId(int level) => GetSubWorldRewardData(level)?.RewardId ?? "1";

    public int GetNextRewardLevel(int level) => GetSubWorldRewardData(level)?.LevelIndex ?? 0;

    /// <summary>At a chest's own level, a bar that runs up is full; one that stands still has already begun the next chapter.</summary>
    public void GetSubWorldBoxProgress(int level, out int current, out int total, bool useAni)
    {
        (current, total) = (0, 0);
        int previous = 0;
        foreach (int next in Chests.Select(chest => chest.LevelIndex))
        {
            if (useAni ? previous < level && level <= next : previous <= level && level < next)
            {
                (current, total) = (level - previous, next - previous);
                return;
            }
            previous = next;
        }
    }
}
