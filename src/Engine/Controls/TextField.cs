/*
 * Edits a text through a caret and an anchor, which are indices into Text and enclose the
 * selection. Presses, drags and keys come down to two steps: Select moves the two indices, and
 * Replace swaps a stretch of the text and sets Text. Both lead to ShowText, which brings the
 * label, the looks, the selection panels and the caret mark in line with the state. Input.Editing
 * holds the one field being edited; Focus takes that place and EndEditing gives it up.
 */
namespace Tovel.Engine;

/// <summary>
/// A text that the player writes. Its parts are "Text", "Placeholder", "Caret" and "Selection", a panel that is copied for each marked line;
/// its "Face" wears the looks "field" and "field-typing".
/// </summary>
public class TextField : Button, IPressed, IDragged
{
    const float DoubleClickSeconds = 0.4f;

    // What is selected lies between them, in either order.
    int caret, anchor;
    [NotCopied] double lastPress;

    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string Text
    {
        get;
        set
        {
            // Cut before the comparison, so that a text that differs only beyond the limit changes
            // nothing and raises no signal.
            value = Within(value ?? "", MaxLength);
            if (field == value) return;
            field = value;
            ShowText();
            if (Node.Shown) Changed.Raise(value);
        }
    } = "";

    /// <summary>0 is no limit.</summary>
    public int MaxLength { get; set; }

    public bool Multiline { get; set; }
    public Signal<string> Changed { get; } = new();

    /// <summary>The player has left it.</summary>
    public Signal<string> Finished { get; } = new();

    public void Focus()
    {
        // The other field must end first: its EndEditing does nothing once Input.Editing is no
        // longer itself.
        if (Input.Editing != this) Input.Editing?.EndEditing();
        (Input.Editing, Input.Focused) = (this, null);
        Select(Text.Length, Text.Length);
    }

    /// <summary>A finger or the mouse sets the caret, and with a second press selects a word.</summary>
    void IPressed.Pressed(Pointer pointer)
    {
        Pressed(pointer);
        // A default pointer has no place for the caret, so such a press ends here.
        if (pointer == default || !Interactive || Label is not { } label) return;
        // Worked out before lastPress and Input.Editing change below. The press that opens the
        // field therefore only sets the caret, and a quick one after it selects the word.
        bool again = Input.Editing == this && Clock.RealTime - lastPress < DoubleClickSeconds;
        lastPress = Clock.RealTime;
        if (Input.Editing != this) Focus();
        int at = label.CaretAt(pointer.Position);
        if (again) Select(WordEdge(at, -1), WordEdge(at, 1));
        else Select(at, at);
    }

    // An upright drag on a single line is for the list that the field stands in.
    bool IDragged.Accepts(Pointer pointer) =>
        Input.Editing == this && (Multiline || Math.Abs(pointer.Position.X - pointer.Start.X) > Math.Abs(pointer.Position.Y - pointer.Start.Y));

    void IDragged.DragBegan(Pointer pointer) => SelectTo(pointer);

    void IDragged.Dragged(Pointer pointer) => SelectTo(pointer);

    void IDragged.DragEnded(Pointer pointer) { }

    internal void EndEditing()
    {
        if (Input.Editing != this) return;
        // Cleared before ShowText, which reads it to choose the look and to hide the caret and the
        // selection.
        Input.Editing = null;
        ShowText();
        Finished.Raise(Text);
    }

    internal void Insert(string typed)
    {
        typed = string.Concat(typed.Where(character => !char.IsControl(character) || (character == '\n' && Multiline)));
        // The selected characters make room, as they are about to go: with a limit of 10, a text
        // of 9 and 3 selected, 4 may come in. If no typed character is left, the selection stays.
        if (typed != "") Replace(First, Last, Within(typed, MaxLength - Text.Length + Last - First));
    }

    /// <summary>
    /// Returns false only for Tab, which ends the editing but leaves the field focused; even a key
    /// without a case here returns true.
    /// </summary>
    internal bool Use(KeyPress press)
    {
        switch (press.Key)
        {
            case Key.Character when press is { Control: true, Character: 'V' }: Insert(Device.Clipboard); break;
            case Key.Character when press is { Control: true, Character: 'A' }: Select(0, Text.Length); break;
            case Key.Character when press is { Control: true, Character: 'C' or 'X' } && First < Last:
                Device.Clipboard = Text[First..Last];
                if (press.Character == 'X') Replace(First, Last, "");
                break;
            // Must stand before the two cases below, which take away a single character beside the
            // caret and assume that nothing is selected.
            case Key.Backspace or Key.Delete when First < Last: Replace(First, Last, ""); break;
            case Key.Backspace: Replace(Beside(-1), caret, ""); break;
            case Key.Delete: Replace(caret, Beside(1), ""); break;
            // Without Shift, an arrow key first collapses a selection to its near end instead of
            // moving on from the caret.
            case Key.Left: Go(First < Last && !press.Shift ? First : Beside(-1), press.Shift); break;
            case Key.Right: Go(First < Last && !press.Shift ? Last : Beside(1), press.Shift); break;
            case Key.Up or Key.Down when Multiline: Go(OnNextLine(press.Key == Key.Up ? 1 : -1), press.Shift); break;
            case Key.Home: Go(0, press.Shift); break;
            case Key.End: Go(Text.Length, press.Shift); break;
            case Key.Enter when Multiline: Insert("\n"); break;
            case Key.Enter or Key.Escape: EndEditing(); break;
            case Key.Tab:
                EndEditing();
                Input.Focused = this;
                return false;
        }
        ShowText();
        return true;
    }

    protected override void Clicked()
    {
        // A pointer's press has already opened the field and set the caret; a second Focus would
        // throw it to the end of the text.
        if (Input.Editing != this) Focus();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        ShowText();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        EndEditing();
    }

    /// <summary>As much of a text as there is room for, never half a pair of surrogates.</summary>
    string Within(string text, int room) => MaxLength == 0 || text.Length <= room ? text
        : room <= 0 ? ""
        : text[..(char.IsHighSurrogate(text[room - 1]) ? room - 1 : room)];

    /// <summary>The caret's place one character further, never inside a pair of surrogates.</summary>
    int Beside(int step)
    {
        int at = Math.Clamp(caret + step, 0, Text.Length);
        // A place before a low surrogate is inside a pair, so it goes one further the same way:
        // with a pair at 1 and 2, the caret jumps from 1 to 3 and back.
        return at > 0 && at < Text.Length && char.IsLowSurrogate(Text[at]) ? at + step : at;
    }

    int First => Math.Min(caret, anchor);

    int Last => Math.Max(caret, anchor);

    Label? Label => Node.Search("Text")?.Get<Label>();

    void Select(int from, int to)
    {
        (anchor, caret) = (from, to);
        ShowText();
    }

    void SelectTo(Pointer pointer) => Select(anchor, Label?.CaretAt(pointer.Position) ?? caret);

    void Go(int to, bool selects) => Select(selects ? anchor : to, to);

    /// <summary>
    /// Backwards it tests the character before the place, forwards the one at it: in "one two",
    /// place 5 gives 4 and 7. Between two characters that are neither letters nor digits it stays
    /// put, and the selection is empty.
    /// </summary>
    int WordEdge(int at, int way)
    {
        while (way < 0 ? at > 0 && char.IsLetterOrDigit(Text[at - 1]) : at < Text.Length && char.IsLetterOrDigit(Text[at])) at += way;
        return at;
    }

    int OnNextLine(int up)
    {
        if (Label is not { } label) return caret;
        var box = label.CharacterBox(caret);
        // Aims one line height above or below the middle of the caret's box and lets the label
        // find the nearest place. The column is taken from the present caret each time, not
        // remembered.
        return label.CaretAt(label.Node.ToLayout(new(box.Left, box.Middle.Y + up * label.ShownSize * label.LineHeight)));
    }

    void Replace(int from, int to, string by)
    {
        // Set before Text, whose setter draws the caret and tells the listeners.
        caret = anchor = from + by.Length;
        Text = Text[..from] + by + Text[to..];
    }

    void ShowText()
    {
        // The indices are then brought within the text, since it may have become shorter; the
        // boxes below are looked up with them.
        bool editing = Input.Editing == this;
        (caret, anchor) = (Math.Min(caret, Text.Length), Math.Min(anchor, Text.Length));
        Node.Search("Face")?.Get<Panel>()?.Look = editing ? "field-typing" : "field";
        Node.Search("Placeholder")?.Active = Text.Length == 0;
        if (Label is not { } label) return;
        (label.Rich, label.Wrap, label.VAlign, label.Text) = (false, Multiline, Multiline ? VAlign.Top : VAlign.Middle, Text);
        Node.Search("Placeholder")?.Get<Label>()?.VAlign = label.VAlign;
        ShowSelection(label, editing ? [.. label.BoxesOf(First, Last)] : []);
        if (Node.Search("Caret") is not { } mark) return;
        mark.Active = editing;
        if (editing && label.CharacterBox(caret) is var box) mark.LayoutPosition = label.Node.ToLayout(new(box.Left + 1, box.Middle.Y));
    }

    /// <summary>
    /// Panels are told by their shared name. Missing ones are copied, three lines needing two
    /// copies of a single panel, and surplus ones are only hidden, so that a later selection can
    /// use them again.
    /// </summary>
    void ShowSelection(Label label, List<Box> lines)
    {
        if (Node.Search("Selection") is not { } panel) return;
        while (panel.Parent!.Children.Count(child => child.Name == panel.Name) < lines.Count) panel.Copy(panel.Parent).Index = panel.Index;
        foreach (var (i, part) in panel.Parent.Children.Where(child => child.Name == panel.Name).ToList().Index())
        {
            part.Active = i < lines.Count;
            if (!part.Active) continue;
            part.Size = lines[i].Size;
            part.LayoutPosition = label.Node.ToLayout(lines[i].Middle);
        }
    }
}
