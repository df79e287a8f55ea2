/*
 * Passes calls on to AdManager, so that event code needs no other entry to the ads; the banner
 * calls go through the app's instance and the others are static.
 */
using static Tovel.Game.AdManager;

namespace Framework;

/// <summary>The ads as the features of events ask for them.</summary>
public static class ADMgr
{
    public static bool CanShowInter(InterstitialCallPlace place) => AdManager.CanShowInter(place);

    public static void ShowInter(InterstitialCallPlace place, Action? closeCallback) => AdManager.ShowInter(place, closeCallback);

    public static bool CanShowRewardVideo(RewardVideoCallPlace place) => AdManager.CanShowRewardVideo(place);

    /// <summary>
    /// The last argument, given as null, is not offered to callers here.
    /// </summary>
    public static void ShowRewardVideo(RewardVideoCallPlace place, Action? action) => AdManager.ShowRewardVideo(place, action, null);

    public static void ShowBanner() => AppEngine.SAdManager.ShowBanner(BannerCallPlace.None);

    public static void HideBanner() => AppEngine.SAdManager.HideBanner(false);

    public static int GetRewardVideoDayCount(RewardVideoCallPlace place) => AdManager.GetRewardVideoDayCount(place);

    /// <summary>
    /// True from the maximum on: with 5 allowed, the fifth video reaches it, and with 0 allowed it
    /// is true at once.
    /// </summary>
    public static bool IsRewardReachDayMaxCount(RewardVideoCallPlace place) =>
        GetRewardVideoDayCount(place) >= FireBaseSDK.GetRewardVideoConfig(place).DayMaxCount;

    public static long GetNextRewardTimeStamp(RewardVideoCallPlace place) => AdManager.GetNextRewardTimeStamp(place);
}
