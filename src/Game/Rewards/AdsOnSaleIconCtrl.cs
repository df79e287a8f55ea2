/*
 * Drives a coin counter that may double as the way into the shop. Enabling it compares the
 * player's level with opensAtLevel and sets the plus, the number's width and the button to match.
 * Starting it decides on the video mark and listens for gift data and video events until it is
 * destroyed. The static s_OpenShop is shared by all counters, so one followed sale mark stops
 * later offers on each of them.
 */
namespace Tovel.Game;

/// <summary>A coin counter. It moves when coins arrive, and where its plus is shown it leads to the shop, with a mark for a sale and for a video.</summary>
public sealed class AdsOnSaleIconCtrl : Component
{
    private const float FadeSeconds = 0.3f, PlusRoom = 48;
    private const AdManager.RewardVideoCallPlace callPlace = AdManager.RewardVideoCallPlace.Shop;

    public Node Plus = null!, saleIcon = null!, adView = null!;

    /// <summary>From this level on it leads to the shop; 0 for never.</summary>
    public int opensAtLevel;

    /// <summary>The player has followed the sale mark in this run.</summary>
    public static bool s_OpenShop { get; private set; }

    private bool LeadsToShop => opensAtLevel > 0 && Player.ClassicLevel.Value >= opensAtLevel;

    public void TriggerRubyAni(RubyAniType type)
    {
        string? clip = type switch
        {
            RubyAniType.SingleCoin => "Shake",
            RubyAniType.MoreCoin => "Coinmore",
            RubyAniType.PromoUp => "Shadow",
            _ => null,
        };
        // An animation type without a clip plays nothing, and so does a counter without an
        // "AniPack" node.
        if (clip != null)
            Node.Find("AniPack")?.Get<Animator>()?.Play(clip);
    }

    public void ShowSaleIcon()
    {
        saleIcon.Active = true;
        saleIcon.TweenAlpha(1, FadeSeconds);
    }

    public void HideSaleIcon() => saleIcon.TweenAlpha(0, FadeSeconds);

    /// <summary>
    /// A click counts as following the sale only while the mark is active; ShowNoAdsSale is cleared
    /// in either case.
    /// </summary>
    public void OnClickStore()
    {
        DataManager.ShopData.ShowNoAdsSale = false;
        if (!saleIcon.Active)
            return;
        HideSaleIcon();
        s_OpenShop = true;
    }

    protected override void WhenEnabled()
    {
        // Width and offset change by differences, so this may run only when the plus really
        // switches; otherwise each enabling would narrow the number again. Showing the plus takes
        // 48 off the width and moves the offset by -24, and hiding it reverses both.
        if (Plus.Active != LeadsToShop)
        {
            Plus.Active = LeadsToShop;
            // The number makes room.
            var number = Node.Below<CurrencyBallance>()!.Node;
            float room = Plus.Active ? PlusRoom : -PlusRoom;
            number.Width -= room;
            number.Offset -= new Vector2(room / 2, 0);
        }
        if (Node.Get<Button>() is { } button)
            button.Interactive = LeadsToShop;
    }

    protected override void WhenStarted()
    {
        adView.Active = LeadsToShop;
        HideMissingVideo();
        EventDispatcher.AddEventListener(GlobalEvents.ShopVideoAdReady, HideMissingVideo);
        EventDispatcher.AddEventListener(GlobalEvents.ShowVideoAD, HideVideo);
        EventDispatcher.AddEventListener(GlobalEvents.GiftDataRev, OfferSale);
        // Gift data that came before the listener was added is picked up here.
        if (!string.IsNullOrEmpty(DataManager.GiftData?.Config?.Id))
            OfferSale();
    }

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener(GlobalEvents.ShopVideoAdReady, HideMissingVideo);
        EventDispatcher.RemoveEventListener(GlobalEvents.ShowVideoAD, HideVideo);
        EventDispatcher.RemoveEventListener(GlobalEvents.GiftDataRev, OfferSale);
    }

    private void OfferSale()
    {
        if (LeadsToShop && !s_OpenShop)
            ShowSaleIcon();
    }

    private void HideMissingVideo()
    {
        if (!AdManager.CanShowRewardVideo(callPlace))
            HideVideo();
    }

    private void HideVideo() => adView.Active = false;
}
