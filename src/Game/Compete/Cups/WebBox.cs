namespace Tovel.Game;

/// <summary>The boxes that trophies open, by rising target.</summary>
public sealed class WebBox : BaseSheet<WebBox_Data>;

/// <summary>A box and the trophies that it takes.</summary>
public sealed class WebBox_Data : BaseExcelData
{
    public int FanTarget;
    public string RewardId = "";
}
