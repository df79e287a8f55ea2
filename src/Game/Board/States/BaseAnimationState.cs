namespace Tovel.Game;

/// <summary>The board takes no taps while it animates; an animation that never ends holds it for five seconds at most.</summary>
public class BaseAnimationState : BaseCountState
{
    private const float maxTime = 5;

    private Routine? watchdog;

    public override void Enter()
    {
        GameManager.BanClick(true);
        base.Enter();
    }

    public override void AddCount()
    {
        base.AddCount();
        watchdog?.Stop();
        watchdog = FsmManager.Live ? FsmManager.After(maxTime, OnCompleted) : null;
    }

    public override void Leave()
    {
        base.Leave();
        watchdog?.Stop();
        GameManager.BanClick(false);
    }
}
