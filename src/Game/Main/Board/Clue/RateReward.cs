namespace Tovel.Game;

/// <summary>The levels on which one word carries a reward for rating its clue; only the first row counts.</summary>
public sealed class RateReward : BaseSheet<RateReward_Data>;

/// <summary>From StartLevel up to, but without, EndLevel.</summary>
public sealed class RateReward_Data : BaseExcelData
{
    public int StartLevel;
    public int EndLevel;
}
