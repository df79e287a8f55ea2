using System.Reflection;
using Tovel.Drive;

namespace Tovel.Tests;

/// <summary>Brings a test to the home screen, and looks into it.</summary>
static class HomeScreen
{
    public static HomeRoot Root => (HomeRoot)MainSceneDirector.Instance!.GetUIRoot(GameUI.Home)!;

    public static BaseThemeFsmManager Machine => Root.GetCurrentShowRoot()!.fsmManager;

    static BoolSyncField[] Guides =>
    [
        Player.GuideEliteEnter, Player.GuideNewDaily, Player.GuideDailyEnter, Player.GuideHomeWisdomkGui, Player.GuideHomeProfile, Player.GuideBattlePass,
    ];

    /// <summary>Goes home as a player who has been at this level for a while, knows its guides, and has had today's sign-in.</summary>
    public static void Arrive(Driver game, int level = 14)
    {
        game.UntilStarted();
        UIManager.CloseAll();
        Player.ClassicLevel.Value = level;
        Player.ClassicLevel.ResetLastValue();
        DataManager.PlayerData.CurClassicWorldID.Value = 0;
        AppEngine.GetSystem<PlayerSignSystem>().CompleteSign();
        KnowGuides();
        Return(game);
    }

    public static void KnowGuides()
    {
        foreach (var guide in Guides)
            guide.Value = true;
    }

    /// <summary>Makes the guides due again, at the next visit of the home screen.</summary>
    public static void ForgetGuides()
    {
        foreach (var guide in Guides)
            guide.Value = false;
    }

    /// <summary>Puts a plain window, which Escape closes, in place of each of these later ones: what leads to them is due.</summary>
    public static void Pretend(params string[] windows)
    {
        var loaded = (IDictionary<string, Template>)typeof(UIManager)
            .GetField("s_AnsyGameObjects", BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)!.GetValue(null)!;
        foreach (string name in windows.Select(window => Path.GetFileNameWithoutExtension(window)))
        {
            ((HashSet<string>)LaterWindows.Names).Remove(name);
            loaded[name + ".prefab"] = Template.Find(name + ".prefab") ?? Template.Find("ClassicSettingHelpDialog.prefab")!;
        }
    }

    /// <summary>Publishes the usual rules of the recommendation, which the shipped values keep closed.</summary>
    public static void PublishRecommendation(Driver game)
    {
        game.Do("call publish InternalRecommend 200,200,5,10");
        game.Until(() => FireBaseSDK.GetInternalRecommendConfig(0) == 200);
    }

    public static void Return(Driver game)
    {
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        game.Until(() => Machine.IsIdle());
    }
}

/// <summary>Notes every state of the home tab that becomes current, as the crash reporter hears of it.</summary>
sealed class StateTrail : ICrashReporter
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
