namespace Tovel.Game;

/// <summary>The tabs of the home screen by their page, and two more addresses for events.</summary>
public enum HomeRootTab
{
    shop = 0,
    decoration = 1,
    home = 2,
    activity = 3,
    rank = 4,

    /// <summary>Whichever tab is in front.</summary>
    stay = 999,

    /// <summary>The machine above the tabs.</summary>
    root = 1000,
}
