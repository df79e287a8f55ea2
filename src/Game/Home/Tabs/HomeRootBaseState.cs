namespace Tovel.Game;

/// <summary>A state of the machine above the tabs.</summary>
public abstract class HomeRootBaseState : BaseState
{
    protected HomeRootFsmManager fsm => (HomeRootFsmManager)stateMachine;

    protected HomeRoot homeRoot => fsm.homeRoot;

    public virtual void Refresh()
    {
    }
}
