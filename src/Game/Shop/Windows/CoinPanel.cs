/*
 * Fills one container for each kind of product with cards made from templates that load
 * asynchronously. The owner calls OnAwake to attach the listeners and then Init to build the list;
 * OnEnter renews the limited offer. Init picks its products at once, but cards appear only when
 * their template has loaded, so the sections may finish in a different order. When a window
 * closes, DialogClose clears what the player no longer needs. Cards made by Add also join
 * m_AllTransforms, through which the effects are paused and resumed.
 */
namespace Tovel.Game;

/// <summary>The list of all that the shop sells, each kind in a place of its own. The shop's window and its tab both show one.</summary>
public sealed class CoinPanel : Component
{
    private const string LimitItem = "Shop_Super_Limit_{0}_Item.prefab";

    /// <summary>The templates of its cards.</summary>
    public static readonly string[] Templates =
    [
        .. new[] { "Two", "Five", "One", "Four", "Three" }.Select(kind => string.Format(LimitItem, kind)),
        "Shop500_Limited_Time_Item.prefab", "Shop_Remove_Ads_Item.prefab", "Shop_Super_Started_Item.prefab", "Shop_Super_Bee_Item.prefab",
        "ShopTitle_RomanticGetaway_Item.prefab", "Deals_Item.prefab",
    ];

    public Node sealsContent = null!, limitContent = null!, ChildContentTrans = null!, removeContent = null!, giftsContent = null!;
    public Node beeContent = null!, ticketsContent = null!, titleContent = null!;
    public ScrollView scrollRect = null!;
    public Node videoAnchor = null!, videoItem = null!;

    private bool inited;

    /// <summary>Hears whether the free coins of the list are above its lower edge.</summary>
    public Action<bool>? videoItemObserver { get; set; }

    public List<ShopBaseItem> m_AllTransforms { get; } = [];

    private static IapData Catalogue => DataManager.IapData;

    private static bool PlaysCrosswords => Player.GameMode.Value == 2;

    /// <summary>
    /// Worked out anew at each read, so it turns null once the pack is bought; that is how
    /// DialogClose learns to remove its card.
    /// </summary>
    private static IapProductConfig_Data? StarterPack =>
        Catalogue.GetNoviceProductData() is { } row && !DataManager.ShopData.IsItemPurchased(row.ProductID) ? row : null;

    public void OnAwake()
    {
        scrollRect.Moved.Add(WatchVideoItem);
        EventDispatcher.AddEventListener<string>(GlobalEvents.CloseUI, DialogClose);
    }

    /// <summary>Builds the list, once.</summary>
    public void Init()
    {
        if (inited)
            return;
        inited = true;
        if (StarterPack is { } pack)
            Add("Shop500_Limited_Time_Item.prefab", sealsContent, [pack]);
        if (!PlaysCrosswords)
            Add("Shop_Super_Started_Item.prefab", giftsContent, Catalogue.GetProductsByType((int)IapType.NormalGift));
        Add("Deals_Item.prefab", ChildContentTrans, Catalogue.GetNormalProducts());
        if (!Player.IsRemoveAd.Value && Catalogue.GetNoAdsProduct() is { } noAds)
            Add("Shop_Remove_Ads_Item.prefab", removeContent, [noAds]);
        Add("Shop_Super_Bee_Item.prefab", beeContent, Catalogue.GetProductsByType((int)IapType.NormalBeeGift));
        ShowLimitItem();
        Add("Shop_Super_Sticket_Item.prefab", ticketsContent, Catalogue.GetProductsByType((int)IapType.TicketGift));
        ShowTitles();
    }

    public void OnEnter()
    {
        // An offer that ran out has hidden itself.
        if (limitContent.Children.Any(offer => !offer.Active))
            Empty(limitContent);
        // All is true of an empty container as well, so a panel without an offer looks for one at
        // each entry.
        if (limitContent.Children.All(offer => offer.Gone))
            ShowLimitItem();
    }

    public void PauseEffect() => Effects(card => card.PauseEffect());

    public void ResumeEffect() => Effects(card => card.ResumeEffect());

    public void ScrollToVideoItem() => scrollRect.ScrollTo(scrollRect.Range, 0.3f);

    protected override void WhenDestroyed() => EventDispatcher.RemoveEventListener<string>(GlobalEvents.CloseUI, DialogClose);

    private static void Empty(Node container)
    {
        container.DestroyChildren();
        container.Active = false;
    }

    /// <summary>The template that suits the offer's gifts; null when there is nothing to show.</summary>
    private static string? ChooseLimitItem()
    {
        var offer = DataManager.businessGiftData;
        if (!AppEngine.GetSystem<BusinessSystem>().GiftLimitEnable()
            || Catalogue.GetAEOIapConfig(ShopGroup.All).Find(row => row.ItemID == offer.shopItem[0].giftId) is not { } first)
            return null;
        // One gift of coins alone gives "Two", one kind without coins "Five", and a mixture "One".
        // Two gifts give "Four" or "Three", judged by the first gift only; any other number gives
        // null and so no card.
        bool oneKind = ShopLimitItem.HasOnlyCoins(first) || ShopLimitItem.HasOnlyBees(first);
        string? kind = offer.shopItem.Length switch
        {
            1 when first.ProductCoins >= 1 && oneKind => "Two",
            1 when oneKind => "Five",
            1 => "One",
            2 => oneKind ? "Four" : "Three",
            _ => null,
        };
        return kind == null ? null : string.Format(LimitItem, kind);
    }

    private void ShowLimitItem()
    {
        if (!PlaysCrosswords && ChooseLimitItem() is { } template)
            Load(template, loaded =>
            {
                // Two loads may be under way at once; the second to finish finds a live offer and
                // adds none.
                if (limitContent.Children.Any(offer => !offer.Gone))
                    return;
                loaded.Make(limitContent);
                limitContent.Active = true;
            });
    }

    // Only what has a time that runs out.
    private void ShowTitles()
    {
        var rows = Catalogue.GetProductsByType((int)IapType.TitleGift).FindAll(row => AppEngine.GetSystem<ShopSystem>().RemainConfigContain(row.ID));
        if (rows.Count > 0)
            Add("ShopTitle_RomanticGetaway_Item.prefab", titleContent, rows);
    }

    private void Add(string template, Node container, List<IapProductConfig_Data> rows) => Load(template, loaded =>
    {
        // The rows were chosen when Add was called, not when the template arrived. IapItem is set
        // before Initialize, so the card has its product by then. Rows 0, 2 and 4 pass true for
        // the colour and rows 1 and 3 false, which makes stripes.
        foreach (var (i, row) in rows.Index())
        {
            var card = loaded.Make<ShopBaseItem>(container);
            m_AllTransforms.Add(card);
            card.IapItem = row;
            card.Initialize();
            card.ChangeColor(i % 2 == 0);
        }
        container.Active = rows.Count > 0;
    });

    private void Load(string template, Action<Template> loaded) => ResourceManager.LoadAsync<Template>(template, made =>
    {
        // The panel may be destroyed while a template loads; then, or when nothing was loaded, the
        // callback is dropped and the container stays as it was.
        if (made != null && !Gone)
            loaded(made);
    }).Forget();

    private void Effects(Action<IEffectable> change)
    {
        // DialogClose destroys cards without taking them out of m_AllTransforms, so the dead ones
        // must be passed over here.
        foreach (var card in m_AllTransforms.Where(card => !card.Gone).OfType<IEffectable>())
            change(card);
    }

    /// <summary>
    /// Reacts to a closed window whatever its name, by asking what the player owns now; before Init
    /// there is nothing to clear.
    /// </summary>
    private void DialogClose(string window)
    {
        if (!inited)
            return;
        if (StarterPack == null)
            Empty(sealsContent);
        if (Player.IsRemoveAd.Value)
            Empty(removeContent);
    }

    /// <summary>
    /// Runs at each move of the list, so the observer may hear the same answer many times and has
    /// to filter; a hidden item reports nothing.
    /// </summary>
    public void WatchVideoItem()
    {
        if (videoItem.Active)
            videoItemObserver?.Invoke(videoItem.LayoutPosition.Y > videoAnchor.LayoutPosition.Y);
    }
}
