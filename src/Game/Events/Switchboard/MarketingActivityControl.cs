using System.Diagnostics.CodeAnalysis;
using Framework;

namespace Tovel.Game;

/// <summary>Says which seasonal event runs and which of its features are open, and announces each new event once.</summary>
public static class MarketingActivityControl
{
    public const EItemType CurrentActivityCoinType = EItemType.CoinSummer2026;
    public const InventoryType CurrentInventoryType = InventoryType.CoinSummer2026;
    public const string ActivityBgm = "BGM_Summer2025SignIn.mp3";
    public const TileGameSkin CurrentTileGameSkin = TileGameSkin.Summer_2026;
    public const string SnakeChain_Report_Prefix = "SnakeChain_Summer2026";

    public const string MarketingActivityConfigDefault = """
        {
            "Id": 1,
            "IsOpen": false,
            "StartTime": "2026/6/01 00:00:00",
            "EndTime": "2026/07/01 00:00:00",
            "EventName": "Summer2026",
            "IsTaskOpen": "true",
        }
        """;

    public static readonly StringPrefData SavedEventName = new("LocalData.CurrentEventName");
    public static readonly DatePrefData SavedStartTime = new("LocalData.MarketingActivity.SavedStartTime", DateTime.MaxValue);
    public static readonly DatePrefData SavedEndTime = new("LocalData.MarketingActivity.SavedEndTime", DateTime.MinValue);
    public static readonly BoolPrefData Reset5thSnakeChain = new("LocalData.MarketingActivity.Reset5thSnakeChain");

    /// <summary>The event after the published one, which the calendar of the year names beside it.</summary>
    private const string NextKey = "Next" + ConfigMgr.MarketingActivityConfig;

    private static MarketingActivityConfig? currentConfig;
    private static MarketingActivityConfig? nextConfig;
    private static MarketingActivityManagerBase? instance;

    public static event Action<MarketingActivityConfig>? OnNewActivityStartEvent;

    public static event Action<MarketingActivityConfig>? OnConfigChangeEvent;

    /// <summary>The home screen is entered while the event is open.</summary>
    public static event Action? OnHomeEvent;

    public static MarketingActivityConfig CurrentConfig
    {
        get
        {
            if (currentConfig == null)
                LoadConfig();
            return currentConfig;
        }
    }

    /// <summary>The heading of a reward: "Summer Reward".</summary>
    public static string ActivityRewardTitle => EventLooks.Current.Short + " Reward";

    /// <summary>The rules of the last event that has begun; they stay when it is over.</summary>
    public static MarketingActivityManagerBase Instance
    {
        get
        {
            if (instance == null)
                LoadConfig();
            return instance!;
        }
    }

    /// <summary>The event that runs, if this version has it.</summary>
    public static MarketingActivityConfig? Running =>
        IsOpen() && CurrentConfig.EventName == SavedEventName.Value && EventLooks.Of(CurrentConfig.EventName) != null ? CurrentConfig : null;

    /// <summary>The event that is still to come, if it is known and this version has it.</summary>
    public static MarketingActivityConfig? NextConfig => new[] { CurrentConfig, nextConfig }
        .FirstOrDefault(config => config is { IsOpen: true } && config.StartTime > DateMgr.Now && EventLooks.Of(config.EventName) != null);

    public static MarketingActivityEnums CurrentEventName => Instance.EventName;

    public static bool IsOpen() => CurrentConfig is { IsOpen: true } config && config.StartTime < DateMgr.Now && DateMgr.Now < config.EndTime;

    public static bool IsSystemOpen(MarketingRelativeSystem sys) => IsOpen() && Instance.IsSystemOpen(sys);

    public static bool IsSystemLevelReady(MarketingRelativeSystem sys) => Instance.IsSystemLevelReady(sys);

    public static bool IsSystemOpenAndLevelReady(MarketingRelativeSystem sys) => IsSystemOpen(sys) && IsSystemLevelReady(sys);

    /// <summary>The event's end in Unix seconds, for a countdown.</summary>
    public static long EndTimeStamp => StampOf(CurrentConfig.EndTime);

    /// <summary>A moment on the player's wall clock, as the events' times are, in Unix seconds.</summary>
    public static long StampOf(DateTime time) => DateMgr.OffsetUtcNow.ToUnixTimeSeconds() + (long)(time - DateMgr.Now).TotalSeconds;

    public static int SystemOpenLevel(MarketingRelativeSystem sys) => Instance.SystemOpenLevel(sys);

    /// <summary>An event that was announced begins with its day, also when no new values come then.</summary>
    public static void NoticeBeginning()
    {
        if (IsOpen() && CurrentConfig.EventName != SavedEventName.Value)
            LoadConfig();
    }

    public static void EnterHome()
    {
        NoticeBeginning();
        if (IsOpen())
            OnHomeEvent?.Invoke();
    }

    /// <summary>Takes the event from the remote values. One that can't be read leaves all as it is.</summary>
    [MemberNotNull(nameof(currentConfig))]
    public static void LoadConfig()
    {
        nextConfig = ReadPublished(NextKey);
        var published = ReadPublished(ConfigMgr.MarketingActivityConfig);
        if (published == null && currentConfig != null)
            return;

        var config = currentConfig = published ?? Json.Read<MarketingActivityConfig>(MarketingActivityConfigDefault)!;
        bool begins = config.EventName != SavedEventName.Value && IsOpen();
        if (begins)
        {
            SavedEventName.Value = config.EventName;
            SavedStartTime.Value = config.StartTime;
            SavedEndTime.Value = config.EndTime;
        }
        instance = CreateInstance(config);
        EventLooks.Current.Wear();
        if (begins)
            OnNewActivityStartEvent?.Invoke(config);
        OnConfigChangeEvent?.Invoke(config);
    }

    private static MarketingActivityConfig? ReadPublished(string key)
    {
        var text = FireBaseSDK.GetString(key);
        if (Json.TryRead(text == "" ? MarketingActivityConfigDefault : text, out MarketingActivityConfig? config, anyCase: true))
            return config;
        Log.Warning($"The remote value {key} can't be read and is passed over.");
        return null;
    }

    // By the saved name: an event that is only announced must not take over from the last one.
    private static MarketingActivityManagerBase CreateInstance(MarketingActivityConfig config) => SavedEventName.Value switch
    {
        "ThreeYearActivity" => new ThreeYearActivityManager(),
        "Christmas2025" => new ChristmasActivityManager(config),
        "Spring2026" => new SpringActivityMgr(config),
        "Summer2026" => new SummerActivityMgr(config),
        "Anniv5thActivity" => new Anniv5thActivityMgr(),
        _ => new NullMarketingActivityManager(),
    };
}
