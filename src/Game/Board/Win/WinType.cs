namespace Tovel.Game;

/// <summary>Which mode a won board belongs to.</summary>
public enum WinType
{
    MainLevel,

    /// <summary>Passed by the daily crossword.</summary>
    DailyTheme,
    DailyCross,

    /// <summary>Passed by the crossword of a seasonal event.</summary>
    Summer,
}
