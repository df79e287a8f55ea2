/*
 * Turns pointer events into clips: Show plays one, marks the driver active and restarts the grace
 * timer. WhenStepped counts that timer down once the button is neither hovered nor held, and
 * GoIdle then finishes the normal clip and clears the touch state.
 */
namespace Tovel.Game;

/// <summary>Plays a button's own clips for hover and press, and keeps its animator at rest while nobody touches it.</summary>
public class UIButtonAnimatorGate : Component, IHovered, IPressed
{
    public string stNormal = "Normal", stHighlighted = "Highlighted", stPressed = "Pressed", stDisabled = "Disabled";

    /// <summary>Seconds after the last touch until the animator rests.</summary>
    public float idleGrace = 0.06f;

    public Button? button;
    public Animator? anim;

    private bool inside, isDown;
    private float idleTimer;

    public bool active { get; private set; }

    /// <summary>
    /// A missing button counts as interactive, since null differs from false; a missing animator
    /// does not.
    /// </summary>
    private bool CanInteract => anim != null && button?.Interactive != false;

    protected override void WhenCreated()
    {
        button ??= Node.Above<Button>();
        anim ??= Node.Below<Animator>();
        if (anim == null)
            Log.Error($"{GetType().Name}: no Animator on /{Node.Path}");
        else
            anim.Unscaled = true;
    }

    protected override void WhenEnabled() => GoIdle();

    protected override void WhenStepped(float seconds)
    {
        // The subtraction comes last in the chain, so time runs only while active and untouched.
        // Losing interactivity skips the grace.
        if (active && (!CanInteract || (!inside && !isDown && (idleTimer -= Clock.RealDelta) <= 0)))
            GoIdle();
    }

    public void Hovered(bool over)
    {
        if (!CanInteract)
            return;
        inside = over;
        // During a press only inside is updated; the release then uses it to choose between
        // highlighted and normal.
        if (!isDown)
            Show(over ? stHighlighted : stNormal);
    }

    public void Pressed(Pointer pointer) => SetDown(true);

    public void Released(Pointer pointer) => SetDown(false);

    private void SetDown(bool down)
    {
        if (!CanInteract)
            return;
        isDown = down;
        Show(down ? stPressed : inside ? stHighlighted : stNormal);
    }

    private void Show(string state)
    {
        active = true;
        idleTimer = idleGrace;
        anim?.Play(state);
    }

    private void GoIdle()
    {
        anim?.Play(stNormal);
        anim?.Finish();
        active = inside = isDown = false;
    }
}
