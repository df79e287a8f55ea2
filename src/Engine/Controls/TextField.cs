namespace Tovel.Engine;

/// <summary>
/// A text that the player writes. Its parts are "Text", "Placeholder" and "Caret"; its "Face" wears the looks "field" and "field-typing".
/// </summary>
public class TextField : Button
{
    int caret;

    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string Text
    {
        get;
        set
        {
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
        if (Input.Editing != this) Input.Editing?.EndEditing();
        (Input.Editing, Input.Focused, caret) = (this, null, Text.Length);
        ShowText();
    }

    internal void EndEditing()
    {
        if (Input.Editing != this) return;
        Input.Editing = null;
        ShowText();
        Finished.Raise(Text);
    }

    internal void Insert(string typed)
    {
        typed = string.Concat(typed.Where(character => !char.IsControl(character) || (character == '\n' && Multiline)));
        Replace(caret, caret, Within(typed, MaxLength - Text.Length));
    }

    internal bool Use(KeyPress press)
    {
        switch (press.Key)
        {
            case Key.Character when press is { Control: true, Character: 'V' }: Insert(Device.Clipboard); break;
            case Key.Character when press is { Control: true, Character: 'C' }: Device.Clipboard = Text; break;
            case Key.Backspace: Replace(Beside(-1), caret, ""); break;
            case Key.Delete: Replace(caret, Beside(1), ""); break;
            case Key.Left: caret = Beside(-1); break;
            case Key.Right: caret = Beside(1); break;
            case Key.Home: caret = 0; break;
            case Key.End: caret = Text.Length; break;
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

    protected override void Clicked() => Focus();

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
        return at > 0 && at < Text.Length && char.IsLowSurrogate(Text[at]) ? at + step : at;
    }

    void Replace(int from, int to, string by)
    {
        caret = from + by.Length;
        Text = Text[..from] + by + Text[to..];
    }

    void ShowText()
    {
        bool editing = Input.Editing == this;
        caret = Math.Min(caret, Text.Length);
        Node.Search("Face")?.Get<Panel>()?.Look = editing ? "field-typing" : "field";
        Node.Search("Placeholder")?.Active = Text.Length == 0;
        if (Node.Search("Text")?.Get<Label>() is not { } label) return;
        (label.Rich, label.Wrap, label.VAlign, label.Text) = (false, Multiline, Multiline ? VAlign.Top : VAlign.Middle, Text);
        Node.Search("Placeholder")?.Get<Label>()?.VAlign = label.VAlign;
        if (Node.Search("Caret") is not { } mark) return;
        mark.Active = editing;
        if (editing && label.CharacterBox(caret) is var box) mark.LayoutPosition = label.Node.ToLayout(new(box.Left + 1, box.Middle.Y));
    }
}
