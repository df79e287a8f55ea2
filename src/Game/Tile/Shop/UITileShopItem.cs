/*
 * Shows a product as a pack with its price, coins, discount and goods, and starts its purchase.
 * Show has to run before Buy, as it keeps the product that Buy passes on. Buy only asks for the
 * purchase; TileShopWindow deals with its success.
 */
namespace Tovel.Game;

/// <summary>A pack of lives and props on sale.</summary>
public sealed class UITileShopItem : Component
{
    public Label priceText = null!, discountText = null!, titleText = null!, coinText = null!;
    public Node Discount = null!, Coins = null!;

    /// <summary>Filled from the first on; a pack has few goods.</summary>
    public Node PropRoot = null!;

    private IapProductConfig_Data product = null!;

    public void Show(IapProductConfig_Data product)
    {
        this.product = product;
        priceText.Text = product.GetPrice();
        titleText.Text = product.TitleName;
        Coins.Active = product.ProductCoins > 0;
        coinText.Text = $"{product.ProductCoins}";
        discountText.Text = $"{product.PercentMore}%";
        // The percentage is text, so both an empty one and "0" hide the badge.
        Discount.Active = product.PercentMore is not ("" or "0");

        (InventoryType Type, int Count)[] goods =
        [
            (InventoryType.Tile_Heart, product.ProductTileLeft),
            (InventoryType.Tile_Undo, product.ProductTileHint1),
            (InventoryType.Tile_Magnet, product.ProductTileHint2),
            (InventoryType.Tile_Shuffle, product.ProductTileHint3),
        ];
        // Goods with a count of 0 drop out first, so the slots fill without gaps: 1 heart, 0 undos
        // and 2 magnets take the first two slots, and the others are hidden.
        goods = [.. goods.Where(good => good.Count > 0)];
        foreach (var (i, slot) in PropRoot.Children.Index())
        {
            slot.Active = i < goods.Length;
            if (!slot.Active)
                continue;
            slot.At("Prop").Get<Picture>()!.Art = InventoryData.GetInventoryIconSync(goods[i].Type);
            slot.Below<Label>()!.Text = $"×{goods[i].Count}";
        }
    }

    public void Buy()
    {
        PurchaseOverlay.Show();
        AppEngine.SPurchaserManager.BuyProductId(product, RewardLocation.TileLevelShop);
    }
}
