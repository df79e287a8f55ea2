namespace Tovel.Game;

/// <summary>Lets the running event put its items on the board, right before play.</summary>
public abstract class BaseCrossPreActivity : BaseFSMState
{
    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(true);
        if (GameManager.EventItems is { Count: 0 } && CheckAnniversary())
            GameManager.CellManager.FlyChristmasFly(OnCompleted);
        else
            OnCompleted();
    }

    public override void Leave()
    {
        GameManager.BanClick(false);
        base.Leave();
    }

    /// <summary>Whether an event wants items on a board that has had none: the birthday does, while its sprint goes on.</summary>
    protected virtual bool CheckAnniversary() =>
        CelebrationSprintSystem.Running is { } sprint && sprint.IsOpen(isInResultPanel: false) && !sprint.IsStepAllDone(sprint.CurrentCollectItem.Value);
}
