namespace Tovel.Game;

/// <summary>An interruption that can nest, and ends when the last one does.</summary>
public class CountState : BaseState
{
    private Routine? watchdog;

    protected int count;

    /// <summary>So long after the last interruption it ends in any case; 0: never.</summary>
    protected virtual float LongestSeconds => 0;

    public override bool CheckCondition() => false;

    public override void Enter()
    {
        base.Enter();
        count = 0;
        AddCount();
    }

    public override void Leave()
    {
        base.Leave();
        watchdog?.Stop();
        count = 0;
    }

    public virtual void AddCount()
    {
        count++;
        watchdog?.Stop();
        watchdog = LongestSeconds > 0 && stateMachine.Live ? stateMachine.After(LongestSeconds, OnCompleted) : null;
    }

    public virtual void ReduceCount()
    {
        if (--count == 0)
            OnCompleted();
    }
}
