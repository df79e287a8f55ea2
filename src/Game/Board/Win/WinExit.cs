namespace Tovel.Game;

/// <summary>The ways out of a win window, each behind the curtain.</summary>
public static class WinExit
{
    private const float LiftDelay = 0.2f;

    /// <summary><paramref name="covered"/> runs when the curtain hides the screen.</summary>
    public static void ToHome(Action covered) => UIManager.OpenUIAsync(GameLoadingWindow.Template, OpenType.Stack, (_, _) =>
    {
        covered();
        Switch(GameUI.Home);
    });

    /// <summary>A level that can't be loaded leads home, where the Play button tells why.</summary>
    public static void ToNextLevel(Action covered) => UIManager.OpenUIAsync(GameLoadingWindow.Template, OpenType.Stack, (_, _) =>
    {
        covered();
        Levels.LoadClassicLevel(Player.ClassicLevel.Value, loaded =>
        {
            if (loaded)
            {
                DataManager.ProcessData._GameMode = GameMode.Classic;
                CrashReporter.Log("load new level ok");
            }
            Switch(loaded ? GameUI.Game : GameUI.Home);
            GameAnalyze.ClickLevel(1, loaded ? 2 : 3);
        });
    });

    private static void Switch(GameUI screen) => MainSceneDirector.Instance!.SwitchUi(screen,
        _ => Timer.Schedule(AppThreadController.instance, LiftDelay, () => UIManager.CloseUIByName(GameLoadingWindow.Template)));
}
