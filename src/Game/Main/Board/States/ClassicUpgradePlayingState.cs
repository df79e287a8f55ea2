namespace Tovel.Game;

/// <summary>The player's turn, unless a developer lets the game play itself.</summary>
public sealed class ClassicUpgradePlayingState : BasePlayingState
{
    public override void Enter()
    {
        base.Enter();
        if (!Const.AutoPlay || !FsmManager.IsInPlayingState)
            return;
        if (Const.UseInput)
            GameManager.AutoInputRightAnswer();
        else
            GameManager.After(1, () => GameManager.WinGame(false));
    }
}
