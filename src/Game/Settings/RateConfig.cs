namespace Tovel.Game;

/// <summary>Whether the settings show their rating button; only the first row counts.</summary>
public sealed class RateConfig : BaseSheet<RateConfig_Data>;

/// <summary>The rating switch.</summary>
public sealed class RateConfig_Data : BaseExcelData
{
    public bool IsShown;
    public int FirstBeginLevel;
    public int SecondBeginLevel;
    public bool IsFilterComment;
    public int RewardCoin;
}
