namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed partial class AdManager : IModule
{
    /// <summary>The player left the app on our account, so the return shows no ad.</summary>
    public bool isSpecialActivity { get; set; }

    public void ShowBanner(BannerCallPlace callPlace) { }

    public void HideBanner(bool resetCallPlace) { }

    public void StartInterstitialShowCD(string place) { }

    public bool CanShowRewardVideo(RewardVideoCallPlace place) => false;

    public bool CanShowInter(InterstitialCallPlace place) => false;

    public bool HasRewardAd() => false;

    public double GetEcpm(AdType type) => 0;

    public void ShowRewardVideo(RewardVideoCallPlace location, Action? rewardCallback, Action? closeCallback = null) => closeCallback?.Invoke();

    public bool ShowInterstitialByCondition(InterstitialCallPlace callPlace, Action<bool>? callback, string location)
    {
        callback?.Invoke(false);
        return false;
    }

    public string GetAdUnitId(AdType type) => "";
}
