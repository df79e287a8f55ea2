using System.Collections;

namespace Tovel.Game;

/// <summary>Names the world and the level, and takes the player home.</summary>
public sealed class ClassicUpgradeTittleBar : BaseTittleBar
{
    public Label LevelTittle = null!;
    public Label LevelText = null!;

    /// <summary>Stands in place of <see cref="LevelText"/> on a hard level.</summary>
    public Label HardLevelText = null!;

    public Node[] hardLevelFlags = [];
    public Backdrop backdrop = null!;

    private bool leaving;

    public void Init()
    {
        int level = Player.ClassicLevel.Value;
        bool hard = Levels.IsHardLevel(level);
        LevelTittle.Text = Levels.GetClassicWorld(level)?.Name ?? "";
        LevelText.Text = HardLevelText.Text = $"LEVEL {level}";
        LevelText.Node.Active = !hard;
        foreach (var flag in hardLevelFlags)
            flag.Active = hard;
        if (backdrop.IsDark)
            LevelTittle.Colour = LevelText.Colour = Colour.White;
    }

    public override void DoBack() => ClickBack();

    public void ClickBack()
    {
        if (leaving)
            return;
        leaving = true;
        var process = DataManager.ProcessData;
        CrashReporter.Log(
            $"OnClickBack GameMode=={process._GameMode} ClassicLevel=={Player.ClassicLevel.Value} DailyLevel=={process.newDailyData}");
        StartRoutine(DrawCurtain());
        Log.Guard(GameManager.GameTempData.ReportOutLevel);
        PlaySound("btn_normal.wav");
    }

    private IEnumerator DrawCurtain()
    {
        // The curtain of the way here may still be lifting, and a second one would not open.
        while (UIManager.GetUI(GameLoadingWindow.Template) != null)
            yield return null;
        UIManager.OpenUIAsync(GameLoadingWindow.Template, (curtain, _) =>
        {
            GameManager.SaveLocal();
            MainSceneDirector.Instance!.SwitchUi(GameUI.Home, _ => Timer.Schedule(AppThreadController.instance, 0.2f, () => Lift(curtain)));
        });
    }

    private static void Lift(UIWindowBase? curtain) => UIManager.CloseUIWindow(curtain, true, (_, _) =>
        AppEngine.SAdManager.ShowInterstitialByCondition(AdManager.InterstitialCallPlace.ClassicBack, null, "interstitial"));
}
