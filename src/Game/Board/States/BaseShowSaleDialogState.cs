namespace Tovel.Game;

/// <summary>The place of a sale before play; none is offered.</summary>
public class BaseShowSaleDialogState : BaseFSMState
{
    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(false);
        OnCompleted();
    }
}
