namespace Framework;

/// <summary>The one door to the packaged lists and the remote values, with the answers that several features derive from them.</summary>
public static class ConfigMgr
{
    public const string TriviaConfigRemoteConfigKey = "WordTriviaConfig";
    public const string TriviaTimeControlConfigRemoteConfigKey = "WordTriviaTimeControlConfig";
    public const string MarketingActivityConfig = "MarketingActivityConfig";
    public const string ChannelKeywordConfig = "ChannelKeywordConfig";
    public const string HighEcpmValue = "HighEcpmValue";
    public const string ClassicLevel_FirebaseReport_WordStatus = "ClassicLevel_FirebaseReport_WordStatus";
    public const string AdsWaterfallConfig = "Ads_Waterfall_Config";
    public const string AdRequestInfoLogEnable = "AdRequestInfoLogEnable";
    public const string IsAllowedRate = "IsAllowedRate";
    public const string RateBeginLevel = "RateBeginLevel";
    public const string EarlyStageItemConsume24h = "EarlyStageItemConsume24h";
    public const string EarlyStageCoinConsume24h = "EarlyStageCoinConsume24h";
    public const string EarlyStageInterstitial24h = "EarlyStageInterstitial24h";
    public const string EarlyStageRewardtimes24h = "EarlyStageRewardtimes24h";
    public const string EarlyStagePassCoin24h = "EarlyStagePassCoin24h";
    public const string EarlyStagePassItem24h = "EarlyStagePassItem24h";
    public const string EarlyStagePassInterstitial24h = "EarlyStagePassInterstitial24h";
    public const string EarlyStagePassRewardtimes24h = "EarlyStagePassRewardtimes24h";

    private const string AnySource = "default";

    public static readonly Dictionary<string, ReportMgr.EarlyStageEventConfig> EarlyStageEventConfigs = [];

    /// <summary>Called each time that remote values have been applied.</summary>
    public static Action? onRemoteConfigActivated = RefreshEarlyStageEventConfigs;

    // Ranges instead of single levels, so that a published "1-999999999" costs nothing.
    private static readonly List<(int First, int Last)> cfwSet = [];
    private static UserGroupConfig? cachedUserGroupConfig;
    private static int[]? rateConfig;

    public static Dictionary<Type, object?> configDic => FireBaseSDK.configDic;

    public static Dictionary<string, int> LogicLevelVersionDic => FireBaseSDK.LogicLevelVersionDic;

    public static Dictionary<string, int> ActivityLogicLevelVersionDic { get; internal set; } = [];

    public static UserGroupConfig? CurUserGroupConfig
    {
        get
        {
            var group = DataMgr.UserGroup;
            if (cachedUserGroupConfig?.ID != group)
                cachedUserGroupConfig = LoadFromJson<UserGroupConfig>(PackagedLists.UserGroups)?.Find(row => row.ID == group);
            return cachedUserGroupConfig;
        }
    }

    public static ConfigValue GetConfig(string key) => FireBaseSDK.GetConfig(key);

    public static T? Get<T>() where T : class => FireBaseSDK.Get<T>();

    public static List<T>? GetAll<T>() => configDic.GetValueOrDefault(typeof(T)) as List<T>;

    /// <summary>Loads a list and keeps it for <see cref="GetAll"/>; a missing or broken one is logged and gives null.</summary>
    public static List<T>? LoadFromJson<T>(string fileName) => (List<T>?)Load(fileName, typeof(T));

    /// <summary>Loads the lists of the seasonal events.</summary>
    public static void LoadJson()
    {
        foreach (var (file, row) in PackagedLists.OfEvents)
            Load(file, row);
    }

    public static void RefreshEarlyStageEventConfigs()
    {
        string[] keys =
        [
            EarlyStageItemConsume24h, EarlyStageCoinConsume24h, EarlyStageInterstitial24h, EarlyStageRewardtimes24h,
            EarlyStagePassCoin24h, EarlyStagePassItem24h, EarlyStagePassInterstitial24h, EarlyStagePassRewardtimes24h,
        ];
        foreach (var key in keys)
        {
            var text = FireBaseSDK.RemoteConfig.GetValue(key).Text;
            EarlyStageEventConfigs[key] = Json.TryRead(text, out ReportMgr.EarlyStageEventConfig? published, anyCase: true) ? published : new();
        }
    }

    /// <summary>Whether a level reports how its words were solved. The first value that names a level holds for the run.</summary>
    public static bool IsCFW(int level)
    {
        if (cfwSet.Count == 0)
        {
            foreach (var piece in FireBaseSDK.GetString(ClassicLevel_FirebaseReport_WordStatus).Split(','))
            {
                var ends = piece.Split('-');
                if (ends.Length <= 2 && int.TryParse(ends[0], out var from) && int.TryParse(ends[^1], out var to))
                    cfwSet.Add((Math.Min(from, to), Math.Max(from, to)));
            }
        }
        return cfwSet.Exists(range => range.First <= level && level <= range.Last);
    }

    /// <summary>The levels after which the game may ask for a rating.</summary>
    public static int[] GetRateConfig() =>
        rateConfig ??= [.. GetConfig(RateBeginLevel).StringValue.Split(',').Where(piece => int.TryParse(piece, out _)).Select(int.Parse)];

    /// <summary>The setting that fits best: source and channel, else the source, else the channel, else neither.</summary>
    public static ChannelKeywordConfigItem? GetChannelKeywordConfigItemFor(string? adSource, string? channel)
    {
        if (!Json.TryRead(FireBaseSDK.GetString(ChannelKeywordConfig), out ChannelKeywordConfig? config, anyCase: true))
            return null;
        return Find(adSource, channel) ?? Find(adSource, AnySource) ?? Find(AnySource, channel) ?? Find(AnySource, AnySource);

        ChannelKeywordConfigItem? Find(string? source, string? way) =>
            config.ConfigList?.Find(item => item != null && Same(item.AdSource, source) && Same(item.Channel, way));

        static bool Same(string? one, string? other) => Named(one).Equals(Named(other), StringComparison.OrdinalIgnoreCase);

        static string Named(string? text) => string.IsNullOrEmpty(text) ? AnySource : text;
    }

    public static bool IsHighEcpm(double ecpm) => double.TryParse(FireBaseSDK.GetString(HighEcpmValue), out var high) && ecpm > high;

    /// <summary>Fetches the remote values anew, if that is asked for the source that the player came from.</summary>
    public static void ForceRefreshAndActivateWithCheck(string reason) => RefreshIfAsked().Forget();

    private static async Task RefreshIfAsked()
    {
        try
        {
            if (GetChannelKeywordConfigItemFor(DataMgr.localData.UAAdSource.Value, DataMgr.localData.UAChannel.Value) is { ForceRefresh: true })
                await FireBaseSDK.RemoteConfig.FetchAndActivate();
        }
        catch (Exception e)
        {
            CrashReporter.Log("ForceRefreshAndActivateWithCheck exception." + e);
        }
    }

    private static object? Load(string file, Type row)
    {
        try
        {
            return configDic[row] = ListReader.Load(file, row);
        }
        catch (TableException e)
        {
            Log.Exception(e);
            return null;
        }
    }
}
