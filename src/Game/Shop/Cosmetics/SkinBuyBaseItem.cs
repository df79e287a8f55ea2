/*
 * Sells a look on a card, through the store or for coins, and shows whether the player has it. The
 * shop window sets skinData, and IapItem for an offer in money, before it calls Initialize, which
 * draws the name and picture from the subclass's Look. BuyProduct goes by IapItem: with a product
 * the base class takes over, without one BuyFree spends coins and SkinShopSystem grants the look.
 * ShowOwned asks that system for ownership again after a purchase and whenever the card is
 * enabled.
 */
using Scripts_Game.Managers;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>A look on sale, for coins or for money.</summary>
public abstract class SkinBuyBaseItem : ShopBaseItem
{
    public Picture themeImg = null!;
    public Label nameText = null!;
    public Node ownObj = null!;

    /// <summary>What only a price in coins needs, such as the coin.</summary>
    public Node[] cashHidens = [];

    /// <summary>What only something for sale needs.</summary>
    public Node? BuyPlace;

    public SkinShopConfigDetailData skinData { get; set; } = new();

    public SkinBuyStatus skinBuyStatus { get; private set; }

    protected static SkinShopSystem Shop => AppEngine.GetSystem<SkinShopSystem>();

    /// <summary>
    /// Subclasses find it by skinData.subId, so the entry has to be set before Initialize reads
    /// this.
    /// </summary>
    protected abstract (string Name, string Picture) Look { get; }

    public override void Initialize()
    {
        base.Initialize();
        foreach (var node in cashHidens)
            node.Active = IapItem == null;
        (nameText.Text, themeImg.Art) = (Look.Name, PictureOf(Look.Picture));
        ShowOwned();
    }

    public override void BuyProduct()
    {
        // Keeps an owned look from being paid for twice. The status is the one ShowOwned last
        // stored.
        if (skinBuyStatus == SkinBuyStatus.owned)
            return;
        // The product goes before the entry's own method. An entry for cash whose product was not
        // found meets neither condition, so a press does nothing.
        if (IapItem != null)
            base.BuyProduct();
        else if (skinData.purchaseMethod == (int)PurchaseMethod.coin)
            BuyFree();
    }

    /// <summary>Pays with coins.</summary>
    public virtual void BuyFree()
    {
        BQItemConsum.data.Init(BQConsumeLocation.themeshop);
        // A balance equal to the price is enough: at a price of 500, 500 coins pass, while 499
        // open the other window and nothing is spent.
        if (Player.Coin.Value < skinData.price)
        {
            UIManager.OpenUIAsync("GoToShopDialog.prefab");
            return;
        }

        BQReport.ItemConsume(() =>
        {
            // The kind and id go into the shared process data before the coins are spent, and the
            // reset follows only after that. Granting comes last.
            var process = DataManager.ProcessData;
            process.collectionType = (InventoryType)skinData.type switch
            {
                InventoryType.HeadPortrait => ProcessData.head,
                InventoryType.HeadFrame => ProcessData.headFrame,
                _ => ProcessData.skin,
            };
            process.collectionId = skinData.subId;
            DataManager.Inventory.ConsumeInventory(
                InventoryType.Coin, skinData.price, ConsumeLocation.SkinShop, InventoryTrigger.playAni, sync: false);
            process.ResetSkinShopData();
            Shop.Succeed(skinData);
        });
        ShowOwned();
    }

    // The shop's system has handed it over already, and shown it.
    public override void OnPurchaseSucceed(IapProductConfig_Data? row)
    {
        base.OnPurchaseSucceed(row);
        ShowOwned();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        ShowOwned();
    }

    protected override void ShowPrice()
    {
        // Coins are shown with group separators, so 1500 reads "1,500" in an English culture.
        if (IapItem == null)
            ShowPrice($"{skinData.price:N0}");
        else
            base.ShowPrice();
    }

    /// <summary>
    /// Status, badge and buy place are set from one answer, so the check in BuyProduct agrees with
    /// what the card shows. A type that the shop's system doesn't know counts as not owned.
    /// </summary>
    private void ShowOwned()
    {
        bool owned = Shop.IsProductOwned(skinData);
        skinBuyStatus = owned ? SkinBuyStatus.owned : SkinBuyStatus.readyForBuy;
        ownObj.Active = owned;
        BuyPlace?.Active = !owned;
    }
}

/// <summary>
/// readyForBuy is the default value, so a card counts as for sale until ShowOwned first runs.
/// </summary>
public enum SkinBuyStatus
{
    readyForBuy,
    owned,
}

/// <summary>A skin of the boards. It can be looked at before.</summary>
public sealed class SkinBuyThemeItem : SkinBuyBaseItem
{
    private GameSkinConfig_Data Skin => Shop.GetSkinConfig_Data(skinData.subId);

    protected override (string, string) Look => (Skin.DisplayName, Skin.IconImg);

    public void Preview() => UIManager.OpenUIAsync("SkinShopPreviewDialog.prefab", null, Skin.PreviewImg, Skin.DisplayName);
}

/// <summary>
/// An id without a configuration gives an empty name and picture name instead of an exception.
/// </summary>
public sealed class SkinBuyHeadItem : SkinBuyBaseItem
{
    protected override (string, string) Look =>
        Shop.GetHeadConfig_Data(skinData.subId) is { } head ? (head.DisplayName, head.Resource) : ("", "");
}

public sealed class SkinBuyHeadFrameItem : SkinBuyBaseItem
{
    /// <summary>
    /// Falls back to empty texts for an unknown frame, as the avatar card does.
    /// </summary>
    protected override (string, string) Look =>
        Shop.GetHeadFrameConfig_Data(skinData.subId) is { } frame ? (frame.DisplayName, frame.Resource) : ("", "");
}
