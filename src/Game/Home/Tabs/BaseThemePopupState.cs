namespace Tovel.Game;

/// <summary>Keeps a tab busy while windows that others opened stand over it.</summary>
public class BaseThemePopupState : BaseThemeState
{
    public int count { get; private set; }

    public override bool CheckCondition() => false;

    public override void Enter()
    {
        count = 0;
        base.Enter();
        AddCount();
        fsm.BanClick(true);
    }

    public override void Leave()
    {
        fsm.BanClick(false);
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
