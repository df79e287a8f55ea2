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

    /// <summary>Opens a window, and completes this state when it closes.</summary>
    protected void OpenUntilClosed(string window, OpenType type = OpenType.Stack, params object?[] arguments) =>
        UIManager.OpenUIAsync(window, type, _ => OnCompleted(), null, null, arguments);
}
