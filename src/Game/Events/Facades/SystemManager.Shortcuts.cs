/*
 * Gives event code short ways to systems, level progress and store data; apart from the kept
 * ActivityLogicSystem it holds no state, and works each answer out when asked.
 */
using Framework;

namespace Tovel.Game;

// What the features of events ask of the systems, under short names.
public sealed partial class SystemManager
{
    public static ChristmasSystem ChristmasSystem => AppEngine.GetSystem<ChristmasSystem>();

    /// <summary>
    /// Made at the first request and then kept, whereas ChristmasSystem is asked of AppEngine each
    /// time.
    /// </summary>
    public static ActivityLogicSystem ActivityLogicSystem => field ??= new ActivityLogicSystem();

    public static class ThemedPuzzleSystem
    {
        public static int GetCompleteLevelsCount() => Player.ClassicLevel.Value;
    }

    public static class ShopSystem
    {
        /// <summary>The items that a product of the store grants.</summary>
        public static List<ItemData> GetItemDataList(IapProductConfig_Data iap)
        {
            // Pairs each column of the product with its item type; a new column grants nothing
            // until it has a line here.
            ItemData[] columns =
            [
                new(InventoryType.Coin, iap.ProductCoins),
                new(InventoryType.CoinSummer2026, iap.ShellCount),
                new(InventoryType.Hint1, iap.ProductHint1),
                new(InventoryType.Hint2, iap.ProductHint2),
                new(InventoryType.Hint3, iap.ProductHint3),
                new(InventoryType.Hint4, iap.ProductHint4),
                new(InventoryType.Tile_Undo, iap.ProductTileHint1),
                new(InventoryType.Tile_Magnet, iap.ProductTileHint2),
                new(InventoryType.Tile_Shuffle, iap.ProductTileHint3),
            ];
            // Columns of 0 or less drop out: 100 coins and 2 of Hint1 give two entries, and a
            // product with nothing set gives an empty list.
            return [.. columns.Where(item => item.num > 0)];
        }

        public static string? GetImgResourceByItem(ItemData itemData) => XUtils.GetImgResourceByItem(itemData.itemType, $"{itemData.subId}");

        public static string? GetImgResourceByItem(InventoryInfo itemData) => XUtils.GetImgResourceByItem(itemData);
    }
}
