namespace Tovel.Game;

public sealed partial class TilePropManager
{
    /// <summary>Spends one, with its report; false if fewer than <paramref name="count"/> are owned.</summary>
    public bool UseProp(int propId, int count)
    {
        if (GetPropCount(propId) < count)
            return false;
        BQItemConsum.data.Init(TileGameManager.TileMode == TileGameMode.Activity
            ? BQConsumeLocation.EVENT_FiveYear_TileLevel : BQConsumeLocation.tilelevel);
        BQReport.ItemConsume(() => DataManager.Inventory.ConsumeInventory(
            (InventoryType)(propId - PropIdOffset), 1, ConsumeLocation.unknown, InventoryTrigger.none));
        return true;
    }
}
