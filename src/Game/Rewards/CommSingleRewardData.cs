using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Pets, titles, avatars, frames and skins on their way to the player; the first of them is shown.</summary>
public sealed class CommSingleRewardData
{
    public string? rewardId;
    public List<InventoryInfo> rewardList = [];
    public RewardLocation RewardSource;
    public int BP_id;

    /// <summary>Runs when the window closes.</summary>
    public Action? callback;

    /// <summary>They are the player's already.</summary>
    public bool rewarded;

    public CommSingleRewardData()
    {
    }

    public CommSingleRewardData(RewardLocation rewardLocation, InventoryInfo data, Action? callback) =>
        (RewardSource, rewardList, this.callback) = (rewardLocation, [data], callback);

    public void AppendReward(InventoryType inventoryType, int count, string? subId) =>
        rewardList.Merge(new InventoryInfo(inventoryType, count, subId));

    /// <summary>Grants once, whichever window asks first.</summary>
    public void Grant()
    {
        if (rewarded)
            return;
        rewarded = true;

        var items = rewardList;
        if (RewardSource == RewardLocation.TravelPassPay && items is [{ type: InventoryType.HeadPortrait or InventoryType.HeadFrame } first, ..])
        {
            var heads = AppEngine.GetSystem<HeadSystem>();
            string id = first.subId ?? "";
            if (first.type == InventoryType.HeadPortrait ? heads.IsHeadOwned(id) : heads.IsHeadFrameOwned(id))
                items = items[1..];
            else
                Pass.getHeadFrame = id;
        }
        if (items.Count > 0)
            DataManager.Inventory.RewardInventory(rewardId, items, RewardSource, InventoryTrigger.none, id: BP_id);
    }
}
