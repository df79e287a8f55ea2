namespace Tovel.Game;

/// <summary>A state of the home tab. Unless it says otherwise it has nothing to show, and completes at once.</summary>
public abstract class HomeState : BaseThemeState
{
    protected static ProcessData Process => DataManager.ProcessData;

    protected HomeFsmManager HomeFsmManager => (HomeFsmManager)fsm;

    protected HomeThemeRoot HomeThemeRoot => (HomeThemeRoot)ThemeRoot;

    public override void Enter()
    {
        base.Enter();
        Run();
    }

    /// <summary>The state's work. Every way through it ends in <see cref="BaseState.OnCompleted"/>.</summary>
    protected virtual void Run() => OnCompleted();

    /// <summary>A wait that ends unheard when the home screen is left meanwhile.</summary>
    protected void After(float seconds, Action action) => fsm.After(seconds, action);

    /// <summary>Brings back a window that the player left for a level, or opens it anew, and completes when it closes.</summary>
    protected void ReopenUntilClosed(string window)
    {
        if (UIManager.GetUI(window) is not { } open)
        {
            OpenUntilClosed(window);
            return;
        }

        open.Node.Active = true;
        open.m_CloseCallback = _ => OnCompleted();
    }
}
