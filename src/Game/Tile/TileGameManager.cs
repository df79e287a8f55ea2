namespace Tovel.Game;

/// <summary>Which line and level of the tile game is being played.</summary>
public sealed class TileGameManager
{
    public static TileMode TileMode { get; set; }

    public static int CurLevel { get; set; }

    public static bool AllLevelFinished => false;

    /// <summary>-1 while no tile event is open.</summary>
    public static int EventId => -1;
}

public enum TileMode
{
    Normal,
    Activity,
}
