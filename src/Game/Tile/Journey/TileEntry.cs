namespace Tovel.Game;

/// <summary>The ways to the map of the tile game, and back home.</summary>
public static class TileEntry
{
    public const string Window = "UITileGameStart.prefab";
    public const string EventWindow = "UITileGameStart_Activity.prefab";

    private const float LiftDelay = 0.2f;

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

    /// <summary>From an entrance.</summary>
    public static void Open(TileGameMode mode, OpenType type = OpenType.Stack)
    {
        TileGameManager.Init();
        TileGameManager.TileMode = mode;
        BQReport.TileLevelPass(3, 0);
        OpenMap(OpenReason.Normal, type);
    }

    /// <summary>The map of the line that is being played.</summary>
    public static void OpenMap(OpenReason reason, OpenType type = OpenType.Stack) =>
        UIManager.OpenUIAsync(TileGameManager.TileMode == TileGameMode.Activity ? EventWindow : Window, type, null, new TileGameStartParams(reason));

    /// <summary>Leaves a board for the home screen, behind the curtain.</summary>
    public static void GoHome(Action? arrived = null) => UIManager.OpenUIAsync(GameLoadingWindow.Template, OpenType.Replace, (curtain, _) =>
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home,
            _ => Timer.Schedule(AppThreadController.instance, LiftDelay, () => UIManager.CloseUIWindow(curtain, true, (_, _) => arrived?.Invoke()))));
}
