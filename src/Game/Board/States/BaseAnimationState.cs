namespace Tovel.Game;

/// <summary>The board takes no taps while it animates; an animation that never ends holds it for five seconds at most.</summary>
public class BaseAnimationState : BaseCountState
{
    protected override float LongestSeconds => 5;

    public override void Enter()
    {
        GameManager.BanClick(true);
        base.Enter();
    }

    public override void Leave()
    {
        base.Leave();
        GameManager.BanClick(false);
    }
}
