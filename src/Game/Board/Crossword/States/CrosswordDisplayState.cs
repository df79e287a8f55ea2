namespace Tovel.Game;

/// <summary>Shows a board that was won before, until the player leaves.</summary>
public abstract class CrosswordDisplayState : BaseFSMState
{
    public override void Enter()
    {
        base.Enter();
        GameManager.ClearLevelProgress();
        GameManager.GetEntity<GridCellManager>()!.OnlyDisplay();
    }
}
