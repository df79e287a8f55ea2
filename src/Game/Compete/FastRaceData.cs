namespace Tovel.Game;

/// <summary>What the device remembers of the race.</summary>
public sealed class FastRaceData : IData
{
    public int rewardID, rewardNum;
    public bool showButtonEffect;

    public bool CanGetReward { get; set; }
}
