namespace Tovel.Game;

// The strip at the bottom of the screen.
public sealed partial class AdManager
{
    private BannerCallPlace bannerCallPlace;
    private bool bannerLoaded;

    public static float BannerPixelHeight => adAdapter?.GetBannerHeight() ?? 0;

    public float BannerHeight => BannerPixelHeight;

    private static bool IsBannerDue =>
        IsAdOpen && !Player.IsRemoveAd.Value && Player.ClassicLevel.Value >= FireBaseSDK.NumberOr("BannerBeginLevel", 7);

    /// <summary>Shows the banner to a player who is to have one, and hides it from any other.</summary>
    public void ShowBanner(BannerCallPlace callPlace)
    {
        if (IsBannerDue)
            adAdapter!.ShowAd(AdType.Banner);
        else
            HideBanner(false);
        KeepRoom();
    }

    /// <summary>Its room is kept, so that the screen doesn't jump whenever a window sends it away for a while.</summary>
    public void HideBanner(bool resetCallPlace)
    {
        if (resetCallPlace)
            bannerCallPlace = BannerCallPlace.None;
        adAdapter?.HideBanner();
    }

    /// <summary>The player has bought the ads away.</summary>
    public void DisableAD()
    {
        if (!Player.IsRemoveAd.Value)
            Player.IsRemoveAd.Value = true;
        HideBanner(false);
        KeepRoom();
    }

    private void onAdLoaded(AdData ad)
    {
        if (ad.adType != AdType.Banner)
            return;
        bannerLoaded = true;
        KeepRoom();
    }

    private void KeepRoom() => BannerRoom.Keep(bannerLoaded && IsBannerDue ? BannerHeight : 0);
}
