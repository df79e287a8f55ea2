namespace Tovel.Game;

/// <summary>The player's turn. Completes on entry, so that a due guide or a full board is noticed at every return.</summary>
public class BasePlayingState : BaseFSMState
{
    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(false);
        GameManager.SetPlayStarted();
        OnCompleted();
    }
}
