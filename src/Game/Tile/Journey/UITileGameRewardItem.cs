/*
 * Fills one cell with a reward's icon and count, and names the node after the reward's type.
 */
namespace Tovel.Game;

/// <summary>One thing in a chest's bubble.</summary>
public sealed class UITileGameRewardItem : Component
{
    public Picture icon = null!;
    public Label count = null!;

    public void Show(InventoryInfo reward)
    {
        Node.Name = $"{reward.type}";
        icon.ShowItem(reward);
        count.Text = $"×{reward.count}";
    }
}
