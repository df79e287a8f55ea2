using Framework;

namespace Tovel.Game;

/// <summary>A step of an event's level line.</summary>
public abstract class EventLevelRewardRow : EventRewardRow
{
    public int ID;
    public int ConfigID;
    public int ModeType;
    public int Step;
    public int PumpkinToCollect;
    public int Reward2ID;
    public int SubReward2ID;
    public int Reward2Count;
}

/// <summary>A step of an event's word levels.</summary>
[ListFile("android_marketingactivitieswordlevelrewardconfig_default.json", WithEvents = true)]
public sealed class MarketingActivitiesWordLevelRewardConfig : EventLevelRewardRow;

/// <summary>A step of an event's logic levels.</summary>
[ListFile("marketingactivitieslogiclevelrewardconfig.json", WithEvents = true)]
public sealed class MarketingActivitiesLogicLevelRewardConfig : EventLevelRewardRow;

/// <summary>A step of the celebration sprint.</summary>
[ListFile("celebrationsprintconfig.json", WithEvents = true)]
public sealed class CelebrationSprintConfig : EventRewardRow
{
    public int Id;
    public int Step;
    public int CollectItemCount;

    /// <summary>An unknown item becomes one coin.</summary>
    public List<ItemData> GetRewards() =>
        [Enum.IsDefined((EItemType)Reward1ID) ? new((InventoryType)Reward1ID, Reward1Count, subId: SubReward1ID) : new(InventoryType.Coin, 1)];

    /// <summary>The same, as the windows show it.</summary>
    public InventoryInfo Reward => GetRewards() is [var item] ? new(item.itemType, item.num, item.subId > 0 ? $"{item.subId}" : null) : null!;
}
