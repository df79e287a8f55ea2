namespace Tovel.Game;

/// <summary>The reward phases of the daily challenge's months.</summary>
public sealed class NewDailyRewardConfig : BaseSheet<NewDailyRewardConfig_Data>;

/// <summary>What so many stars bring in the month parentId.</summary>
public sealed class NewDailyRewardConfig_Data : BaseExcelData
{
    public string parentId = "";
    public int phaseId;
    public int star;
    public int reward_type;
    public int reward_subId;
    public int reward_count;
}
