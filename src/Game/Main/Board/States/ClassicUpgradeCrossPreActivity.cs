namespace Tovel.Game;

/// <summary>Where an event puts its items on the main board; none does.</summary>
public sealed class ClassicUpgradeCrossPreActivity : BaseFSMState
{
    public override void Enter()
    {
        base.Enter();
        OnCompleted();
    }
}
