namespace Tovel.Game;

/// <summary>A step of an event's track, with its two rewards above its mark.</summary>
public abstract class EventRewardStepItem : Component
{
    private const float UnlockAfter = 0.3f;

    public HalloweenRewardItem m_freeRewardItem = null!, m_payRewardItem = null!;

    /// <summary>Names the step on the bar.</summary>
    public Label m_stepText = null!;

    /// <summary>Covers the step's number once it is full.</summary>
    public Node m_stepComplete = null!;

    public InventoryInfo? FreeItemData => m_freeRewardItem.ItemData;

    public InventoryInfo? PayItemData => m_payRewardItem.ItemData;

    public List<InventoryInfo> Rewards => [.. new[] { FreeItemData, PayItemData }.OfType<InventoryInfo>()];

    public void SetUI(EventLevelRewardRow row, bool completed)
    {
        m_stepText.Text = $"{row.Step}";
        m_stepComplete.Active = completed;
        m_freeRewardItem.SetUI(GetItemDatas(row, 1), completed);
        m_payRewardItem.SetUI(GetItemDatas(row, 2), completed);
    }

    /// <summary>The items have filled the step.</summary>
    public IEnumerator Unlock()
    {
        yield return Wait.Seconds(UnlockAfter);
        PlaySound("window_pet_unlock.wav");
        m_stepComplete.Active = true;
        m_freeRewardItem.SetStatus(true);
        m_payRewardItem.SetStatus(true);
    }

    /// <summary>The step's first or second reward, if it has that.</summary>
    protected virtual InventoryInfo? GetItemDatas(EventLevelRewardRow row, int rewardId) => rewardId == 1
        ? Item(row.Reward1ID, row.Reward1Count, row.SubReward1ID)
        : Item(row.Reward2ID, row.Reward2Count, row.SubReward2ID);

    private static InventoryInfo? Item(int kind, int count, int subId) => kind > 0 ? new((InventoryType)kind, count, $"{subId}") : null;
}
