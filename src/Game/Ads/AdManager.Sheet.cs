/*
 * Decides by the ads sheet whether an interstitial, a video or a banner may show, and starts the
 * first two. An interstitial passes IsInterstitialDue, then a second's wait, then
 * ShowInterstitial, which records the times and levels that the next check will read. Videos have
 * a check and a show method that callers use one after the other, as showing doesn't repeat the
 * rules. Both kinds share one map of cool-downs.
 */
namespace Tovel.Game;

// The places whose rules stand in the first row of the ads sheet.
public sealed partial class AdManager
{
    private const int FirstTileLevel = 4;

    /// <summary>
    /// When each location last started an ad. Interstitials use the caller's location and videos
    /// the place's name, so equal spellings would share a cool-down. It lives in memory only and
    /// starts out empty.
    /// </summary>
    private readonly Dictionary<string, DateTime> locationStartTimeMap = [];
    private readonly LevelBands levelBands = new();

    /// <summary>
    /// Null without a config, which the checks here take as no ads at all.
    /// </summary>
    public Ads_Data? ADsConfig => PreLoadManager.GetPreLoadConfig<Ads>("Ads_adsv2.asset")?.dataList.FirstOrDefault();

    /// <summary>True when an interstitial is on its way. The callback always runs: at its end, or with false at once.</summary>
    public bool ShowInterstitialByCondition(InterstitialCallPlace callPlace, Action<bool>? callback, string location)
    {
        if (IsAdOpen && IsInterstitialDue(callPlace, location))
        {
            if (HasInterAd())
            {
                // True is returned before the ad is seen; the callback follows later, through
                // ShowInterstitial.
                HoldScreen(() => ShowInterstitial(callPlace, callback, location));
                return true;
            }
            // Only an ad that was due but not loaded counts as missed, not one that the rules
            // refused.
            levelBands.Missed(Player.ClassicLevel.Value);
        }
        callback?.Invoke(false);
        return false;
    }

    public void StartInterstitialShowCD(string location) => locationStartTimeMap[location] = Clock.Now;

    public bool CanShowRewardVideoOld(RewardVideoCallPlace callPlace, bool checkAdReady, string location)
    {
        if (!IsAdOpen || ADsConfig is not { } sheet)
            return false;
        ResetDay();
        if (callPlace != RewardVideoCallPlace.ElitePre && !IsLocationOutCD(callPlace.ToString(), sheet.rvCD))
            return false;
        // With nothing to show, loading starts in any case. A caller that doesn't insist on a
        // ready ad still gets the answer of the rules below.
        if (GetRewardAdShowType(callPlace) == null)
        {
            LoadRewardVideo();
            if (checkAdReady)
                return false;
        }

        // ShopClose heeds its switch only in Classic mode. Places without a case have already
        // passed all that is asked of them.
        return callPlace switch
        {
            RewardVideoCallPlace.Shop => sheet.spRvSwitch != 0 && ShopOffers(sheet.spRvBeginLevel),
            RewardVideoCallPlace.HomeShopBottom => sheet.homeSpRvSwitch != 0 && ShopOffers(sheet.spRvBeginLevel),
            RewardVideoCallPlace.ShopClose =>
                (sheet.spCloseRvSwitch != 0 || Player.GameMode.Value != (int)GameMode.Classic) && ShopOffers(sheet.spCloseRvBeginLevel),
            RewardVideoCallPlace.SubWorld => sheet.tcRvSwitch != 0,
            RewardVideoCallPlace.Sign or RewardVideoCallPlace.EliteGiftPanel => sheet.signRvSwitch != 0,
            _ => true,
        };

        // Only the shop places are held to the video count, a first level and ads not bought away;
        // other places still offer videos to a player who has removed ads.
        bool ShopOffers(int beginLevel) =>
            Player.VideoShowTimes.Value < sheet.rvMaxCount && Player.ClassicLevel.Value >= beginLevel && !Player.IsRemoveAd.Value;
    }

    /// <summary>Shows a video behind a loading window, which stays to tell the player when there is none.</summary>
    public void ShowRewardVideoOld(RewardVideoCallPlace callPlace, Action<bool>? onReward, string location)
    {
        UIManager.OpenUIAsync("LoadingVideoDialog.prefab", OpenType.Over);
        if (GetRewardAdShowType(callPlace) is not { } served)
        {
            LoadRewardVideo();
            onReward?.Invoke(false);
            FunnelRow(new AdData(), callPlace, "clickResult-2");
            return;
        }

        // The cool-down runs from the start of the video, whether or not a reward comes of it.
        locationStartTimeMap[callPlace.ToString()] = Clock.Now;
        // The callback is handed over before Present, so that it is in place however soon the ad
        // ends.
        AwaitReward(callPlace, served, onReward);
        FunnelRow(new AdData(), callPlace, "clickResult-3");
        Log.Guard(() => EventDispatcher.TriggerEvent(GlobalEvents.ShowVideoAD));
        Present(served);
    }

    /// <summary>
    /// None, which HideBanner(true) leaves behind, falls to the last case and gets no banner.
    /// </summary>
    public bool IsBannerAvailable() =>
        ADsConfig is { } sheet && !Player.IsRemoveAd.Value && Player.ClassicLevel.Value >= sheet.bannerBeginLevel && bannerCallPlace switch
        {
            BannerCallPlace.Home => true,
            BannerCallPlace.Classic => sheet.bannerClassicSwitch > 0,
            BannerCallPlace.DailyCross => sheet.bannerDailyCrossSwitch > 0,
            BannerCallPlace.DailyTheme => sheet.bannerDailyThemeSwitch > 0,
            BannerCallPlace.OneWord => sheet.bannerOneWordSwitch > 0,
            BannerCallPlace.Elite => sheet.bannerEliteSwitch > 0,
            BannerCallPlace.tilelevel => sheet.bannerTileLevelSwitch > 0,
            _ => false,
        };

    /// <summary>A second's warning. The back key can't end it, or the caller would never hear of its ad.</summary>
    private static void HoldScreen(Action then)
    {
        // Kept in a variable because the same delegate must be handed in for removal.
        Func<bool> swallow = () => true;
        // The listener is added only after this call, so the wait must not end within it: the
        // removal would then come first and the back key would stay blocked.
        WaitDialog.StartWait(1, () =>
        {
            KeyEventManager.RemoveBackPressListener(KeyEventManager.Priority.hppp, swallow);
            then();
        });
        KeyEventManager.AddBackPressListener(KeyEventManager.Priority.hppp, swallow);
    }

    /// <summary>
    /// Full spans of 24 hours, not calendar days: 47 hours count as 1.
    /// </summary>
    private static int DaysSince(DatePrefData date) => (Clock.Now - date.Value).Days;

    /// <summary>The first levels of each day pass without an interstitial.</summary>
    private static bool IsPastDaysFirstLevels(Ads_Data sheet, int level)
    {
        if (sheet.inFirstSkipLevel < 1)
            return true;
        // The first check on a new date sets the bar. At level 30 with 2 to skip it becomes 32, so
        // levels 30 and 31 pass without an ad and 32 may have one.
        if (Counters.mainlineWatchINDate.Value.Date != Clock.Now.Date)
        {
            Counters.mainlineWatchINDate.Value = Clock.Now;
            Counters.mainlineFirstLevelofDay.Value = level + sheet.inFirstSkipLevel;
        }
        return level >= Counters.mainlineFirstLevelofDay.Value;
    }

    private bool IsInterstitialDue(InterstitialCallPlace place, string location)
    {
        ResetDay();
        if (Player.IsRemoveAd.Value || ADsConfig is not { inSwitch: not 0 } sheet)
            return false;
        int level = Player.ClassicLevel.Value;
        // Trivia places need only this level; the cool-down, the daily maximum and inBeginLevel
        // don't apply to them.
        if (place is InterstitialCallPlace.TriviaFail or InterstitialCallPlace.TriviaGetReward)
            return level >= sheet.inEarlyBL;

        // The ends of levels are free of the location's cool-down, but not of the daily maximum.
        bool endsLevel = place is InterstitialCallPlace.ClassicLevelComplete or InterstitialCallPlace.DailyLevelComplete
            or InterstitialCallPlace.EliteLevelComplete;
        int coolDown = place != InterstitialCallPlace.tilelevel ? sheet.inCD
            : Player.PlayerPay.Value >= 1 ? sheet.payInTileLevelCD : sheet.freeInTileLevelCD;
        if (level < sheet.inBeginLevel
            || (!endsLevel && !IsLocationOutCD(location, coolDown))
            || Counters.InterstitialShowTimesOfDay.Value >= sheet.inMaxCount)
            return false;

        // Each place adds its own switch or pause. For ClassicLevelComplete the level bands are
        // asked only once the day's first levels are past. Places without a case need nothing
        // more.
        return place switch
        {
            InterstitialCallPlace.DailyLevelEnter or InterstitialCallPlace.DailyLevelComplete =>
                sheet.inNewDailySwitch != 0 && DaysSince(Counters.dailyWatchINDate) >= sheet.inDailyCD,
            InterstitialCallPlace.OneWordEnter => sheet.inFlashSwitch != 0 && DaysSince(Counters.flashWatchINDate) >= sheet.inFlashCD,
            InterstitialCallPlace.EliteLevelComplete => sheet.inEliteSwitch != 0,
            InterstitialCallPlace.ClassicBack or InterstitialCallPlace.DailyBack or InterstitialCallPlace.FlashBack
                or InterstitialCallPlace.EliteBack => sheet.inClassicBackSwitch != 0,
            InterstitialCallPlace.tilelevel => sheet.inTileLevelSwitch != 0 && TileGameManager.CurLevel >= FirstTileLevel,
            InterstitialCallPlace.ClassicLevelComplete => IsPastDaysFirstLevels(sheet, level) && levelBands.IsDue(sheet, level),
            _ => true,
        };
    }

    private void ShowInterstitial(InterstitialCallPlace callPlace, Action<bool>? callback, string location)
    {
        AwaitInter(callPlace, callback);
        StartInterstitialShowCD(location);
        // Notes what IsInterstitialDue and the level bands go by. Entering and completing a daily
        // level share one date, so an ad at either holds back both for inDailyCD days.
        switch (callPlace)
        {
            case InterstitialCallPlace.ClassicLevelEnter or InterstitialCallPlace.ClassicLevelComplete:
                levelBands.inLastWatchLevel = Player.ClassicLevel.Value;
                break;
            case InterstitialCallPlace.DailyLevelEnter or InterstitialCallPlace.DailyLevelComplete:
                Counters.dailyWatchINDate.Value = Clock.Now;
                break;
            case InterstitialCallPlace.OneWordEnter:
                Counters.flashWatchINDate.Value = Clock.Now;
                break;
        }
        OpenWaitMask(AdWaitMaskDialog.Interstitial);
        Present(AdType.Inter);
    }

    /// <summary>
    /// A location without a stamp is free. With a cdTime of 60, exactly 60 seconds is still too
    /// soon.
    /// </summary>
    private bool IsLocationOutCD(string location, int cdTime) =>
        !locationStartTimeMap.TryGetValue(location, out var stamp) || (Clock.Now - stamp).TotalSeconds > cdTime;
}
