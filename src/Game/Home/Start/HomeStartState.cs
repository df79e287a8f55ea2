namespace Tovel.Game;

/// <summary>Lets the screen settle before the first effect. Taps are refused from here until the tab is idle.</summary>
public sealed class HomeStartState : HomeState
{
    protected override void Run()
    {
        fsm.BanClick(true);
        After(0.3f, OnCompleted);
    }
}
