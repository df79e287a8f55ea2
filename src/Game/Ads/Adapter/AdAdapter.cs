namespace Tovel.Game;

/// <summary>Loads and shows ads for <see cref="AdManager"/>. Failures are never thrown: all outcomes arrive through the callbacks.</summary>
public abstract class AdAdapter
{
    public static Action? OnBannerCreated { get; set; }

    public Action<AdData>? OnAdLoaded { get; set; }

    /// <summary>With the error's message, and what the networks answered.</summary>
    public Action<AdType, string, string>? OnAdFailedLoaded { get; set; }

    public Action<AdData>? OnAdDisplayed { get; set; }
    public Action<AdData>? OnAdFailedToDisplay { get; set; }
    public Action<AdData>? OnAdClicked { get; set; }
    public Action<AdData>? OnAdClosed { get; set; }
    public Action<AdData>? OnUserEarnedReward { get; set; }
    public Action<AdData>? OnAdPaid { get; set; }

    public virtual string SDKKey => "";

    /// <summary>Starts the service, and loads one ad of each type when it has started.</summary>
    public abstract void Init();

    public abstract bool IsReady(AdType adType);

    /// <summary>May be called often: it does nothing while an ad is held or asked for, and spaces its attempts.</summary>
    public abstract void LoadAd(AdType adType);

    public abstract void ShowAd(AdType adType);

    public abstract int GetBannerHeight();

    public abstract void HideBanner();

    public abstract void ShowTestTool();

    public abstract double GetEcpm(AdType adType);

    public abstract string GetAdUnitId(AdType adType);
}
