namespace Tovel.Game;

/// <summary>A state with nothing to show. As a tab's idle state it stays current, and only has its successors checked.</summary>
public class PassingThemeState : BaseThemeState
{
    public override void Enter()
    {
        base.Enter();
        OnCompleted();
    }
}
