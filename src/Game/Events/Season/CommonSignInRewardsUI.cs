namespace Game;

/// <summary>An event's sign-in calendar. It has no window yet, so it is never due.</summary>
public static class CommonSignInRewardsUI
{
    /// <summary>Opens the calendar when it is due, and says whether it did.</summary>
    public static bool TryOpen(Action<UIWindowBase> onUIClosed) => false;
}
