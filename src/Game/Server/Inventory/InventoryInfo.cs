namespace Tovel.Game;

/// <summary>A grant or cost of one kind of item; the sub-id says which pet, title, avatar or skin.</summary>
public sealed class InventoryInfo(InventoryType type, int count, string? subId = null)
{
    public InventoryType type = InventoryTypeNormalizer.Normalize(type);
    public int count = count;
    public string? subId = subId;

    /// <summary>-1 where the sub-id is no number.</summary>
    public int IntSubID => int.TryParse(subId, out var id) ? id : -1;
}

/// <summary>Turns the coin of a past event into its successor.</summary>
public static class InventoryTypeNormalizer
{
    public static InventoryType Normalize(InventoryType inventoryType) =>
        inventoryType == InventoryType.Anniv5thCoin ? InventoryType.SockChristmas2025 : inventoryType;
}
