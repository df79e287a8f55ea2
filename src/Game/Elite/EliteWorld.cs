namespace Tovel.Game;

/// <summary>The worlds of the elite crosswords.</summary>
public sealed class EliteWorld : BaseSheet<EliteWorld_Data>;

/// <summary>A world: one digit of stars for each level, and rewards written as "item,count".</summary>
public sealed class EliteWorld_Data : BaseExcelData
{
    public int id;
    public string name = "";
    public long startTime;
    public int order;
    public string stars = "";
    public string img = "";
    public string reward1 = "";
    public string reward2 = "";
    public string reward3 = "";
    public string rewardId1 = "";
    public string rewardId2 = "";
    public string adRewardId = "";
    public int rewardTittle;

    /// <summary>What a level is worth; the first is 0.</summary>
    public int StarsOf(int level) => stars.ElementAtOrDefault(level) is >= '1' and <= '3' and var digit ? digit - '0' : 1;

    /// <summary>The stars of the levels that have been passed.</summary>
    public int StarsOf(ElitePref progress) => progress.levelStatus.Index().Where(level => level.Item == ElitePref.Passed).Sum(level => StarsOf(level.Index));
}
