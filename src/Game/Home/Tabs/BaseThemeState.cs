namespace Tovel.Game;

/// <summary>A state of a tab's machine.</summary>
public abstract class BaseThemeState : BaseState
{
    protected BaseThemeFsmManager fsm => (BaseThemeFsmManager)stateMachine;

    protected BaseThemeRoot ThemeRoot => fsm.themeRoot;

    protected HomeRoot HomeRoot => ThemeRoot.Root;

    protected HomeRootFsmManager RootFsm => HomeRoot.rootFsmManager;

    /// <summary>What would open a window that this version lacks is not due, and nothing of it is used up.</summary>
    protected static bool CanOpen(string window) => !UIManager.IsLater(window);

    /// <summary>For a window that calls it when it is done, and that may also be closed before: only the first call counts.</summary>
    protected static Action Once(Action action)
    {
        Action? waiting = action;
        return () =>
        {
            var first = waiting;
            waiting = null;
            first?.Invoke();
        };
    }

    /// <summary>Opens a window that is handed an action to end this state. Closing it in any other way ends the state, too.</summary>
    protected static void OpenUntilDone(string window, Action done, OpenType type = OpenType.Stack)
    {
        done = Once(done);
        UIManager.OpenUIAsync(window, type, _ => done(), null, null, done);
    }

    /// <summary>Opens a window, and completes this state when it closes.</summary>
    protected void OpenUntilClosed(string window, OpenType type = OpenType.Stack, params object?[] arguments) =>
        UIManager.OpenUIAsync(window, type, _ => OnCompleted(), null, null, arguments);
}
