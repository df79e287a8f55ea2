namespace Tovel.Game;

/// <summary>The place of one item on a card: its picture, and how many there are.</summary>
public class GiftSlot : Component
{
    public Picture RewardIcon = null!;
    public Label RewardCount = null!;

    /// <summary>Slots without an item are hidden.</summary>
    public static void Fill(IReadOnlyList<GiftSlot> slots, List<InventoryInfo> items, string format)
    {
        foreach (var (i, slot) in slots.Index())
        {
            slot.Node.Active = i < items.Count;
            if (slot.Node.Active)
                slot.Show(items[i], format);
        }
    }

    public void Show(InventoryInfo item, string format)
    {
        RewardIcon.Art = InventoryData.GetInventoryIconSync(item.type, item.subId, item.count);
        RewardCount.Text = string.Format(format, item.count);
    }
}
