namespace Tovel.Game;

/// <summary>The machine of the activity tab. It only brings the event's levels back, since they were left from here.</summary>
public sealed class ActivityFsmManager : BaseThemeFsmManager
{
    private BaseState levels = null!;

    public override void InitStateMachine()
    {
        start = CreateState<ActivityRootStartState>();
        idle = CreateState<ActivityRootIdleState>();
        guide = CreateState<ActivityRootGuideState>();
        message = CreateState<ActivityRootMessageState>();
        levels = CreateState<HomeSpringBoxState>();
        base.InitStateMachine();
    }

    public override void OnInit()
    {
        base.OnInit();
        BreakLinkState(start, idle);
        LinkState(start, levels);
        LinkState(levels, idle);
    }
}

public abstract class ActivityRootBaseState : PassingThemeState;

public sealed class ActivityRootStartState : ActivityRootBaseState;

public sealed class ActivityRootIdleState : ActivityRootBaseState;

public sealed class ActivityRootGuideState : NoGuideState;
