namespace Tovel.Game;

/// <summary>A gift: what it holds, where it comes from and how it looks.</summary>
public sealed class CommonRewardData
{
    public string? rewardId;
    public RewardBoxType boxType;
    public RewardLocation RewardSource;
    public string? Tittle;
    public int BP_id;
    public List<InventoryInfo>? rewardList, rewardADList;
    public Action? callback;
    public string? buyItem, moneyCoast, payType;
    public bool rewarded;
}
