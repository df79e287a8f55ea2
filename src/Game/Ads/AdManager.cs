using Config;

namespace Tovel.Game;

/// <summary>The one way to every ad. A feature asks whether its place may show one, and shows it in the same step.</summary>
public sealed partial class AdManager : IModule
{
    // By the place's name: a video place and an interstitial place of one name share their stored count.
    private static readonly Dictionary<string, IntPrefData> dayCountDic = [];
    private static readonly Dictionary<RewardVideoCallPlace, long> rewardVideoCDDic = [];
    private static readonly Dictionary<InterstitialCallPlace, long> interCDDic = [];
    private static readonly TapjoyOfferwall tapjoyOfferwall = new();
    private static DateTime lastFocusTime, lastRewardVideoTime;

    private bool sdkInited;

    // From the first window on, long before the ads themselves start.
    public AdManager()
    {
        EventDispatcher.AddEventListener(GlobalEvents.ShowBanner, () => ShowBanner(BannerCallPlace.None));
        EventDispatcher.AddEventListener(GlobalEvents.HideBanner, () => HideBanner(false));
        EventDispatcher.AddEventListener(GlobalEvents.MainSceneShown, () => StartInterstitialShowCD("interstitial"));
    }

    /// <summary>Null until <see cref="Init"/>; until then no ad is ready.</summary>
    public static AdAdapter? adAdapter { get; private set; }

    /// <summary>The player left the app on our account, so the return shows no ad.</summary>
    public static bool isSpecialActivity
    {
        get => PlatformUtil.LeavesForUs;
        set => PlatformUtil.LeavesForUs = value;
    }

    /// <summary>Lets a development build ignore that a video has earned its reward.</summary>
    public static BoolPrefData ForceBreak => field ??= new BoolPrefData("ForceBreakRewardAdFlow", false);

    /// <summary>The videos watched for props in the tile level that is played.</summary>
    public static IntPrefData TileLevelShowCount => field ??= new IntPrefData("AdManager.TileLevelShowCount");

    private static AdvertisementData Counters => DataManager.UserGenAdData;
    private static long UnixTime => AppEngine.STimeHeart.CurTimeStamp;
    private static bool IsAdOpen => adAdapter != null && FireBaseSDK.GetRemoteConfigSwitch("IsAdOpen");

    public static bool CanShowInter(InterstitialCallPlace location)
    {
        if (!IsAdOpen || Player.IsRemoveAd.Value || IsAdRunning)
            return false;
        ResetDay();

        var tuning = LevelOptConfig.Config is { OpenNewLevel: true } tuned ? tuned : null;
        int restAfterVideo = tuning?.RewardToInterCD ?? FireBaseSDK.NumberOr("RewardToInterCD", 0);
        if (restAfterVideo >= 1 && (ServerTime - lastRewardVideoTime).TotalSeconds < restAfterVideo)
            return false;

        var config = FireBaseSDK.GetInterConfig(location);
        return HasInterAd()
            && config.IsOpen
            && Player.ClassicLevel.Value >= (tuning?.InterBeginLevel ?? config.BeginLevel)
            && DayCount(location).Value < config.DayMaxCount
            && UnixTime - interCDDic.GetValueOrDefault(location) > (tuning?.InterCD ?? config.CD);
    }

    /// <summary>Who has bought the ads away keeps the videos, which are voluntary; only the shop stops offering them.</summary>
    public static bool CanShowRewardVideo(RewardVideoCallPlace location)
    {
        if (!IsAdOpen || (IsShop(location) && Player.IsRemoveAd.Value))
            return false;
        ResetDay();

        var config = FireBaseSDK.GetRewardVideoConfig(location);
        return GetRewardAdShowType(location) != null
            && config.IsOpen
            && Player.ClassicLevel.Value >= config.BeginLevel
            && DayCount(location).Value < config.DayMaxCount
            && UnixTime > GetNextRewardTimeStamp(location);
    }

    /// <summary>The kind of ad that would serve a request for a video now; null when none is ready.</summary>
    public static AdType? GetRewardAdShowType(RewardVideoCallPlace location)
    {
        if (!IsReady(AdType.Inter))
            return IsReady(AdType.Reward) ? AdType.Reward : null;
        bool interServes = SROptions.ForceUseInterInsteadOfReward
            || !IsReady(AdType.Reward)
            || (IsInterReplaceReward(location) && GetEcpm(AdType.Inter) > GetEcpm(AdType.Reward));
        return interServes ? AdType.Inter : AdType.Reward;
    }

    /// <summary>For the tap on an offer that was made a while ago: its ad may have gone since, and then the player is told.</summary>
    public static bool HasVideoOrApologise(RewardVideoCallPlace location)
    {
        if (GetRewardAdShowType(location) != null)
            return true;
        UIManager.ShowMessage("NO video, please try later!");
        return false;
    }

    /// <summary>Whether an interstitial that pays better may stand in for the video of that place.</summary>
    public static bool IsInterReplaceReward(RewardVideoCallPlace location) =>
        FireBaseSDK.GetRemoteConfigSwitch("InterReplaceReward")
        && (location == RewardVideoCallPlace.IngameRewardVideo || !FireBaseSDK.GetRemoteConfigSwitch("IsIngameInterReplaceReward"));

    /// <summary>When the cool-down of the place ends, in Unix seconds.</summary>
    public static long GetNextRewardTimeStamp(RewardVideoCallPlace location) =>
        rewardVideoCDDic.GetValueOrDefault(location) + FireBaseSDK.GetRewardVideoConfig(location).CD;

    public static int GetRewardVideoDayCount(RewardVideoCallPlace location)
    {
        ResetDay();
        return DayCount(location).Value;
    }

    public static double GetEcpm(AdType adType) => adType != AdType.Banner && IsReady(adType) ? adAdapter!.GetEcpm(adType) : 0;

    public static string GetAdUnitId(AdType adType) => adAdapter?.GetAdUnitId(adType) ?? "";

    /// <summary>Asks for one when there is none.</summary>
    public static bool HasInterAd() => HasOrLoad(AdType.Inter);

    /// <summary>Asks for one when there is none.</summary>
    public static bool HasRewardAd() => HasOrLoad(AdType.Reward);

    public bool IsRewardVideoReady() => IsReady(AdType.Reward);

    public void LoadRewardVideo() => HasOrLoad(AdType.Reward);

    public void ShowTestTool() => adAdapter?.ShowTestTool();

    public override void Init()
    {
        if (adAdapter != null)
            return;
        adAdapter = FireBaseSDK.NumberOr("MaxAdAdapterVariant", 0) switch
        {
            1 => new MaxSDKAdapterV2(),
            2 => new MaxSDKAdapterV3(),
            _ => new MaxSDKAdapter(),
        };
        adAdapter.OnAdLoaded = onAdLoaded;
        adAdapter.OnAdFailedLoaded = onAdFailedLoaded;
        adAdapter.OnAdDisplayed = ad => Loom.QueueOnMainThread(() => OnAdDisplayed(ad));
        adAdapter.OnAdFailedToDisplay = onAdFailedToDisplay;
        adAdapter.OnAdClosed = OnAdClosed;
        adAdapter.OnUserEarnedReward = onUserEarnedReward;
        adAdapter.OnAdPaid = ad => Loom.QueueOnMainThread(() => OnAdPaid(ad));
        AdAdapter.OnBannerCreated = () => ShowBanner(BannerCallPlace.None);
        EventDispatcher.AddEventListener(GlobalEvents.RemoveAD, DisableAD);
        UIManager.PreloadUI(AdWaitMaskDialog.TemplateName);
        InitSDK();
    }

    public void InitSDK()
    {
        if (sdkInited || adAdapter == null)
            return;
        sdkInited = true;
        adAdapter.Init();
    }

    public override void AfterInit() => ResetDay();

    public override void Pause(bool pause)
    {
        if (pause)
        {
            lastFocusTime = ServerTime;
            return;
        }
        bool leftForUs = isSpecialActivity;
        isSpecialActivity = false;
        if (!leftForUs && CanShowInter(InterstitialCallPlace.BackGame) && WasLongAway())
            UIManager.OpenUIAsync(GameLoadingWindow.Template, OpenType.Over, (curtain, _) => WelcomeBack(curtain), true);
    }

    public void ShowOfferwall() => UIManager.OpenUIAsync("LoadingDialog.prefab", (window, _) => tapjoyOfferwall.Show(shown =>
    {
        UIManager.CloseUIWindow(window);
        if (shown)
            return;
        ToastWindow.isMessageShowing = false;
        UIManager.ShowMessage("Offerwall not yet ready.Please try again in some time.");
    }));

    private static bool WasLongAway() =>
        lastFocusTime != default
        && FireBaseSDK.GetInterConfig(InterstitialCallPlace.BackGame) is BackAppInterConfig config
        && (ServerTime - lastFocusTime).TotalSeconds > config.BackAppProtectCD;

    private static void WelcomeBack(UIWindowBase curtain)
    {
        Timer.Schedule(AppThreadController.instance, 0.5f, () =>
        {
            // A win that was waiting behind the curtain may have begun its own.
            if (!IsAdRunning)
                ShowInter(InterstitialCallPlace.BackGame, null);
        });
        Timer.Schedule(AppThreadController.instance, 2, () => UIManager.CloseUIWindow(curtain));
    }

    /// <summary>Begins the day's counts anew when the device's date has changed.</summary>
    private static void ResetDay()
    {
        if (Counters.DayDataStartDate.Value.Date == Clock.Now.Date)
            return;
        Counters.DayDataStartDate.Value = Clock.Now;
        Counters.InterstitialShowTimesOfDay.Value = 0;
        if (Player.VideoShowTimes.Value != 0)
            Player.VideoShowTimes.Value = 0;
        foreach (var place in Enum.GetValues<RewardVideoCallPlace>())
            DayCount(place).Value = 0;
        foreach (var place in Enum.GetValues<InterstitialCallPlace>())
            DayCount(place).Value = 0;
    }

    private static IntPrefData DayCount(Enum place)
    {
        string name = place.ToString();
        return dayCountDic.GetValueOrDefault(name) ?? (dayCountDic[name] = new IntPrefData($"{name}DayCount", 0));
    }

    private static bool IsShop(RewardVideoCallPlace place) => place is RewardVideoCallPlace.Shop or RewardVideoCallPlace.ShopClose or RewardVideoCallPlace.HomeShopBottom;

    private static bool IsReady(AdType adType) => adAdapter?.IsReady(adType) == true;

    private static bool HasOrLoad(AdType adType)
    {
        if (IsReady(adType))
            return true;
        adAdapter?.LoadAd(adType);
        return false;
    }
}
