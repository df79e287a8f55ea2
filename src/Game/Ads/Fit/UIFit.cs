/*
 * Places a node by one of eight adjustment sets, picked from the screen's proportions and from
 * whether a banner is expected. WhenStarted records where the node stands, fits it once and then
 * listens for the banner's coming and going. FitAgain repeats the fit on those events, and
 * WhenDestroyed takes the listeners off again.
 */
namespace Tovel.Game;

/// <summary>The shapes of screens, from wide to tall.</summary>
public enum ScreenType { None, Pad, Normal, FullScree, SomeiOSDevice }

/// <summary>Fits its node to the shape of the screen, and to the banner.</summary>
public sealed class UIFit : Component
{
    private const float WidestNormal = 1.59f, WidestTall = 1.85f, Margin = 50, TallMargin = 120;

    private static readonly (int Wide, int High)[] notched =
        [(1125, 2436), (1242, 2688), (828, 1792), (1170, 2532), (1284, 2778), (1080, 2340)];

    public ScreenFit pad = new(), fullscreen = new(), normalScreen = new(), someiOSDevice = new();
    public ScreenFit normalBanner = new(), padBanner = new(), fullscreenBanner = new(), someiOSDeviceBanner = new();

    /// <summary>Shown only beside a banner.</summary>
    public Node? BannnerGameObject;

    public bool m_HasBannerConfig;

    /// <summary>
    /// Must be filled before FitScreen runs: until then it is all zero, and a fit would write an
    /// offset and size reckoned from zero to the node.
    /// </summary>
    private TransformData m_originTransformData;

    /// <summary>Who has bought the ads away has no banner, whatever the ad service says.</summary>
    public static bool HasBanner => !Player.IsRemoveAd.Value;

    public static ScreenType GetScreenType() => TypeOf(Screen.PixelWidth, Screen.PixelHeight);

    /// <summary>
    /// The listed pixel pairs match in this order alone, wide before high, and win over the ratio.
    /// With IsIphoneX false, 1536 by 2048 gives 1.33 and Pad, 1080 by 1920 gives 1.78 and Normal,
    /// 1080 by 2400 gives 2.22 and FullScree, but 1080 by 2340 is listed and gives SomeiOSDevice.
    /// </summary>
    public static ScreenType TypeOf(int wide, int high) =>
        XUtils.IsIphoneX() || notched.Contains((wide, high)) ? ScreenType.SomeiOSDevice
        : (high / (float)wide) switch
        {
            <= WidestNormal => ScreenType.Pad,
            <= WidestTall => ScreenType.Normal,
            _ => ScreenType.FullScree,
        };

    public void FitScreen()
    {
        var type = GetScreenType();
        bool banner = HasBanner && m_HasBannerConfig;
        BannnerGameObject?.Active = banner;
        var fit = (type, banner) switch
        {
            (ScreenType.Pad, false) => pad,
            (ScreenType.Normal, false) => normalScreen,
            (ScreenType.FullScree, false) => fullscreen,
            (_, false) => someiOSDevice,
            (ScreenType.Pad, true) => padBanner,
            (ScreenType.Normal, true) => normalBanner,
            (ScreenType.FullScree, true) => fullscreenBanner,
            (_, true) => someiOSDeviceBanner,
        };
        // The shift is overwritten, not added to, so fitting twice gives the same place: a
        // BannerHeight of 150 makes 200 on Pad and Normal, 270 on the taller types. A set that
        // begins with another kind of adjustment keeps its values.
        if (banner && fit.screenFitChilds is [{ screenfitvalue: ScreenFitValue.localposition } first, ..])
            first.targetvalue.Y = AppEngine.SAdManager.BannerHeight + (type is ScreenType.Pad or ScreenType.Normal ? Margin : TallMargin);
        fit.Fit(Node, m_originTransformData);
    }

    protected override void WhenStarted()
    {
        m_originTransformData = TransformData.Of(Node);
        FitScreen();
        EventDispatcher.AddEventListener(GlobalEvents.BannerAppeared, FitAgain);
        EventDispatcher.AddEventListener(GlobalEvents.BannerDisaAppeared, FitAgain);
    }

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener(GlobalEvents.BannerAppeared, FitAgain);
        EventDispatcher.RemoveEventListener(GlobalEvents.BannerDisaAppeared, FitAgain);
    }

    private void FitAgain()
    {
        // Without a banner configuration FitScreen takes the banner for absent whatever the event
        // says, so there is nothing to refit.
        if (m_HasBannerConfig)
            FitScreen();
    }
}
