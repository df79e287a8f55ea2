namespace Tovel.Game;

/// <summary>A reward of an event's track: its picture and number, or the badge of a title.</summary>
public sealed class HalloweenRewardItem : Component
{
    public Picture m_rewardImage = null!;
    public Label m_rewardCountText = null!;
    public Node m_lock = null!, m_claimed = null!;
    public TitleItem? m_titleItem;

    public InventoryInfo? ItemData { get; private set; }

    /// <summary>Without an item its place stays empty.</summary>
    public void SetUI(InventoryInfo? item, bool claimed)
    {
        Node.Active = item != null;
        m_lock.Active = false;
        ItemData = item;
        if (item != null)
            SetRewardInfo(item);
        SetStatus(claimed);
    }

    public void SetStatus(bool claimed) => m_claimed.Active = claimed;

    private void SetRewardInfo(InventoryInfo item)
    {
        bool asBadge = item.type == InventoryType.Title && m_titleItem != null;
        m_titleItem?.Node.Active = asBadge;
        m_rewardImage.Node.Active = !asBadge;
        m_rewardCountText.Text = $"+{item.count}";
        if (asBadge)
            m_titleItem!.Show(item.IntSubID, -1);
        else
            m_rewardImage.ShowItem(item);
    }
}
