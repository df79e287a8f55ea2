/*
 * Turns pointer events into the events a key listens to. Pressed starts the long-press timer, and
 * release, leaving the key or losing the app's focus all end in Rest, which stops it.
 */
namespace Tovel.Game;

/// <summary>The touch surface of a key: tells of press, release, long press and click.</summary>
public sealed class OneKeyButton : Component, IPressed, ITapped, IHovered
{
    private const float LongPressSeconds = 1;

    private Routine? longPressTimer;
    private bool longPressStart;
    /// <summary>
    /// Outlives the release and is cleared by the next press, so the tap that ends a long press
    /// does not click once more.
    /// </summary>
    private bool wasLongPress;

    public event Action? click;
    public event Action? press;
    public event Action? idle;
    public event Action<bool>? longPress;
    public event Action<bool>? hover;

    public void Pressed(Pointer pointer)
    {
        wasLongPress = false;
        press?.Invoke();
        // Without a listener no timer runs, and a long hold still counts as a click.
        if (longPress != null)
            longPressTimer = After(LongPressSeconds, () =>
            {
                longPressStart = wasLongPress = true;
                longPress(true);
            });
    }

    public void Released(Pointer pointer) => Rest();

    public void Tapped(Pointer pointer)
    {
        if (!wasLongPress)
            click?.Invoke();
    }

    public void Hovered(bool over)
    {
        hover?.Invoke(over);
        if (!over)
            Rest();
    }

    protected override void WhenAppFocused(bool focused)
    {
        if (!focused)
            Rest();
    }

    private void Rest()
    {
        idle?.Invoke();
        longPressTimer?.Stop();
        // A false is sent just to match an earlier true, so Rest may run several times for one
        // press.
        if (!longPressStart)
            return;
        longPressStart = false;
        longPress?.Invoke(false);
    }
}
