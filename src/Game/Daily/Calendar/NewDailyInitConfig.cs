namespace Tovel.Game;

/// <summary>The months of the daily challenge.</summary>
public sealed class NewDailyInitConfig : BaseSheet<NewDailyInitConfig_Data>;

/// <summary>A month, which the reward rows name by its ID.</summary>
public sealed class NewDailyInitConfig_Data : BaseExcelData
{
    public int year;
    public string month = "";
}
