namespace Tovel.Game;

/// <summary>The board in progress of each line of the tile game, as the device keeps it.</summary>
public static partial class TileGameArchive
{
    private const string Level = "TileGameArchiveLevel", Floors = "TileGameShowItemList", Bar = "TileGameSelectedList",
        History = "TileGameHistroy", PlayTime = "TileGamePlayTime", OfEvent = "_Summer";

    private static string OfLine => TileGameManager.TileMode == TileGameMode.Activity ? OfEvent : "";

    /// <summary>The level whose board is kept; -1 without one.</summary>
    public static int GetCacheLevelInfo() => PrefUtil.GetInt(Level + OfLine);

    public static void SetLevelInfo(int level) => PrefUtil.SetInt(Level + OfLine, level);

    /// <summary>The seconds played before this visit.</summary>
    public static float GetTileGamePlayTime() => PrefUtil.GetFloat(PlayTime);

    public static void SetTileGamePlayTime(float seconds) => PrefUtil.SetFloat(PlayTime, seconds);

    /// <summary>Drops the event's board.</summary>
    public static void ClearActivityData()
    {
        PrefUtil.SetInt(Level + OfEvent, 0);
        PrefUtil.SetString(Floors + OfEvent, "[]");
        PrefUtil.SetString(Bar + OfEvent, "[]");
    }
}
