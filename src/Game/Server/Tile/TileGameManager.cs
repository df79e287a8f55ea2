namespace Tovel.Game;

/// <summary>Which line and level of the tile game is being played.</summary>
public sealed class TileGameManager
{
    public static TileMode TileMode { get; set; }

    public static int CurLevel { get; set; }

    public static bool AllLevelFinished => false;

    /// <summary>-1 while no tile event is open.</summary>
    public static int EventId => -1;

    /// <summary>Puts the event's line back to its first level, without a saved board.</summary>
    public static void ClearActivityGifts()
    {
        foreach (var level in (string[])["TileGameCurLevel_Activity", "TileGameMaxReachLevel_Activity", "TileGameCurCheckLevel_Activity"])
            PrefUtil.SetInt(level, 1);
        PrefUtil.SetInt("TileGameArchiveLevel_Summer", 0);
        foreach (var list in (string[])["TileGameOpenedGifts_Activity", "TileGameShowItemList_Summer", "TileGameSelectedList_Summer"])
            PrefUtil.SetString(list, "[]");
    }
}

/// <summary>The lines of levels of the tile game.</summary>
public enum TileMode
{
    Normal,
    Activity,
}
