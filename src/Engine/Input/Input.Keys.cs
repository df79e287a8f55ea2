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
        if (FieldInReach()?.Use(press) == true) return;
        if (Focused is { } lost && !CanFocus(lost)) Focused = null;
        // Once the focus is among the buttons, these keys are theirs, whatever a board would do with them.
        if (Focused is not null && UseForFocus(press)) return;
        if (press.Key == Key.Character) Focused = null;
        if (!AskListeners(press)) UseForFocus(press);
    }

    public static void Type(string text) => FieldInReach()?.Insert(text);

    /// <summary>Moves the focus in reading order, among the buttons that a finger could reach or scroll to.</summary>
    public static void FocusNext(bool backwards = false)
    {
        var buttons = Focusable().OrderBy(button => ReadingPlace(button.Node)).ToList();
        if (buttons.Count == 0) return;
        int at = Focused is null ? -1 : buttons.IndexOf(Focused);
        Focused = buttons[backwards ? (at <= 0 ? buttons.Count : at) - 1 : (at + 1) % buttons.Count];
        if (Focused.Node.Above<ScrollView>() is { Free: true } view) view.Reveal(Focused.Node, 0);
    }

    /// <summary>What is scrolled out of sight counts as standing at the edge of its view, so a list is read to its end.</summary>
    static (float SeenLine, float Line, float Left) ReadingPlace(Node node)
    {
        const float LineHeight = 72;
        var box = node.LayoutBox;
        var view = node.Above<ScrollView>()?.Node.LayoutBox ?? box;
        float seen = Math.Clamp(box.Middle.Y, view.Bottom, view.Top);
        return (-MathF.Round(seen / LineHeight), -MathF.Round(box.Middle.Y / LineHeight), box.Left);
    }

    /// <summary>A window that opens over a text field ends the typing.</summary>
    static TextField? FieldInReach()
    {
        if (Editing is { } field && !CanFocus(field)) field.EndEditing();
        return Editing;
    }

    static IEnumerable<Button> Focusable() => Stage.FindAll<Button>().Where(CanFocus);

    static bool CanFocus(Button button) =>
        button is { Live: true, Focusable: true, Interactive: true } && (CanReach(button.Node) || CanScrollTo(button.Node));

    static bool CanScrollTo(Node node) =>
        node.Above<ScrollView>() is { Free: true } view && IsInteractive(node)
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
