using Place = Tovel.Game.AdManager.RewardVideoCallPlace;

namespace Tovel.Game;

/// <summary>A gift: what it holds, where it comes from and how it looks.</summary>
public sealed class CommonRewardData
{
    private const string VideoLocation = "reward_video";

    /// <summary>A row of the reward table, or a list of the pass: "type,sub-id,count;…". Without it the items are in the list.</summary>
    public string? rewardId;

    public RewardBoxType boxType;
    public RewardLocation RewardSource;
    public string? Tittle;
    public int BP_id;
    public List<InventoryInfo>? rewardList, rewardADList;

    /// <summary>Runs once, when the player has claimed.</summary>
    public Action? callback;

    public string? buyItem, moneyCoast, payType;

    /// <summary>The opener has granted the items; the window only shows them.</summary>
    public bool rewarded;

    private (string Title, string Box, float OpenWait) Look => boxType switch
    {
        RewardBoxType.None or RewardBoxType.ShopNone => ("REWARD", "", 0),
        RewardBoxType.SubWorld => ("LEVEL REWARD", "Box_LevelRewards.prefab", 1.4f),
        RewardBoxType.CupBox => ("WISDOM REWARD", "", 1.4f),
        RewardBoxType.SignBox1 => ("CARE PACKAGE", "Box_7Days_Big.prefab", 2.4f),
        RewardBoxType.SignBox2 => ("CARE PACKAGE", "Box_7Days_Small.prefab", 2.4f),
        RewardBoxType.Shop1 => ("SUPER PACK", "Box_Store_01.prefab", 0),
        RewardBoxType.Shop2 => ("SUPER PACK", "Box_Store_02.prefab", 0),
        RewardBoxType.Shop3 => ("SUPER PACK", "Box_Store_03.prefab", 0),
        RewardBoxType.Shop4 => ("SUPER PACK", "Box_Store_04.prefab", 0),
        RewardBoxType.Shopmore => ("REWARDS", "Box_Store_500more.prefab", 0),
        RewardBoxType.DailyWin => ("DAILY THEME COMPLETED", "", 0),
        RewardBoxType.OneWord => ("FLASH TOVEL REWARD", "", 0),
        RewardBoxType.FastRace => ("TOURNAMENT REWARD", "Box_LevelRewards.prefab", 1.4f),
        RewardBoxType.Elite => ("CROSS TOVEL REWARD", "", 1),
        RewardBoxType.PassLevelActivity => ("EVENT REWARD", "", 1),
        RewardBoxType.BattlePass => ("TRAVEL PASS", "", 1),
        _ => ("REWARDS", "", 1),
    };

    private Place VideoPlace => (RewardSource, boxType) switch
    {
        (RewardLocation.sign, _) => Place.Sign,
        (_, RewardBoxType.SubWorld) => Place.SubWorld,
        (_, RewardBoxType.CupBox) => Place.CupBox,
        (_, RewardBoxType.Elite) => Place.EliteGiftPanel,
        _ => Place.None,
    };

    /// <summary>Grants the items in this frame, with whatever else the opener changes in it; the window then only shows them.</summary>
    public CommonRewardData Grant()
    {
        DataManager.Inventory.RewardInventory(rewardId, GetReward(), RewardSource, InventoryTrigger.none);
        rewarded = true;
        return this;
    }

    public void AppendReward(InventoryType inventoryType, int count, string? subId) =>
        (rewardList ??= []).Merge(new InventoryInfo(inventoryType, count, subId));

    public void AppendADReward(InventoryType inventoryType, int count, string? subId) =>
        (rewardADList ??= []).Merge(new InventoryInfo(inventoryType, count, subId));

    public void SetRewardInfo(string[] rewards) => AppendReward((InventoryType)int.Parse(rewards[0]), int.Parse(rewards[1]), null);

    public void SetADRewardInfo(string[] rewards) => AppendADReward((InventoryType)int.Parse(rewards[0]), int.Parse(rewards[1]), null);

    public List<InventoryInfo> GetReward() => string.IsNullOrEmpty(rewardId) ? rewardList ?? [] : InventoryData.GetRewards(rewardId);

    /// <summary>What a video would add: the table's word comes before the opener's.</summary>
    public List<InventoryInfo> GetVideoReward() =>
        InventoryData.GetVideoRewards(rewardId ?? "") is { Count: > 0 } listed ? listed : rewardADList ?? [];

    public string GetTittle() => string.IsNullOrEmpty(Tittle) ? Look.Title : Tittle;

    public string GetBoxRes() => Look.Box;

    public bool HasBoxAnim() => boxType is >= RewardBoxType.SubWorld and <= RewardBoxType.SignBox2 or RewardBoxType.FastRace;

    public float GetBoxOpen() => Look.OpenWait;

    public bool CanShowAD() => VideoPlace switch
    {
        Place.None => false,
        Place.SubWorld => AdManager.CanShowRewardVideo(Place.SubWorld),
        var place => AppEngine.SAdManager.CanShowRewardVideoOld(place, true, VideoLocation),
    };

    /// <summary>
    /// False when this kind of reward has no video. The video of a chapter's chest answers only when it was watched;
    /// <paramref name="chestVideoOver"/> hears of every end of it.
    /// </summary>
    public bool ShowVideo(Action<bool> finish, Action? chestVideoOver = null)
    {
        var place = VideoPlace;
        if (place == Place.None)
            finish(false);
        else if (place != Place.SubWorld)
            AppEngine.SAdManager.ShowRewardVideoOld(place, finish, VideoLocation);
        else if (AdManager.HasVideoOrApologise(place))
            AdManager.ShowRewardVideo(place, () => finish(true), chestVideoOver);
        else
            chestVideoOver?.Invoke();
        return place != Place.None;
    }
}
