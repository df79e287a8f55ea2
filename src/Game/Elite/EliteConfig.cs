namespace Tovel.Game;

/// <summary>The settings of the elite crosswords; only the first row counts.</summary>
public sealed class EliteConfig : BaseSheet<EliteConfig_Data>;

/// <summary>Star targets, tickets ("min,max") and the price of a world.</summary>
public sealed class EliteConfig_Data : BaseExcelData
{
    public string Platform = "";
    public string Group = "";
    public string VersionName = "";
    public string LayerID = "";
    public int startLevel;

    /// <summary>Hours for which a world counts as new.</summary>
    public int showTime;

    public int unlock1;
    public int unlock2;
    public int unlock3;
    public string newTicketCount = "";
    public int coinCost;
    public int editNum;

    [NotAColumn] public int LevelCount;
    [NotAColumn] public List<EliteWorld_Data> Words = [];
}
