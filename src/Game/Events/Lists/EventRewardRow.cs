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
