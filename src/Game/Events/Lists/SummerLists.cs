/*
 * Holds the rows of three event lists: the rewards of task stages, the offers of the coin shop and
 * the coin packs. Each class names its list in its attribute, and the last two are plain data.
 * Only the task row has logic, which turns its numbered columns into a list of items.
 */
using Framework;

namespace Tovel.Game;

/// <summary>What a stage of the event's tasks gives.</summary>
[ListFile("marketingactivitiestaskconfig.json", WithEvents = true)]
public sealed class SummerTaskRewardConfig
{
    public int Id;
    /// <summary>
    /// At zero or below, the stage gives no event coins.
    /// </summary>
    public int ShellRewardCount;
    /// <summary>
    /// An id of zero leaves this reward out, whatever its count and sub-id say.
    /// </summary>
    public int StageRewardId1;
    public int StageRewardCount1;
    public int SubRewardID1;
    public int StageRewardId2;
    public int StageRewardCount2;
    public int SubRewardID2;
    public int StageRewardId3;
    public int StageRewardCount3;
    public int SubRewardID3;

    /// <summary>
    /// Event coins come first, then the rewards in column order. With 50 coins, a first id above 0
    /// and the other two ids 0, the list has two items.
    /// </summary>
    public List<ItemData> ToRewardList()
    {
        // The coins' type is looked up at each call, so the result depends on the current event.
        ItemData[] items =
        [
            new(ShellRewardCount > 0 ? MarketingActivityControl.CurrentInventoryType : 0, ShellRewardCount),
            new((InventoryType)StageRewardId1, StageRewardCount1, subId: SubRewardID1),
            new((InventoryType)StageRewardId2, StageRewardCount2, subId: SubRewardID2),
            new((InventoryType)StageRewardId3, StageRewardCount3, subId: SubRewardID3),
        ];
        // Only the type decides: a reward with a valid id but a count of 0 stays in.
        return [.. items.Where(item => item.itemType > 0)];
    }
}

/// <summary>An offer of the shop that takes event coins.</summary>
[ListFile("marketingactivitiesexchangeconfig.json", WithEvents = true)]
public sealed class SummerExchangeItemConfig
{
    public int Id;
    public int ExchangeType;
    public int ShellExchangeCount;
    public int ExchangeRewardId1;
    public int ExchangeRewardSubId1;
    public int StageRewardCount1;
    public int ExchangeLimitCount;
    public string ExchangeTitle = "";
    public int ExchangeRewardId2;
    public int ExchangeRewardSubId2;
    public int StageRewardCount2;
    public int ExchangeRewardId3;
    public int ExchangeRewardSubId3;
    public int StageRewardCount3;
    public bool SpecialReward;
    public int ExchangeLimitDay;
    public int TreasureType;
    public int TreasureCount;
    public int TreasureID;
    public int CardCount;

    /// <summary>The names of the events that have it, with ", " between them; empty for all.</summary>
    public string Events = "";
}

/// <summary>A pack of event coins that is sold for money.</summary>
[ListFile("marketingactivitiesshellpointpackconfig.json", WithEvents = true)]
public sealed class SummerPackConfig
{
    public int ID;
    public int SectionReward;
    public int LimitedCount;
    public int BordColor;
}
