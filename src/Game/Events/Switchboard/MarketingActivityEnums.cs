namespace Tovel.Game;

/// <summary>The kinds of seasonal event. The names are stored, to tell a new event from the last.</summary>
public enum MarketingActivityEnums
{
    None = 0,
    ThreeYearActivity = 1,
    HalloweenActivity = 2,
    ChristmasActivity = 3,
    WinterActivity = 4,
    ValentineActivity = 5,
    SpringActivity = 6,
    SummerActivity = 7,
    Anniv5thActivity = 8,
}
