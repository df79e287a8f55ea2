namespace Tovel.Game;

/// <summary>The machine of the activity tab, which opens no window of its own.</summary>
public sealed class ActivityFsmManager : BaseThemeFsmManager
{
    public override void InitStateMachine()
    {
        start = CreateState<ActivityRootStartState>();
        idle = CreateState<ActivityRootIdleState>();
        guide = CreateState<ActivityRootGuideState>();
        message = CreateState<ActivityRootMessageState>();
        base.InitStateMachine();
    }
}

public abstract class ActivityRootBaseState : PassingThemeState;

public sealed class ActivityRootStartState : ActivityRootBaseState;

public sealed class ActivityRootIdleState : ActivityRootBaseState;

public sealed class ActivityRootGuideState : NoGuideState;
