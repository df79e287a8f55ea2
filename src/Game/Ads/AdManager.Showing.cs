/*
 * Runs one full-screen ad at a time, from request to payout, on static fields that hold the place,
 * the callbacks and the reward state. A request first stores these through AwaitInter or
 * AwaitReward; then Present raises IsAdRunning and calls the adapter, whose callbacks, wired up in
 * Init, report how the ad goes on. The first close, failure or click on the wait mask lowers
 * IsAdRunning and settles the ad. CanShowInter and CanShowRewardVideo test the limits of a place;
 * showing only updates the counts and times they read.
 */
using Framework;
using TaskType = TaskSystem.Task.TaskType;

namespace Tovel.Game;

// A full-screen ad from its request to its end. There is one at a time; a new request takes the place of the last.
public sealed partial class AdManager
{
    /// <summary>A video that ran longer than this is paid even if its network forgot to say so.</summary>
    private const double MakeUpSeconds = 25;

    /// <summary>
    /// What was asked for, not what was served: it stays Reward when an interstitial stands in for
    /// a video, and income reports and task counts follow it.
    /// </summary>
    private static AdType _reportType;
    private static InterstitialCallPlace _interstitialCallPlace;
    private static RewardVideoCallPlace _rewardVideoCallPlace;
    /// <summary>
    /// The slot is chosen by the kind of ad served, because the end events branch on that kind: a
    /// video request served by an interstitial waits in interstitialShowCallback.
    /// </summary>
    private static Action<bool>? interstitialShowCallback, rewardVideoCallback;
    private static Action? ShopRewardVideo_ReplaceWithInter_CloseCallback;
    private static AdWaitMaskDialog? adWaitMask;
    private static double rewardBeginTime = double.MinValue;
    private static bool rewardEarned, rewardPaid;

    /// <summary>A full-screen ad was asked for, and has not ended yet. The music rests for as long.</summary>
    public static bool IsAdRunning
    {
        get;
        private set => AppEngine.SSoundManager.BgmHeld = field = value;
    }

    /// <summary>The callback runs once when the ad is over, shown or not; never while all ads are switched off.</summary>
    public static void ShowInter(InterstitialCallPlace location, Action? closeCallback = null)
    {
        if (!IsAdOpen)
            return;
        // The callback is stored before Present, so an end reported while ShowAd still runs finds
        // it.
        AwaitInter(location, _ =>
        {
            AOEReport.ADFunnel($"{location}_adfinish");
            AOEReport.ADFunnel($"{location}_getreward");
            closeCallback?.Invoke();
        });
        AOEReport.ADFunnel($"{location}_adstart");
        Present(AdType.Inter);
        // CanShowInter reads this count and the time below: with a CD of 60, an ad shown at 1000
        // bars the place until 1061.
        DayCount(location).Value++;
        interCDDic[location] = UnixTime;
        AOEReport.ADFunnel($"show_inter_{location}");
    }

    /// <summary>At the ad's end the reward callback runs if it was earned, then the other. Neither runs when no ad is ready.</summary>
    public static void ShowRewardVideo(RewardVideoCallPlace location, Action? rewardCallback, Action? closeCallback = null)
    {
        if (GetRewardAdShowType(location) is not { } served)
            return;
        bool byInter = served == AdType.Inter;
        AwaitReward(location, served, success =>
        {
            AOEReport.ADFunnel($"{location}_adfinish");
            // An interstitial knows no reward notice, so the player gets the benefit of the doubt.
            if (success || byInter)
            {
                AOEReport.ADFunnel($"{location}_getreward");
                if (!byInter)
                    lastRewardVideoTime = ServerTime;
                Call(rewardCallback, nameof(rewardCallback));
            }
            Call(closeCallback, nameof(closeCallback));
        });
        AOEReport.ADFunnel($"{location}_adstart");
        Present(served);
        DayCount(location).Value++;
        rewardVideoCDDic[location] = UnixTime;

        void Call(Action? callback, string name)
        {
            // An exception in the reward callback is logged here, so the close callback still
            // runs.
            try
            {
                callback?.Invoke();
            }
            catch (Exception e)
            {
                string which = byInter ? $"{name} (Inter)" : name;
                Logger.LogException(new Exception($"ShowRewardVideo: Exception in {which} for location={location}. {e.Message}", e));
            }
        }
    }

    /// <summary>The player has closed the mask, since the ad's own end never came.</summary>
    public static void OnClickAdWaitMaskClose(int adType)
    {
        // Cleared first, so that CloseWaitMask finds no mask to close again.
        adWaitMask = null;
        // A close or failure event that still arrives for this ad is now dropped by TakeEnd.
        IsAdRunning = false;
        if (adType == AdWaitMaskDialog.Video)
            PayReward();
        else
            EndInter(true);
    }

    private static void AwaitInter(InterstitialCallPlace place, Action<bool>? ended)
    {
        _interstitialCallPlace = place;
        _reportType = AdType.Inter;
        interstitialShowCallback = ended;
        ShopRewardVideo_ReplaceWithInter_CloseCallback = null;
    }

    private static void AwaitReward(RewardVideoCallPlace place, AdType served, Action<bool>? ended)
    {
        _rewardVideoCallPlace = place;
        _reportType = AdType.Reward;
        rewardBeginTime = Clock.RealTime;
        rewardEarned = rewardPaid = false;
        if (served == AdType.Reward)
        {
            rewardVideoCallback = ended;
            return;
        }
        interstitialShowCallback = ended;
        ShopRewardVideo_ReplaceWithInter_CloseCallback = () => ShopInterVideoReward(place);
    }

    private static void Present(AdType adType)
    {
        // Set before the ad takes the screen, since Pause reads and clears isSpecialActivity on
        // the return to decide about a BackGame interstitial.
        isSpecialActivity = IsAdRunning = true;
        // Both callers have made sure that adAdapter is set: IsAdOpen tests it, and
        // GetRewardAdShowType gives null without it.
        adAdapter!.ShowAd(adType);
        CountForTasks(TaskType.WatchAD);
        if (_reportType == AdType.Inter)
        {
            ReportMgr.TrackEarlyStageInterstitial();
            return;
        }
        CountForTasks(TaskType.RewardAD);
        OperationPoint.WatchReward();
        ReportMgr.TrackEarlyStageRewardtimes();
    }

    private static void onAdFailedLoaded(AdType adType, string errorMsg, string failureInfo) =>
        Log.Warning($"onAdFailedLoaded  type=={adType}  errorMsg == {errorMsg}  AdLoadFailureInfo == {failureInfo}");

    private static void OnAdDisplayed(AdData ad)
    {
        if (ad.adType == AdType.Inter)
        {
            Counters.InterstitialTotalShowTimes.Value++;
            Counters.InterstitialShowTimesOfDay.Value++;
        }
        else
        {
            FunnelRow(ad, _rewardVideoCallPlace, "play");
        }
        EventDispatcher.TriggerEvent(GlobalEvents.OnAdDisplayed, ad.adType);
    }

    private static void onAdFailedToDisplay(AdData ad)
    {
        if (!TakeEnd())
            return;
        // Kept aside, since the callback may start another request and overwrite the field.
        var place = _rewardVideoCallPlace;
        if (ad.adType == AdType.Inter)
        {
            Log.Guard(() => EndInter(false));
        }
        else
        {
            UIManager.ShowMessage("Play failed. Please try again.");
            Counters.VideoTotalShowFailTimes.Value++;
            // The slot is emptied here, unlike after an early close, so a later reward notice
            // finds no callback to pay.
            Log.Guard(() => Take(ref rewardVideoCallback)?.Invoke(false));
            FunnelRow(ad, place, "fail");
        }
        EventDispatcher.TriggerEvent(GlobalEvents.onAdFailedToDisplay, ad.adType);
    }

    private static void onUserEarnedReward(AdData ad)
    {
        if (rewardEarned || rewardPaid || (!PlatformUtil.GetAppIsRelease(ignoreForce: true) && ForceBreak.Value))
            return;
        rewardEarned = true;
        // The mask is the way out if no close event comes: a click on it pays the reward.
        // Otherwise PayReward takes it down.
        OpenWaitMask(AdWaitMaskDialog.Video);
        FunnelRow(ad, _rewardVideoCallPlace, "end");
    }

    private static void OnAdClosed(AdData ad)
    {
        if (!TakeEnd())
            return;
        if (ad.adType == AdType.Inter)
        {
            EndInter(true);
            return;
        }

        // With a start at 100, a close at 126 is paid without a notice, and one at exactly 125 is
        // not. The unpaid callback hears false now, and can hear true later by way of the mask.
        var place = _rewardVideoCallPlace;
        // After an early close the callback is kept: some networks tell of the reward only afterwards.
        if (rewardEarned || Clock.RealTime - rewardBeginTime > MakeUpSeconds)
            PayReward();
        else
            rewardVideoCallback?.Invoke(false);
        FunnelRow(new AdData(), place, "adClose");
    }

    private void OnAdPaid(AdData ad)
    {
        AOEReport.AdImpression(AppSettings.MediationPlatform, ad);
        AOEReport.AD_INCOME(ad.Ecpm);
        // Banners come first, because _reportType still holds the last full-screen request when a
        // banner pays.
        if (ad.adType == AdType.Banner)
            BQReport.BannerAD(ad, bannerCallPlace.ToString());
        else if (_reportType == AdType.Inter)
            BQReport.InterAD(ad, _interstitialCallPlace.ToString());
        else
            BQReport.RewardAD(ad, ReportedName(_rewardVideoCallPlace));
    }

    /// <summary>Says whether this is the first that we hear of the ad's end.</summary>
    private static bool TakeEnd()
    {
        bool first = IsAdRunning;
        IsAdRunning = false;
        return first;
    }

    private static void EndInter(bool success)
    {
        CloseWaitMask();
        // Both are taken first, since the callback may ask for the next ad.
        var (ended, gift) = (Take(ref interstitialShowCallback), Take(ref ShopRewardVideo_ReplaceWithInter_CloseCallback));
        ended?.Invoke(success);
        gift?.Invoke();
    }

    private static void PayReward()
    {
        // The mask goes even if the reward was paid before; rewardPaid then stops a second
        // payment.
        CloseWaitMask();
        if (rewardPaid)
            return;
        rewardPaid = true;
        Counters.VideoTotalShowTimes.Value++;
        if (IsShop(_rewardVideoCallPlace))
        {
            Player.VideoShowTimes.Value++;
            Tween.Call(UIManager.UIManagerGo, 0.1f, OpenShopGift);
        }
        Take(ref rewardVideoCallback)?.Invoke(true);
    }

    private static void ShopInterVideoReward(RewardVideoCallPlace place)
    {
        if (!IsShop(place))
            return;
        Tween.Call(UIManager.UIManagerGo, 0.1f, () =>
        {
            Player.VideoShowTimes.Value++;
            OpenShopGift();
            _rewardVideoCallPlace = RewardVideoCallPlace.None;
        });
    }

    private static void OpenShopGift() =>
        UIManager.OpenUIAsync("VideoGiftDialog.prefab", OpenType.Stack, callback: null, AppEngine.SAdManager.ADsConfig?.rvRewardCoin ?? 0);

    private static void OpenWaitMask(int adType)
    {
        if (adWaitMask.Exists())
            return;
        Action<int> closed = OnClickAdWaitMaskClose;
        Log.Guard(() =>
        {
            adWaitMask = (AdWaitMaskDialog)UIManager.OpenUIWindow(AdWaitMaskDialog.TemplateName, type: OpenType.Over, objs: closed);
            adWaitMask.adType = adType;
        });
    }

    private static void CloseWaitMask() => Take(ref adWaitMask)?.Close();

    /// <summary>
    /// Empties the slot before the caller uses the value, so a callback that starts a new ad can
    /// fill the slot again without losing it afterwards.
    /// </summary>
    private static T? Take<T>(ref T? slot) where T : class
    {
        var taken = slot;
        slot = null;
        return taken;
    }

    /// <summary>
    /// Used for income only; funnel rows keep the enum's own name.
    /// </summary>
    private static string ReportedName(RewardVideoCallPlace place) => place switch
    {
        RewardVideoCallPlace.ActivityShell => "Christmas2025_Shell",
        RewardVideoCallPlace.ActivitySignIn => "Christmas2025_SignIn",
        _ => place.ToString(),
    };

    private static void FunnelRow(AdData ad, RewardVideoCallPlace place, string status) =>
        BQReport.RewardADFunnel(ad, place.ToString(), status);

    private static void CountForTasks(TaskType task) =>
        Log.Guard(() => EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, task, 1));
}
