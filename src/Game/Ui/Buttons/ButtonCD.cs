namespace Tovel.Game;

/// <summary>Keeps a button from being pressed again for a moment.</summary>
public sealed class ButtonCD : Component
{
    public float cdTime = 1;

    private Button? btn;
    private Tween? recovery;

    public bool waitRecovery => recovery?.Running == true;

    public static void DoButtonCD(Button? btn, float cdTime = 1, Action? callback = null) => CoolDown(btn, cdTime, callback);

    protected override void WhenStarted()
    {
        btn = Node.Ensure<Button>();
        btn.Click.Add(() => recovery = CoolDown(btn, cdTime, null));
    }

    protected override void WhenDisabled() => recovery?.Kill(complete: true);

    // A tween goes on while its node is hidden, so a window covered meanwhile comes back with a working button.
    private static Tween? CoolDown(Button? btn, float seconds, Action? callback)
    {
        if (btn is not { Gone: false, Node.Shown: true })
        {
            callback?.Invoke();
            return null;
        }
        btn.Interactive = false;
        return Tween.Call(btn.Node, seconds, () =>
        {
            btn.Interactive = true;
            callback?.Invoke();
        });
    }
}
