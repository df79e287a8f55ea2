using static Tovel.Game.ProfileShortcuts;

namespace Scripts_Game.Managers;

/// <summary>The looks of the boards: which there are, which the player owns, and which the next board is built from.</summary>
public sealed class GameSkinSystem : ISystem
{
    public static readonly string[] DefaultOwendSkins = ["1", "3"];

    private GameSkinConfig? _gameSkinConfig;

    public List<GameSkinConfig_Data>? AllSkins => _gameSkinConfig?.dataList;

    public GameSkinConfig_Data CurSkin => GetSkin(Player.CurSkinID.Value);

    public override void InitSystem()
    {
        _gameSkinConfig = PreLoadManager.GetPreLoadConfig<GameSkinConfig>("GameSkinConfig_config.asset");
        foreach (var id in DefaultOwendSkins.Where(id => !IsSkinOwned(id)))
            Player.OwnSkinIDs.AppendValue(id);
        base.InitSystem();
    }

    public bool IsSkinOwned(string? id) => Player.OwnSkinIDs.StrArray.Contains(id);

    public List<GameSkinConfig_Data> GetVisibleSkins() => AllSkins?.FindAll(row => IsSkinOwned(row.ID)) ?? [];

    /// <summary>The first skin stands in for an unknown one, so that a board always gets its templates.</summary>
    public GameSkinConfig_Data GetSkin(string? id)
    {
        if (AllSkins?.Find(row => row.ID == id) is { } skin)
            return skin;
        CrashReporter.Log("GetSkin error id==" + id);
        return AllSkins?.FirstOrDefault() ?? throw new InvalidOperationException("The sheet of skins is missing or empty.");
    }

    /// <summary>The caller makes sure that the player owns it.</summary>
    public void ApplySkin(string ID) => Player.CurSkinID.Value = ID;

    public void GotSkin(string id, RewardLocation rewardLocation)
    {
        if (!IsSkinOwned(id))
            Decorations.Grant(DecorationType.skin, InventoryType.Skin, id, rewardLocation);
    }
}
