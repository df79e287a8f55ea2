namespace Config;

/// <summary>The rules of a place that offers a video; closed unless a published value opens it.</summary>
public class BaseRewardVideoConfig
{
    public bool IsOpen { get; set; }
    public int BeginLevel { get; set; } = 999999;
    public int DayMaxCount { get; set; } = 999999;

    /// <summary>Seconds between two videos.</summary>
    public int CD { get; set; } = 999999;

    /// <summary>The kind of item that the video gives.</summary>
    public int RewardID { get; set; } = 401;

    public int RewardCount { get; set; } = 1;
}

/// <summary>The video of the win window.</summary>
public sealed class LevelCompleteRewardVideoConfig : BaseRewardVideoConfig
{
    /// <summary>Reward ids, of which one is drawn.</summary>
    public string RewardCoins = "40001,40002,40003";
}

/// <summary>The video that the pet offers for a hint, after wrong words or seconds of waiting.</summary>
public sealed class InGameTVRewardVideoConfig : BaseRewardVideoConfig
{
    public int LevelMaxCount = 3;
    public int WrongCount = 1;
    public int WaitTime = 40;

    /// <summary>Pairs of a level bound and the letters that a video gives up to it.</summary>
    public string HintCount_Main = "150,1|400,2|99999,3";

    public int HintCount_Other = 2;
}

/// <summary>The video of the prize wheel.</summary>
public sealed class TurntableRewardVideoConfig : BaseRewardVideoConfig
{
    public int ResetPeriod = 600;
}
