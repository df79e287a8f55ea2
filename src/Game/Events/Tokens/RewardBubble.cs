using System.Numerics;

namespace Tovel.Game;

/// <summary>Tells for a few seconds what a gift holds.</summary>
public sealed class RewardBubble : Component
{
    public Node content = null!;

    /// <summary>The first item; the others are made after it.</summary>
    public RewardBubbleItem itemPrefab = null!;

    private readonly List<RewardBubbleItem> items = [];
    private Routine? hiding;

    /// <summary>Stands above a point of its new parent.</summary>
    public void Show(Node parent, Vector2 pos, List<InventoryInfo> rewards, float duration)
    {
        Node.MoveTo(parent);
        Node.LocalPosition = pos;
        while (items.Count < rewards.Count)
            items.Add(items.Count == 0 ? itemPrefab : itemPrefab.Node.Copy(content).Get<RewardBubbleItem>()!);
        foreach (var (index, item) in items.Index())
        {
            item.Node.Active = index < rewards.Count;
            if (item.Node.Active)
                item.SetData(rewards[index]);
        }
        Node.Active = true;
        hiding?.Stop();
        hiding = duration > 0 ? After(duration, Hide) : null;
    }

    public void Hide() => Node.Active = false;

    protected override void WhenDisabled() => Hide();
}

/// <summary>An item in the bubble.</summary>
public sealed class RewardBubbleItem : Component
{
    public Picture rewardImg = null!;
    public Label countText = null!;

    public void SetData(InventoryInfo reward)
    {
        rewardImg.ShowItem(reward);
        countText.Text = $"+{reward.count}";
    }
}
