namespace Tovel.Game;

/// <summary>What the device remembers of the race.</summary>
public sealed class FastRaceData : IData
{
    public int rewardID, rewardNum;
    public bool showButtonEffect;

    public bool CanGetReward { get; set; }

    public int Score => 0;

    public (int expCup, int status)? RepFastRaceConfigPacketData => null;

    public DateTime StartTime { get; set; }

    public DoubleStarData doubleStatData { get; } = new();
}

/// <summary>Whether today's double stars are still to come (0), count now (1) or are over (2).</summary>
public sealed class DoubleStarData
{
    public int todayState;
}
