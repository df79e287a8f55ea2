namespace Tovel.Game;

/// <summary>The main board takes no taps while it animates.</summary>
public sealed class ClassicUpgradeAnimator : BaseAnimationState
{
    public override void Enter()
    {
        GameManager.BanClick(true);
        base.Enter();
    }

    public override void Leave()
    {
        GameManager.BanClick(false);
        base.Leave();
    }
}
