namespace Tovel.Game;

/// <summary>The trophy milestones.</summary>
public sealed class PointCollectReward : BaseSheet<PointCollectReward_Data>;

/// <summary>A milestone with a free reward and a product; "0" means none.</summary>
public sealed class PointCollectReward_Data : BaseExcelData
{
    public int Point;
    public int NodeType;
    public int RewardLevel;
    public string NormalRewardID = "";
    public string PaidRewardId = "";
    public string Description = "";
}
