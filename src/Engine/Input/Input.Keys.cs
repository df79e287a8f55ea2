namespace Tovel.Engine;

public static partial class Input
{
    static readonly List<(Component Owner, Func<KeyPress, bool> Used)> keyListeners = [];

    /// <summary>The button that Enter would press. It shows a ring, and is lost when the pointer presses.</summary>
    public static Button? Focused
    {
        get;
        set
        {
            if (field != value) Stage.Redraw();
            field = value;
        }
    }

    /// <summary>A text field is being typed into: the host should deliver text.</summary>
    public static bool WantsText => Editing is not null;

    internal static TextField? Editing { get; set; }

    /// <summary>Listeners are asked newest first, while their owner is live, until one answers that it used the key.</summary>
    public static void ListenForKeys(Component owner, Func<KeyPress, bool> used)
    {
        keyListeners.RemoveAll(listener => listener.Owner.Gone || listener == (owner, used));
        keyListeners.Add((owner, used));
    }

    public static void PressKey(KeyPress press)
    {
        pressedInFrame = Clock.Frame;
        if (Editing?.Use(press) == true) return;
        if (Focused is { } lost && !CanFocus(lost)) Focused = null;
        // Once the focus is among the buttons, these keys are theirs, whatever a board would do with them.
        if (Focused is not null && UseForFocus(press)) return;
        if (press.Key == Key.Character) Focused = null;
        if (!AskListeners(press)) UseForFocus(press);
    }

    public static void Type(string text) => Editing?.Insert(text);

    /// <summary>Moves the focus in reading order, among the buttons that a finger could reach or scroll to.</summary>
    public static void FocusNext(bool backwards = false)
    {
        var buttons = Focusable().OrderBy(button => -MathF.Round(button.Node.LayoutBox.Middle.Y / 72)).ThenBy(button => button.Node.LayoutBox.Left).ToList();
        if (buttons.Count == 0) return;
        int at = Focused is null ? -1 : buttons.IndexOf(Focused);
        Focused = buttons[backwards ? (at <= 0 ? buttons.Count : at) - 1 : (at + 1) % buttons.Count];
        Focused.Node.Above<ScrollView>()?.Reveal(Focused.Node, 0);
    }

    static IEnumerable<Button> Focusable() => Stage.FindAll<Button>().Where(CanFocus);

    static bool CanFocus(Button button) =>
        button is { Live: true, Focusable: true, Interactive: true } && (CanReach(button.Node) || CanScrollTo(button.Node));

    static bool CanScrollTo(Node node) =>
        node.Above<ScrollView>() is { PageSize: 0, Locked: false, Range: > 0 } view && IsInteractive(node)
        && !view.Node.LayoutBox.Contains(node.LayoutBox.Middle) && HitTest(view.Node.LayoutBox.Middle)?.IsWithin(view.Node) == true;

    static bool AskListeners(KeyPress press)
    {
        foreach (var (owner, used) in Enumerable.Reverse(keyListeners).ToList())
        {
            try
            {
                if (owner.Live && used(press)) return true;
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
        return false;
    }

    static bool UseForFocus(KeyPress press)
    {
        switch (press.Key)
        {
            case Key.F6 when Focused is not null:
                Focused = null;
                return true;
            case Key.Tab or Key.F6:
                FocusNext(press.Shift);
                return true;
            case Key.Enter or Key.Space:
                if (!press.Repeat) (Focused ?? Focusable().LastOrDefault(button => button.IsMain))?.Press();
                return true;
            default:
                return false;
        }
    }
}
