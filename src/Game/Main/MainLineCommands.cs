using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The other faces of the main line, for developers.</summary>
public static class MainLineCommands
{
    private const int CrosswordLine = 2;

    /// <summary>Plays the main line as crosswords, or in rows again.</summary>
    [DevCommand("crosswords")]
    public static void PlayCrosswords(bool on = true)
    {
        AppEngine.GetSystem<ClassicCrossLevelSystem>().ClassicCrossEnable = on;
        Player.GameMode.Value = on ? CrosswordLine : 0;
        GoHome();
    }

    /// <summary>Plays the main line on the plain board, or on the usual one again.</summary>
    [DevCommand("plain")]
    public static void PlayPlain(bool on = true)
    {
        AppEngine.GetSystem<ClassicLevelSystem>().IsOpen = on;
        GoHome();
    }

    private static void GoHome()
    {
        Store.Flush();
        AppEngine.SyncManager.ChangeScene();
    }
}
