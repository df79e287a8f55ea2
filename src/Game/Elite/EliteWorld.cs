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

    private static readonly string[] Covers = ["leaf", "coral", "sky", "sun", "pink", "grape"];

    /// <summary>The hue of its cover.</summary>
    public string Hue => Covers[id % Covers.Length];

    public int AllStars => stars.Index().Sum(level => StarsOf(level.Index));

    /// <summary>The gift of the first or second star target, 0 or 1.</summary>
    public InventoryInfo RewardOf(int tier) => ItemIn(tier == 0 ? reward1 : reward2);

    /// <summary>What a video adds to either.</summary>
    public InventoryInfo VideoReward() => ItemIn(adRewardId);

    /// <summary>What a level is worth; the first is 0.</summary>
    public int StarsOf(int level) => stars.ElementAtOrDefault(level) is >= '1' and <= '3' and var digit ? digit - '0' : 1;

    /// <summary>The stars of the levels that have been passed.</summary>
    public int StarsOf(ElitePref progress) => progress.levelStatus.Index().Where(level => level.Item == ElitePref.Passed).Sum(level => StarsOf(level.Index));

    private static InventoryInfo ItemIn(string text) =>
        text.Split(',') is [var type, var count] ? new((InventoryType)int.Parse(type), int.Parse(count)) : new(InventoryType.Coin, 0);
}
