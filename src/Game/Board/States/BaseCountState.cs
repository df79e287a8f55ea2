namespace Tovel.Game;

/// <summary>An interruption of play that can nest, and ends when the last one does.</summary>
public class BaseCountState : BaseFSMState
{
    protected int count;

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
        count = 0;
    }

    public virtual void AddCount() => count++;

    public virtual void ReduceCount()
    {
        if (--count == 0)
            OnCompleted();
    }
}
