namespace Tovel.Game;

/// <summary>What most rows of the events' lists give: an item, and a treasure chest.</summary>
public abstract class EventRewardRow
{
    public int Reward1ID;
    public int SubReward1ID;
    public int Reward1Count;
    public int TreasureType;
    public int TreasureCount;
    public int TreasureID;
    public int CardCount;
}

/// <summary>A row that gives up to three items.</summary>
public abstract class EventGiftRow : EventRewardRow
{
    public int Reward2ID;
    public int SubReward2ID;
    public int Reward2Count;
    public int Reward3ID;
    public int SubReward3ID;
    public int Reward3Count;

    public List<InventoryInfo> Items()
    {
        (int ID, int Count, int SubID)[] columns =
            [(Reward1ID, Reward1Count, SubReward1ID), (Reward2ID, Reward2Count, SubReward2ID), (Reward3ID, Reward3Count, SubReward3ID)];
        return [.. columns.Where(item => item.ID > 0)
            .Select(item => new InventoryInfo((InventoryType)item.ID, item.Count, item.SubID > 0 ? $"{item.SubID}" : null))];
    }
}
