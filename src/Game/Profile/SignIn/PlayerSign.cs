namespace Tovel.Game;

/// <summary>The gifts of the daily sign-in: "1" to "7" in the first week, "8" to "14" in every later one.</summary>
public sealed class PlayerSign : BaseSheet<PlayerSign_Data>
{
    public PlayerSign_Data? ForDay(int day)
    {
        var id = (day < 8 ? day : (day - 8) % 7 + 8).ToString();
        return dataList.Find(row => row.ID == id);
    }
}

/// <summary>The chest and the reward of one day.</summary>
public sealed class PlayerSign_Data : BaseExcelData
{
    public int BoxStyle;
    public string RewardId = "";
}
