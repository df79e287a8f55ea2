/*
 * Counts early spending and ad views under stored keys, and reports an event the first time its
 * target is met inside its time window. A Track call goes through Count, which raises one counter
 * and then runs CheckEarlyStageEvents over the whole event table. That check reads the config, the
 * level and the time since install, then sends the event and sets its flag. The funnel methods
 * stand apart and only forward step numbers to analytics, as the ad segment does with a user
 * property.
 */
namespace Framework;

/// <summary>Sends the features' funnel steps, the once-per-install events of a player's first day, and the ad viewer's segment.</summary>
public static partial class ReportMgr
{
    private const EItemType LogicLife = (EItemType)901, LogicBulb = (EItemType)902;
    private const double LeastEcpm = 0.001;

    /// <summary>
    /// Key serves as config key, event name and tail of the stored flag. Each counter feeds two
    /// rows, and a LevelBound row also waits for the config's level.
    /// </summary>
    private static readonly (string Key, bool LevelBound, Func<EarlyStageEventConfig, bool> Reached)[] earlyStageEvents =
    [
        (ConfigMgr.EarlyStageItemConsume24h, false, EnoughItems),
        (ConfigMgr.EarlyStageCoinConsume24h, false, EnoughCoins),
        (ConfigMgr.EarlyStageInterstitial24h, false, EnoughInterstitials),
        (ConfigMgr.EarlyStageRewardtimes24h, false, EnoughVideos),
        (ConfigMgr.EarlyStagePassCoin24h, true, EnoughCoins),
        (ConfigMgr.EarlyStagePassItem24h, true, EnoughItems),
        (ConfigMgr.EarlyStagePassInterstitial24h, true, EnoughInterstitials),
        (ConfigMgr.EarlyStagePassRewardtimes24h, true, EnoughVideos),
    ];

    /// <summary>
    /// Built on first use. The string is the storage key, so changing it would start the count
    /// again.
    /// </summary>
    private static IntPrefData Items => field ??= new("_earlyStageItemConsumeCount");
    private static IntPrefData Coins => field ??= new("_earlyStageCoinConsumeCount");
    private static IntPrefData Interstitials => field ??= new("_earlyStageInterstitialCount");
    private static IntPrefData Videos => field ??= new("_earlyStageRewardCount");

    public static void EventFunnelEvent(string eventName, int value, int stage = 0) =>
        Analytics.Send("EventFunnel", ("eventname", eventName), ("value", value), ("stage", stage));

    public static void TriviaDailyPanelPopUp() => EventFunnelEvent("TriviaDaily", 1);

    public static void TriviaDailyClickStart() => EventFunnelEvent("TriviaDaily", 2);

    public static void TriviaDailyFail() => EventFunnelEvent("TriviaDaily", 3);

    public static void TriviaDailySuccess() => EventFunnelEvent("TriviaDaily", 4);

    public static void TrivialDailyRetry() => EventFunnelEvent("TriviaDaily", 5);

    public static void ThreeYearEventFunnel(string prefix, int value, int stage) => EventFunnelEvent(prefix, value, stage);

    public static void CelebrationSprint(int value, int stage) => Analytics.Send("CelebrationSprint", ("value", value), ("stage", stage));

    public static void TrackEarlyStageConsume(EItemType itemType, int count)
    {
        // Coins add up by amount. The range compares enum numbers and includes both ends, so a
        // member numbered between Finger and Bulb would count as an item too. Other types are
        // ignored.
        if (itemType == EItemType.Coin)
            Count(Coins, count);
        else if (itemType is (>= EItemType.Finger and <= EItemType.Bulb) or EItemType.Bee or LogicLife or LogicBulb)
            Count(Items, count);
    }

    public static void TrackEarlyStageInterstitial() => Count(Interstitials, 1);

    public static void TrackEarlyStageRewardtimes() => Count(Videos, 1);

    /// <summary>
    /// Can be run at any time, since it only reads the counters. A level-bound event whose count
    /// was met earlier goes out at the first check after the level is reached.
    /// </summary>
    public static void CheckEarlyStageEvents()
    {
        var level = Player.ClassicLevel.Value;
        var minutes = DataMgr.UserInstallTime().TotalMinutes;
        foreach (var (key, levelBound, reached) in earlyStageEvents)
        {
            var flag = "_reported_" + key;
            // A key without a config is passed over without setting its flag, so it can still be
            // reported once a config is there.
            if (PrefUtil.GetBool(flag) || !ConfigMgr.EarlyStageEventConfigs.TryGetValue(key, out var config))
                continue;
            // The limits are inclusive: with a window of 1440, minute 1440.0 still passes and
            // 1440.5 does not; with a target level of 3, level 3 is enough.
            if (!reached(config) || (levelBound && level < config.TargetLevelCount) || minutes > config.WindowMinutes)
                continue;
            ReportEarlyStageEvent(key, config, levelBound ? level : null);
            // Set only after the report returns, so an exception in it leaves the event open for a
            // later check.
            PrefUtil.SetBool(flag, true);
        }
    }

    /// <summary>Tags the player once, by what the first loaded interstitial pays. After a failure, the next load tries again.</summary>
    public static void ApplyUserSegmentFromLoadAndRefresh(double loadEcpm)
    {
        var applied = DataMgr.localData.UvInterSegmentApplied;
        // A load that pays 0.001 or less says nothing about the segment and leaves the tag open
        // for a later one.
        if (applied.Value || loadEcpm <= LeastEcpm)
            return;
        try
        {
            // The property has to be set before the refresh, so that the config is fetched with
            // the segment already in place.
            FireBaseSDK.Cloud.SetUserProperty("uv_inter_high", ConfigMgr.IsHighEcpm(loadEcpm) ? "high_ecpm_value" : "low_ecpm_value");
            ConfigMgr.ForceRefreshAndActivateWithCheck("after setting uv_inter_high");
            applied.Value = true;
        }
        catch (Exception error)
        {
            CrashReporter.Log("ApplyUserSegmentFromLoadAndRefresh exception.");
            CrashReporter.LogException(error);
        }
    }

    private static void Count(IntPrefData counter, int count)
    {
        // The new total is stored before the check reads it: 199 coins plus 1 meets a target of
        // 200 in this same call.
        counter.Value += count;
        Log.Guard(CheckEarlyStageEvents);
    }

    private static void ReportEarlyStageEvent(string key, EarlyStageEventConfig config, int? level)
    {
        (string, object?)[] parameters = [("window_minutes", config.WindowMinutes), ("value", config.Value), ("currency", "USD")];
        // A null level leaves the column out of the event altogether.
        Analytics.Send(key, level == null ? parameters : [.. parameters, ("current_mainlevel_id", level)]);
        // Dropped, not queued, while the social network is not initialised.
        SocialEvents.SendIfReady(key);
        AttributionSdk.Track(AppSettings.EventToken(key));
    }

    private static bool EnoughItems(EarlyStageEventConfig config) => Items.Value >= config.TargetItemCount;

    private static bool EnoughCoins(EarlyStageEventConfig config) => Coins.Value >= config.TargetCoinCount;

    private static bool EnoughInterstitials(EarlyStageEventConfig config) => Interstitials.Value >= config.TargetInterstitialCount;

    private static bool EnoughVideos(EarlyStageEventConfig config) => Videos.Value >= config.TargetRewardCount;
}
