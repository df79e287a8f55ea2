namespace Tovel.Game;

/// <summary>The four reward steps of each month of the daily puzzle.</summary>
public sealed class DailyRewardAB : BaseSheet<DailyRewardAB_Data>
{
    /// <summary>The rewards of a month; a month without a row has those of the first.</summary>
    public DailyRewardData GetDailyRewardMonthReward(int year, int month) =>
        new(dataList.Find(row => row.Year == year && row.Month == month) ?? dataList[0]);
}

/// <summary>The pets, coins and stars of a month's steps.</summary>
public sealed class DailyRewardAB_Data : BaseExcelData
{
    public int Year;
    public int Month;
    public string Pet1 = "";
    public string Pet2 = "";
    public string Pet3 = "";
    public string Pet4 = "";
    public int Coin1;
    public int Coin2;
    public int Coin3;
    public int Coin4;
    public int Star1;
    public int Star2;
    public int Star3;
    public int Star4;
    public int Prop;
    public int PropNum;
}

/// <summary>A month's row, step by step.</summary>
public sealed class DailyRewardData(DailyRewardAB_Data row)
{
    public int[] coins = [row.Coin1, row.Coin2, row.Coin3, row.Coin4];
    public int[] stars = [row.Star1, row.Star2, row.Star3, row.Star4];
    public string[] pets = [row.Pet1, row.Pet2, row.Pet3, row.Pet4];
    public DailyRewardAB_Data data = row;
}
