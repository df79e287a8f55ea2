namespace Tovel.Game;

/// <summary>What was won.</summary>
public enum WinType
{
    MainLevel = 0,
    DailyTheme = 1,
    DailyCross = 2,
    Summer = 3,
}
