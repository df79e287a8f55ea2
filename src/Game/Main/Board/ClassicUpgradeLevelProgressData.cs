namespace Tovel.Game;

/// <summary>A main level in progress, as it is stored.</summary>
public sealed class ClassicUpgradeLevelProgressData : BoardProgressData
{
    /// <summary>In place of the rewarded row, once its coins have been paid.</summary>
    public const int RateRewardClaimed = 999;

    /// <summary>Counts as all bees that the level allows.</summary>
    public bool BeeUsed;

    public int RateRewardWordIndex = -1;

    /// <summary>The how-manieth solved word, from 0, gets the coins for a rating.</summary>
    public int RateRewardWordSeq = -1;

    public Dictionary<int, Dictionary<int, KeyValuePair<int, int>>> flyMap = [];
}
