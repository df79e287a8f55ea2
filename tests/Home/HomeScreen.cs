using Tovel.Drive;

namespace Tovel.Tests;

/// <summary>Brings a test to the home screen, and looks into it.</summary>
internal static class HomeScreen
{
    public static HomeRoot Root => (HomeRoot)MainSceneDirector.Instance!.GetUIRoot(GameUI.Home)!;

    public static BaseThemeFsmManager Machine => Root.GetCurrentShowRoot()!.fsmManager;

    public static SyncDataAccesser Player => AppEngine.SyncManager.Data;

    /// <summary>Goes home as a player who has been at this level for a while, and has had today's sign-in.</summary>
    public static void Arrive(Driver game, int level = 14)
    {
        game.Until(() => !DataManager.ProcessData.firstGoToGameScene && UIManager.GetUI("GameLoadingWindow.prefab") == null);
        UIManager.CloseAll();
        Player.ClassicLevel.Value = level;
        Player.ClassicLevel.ResetLastValue();
        DataManager.PlayerData.CurClassicWorldID.Value = 0;
        Player.LastSignDate.Date = AppEngine.STimeHeart.ServerTime;
        DataManager.PlayerData.IsRecommend.Value = true;
        Return(game);
    }

    /// <summary>Lets the home screen take a window of a later feature for built, so that what leads to it is due.</summary>
    public static void Pretend(params string[] windows) =>
        ((HashSet<string>)LaterWindows.Names).ExceptWith(windows.Select(window => Path.GetFileNameWithoutExtension(window)));

    public static void Return(Driver game)
    {
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        game.Until(() => Machine.IsIdle());
    }
}

/// <summary>Notes every state of the home tab that becomes current, as the crash reporter hears of it.</summary>
internal sealed class StateTrail : ICrashReporter
{
    public StateTrail() => CrashReporter.Service = this;

    public List<string> States { get; } = [];

    public List<string> Lines { get; } = [];

    public void Log(string line) => Lines.Add(line);

    public void SetUserId(string id)
    {
    }

    public void LogException(Exception error) => Tovel.Engine.Log.Exception(error);

    public void SetCustomKey(string key, string value)
    {
        if (key == "CurState" && value.StartsWith("Home"))
            States.Add(value);
    }
}
