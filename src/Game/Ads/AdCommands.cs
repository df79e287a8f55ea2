/*
 * Lets developer commands try out the ads. Inter and Video ask the place's own check first and
 * return its answer, so false means that nothing was asked to show. The other commands go straight
 * to AppEngine.SAdManager.
 */
using static Tovel.Game.AdManager;

namespace Tovel.Game;

/// <summary>The developer's way to the ads of any place, by that place's own rules.</summary>
public static class AdCommands
{
    [DevCommand("inter")]
    public static bool Inter(InterstitialCallPlace place)
    {
        bool allowed = CanShowInter(place);
        if (allowed)
            ShowInter(place, null);
        return allowed;
    }

    [DevCommand("video")]
    public static bool Video(RewardVideoCallPlace place)
    {
        bool allowed = CanShowRewardVideo(place);
        // The message hangs on the reward callback, not on the showing.
        if (allowed)
            ShowRewardVideo(place, () => UIManager.ShowMessage("Reward earned"), null);
        return allowed;
    }

    [DevCommand("offerwall")]
    public static void Offerwall() => AppEngine.SAdManager.ShowOfferwall();

    [DevCommand("remove-ads")]
    public static void RemoveAds() => AppEngine.SAdManager.DisableAD();

    [DevCommand("ad-units")]
    public static void Units() => AppEngine.SAdManager.ShowTestTool();
}
