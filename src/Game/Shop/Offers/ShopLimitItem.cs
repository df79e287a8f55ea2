/*
 * Turns one gift into a card that can be bought. SetGiftItem looks up the product, picks the panel
 * that suits its contents and fills in the texts; it must come first, since ClickBuy does nothing
 * while targetIap is null. The holders of the cards pass finished purchases to
 * PlayerPurchSuccessful, which shows the reward and updates the bought mark.
 */
namespace Tovel.Game;

/// <summary>One gift of the limited offer.</summary>
public sealed class ShopLimitItem : Component
{
    private const float TapLock = 1;

    /// <summary>The three looks of a card; it may lack some.</summary>
    public Node? multiPanel, singleCoinPanel, singleBeePanel;

    public BreakIceLayout Goods = null!;

    /// <summary>Every text that shows the coins, the bees, the price.</summary>
    public Label[] coinText = [], hint5Text = [], moneyText = [];

    public Label moreText = null!;
    public Node? removead, purched;
    public ShopSubscript? shopSubscript;

    private bool canclick = true;

    public IapProductConfig_Data? targetIap { get; private set; }

    private static BusinessGiftData Offer => DataManager.businessGiftData;

    /// <summary>
    /// True for 500 coins and nothing else. If the row also removes ads, HintsOf gives 1 and the
    /// card gets the mixed look, until the player's ads are gone.
    /// </summary>
    public static bool HasOnlyCoins(IapProductConfig_Data row) => row.ProductCoins >= 1 && HintsOf(row) + row.ProductHint5 == 0;

    public static bool HasOnlyBees(IapProductConfig_Data row) => row.ProductHint5 >= 1 && HintsOf(row) + row.ProductCoins == 0;

    public void SetGiftItem(BusShopItem gift, Action close)
    {
        targetIap = DataManager.IapData.GetAEOIapConfig(ShopGroup.All).Find(row => row.ItemID == gift.giftId);
        if (targetIap is not { } row)
        {
            // The holder decides what a missing product means: ShopLimitDialog closes,
            // InShopLimitItem hides.
            close();
            return;
        }

        shopSubscript?.Show(row);
        var look = HasOnlyCoins(row) ? singleCoinPanel : HasOnlyBees(row) ? singleBeePanel : multiPanel;
        foreach (var panel in new[] { multiPanel, singleCoinPanel, singleBeePanel })
            panel?.Active = panel == look;
        // The null test matters on a card that lacks both the chosen look and the bee panel: null
        // would equal null, and Search would fail.
        if (look != null && look == singleBeePanel)
            purched = look.Search("Buyed_Bee") ?? purched;

        Goods.SetData(row);
        Write(coinText, $"{row.ProductCoins:N0}");
        Write(hint5Text, $"{row.ProductHint5:N0}");
        Write(moneyText, row.GetPrice());
        moreText.Text = $"{row.PercentMore}%";
        removead?.Active = RemovesAds(row);
        // Comes last, as the mark it switches may just have been replaced by the bee panel's own.
        Refresh();
    }

    public void ClickBuy()
    {
        if (!canclick || targetIap == null)
            return;
        canclick = false;
        After(TapLock, () => canclick = true);
        PurchaseOverlay.Show();
        AppEngine.SPurchaserManager.BuyProductId(targetIap, RewardLocation.shop);
    }

    public void Refresh() => purched?.Active = Offer.IsBought(targetIap?.ItemID ?? 0);

    public void PlayerPurchSuccessful(IapProductConfig_Data row)
    {
        if (row.ProductID != targetIap?.ProductID)
            return;
        DataManager.ShopData.RemovePendingProduct(row.ProductID);
        // Set before the reward appears: the holders of the cards skip rows with this flag, so a
        // purchase that both of them hear is rewarded once.
        row.hasReward = true;
        ShopReward.Show(row, RewardLocation.LimitShop);
        Refresh();
    }

    private static bool RemovesAds(IapProductConfig_Data row) => row.RemoveAd != 0 && !Player.IsRemoveAd.Value;

    // What removes the ads counts like a hint while there are any.
    private static int HintsOf(IapProductConfig_Data row) =>
        row.ProductHint1 + row.ProductHint2 + row.ProductHint3 + row.ProductHint4 + (RemovesAds(row) ? 1 : 0);

    private static void Write(Label[] labels, string text)
    {
        foreach (var label in labels)
            label.Text = text;
    }
}
