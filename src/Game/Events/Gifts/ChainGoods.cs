/*
 * Turns the amount columns of a shop product or a treasure chest into a list of inventory items,
 * paired by position.
 */
namespace Tovel.Game;

/// <summary>What a product or a chest holds, as the chains of gifts list it.</summary>
public static class ChainGoods
{
    /// <summary>
    /// The order is a contract with both Goods overloads: the sixth amount, ProductHint5 or
    /// BeeCount, becomes Bee. Zip stops at the shorter side, so a kind added here without its
    /// columns is silently left out.
    /// </summary>
    private static readonly InventoryType[] Kinds =
    [
        InventoryType.Coin, InventoryType.Hint1, InventoryType.Hint2, InventoryType.Hint3, InventoryType.Hint4, InventoryType.Bee,
        InventoryType.RemoveAd, InventoryType.Tile_Heart, InventoryType.Tile_Undo, InventoryType.Tile_Magnet, InventoryType.Tile_Shuffle,
    ];

    public static List<InventoryInfo> Goods(this IapProductConfig_Data row) => Listed(
        row.ProductCoins, row.ProductHint1, row.ProductHint2, row.ProductHint3, row.ProductHint4, row.ProductHint5,
        row.RemoveAd, row.ProductTileLeft, row.ProductTileHint1, row.ProductTileHint2, row.ProductTileHint3);

    public static List<InventoryInfo> Goods(this TreasureChestConfig chest) => Listed(
        chest.CoinCount, chest.FingerCount, chest.BulbCount, chest.LightningCount, chest.ProductHint4, chest.BeeCount,
        chest.RemoveAD, chest.LifeCount, chest.RetreatCount, chest.MagnetCount, chest.ShuffleCount);

    /// <summary>
    /// Amounts of zero or less are dropped, and so is ad removal for a player who already has it.
    /// </summary>
    private static List<InventoryInfo> Listed(params int[] amounts) =>
    [
        .. Kinds.Zip(amounts, (kind, amount) => new InventoryInfo(kind, amount))
            .Where(item => item.count > 0 && !(item.type == InventoryType.RemoveAd && Player.IsRemoveAd.Value)),
    ];
}
