namespace Tovel.Game;

/// <summary>What the three entrances of the tile game have in common.</summary>
public static class TileEntry
{
    public const string Window = "UITileGameStart.prefab";
    public const string EventWindow = "UITileGameStart_Activity.prefab";

    /// <summary>Whether the tile game's own line of levels is open.</summary>
    public static bool IsOpen
    {
        get
        {
            TileGameManager.Init();
            ActivityManager.Instance.Initialize();
            return ActivityManager.Instance.IsTileGameActivityActive();
        }
    }

    public static void Open(TileGameMode mode, OpenType type = OpenType.Stack)
    {
        TileGameManager.TileMode = mode;
        BQReport.TileLevelPass(3, 0);
        UIManager.OpenUIAsync(mode == TileGameMode.Activity ? EventWindow : Window, type, null, new TileGameStartParams(0, -1));
    }
}
