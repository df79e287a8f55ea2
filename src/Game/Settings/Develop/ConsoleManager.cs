/*
 * Refreshes its build switches from the platform each time the developer's console is asked for,
 * then opens the window.
 */
namespace Tovel.Game;

/// <summary>The build switches that the developer's console shows.</summary>
public sealed class ConsoleManager : Component
{
    private static ConsoleManager? instance;

    public bool UseTestURL, ShowAssistAnswer, OpenActivity;
    public bool AppIsRelease = true;

    /// <summary>
    /// Searches the stage again once the kept component is gone; with none found, ShowPanel skips
    /// Init.
    /// </summary>
    public static ConsoleManager? instacne => instance.Exists() ? instance : instance = Stage.Find<ConsoleManager>();

    public static void ShowPanel()
    {
        instacne?.Init();
        DebugConsole.ShowPanel();
    }

    public void Init()
    {
        AppIsRelease = PlatformUtil.GetAppIsRelease(false);
        UseTestURL = !AppIsRelease;
    }
}
