/*
 * Carries one reward as plain mutable fields, set together by the full constructor or left at
 * their defaults by the empty one.
 */
namespace Framework;

/// <summary>An entry of an event's reward list.</summary>
public sealed class ItemData
{
    public InventoryType itemType;
    public int num;
    public bool showAdIcon;
    public int subId;

    public ItemData()
    {
    }

    public ItemData(InventoryType itemType, int num, bool showAdIcon = false, int subId = 0) =>
        (this.itemType, this.num, this.showAdIcon, this.subId) = (itemType, num, showAdIcon, subId);
}
