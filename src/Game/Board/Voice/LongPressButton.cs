namespace Tovel.Game;

/// <summary>A button that tells when it goes down, when it rests again, and when it is held.</summary>
public sealed class LongPressButton : Button
{
    private const float HoldSeconds = 0.5f;

    private Routine? hold;
    private bool longPressStart;

    public event Action? press;
    public event Action? idle;

    /// <summary>True when a long press begins, false when it ends.</summary>
    public event Action<bool>? longPress;

    public override void Pressed(Pointer pointer)
    {
        base.Pressed(pointer);
        if (longPress != null)
            hold = After(HoldSeconds, OnLongPressed);
        press?.Invoke();
    }

    public override void Released(Pointer pointer)
    {
        base.Released(pointer);
        idle?.Invoke();
        hold?.Stop();
        if (!longPressStart)
            return;
        longPressStart = false;
        longPress?.Invoke(false);
    }

    private void OnLongPressed()
    {
        longPressStart = true;
        longPress?.Invoke(true);
    }
}
