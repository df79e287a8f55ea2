namespace Zumbrile;

/// <summary>A step on the track of the event's logic pages. One that names no first reward gives a coin.</summary>
public sealed class ActivityLogicRewardStepItem : EventRewardStepItem
{
    protected override InventoryInfo? GetItemDatas(EventLevelRewardRow row, int rewardId) =>
        base.GetItemDatas(row, rewardId) ?? (rewardId == 1 ? new(InventoryType.Coin, 1) : null);
}
