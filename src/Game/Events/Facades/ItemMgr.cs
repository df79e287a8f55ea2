namespace Framework;

/// <summary>The inventory as the features of events use it; every change is synced.</summary>
public static class ItemMgr
{
    public static void AddItem(
        InventoryType itemType, int num, RewardLocation location, InventoryTrigger triggerAni = InventoryTrigger.refresh) =>
        DataManager.Inventory.RewardInventory("", itemType, num, location, triggerAni);

    /// <summary>Grants each entry by itself. The sub-id goes along: without it a won avatar or pet would be lost.</summary>
    public static void AddItems(
        List<ItemData> items, RewardLocation source, string? orderId = null, InventoryTrigger triggerAni = InventoryTrigger.refresh)
    {
        foreach (var item in items)
            DataManager.Inventory.RewardInventory("", item.itemType, item.subId > 0 ? $"{item.subId}" : null, item.num, source, triggerAni);
    }

    public static void ConsumeItem(InventoryType itemType, int num, ConsumeLocation location) =>
        DataManager.Inventory.ConsumeInventory(itemType, num, location, InventoryTrigger.refresh);

    /// <summary>Counts only what events can be paid with.</summary>
    public static int GetItemCountByType(InventoryType itemType) => itemType switch
    {
        InventoryType.Coin => Player.Coin.Value,
        InventoryType.CoinSummer2026 => SummerTaskManager.GetSummerCoin(),
        _ => 0,
    };
}
