using System.Text.Json;

namespace Scripts_Game.Managers;

/// <summary>Owns the worlds and levels of the main line, and loads a level from the first source that has a sound one.</summary>
public sealed class ClassicUpgradeLevelSystem : ISystem
{
    public const int LastLevel = 13165;
    private const float WorldPollSeconds = 0.2f;
    private static readonly Version FirstWithoutWordTest = new(4, 2, 2);

    /// <summary>Levels that are ready to be played, pictures and all.</summary>
    public readonly Dictionary<int, ClassicUpgradeLevel> classicLevelCache = [];

    private (int Number, ClassicUpgradeLevel? Level) opening;

    public readonly List<string> abList = ["A", "B"];

    private readonly Dictionary<int, ClassicWorldEntity?> classicWorldCache = [];
    private readonly Dictionary<int, ClassicSubWorldEntity?> classicSubworldCache = [];
    private readonly Dictionary<int, ClassicPackage?> classicPackageCache = [];
    private ClassicWorldContainer? _onlineClassicWorldContainer;
    private string hardLevelList = ";";
    private bool worldLoadEnded;

    public bool ClassicUpgradeEnable => true;
    public string LevelGroup => "A";

    public static string GetLevelFile(int level) => $"MainLevel_{level}.txt";

    public override void InitSystem()
    {
        // From its first use on, the tuning listens for new remote values, and then empties the caches of levels.
        _ = LevelOptConfig.Config;
        var player = Player;
        if (BeganBeforeWordTest(player.AppVersionQueue.Value)) player.ClassicUpgradeWordAB.Value = abList[0];
        LoadWorldConfig(() =>
        {
            Log.Guard(LevelFetcher.Fetch5Levels);
            OnCompleted();
        });
    }

    public void LoadWorldConfig(Action? callback = null) => LoadWorlds(callback).Forget();

    /// <summary>Waits for the worlds; null when their load has ended without any.</summary>
    public async Task<ClassicWorldContainer?> GetClassicWorldContainer()
    {
        while (_onlineClassicWorldContainer == null && !worldLoadEnded) await Clock.Delay(WorldPollSeconds);
        return _onlineClassicWorldContainer;
    }

    public string GetWorldConfigVersionName() => _onlineClassicWorldContainer?.ABTestBISymbel ?? "unknown";

    public bool IsHardLevel(int level) => hardLevelList.Contains($";{level};");

    public ClassicWorldEntity? GetWorld(int level)
    {
        if (classicWorldCache.TryGetValue(level, out var known)) return known;
        var worlds = _onlineClassicWorldContainer?.dataList;
        return worlds?.Find(world => world.ContainLevel(level)) ?? worlds?.Find(world => world.IsOpenEnded);
    }

    public ClassicPackage? GetPackage(int level)
    {
        if (classicPackageCache.TryGetValue(level, out var known)) return known;
        return _onlineClassicWorldContainer?.dataList
            .SelectMany(world => world.SubWorldList)
            .SelectMany(subWorld => subWorld.Packages)
            .FirstOrDefault(package => package.ContainsLevel(level));
    }

    /// <summary>Answers once; after true, <see cref="GetLevel"/> has the level. The next level is loaded in the background.</summary>
    public void LoadLevel(int level, Action<bool>? callback)
    {
        LevelFetcher.Fetch5Levels();
        LoadOnlineLevel(level, loaded =>
        {
            if (loaded) opening = (level, classicLevelCache[level]);
            callback?.Invoke(loaded);
        }).Forget();
        LoadOnlineLevel(level + 1, null).Forget();
    }

    public ClassicUpgradeLevel? GetLevel(int level) => classicLevelCache.GetValueOrDefault(level);

    /// <summary>The level that was loaded to be played, also when new remote values have emptied the memory since.</summary>
    public ClassicUpgradeLevel? GetLevelToOpen(int level) => GetLevel(level) ?? (opening.Number == level ? opening.Level : null);

    /// <summary>The level from memory, or else its copy on the device. A copy that can't be played is dropped.</summary>
    public ClassicUpgradeLevel? GetCachedLevel(int level)
    {
        if (classicLevelCache.TryGetValue(level, out var ready)) return ready;
        string key = GetLevelFile(level);
        if (!Store.Has(key)) return null;
        var stored = Playable($"The stored {key}", () => Json.Read<ClassicUpgradeLevel>(Store.GetText(key), anyCase: true));
        if (stored == null) Store.Delete(key);
        return stored;
    }

    public void SaveLevel(int level, ClassicUpgradeLevel record) => Store.SetText(GetLevelFile(level), Json.Write(record));

    public void DeleteCachedLevel(int level) => Store.Delete(GetLevelFile(level));

    /// <summary>Whether the first version in a history such as "00|4.1.0|4.6.0" is older than the word test.</summary>
    public static bool BeganBeforeWordTest(string? history)
    {
        string[] first = (history ?? "").Replace("00|", "").Split('|')[0].Split('.');
        return first.Length >= 3 && Version.TryParse(string.Join('.', first[..3]), out var version) && version < FirstWithoutWordTest;
    }

    private async Task LoadWorlds(Action? callback)
    {
        try
        {
            string? worlds = await ResourceManager.LoadAsync<string>($"World{Const.Platform}{LevelGroup}.txt", false);
            string? hardLevels = await ResourceManager.LoadAsync<string>($"{Const.Platform}HardLevel.txt", false);
            if (worlds == null || hardLevels == null) return;
            var container = await Work.Run(() => ReadWorlds(worlds));
            hardLevelList = ";" + hardLevels;
            _onlineClassicWorldContainer = container;
        }
        finally
        {
            worldLoadEnded = true;
            callback?.Invoke();
        }
    }

    private static ClassicWorldContainer ReadWorlds(string text)
    {
        var container = Json.Read<ClassicWorldContainer>(text, anyCase: true) ?? throw new JsonException("The list of worlds is empty.");
        container.Load();
        return container;
    }

    private async Task LoadOnlineLevel(int level, Action<bool>? callback)
    {
        bool loaded = false;
        try
        {
            loaded = level <= LastLevel && (classicLevelCache.ContainsKey(level) || await Prepare(level));
        }
        finally
        {
            callback?.Invoke(loaded);
        }
    }

    private async Task<bool> Prepare(int level)
    {
        if (!classicWorldCache.ContainsKey(level))
        {
            if (await GetClassicWorldContainer() is not { } worlds) return false;
            worlds.GetLevelInfo(level, out var world, out var subWorld, out var package);
            classicWorldCache[level] = world;
            classicSubworldCache[level] = subWorld;
            classicPackageCache[level] = package;
        }

        var record = GetCachedLevel(level)
            ?? Playable($"The downloaded level {level}", () => LevelFetcher.GetCachedLevel(level))
            ?? await ReadPackaged(level);
        if (record == null) return false;

        SaveLevel(level, record);
        await record.LoadLocalRes();
        var pictures = new TaskCompletionSource<bool>();
        record.LoadWebRes(pictures.SetResult);
        if (!await pictures.Task)
        {
            Log.Error($"{level}关图片或URL不存在");
            return false;
        }
        classicLevelCache[level] = record;
        return true;
    }

    private static async Task<ClassicUpgradeLevel?> ReadPackaged(int level)
    {
        // The second set holds only the levels that differ, so that its switch can never leave the player without one.
        string file = GetLevelFile(level);
        string name = (LevelOptConfig.Config.OpenNewLevel && ResourceManager.IsExists("B/" + file) ? "B/" : "A/") + file;
        string? text = await ResourceManager.LoadAsync<string>(name, persistent: true);
        if (text == null) return null;
        Catalog.Release(name);
        return Playable(name, () => Json.Read<ClassicUpgradeLevel>(text, anyCase: true));
    }

    private static ClassicUpgradeLevel? Playable(string source, Func<ClassicUpgradeLevel?> read)
    {
        string fault;
        try
        {
            var record = read();
            if (record?.FindFault() is not { } found) return record;
            fault = found;
        }
        catch (JsonException e)
        {
            fault = e.Message;
        }
        Log.Warning($"{source} is not used: {fault}");
        return null;
    }
}
