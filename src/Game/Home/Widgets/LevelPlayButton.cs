using System.Numerics;

namespace Tovel.Game;

/// <summary>The road from the home screen into the current main level.</summary>
public sealed class LevelPlayButton : BaseHomeUI
{
    private const string GlowEvent = "PlayButtonAnimation";

    public Animator HomeLevelBtn = null!;
    public Label ClassicButtonText = null!;
    public BeeCountBar? beeCountBar;
    public Node[] hardLevelFlags = [];
    public Node glowImg = null!;

    private bool loading;

    /// <summary>Where won hints fly to on the home screen, in world units. It is not kept, since a banner lifts the button.</summary>
    public static Vector2 position
    {
        get
        {
            // Behind another tab the button lies beside the screen; its place is the one it has with the home page in front.
            var button = Stage.Find<LevelPlayButton>()?.Node;
            var page = button?.Above<HomeThemeRoot>();
            return page == null ? Vector2.Zero : button!.WorldPosition - page.Node.WorldPosition + page.root.Node.WorldPosition;
        }
    }

    // A player who has won the last level starts with a number that no world holds.
    public override void Init(HomeRoot root)
    {
        base.Init(root);
        ClassicButtonText.Text = $"LEVEL {Player.ClassicLevel.Value}";
    }

    // Just after a win the old number stays, until the start sequence turns it over.
    public override void OnShow()
    {
        loading = false;
        var level = Player.ClassicLevel;
        RefreshBtnText(level.IsChanged ? level.Value - 1 : level.Value);
        beeCountBar?.RefreshBeeCountInfo();
        base.OnShow();
    }

    public void RefreshBtnText(int level)
    {
        if (Levels.GetClassicWorld(level) == null)
            return;
        ClassicButtonText.Text = $"LEVEL {level}";
        ShowHardLevelFlag(Levels.IsHardLevel(level));
    }

    public void ShowHardLevelFlag(bool show)
    {
        foreach (var flag in hardLevelFlags)
            flag.Active = show;
    }

    public void PlayButtonAnimation()
    {
        glowImg.KillTweens();
        glowImg.TweenAlpha(1, 0.5f).Then(() => glowImg.TweenAlpha(0, 0.5f));
    }

    public void ClickLevelButton()
    {
        if (loading)
            return;
        loading = true;

        HomeRootFsmManager.SendTrigger(BaseThemeFsmManager.Event_GuideClose);
        CrashReporter.Log($"ClickLevelButton level=={Player.ClassicLevel.Value}");
        PlaySound("btn_home.wav");
        root.rootFsmManager.TriggerEvent(BaseThemeFsmManager.Event_Popup);
        StartLoading();
        ReportTap();
    }

    protected override void WhenStarted()
    {
        EventDispatcher.AddEventListener(GlowEvent, PlayButtonAnimation);
        EventDispatcher.AddEventListener(GlobalEvents.PlayNextLevel, PlayNextLevel);
    }

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener(GlowEvent, PlayButtonAnimation);
        EventDispatcher.RemoveEventListener(GlobalEvents.PlayNextLevel, PlayNextLevel);
    }

    // On a board the player is at it already.
    private void PlayNextLevel()
    {
        if (AppEngine.currentGameScene != GameScene.Home)
            return;
        root.SelectTab(HomeRootTab.home);
        ClickLevelButton();
    }

    private static void ReportTap()
    {
        string day = DataManager.ProcessData._GameMode == GameMode.DailyCross
            ? AppEngine.GetSystem<NewDailySystem>().stampStr ?? ""
            : "";
        BQReport.LoglevelPass(0, 3, day, "", 0, 0, "", nameof(GameMode.Classic), -1, null);
    }

    private static void Later(float seconds, Action action) => Timer.Schedule(AppThreadController.instance, seconds, () => action());

    // The curtain of the way home may still be lifting, and a second one would not open.
    private void StartLoading()
    {
        if (UIManager.GetUI(GameLoadingWindow.Template) != null)
            Later(0.05f, StartLoading);
        else
            UIManager.OpenUIAsync(GameLoadingWindow.Template, OpenType.Replace, (_, _) => LoadLevel());
    }

    private void LoadLevel() =>
        Levels.LoadClassicLevel(Player.ClassicLevel.Value, loaded =>
        {
            if (loaded)
                EnterLevel();
            else
                ReportFailure();
        });

    private void EnterLevel()
    {
        DataManager.ProcessData._GameMode = GameMode.Classic;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Game, _ =>
        {
            EndPopup();
            Later(0.2f, () =>
            {
                UIManager.CloseUIByName(GameLoadingWindow.Template);
                GameAnalyze.ClickLevel(1, 2);
            });
        });
    }

    private void ReportFailure()
    {
        int level = Player.ClassicLevel.Value;
        GameAnalyze.ClickLevel(1, 3);
        GameAnalyze.LogEvent("LoadLevelFail",
            new Dictionary<string, string> { ["level"] = level.ToString(), ["net"] = Web.Reachable.ToString() });
        Later(0.2f, () => UIManager.CloseUIByName(GameLoadingWindow.Template));
        Later(0.5f, () =>
        {
            ConstDelegate.NetErrorCallBack nothing = _ => { };
            UIManager.OpenUIAsync(level > Const.TotalLevelCount ? "WorldComingSoon.prefab" : "NetConnectFailDialog.prefab", null, nothing);
            EndPopup();
        });
    }

    private void EndPopup()
    {
        loading = false;
        root.rootFsmManager.TriggerEvent(BaseThemeFsmManager.Event_PopupClose);
    }
}
