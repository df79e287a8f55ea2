using Framework;
using Game;

namespace Tovel.Game;

/// <summary>Keeps the remote values: installs their defaults, takes over what the operators publish, and tells its listeners.</summary>
public partial class FireBaseSDK
{
    private static readonly int[] usualRecommendRules = [200, 200, 5, 10];
    private static readonly Dictionary<string, object?> remoteConfigDic = [];
    private static Dictionary<string, ConfigValue> cache = [];
    private static Dictionary<string, string>? defaults;
    private static string[]? InternalRecommendConfig;

    /// <summary>Raised at the end of each application of values, before the event of <see cref="ConfigMgr"/>.</summary>
    public static event Action? onRemoteConfigActivated;

    public static IRemoteConfig RemoteConfig { get; set; } = null!;

    public static ICloudApp Cloud { get; set; } = null!;

    public static IReadOnlyDictionary<string, string> defaultDic => defaults ??= RemoteValues.Read(Catalog.Text("remote-defaults.json"));

    /// <summary>Typed records by their type, and the rows of lists by the type of a row.</summary>
    public static Dictionary<Type, object?> configDic { get; } = [];

    /// <summary>For each replaced level of the main line, by its number, the version of its file.</summary>
    public static Dictionary<string, int> LevelVersionDic { get; private set; } = [];

    public static Dictionary<string, int> LogicLevelVersionDic { get; private set; } = [];

    public static string? msgToken { get; private set; }

    /// <summary>Lets a development build send analytics events.</summary>
    public static BoolPrefData ForceReportFirebase => field ??= new BoolPrefData("ForceReportFirebase", false);

    public static bool IngameRewardVideo_WatchMore_IsOpen => GetRemoteConfigSwitch(nameof(IngameRewardVideo_WatchMore_IsOpen));

    public static bool IngameRewardVideo_SkipPopUp_IsOpen => GetRemoteConfigSwitch(nameof(IngameRewardVideo_SkipPopUp_IsOpen));

    public static bool IngameRewardVideo_EveryLevelSecondTimeRewardVideoPopUP_IsOpen =>
        GetRemoteConfigSwitch(nameof(IngameRewardVideo_EveryLevelSecondTimeRewardVideoPopUP_IsOpen));

    public static int IngameRewardVideo_WatchMore_IconCount => NumberOr(nameof(IngameRewardVideo_WatchMore_IconCount), 20);

    public static int IngameRewardVideo_WatchMore_Count => NumberOr(nameof(IngameRewardVideo_WatchMore_Count), 2);

    public static void Start()
    {
        Cloud.TokenReceived += token =>
        {
            msgToken = token;
            Log.Info("A token for push messages has arrived.");
        };
        Cloud.MessageReceived += message => Log.Info($"Push message: {message}");
        Register().Forget();
    }

    /// <summary>Ends once the defaults can be read; the published values follow later.</summary>
    public static async Task SetDefault()
    {
        await RemoteConfig.SetDefaults(defaultDic);
        ChangeConfig(online: false);
        Fetch().Forget();
    }

    /// <summary>For a start that goes on without the service: the built-in values hold until it answers.</summary>
    public static void FallBackOnDefaults()
    {
        if (cache.Count == 0)
            cache = defaultDic.ToDictionary(entry => entry.Key, entry => new ConfigValue(entry.Value));
    }

    /// <summary>Takes over the service's active values. A value or a listener that fails holds up no other.</summary>
    public static void ChangeConfig(bool online)
    {
        cache = RemoteConfig.AllValues.ToDictionary(entry => entry.Key, entry => Usable(entry.Key, entry.Value));
        waterfallDic.Clear();
        InternalRecommendConfig = null;

        ApplyAdPlaces();
        Apply<PiggyBankConfig>("PiggyBankConfig", record => configDic[typeof(PiggyBankConfig)] = record);
        Apply<LogicPuzzleConfig>("LogicPuzzleConfig", record => configDic[typeof(LogicPuzzleConfig)] = record,
            whenNull: () => configDic[typeof(LogicPuzzleConfig)] = null);
        Apply<List<LevelUnlockConfig>>("LogicPuzzleUnlockLevelConfig", rows => configDic[typeof(LevelUnlockConfig)] = rows);
        ApplyVersions("LogicLevelVersion", versions => LogicLevelVersionDic = versions);
        ApplyVersions("ActivityLogicLevelVersionNew", versions => ConfigMgr.ActivityLogicLevelVersionDic = versions);
        ApplyVersions("LevelVersion", versions => LevelVersionDic = versions);

        foreach (var (key, value) in cache)
            Log.Info($"FireBaseSDK {(online ? "online" : "local")} key=={key},val=={value.Text}");
        Log.Guard(MarketingActivityControl.LoadConfig);
        Tell(onRemoteConfigActivated);
        Tell(ConfigMgr.onRemoteConfigActivated);
    }

    public static ConfigValue GetConfig(string configKey) => cache.GetValueOrDefault(configKey);

    /// <summary>The text of a key; empty for one that nobody knows.</summary>
    public static string GetString(string key) => GetConfig(key).Text ?? "";

    public static bool GetRemoteConfigSwitch(string key) => GetConfig(key).BooleanValue;

    /// <summary>One of the four numbers that pace the promotion of other games.</summary>
    public static int GetInternalRecommendConfig(int index)
    {
        InternalRecommendConfig ??= GetString("InternalRecommend").Split(',');
        return int.TryParse(InternalRecommendConfig.ElementAtOrDefault(index), out var number) ? number : usualRecommendRules[index];
    }

    public static T? Get<T>() where T : class => configDic.GetValueOrDefault(typeof(T)) as T;

    /// <summary>The record in a key's JSON text. The first one read is kept for the whole run.</summary>
    public static T? GetRemoteConfig<T>(string key) where T : class
    {
        if (!remoteConfigDic.TryGetValue(key, out var record) && GetString(key) is { Length: > 0 } text)
            remoteConfigDic[key] = record = Json.Read<T>(text, anyCase: true);
        return record as T;
    }

    public static int NumberOr(string key, int fallback) => int.TryParse(GetString(key), out var number) ? number : fallback;

    private static async Task Register()
    {
        if (!await Cloud.CheckDependencies())
        {
            Log.Warning("This device lacks what the cloud's services need.");
            return;
        }

        Cloud.CollectsEvents = PlatformUtil.GetAppIsRelease() || ForceReportFirebase.Value;
        RemoteConfig.Updated += () => ApplyAfter(RemoteConfig.Activate).Forget();
        try
        {
            var id = await Cloud.GetInstallationId();
            Log.Info($"Installation id: {id}");
            Cloud.LogEvent("FirebaseInstallID_QX", new Dictionary<string, object> { ["ID"] = id });
        }
        catch (Exception e)
        {
            Log.Info($"No installation id: {e.Message}");
        }
    }

    private static async Task Fetch()
    {
        var settings = RemoteConfig.Settings;
        var release = PlatformUtil.GetAppIsRelease(ignoreForce: true);
        await RemoteConfig.SetSettings(release ? settings : settings with { MinimumInterval = TimeSpan.Zero });
        await ApplyAfter(RemoteConfig.FetchAndActivate);
    }

    private static async Task ApplyAfter(Func<Task<bool>> activation)
    {
        try
        {
            await activation();
        }
        catch (Exception e)
        {
            Log.Info($"The remote values stay as they are: {e.Message}");
            return;
        }
        ChangeConfig(online: true);
    }

    // A slip of the operators' hand must not fail every screen that reads the value, nor end a running event.
    private static ConfigValue Usable(string key, ConfigValue value)
    {
        if (!value.Fetched || !defaultDic.TryGetValue(key, out var usual) || value.IsOfKind(usual))
            return value;
        Log.Warning($"The remote value {key} is not of its default's kind, and is passed over.");
        return cache.TryGetValue(key, out var inForce) ? inForce : new ConfigValue(usual);
    }

    private static void Apply<T>(string key, Action<T> keep, Action? whenNull = null) where T : class
    {
        var text = RemoteConfig.GetValue(key).StringValue;
        if (string.IsNullOrWhiteSpace(text))
            return;

        try
        {
            if (Json.Read<T>(text, anyCase: true) is { } record)
                keep(record);
            else
                whenNull?.Invoke();
        }
        catch (Exception e)
        {
            Log.Warning($"The remote value {key} can't be read and is passed over: {e.Message}");
        }
    }

    private static void ApplyVersions(string key, Action<Dictionary<string, int>> keep) => Apply(key, keep, whenNull: () => keep([]));

    private static void Tell(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Log.Guard(listener);
    }
}
