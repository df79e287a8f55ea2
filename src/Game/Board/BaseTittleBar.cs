namespace Tovel.Game;

/// <summary>The top of a board: the settings button and the way out of the level.</summary>
public class BaseTittleBar : GameEntity
{
    protected bool canClick = true;
    private bool leaving;

    /// <summary>Where an ad may come between the board and home.</summary>
    protected virtual AdManager.InterstitialCallPlace BackPlace => AdManager.InterstitialCallPlace.ClassicBack;

    public virtual bool onBackPressed()
    {
        if (GameManager?.fsmManager is not { CanLeave: true } machine)
            return false;
        machine.Stop();
        DoBack();
        return true;
    }

    public virtual void DoBack() => ClickBack();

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

    public virtual void ClickSetting()
    {
        if (!canClick)
            return;
        canClick = false;
        After(0.5f, () => canClick = true);
        UIManager.OpenUIAsync("ClassicSettingDialog.prefab");
    }

    /// <summary>The curtain is down, and home comes next.</summary>
    protected virtual void OnLeaving()
    {
    }

    protected override void WhenCreated() => KeyEventManager.AddBackPressListener(KeyEventManager.Priority.low, onBackPressed);

    protected override void WhenDestroyed() => KeyEventManager.RemoveBackPressListener(KeyEventManager.Priority.low, onBackPressed);

    private IEnumerator DrawCurtain()
    {
        // The curtain of the way here may still be lifting, and a second one would not open.
        while (UIManager.GetUI(GameLoadingWindow.Template) != null)
            yield return null;
        UIManager.OpenUIAsync(GameLoadingWindow.Template, (curtain, _) =>
        {
            GameManager.SaveLocal();
            OnLeaving();
            var place = BackPlace;
            MainSceneDirector.Instance!.SwitchUi(GameUI.Home, _ => Timer.Schedule(AppThreadController.instance, 0.2f, () => Lift(curtain, place)));
        });
    }

    private static void Lift(UIWindowBase? curtain, AdManager.InterstitialCallPlace place) =>
        UIManager.CloseUIWindow(curtain, true, (_, _) => AppEngine.SAdManager.ShowInterstitialByCondition(place, null, "interstitial"));
}
