/*
 * Gives the tabs a common machine around idle: start leads to idle, idle leads to messages and
 * guides that are due, and those lead back. A subclass creates its states in InitStateMachine and
 * then calls the base class, since OnInit links them. The root machine starts and pauses this one
 * and passes events to TriggerEvent. The popup state is reached by event, not by condition, and
 * counts open windows.
 */
namespace Tovel.Game;

/// <summary>The machine of one tab: puts start effects, messages and guides in front of the player, one at a time.</summary>
public abstract class BaseThemeFsmManager : StateMachine
{
    /// <summary>
    /// The same string as the root machine's, so that one event name works in both.
    /// </summary>
    public const string Event_CheckRefresh = HomeRootFsmManager.Event_CheckRefresh;
    public const string Event_Popup = "Popup";
    public const string Event_PopupClose = "PopupClose";
    public const string Event_GuideClose = "GuideClose";

    public BaseThemeState start { get; protected set; } = null!;

    public BaseThemeState idle { get; protected set; } = null!;

    public BaseThemeMessageState message { get; protected set; } = null!;

    public BaseThemeGuideState guide { get; protected set; } = null!;

    public BaseThemePopupState popup { get; private set; } = null!;

    public bool entered { get; private set; }

    public BaseThemeRoot themeRoot { get; private set; } = null!;

    public virtual void Init(BaseThemeRoot root)
    {
        // A second call is ignored, so the states are not created twice.
        if (themeRoot != null)
            return;
        themeRoot = root;
        InitStateMachine();
    }

    public override void InitStateMachine()
    {
        popup = CreateState<BaseThemePopupState>();
        base.InitStateMachine();
    }

    public override void OnInit()
    {
        AddHeadState(start);
        Link(start, idle);
        Link(idle, message, popup, guide);
        Link(message, popup, idle);
        Link(popup, idle);
        Link(guide, popup, idle);
    }

    public override void Next()
    {
        bool wasIdle = IsCurrentState(idle);
        base.Next();
        // Still idle after a step from idle means that nothing was due, and the home tab is told
        // so with Event_Idle.
        if (wasIdle && IsCurrentState(idle))
            HomeRootFsmManager.GoIdle();
    }

    public override void TriggerEvent(string eventName)
    {
        base.TriggerEvent(eventName);
        switch (eventName)
        {
            case HomeRootFsmManager.Event_Pause:
                Pause();
                break;
            case HomeRootFsmManager.Event_Resume:
                StartRun();
                break;
            case Event_CheckRefresh when IsCurrentState(idle):
                idle.Complete();
                break;
            // Has to stand before the plain case below, or a second window would enter the state
            // anew and reset its count. Two windows count 1 and 2, then 1 and 0 as they close, and
            // 0 completes the state.
            case Event_Popup when IsCurrentState(popup):
                popup.AddCount();
                break;
            case Event_Popup:
                SafeChange(popup, true);
                break;
            case Event_PopupClose when IsCurrentState(popup):
                popup.ReduceCount();
                break;
        }
    }

    /// <summary>
    /// False during start effects, messages, guides and popups, which is what holds off the back
    /// key and events for tabs that are not in front.
    /// </summary>
    public virtual bool IsIdle() => IsCurrentState(idle);

    /// <summary>Forgets the current state, so that the tab begins at its start again.</summary>
    public virtual void OnUIShow() => currentState = null;

    public virtual void OnUIHide()
    {
    }

    public virtual void OnEnter() => entered = true;

    public virtual void OnLeave() => entered = false;

    public void BanClick(bool ban) => themeRoot.BanClick(ban);

    public void ChengeState<T>() where T : BaseState => ChangeState(GetState<T>());

    protected void Link(BaseState from, params BaseState[] successors)
    {
        foreach (var next in successors)
            LinkState(from, next);
    }
}
