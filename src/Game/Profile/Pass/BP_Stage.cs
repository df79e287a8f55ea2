namespace Tovel.Game;

/// <summary>The looks of the pass bar.</summary>
public enum BP_Stage
{
    Hide = 0,

    /// <summary>The season is over, and the next has not begun.</summary>
    CountDown = 1,
    Opening = 2,
    CanGetReward = 3,
}
