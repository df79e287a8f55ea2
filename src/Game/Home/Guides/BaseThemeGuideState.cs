namespace Tovel.Game;

/// <summary>Shows the guide that is due on a tab, and keeps the tab busy until it ends.</summary>
public abstract class BaseThemeGuideState : BaseThemeState
{
    /// <summary>The guide chosen by the last check; 0 for none.</summary>
    public int guideType { get; protected set; }

    public abstract int CheckToShowGuide();

    /// <summary>False when the guide opens no window.</summary>
    public abstract bool ShowGuide(int guide);

    public override bool CheckCondition() => (guideType = CheckToShowGuide()) != 0;

    public override void Enter()
    {
        base.Enter();
        fsm.BanClick(true);
        if (guideType == 0 || !ShowGuide(guideType))
            OnCompleted();
    }

    public override void Leave()
    {
        CloseGuide(null);
        fsm.BanClick(false);
        base.Leave();
    }

    public override void HandleEvent(string eventName)
    {
        // The next guide waits until this one has gone, whose closing would take the mask away from it.
        if (eventName == BaseThemeFsmManager.Event_GuideClose)
            CloseGuide(CompleteUnlessShowing);
    }

    public void OnGuideClickGot()
    {
        guideType = 0;
        OnCompleted();
    }

    public void OnGuideClose()
    {
        if (guideType != 0)
            OnGuideClickGot();
    }

    private void CompleteUnlessShowing()
    {
        if (guideType == 0)
            OnCompleted();
    }

    private void CloseGuide(Action? closed)
    {
        if (guideType == 0)
            return;
        guideType = 0;
        if (UIManager.UIStackManager.GetLastUI(UIType.Guide) is not { windowStatus: < UIWindowBase.WindowStatus.Closing } window)
        {
            closed?.Invoke();
            return;
        }

        window.windowStatus = UIWindowBase.WindowStatus.Opened;
        UIManager.CloseUIWindow(window, true, (_, _) => Stage.Post(() => closed?.Invoke()));
    }
}
