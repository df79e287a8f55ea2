namespace Tovel.Game;

/// <summary>A slot of the prize wheel.</summary>
public sealed class TurntableItem : Component
{
    public Picture iconImg = null!;
    public Label countText = null!;

    public int index { get; private set; }

    /// <summary>Slots go clockwise from the top.</summary>
    public void InitPos(int index, float angle)
    {
        this.index = index;
        Node.Turn = -angle;
    }

    public void SetData(InventoryType rewardType, int count, string? subId)
    {
        iconImg.ShowItem(new InventoryInfo(rewardType, count, subId));
        countText.Text = rewardType == InventoryType.Coin ? $"{count}" : $"x{count}";
    }
}
