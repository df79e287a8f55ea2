namespace Tovel.Engine;

/// <summary>A text in its node's rectangle. It never runs out of it: it shrinks a little, then wraps, then shrinks on or ends in dots.</summary>
public class Label : Shape
{
    [NotCopied] TextBlock? block;
    [NotCopied] Vector2 blockRoom;
    [NotCopied] string hue = "";

    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string Text { get; set => Reset(ref field, value ?? ""); } = "";

    /// <summary>Whether tags in the text count. Never for what other people wrote.</summary>
    public bool Rich { get; set => Reset(ref field, value); } = true;

    public float FontSize { get; set => Reset(ref field, Math.Max(1, value)); } = 42;

    /// <summary>Where shrinking ends and the ellipsis begins; 0 is seven tenths of the size.</summary>
    public float MinSize { get; set => Reset(ref field, value); }

    public Weight Weight { get; set => Reset(ref field, value); } = Weight.Bold;
    public Align Align { get; set => Reset(ref field, value); }
    public VAlign VAlign { get; set => Reset(ref field, value); }

    /// <summary>Units added between letters.</summary>
    public float Spacing { get; set => Reset(ref field, value); }

    /// <summary>As a share of the size.</summary>
    public float LineHeight { get; set => Reset(ref field, value); } = 1.16f;

    public bool Wrap { get; set => Reset(ref field, value); } = true;
    public bool Ellipsis { get; set => Reset(ref field, value); }

    /// <summary>The node becomes as wide as the text; one that is stretched sideways becomes as high instead.</summary>
    public bool Hug { get; set => Reset(ref field, value); }

    /// <summary>The node becomes as high as the text needs at its width.</summary>
    public bool HugHeight { get; set => Reset(ref field, value); }

    /// <summary>Where hugging ends.</summary>
    public float MaxWidth { get; set => Reset(ref field, value); } = Screen.Width - 144;

    public Colour Colour { get; set => Restyle(ref field, value); } = new(0x2B, 0x3A, 0x67);

    /// <summary>Clear: the letters have one colour.</summary>
    public Colour ColourBottom { get; set => Restyle(ref field, value); }

    /// <summary>The two colours run from right to left.</summary>
    public bool Sideways { get; set => Restyle(ref field, value); }

    public Colour Rim { get; set => Restyle(ref field, value); }

    /// <summary>0 follows the size.</summary>
    public float RimWidth { get; set => Restyle(ref field, value); }

    /// <summary>How far the rim reaches down beyond its width.</summary>
    public float Drop { get; set => Restyle(ref field, value); }

    public Colour Shadow { get; set => Restyle(ref field, value); }

    /// <summary>Takes its colours from the hue of the panel that it stands on.</summary>
    public bool FollowsHue { get; set => Restyle(ref field, value); }

    public string PlainText => Block.Plain;

    /// <summary>The width of the text on one line, and its height at the node's width.</summary>
    public Vector2 PreferredSize => new(Measure(float.PositiveInfinity).X, Measure(Node.Width).Y);

    /// <summary>The size after shrinking.</summary>
    public float ShownSize => Block.FontSize;

    TextBlock Block => block is not null && blockRoom == Node.Size ? block : block = new(Form(blockRoom = Node.Size));

    /// <summary>How many characters of a text would fit into this label at its full size.</summary>
    public int FittingLength(string text) =>
        new TextBlock(Form(Hug ? Node.Size with { X = MaxWidth } : Node.Size) with { Text = text, Ellipsis = true, MinSize = FontSize }).FittingLength;

    /// <summary>Whether this machine has a letter for each character; where it has none, a question mark is drawn.</summary>
    public static bool CanShow(string text) => text.EnumerateRunes().All(rune => Face.With(rune, Weight.Medium) is not null);

    /// <summary>Where a caret would go that is set at this layout point: before which character of the plain text.</summary>
    public int CaretAt(Vector2 point)
    {
        var (local, own) = (Node.FromLayout(point), Node.LocalBox);
        float right = local.X - own.Left, down = own.Top - local.Y;
        var letters = Block.Letters.ToArray();
        if (letters.Length == 0) return 0;
        float line = letters.MinBy(letter => Math.Abs(letter.Baseline - letter.Size * 0.35f - down)).Baseline;
        var found = letters.Where(letter => letter.Baseline == line).ToList();
        int at = found.FindIndex(letter => right < (letter.Left + letter.Right) / 2);
        if (at >= 0) return found[at].Index;
        return found[^1].Rune.Value == '\n' ? found[^1].Index : found[^1].Index + found[^1].Rune.Utf16SequenceLength;
    }

    /// <summary>The boxes that a stretch of the plain text fills, one for each of its lines.</summary>
    public IEnumerable<Box> BoxesOf(int from, int to) =>
        Enumerable.Range(from, to - from).Select(CharacterBox).GroupBy(box => box.Bottom)
            .Select(line => new Box(line.Min(box => box.Left), line.Key, line.Max(box => box.Right), line.First().Top));

    /// <summary>The box of a character of the plain text, from the node's pivot. Beyond the end: the empty box after the last one.</summary>
    public Box CharacterBox(int index)
    {
        var (letters, own) = (Block.Letters.ToArray(), Node.LocalBox);
        int at = Array.FindIndex(letters, letter => letter.Index >= index);
        if (letters.Length == 0 && new TextBlock(Form(Node.Size) with { Text = " " }).Letters is [var blank])
        {
            letters = [blank with { Right = blank.Left }];
        }
        var found = at >= 0 ? letters[at] : letters[^1] with { Left = letters[^1].Right };
        float baseline = own.Top - found.Baseline;
        return new(own.Left + found.Left, baseline - found.Size * 0.2f, own.Left + found.Right, baseline + found.Size * 0.85f);
    }

    /// <summary>The word under a layout point, without the brackets and marks around it.</summary>
    public string? WordAt(Vector2 point)
    {
        if (LetterAt(point) is not { } letter || letter.Index >= PlainText.Length) return null;
        string text = PlainText;
        int from = letter.Index, to = letter.Index;
        while (from > 0 && !char.IsWhiteSpace(text[from - 1])) from--;
        while (to < text.Length && !char.IsWhiteSpace(text[to])) to++;
        return !char.IsWhiteSpace(text[letter.Index]) && text[from..to].Trim("[](){}\"'.,;:!?".ToCharArray()) is { Length: > 0 } word ? word : null;
    }

    public string? LinkAt(Vector2 point) => LetterAt(point)?.Pen.Link;

    protected override void WhenEnabled() => TakeSize();

    internal override void Draw(Easel easel)
    {
        if (FollowsHue && (Node.Above<Panel>()?.ShownHue ?? "") is var now && now != hue)
        {
            hue = now;
            Forget();
        }
        base.Draw(easel);
    }

    /// <summary>Hugs the text, if it is meant to.</summary>
    internal void TakeSize()
    {
        bool stretched = Node.AnchorMin.X != Node.AnchorMax.X;
        if (Hug && !stretched) Node.Width = MathF.Ceiling(Measure(MaxWidth).X);
        if (HugHeight || (Hug && stretched)) Node.Height = MathF.Ceiling(Measure(Node.Width).Y);
    }

    private protected override Drawing? Describe(Vector2 size)
    {
        if (Text.Length == 0) return null;
        var drawing = new TextDrawing(Form(size), Colour, ColourBottom.Or(Colour), Rim, RimWidth, Drop, Shadow, Sideways);
        if (!FollowsHue || hue == "") return drawing;
        var rim = Colour.Parse(hue + ".deep");
        var ink = rim.IsClear ? Colour.Parse(hue + ".mark") : Colour.White;
        return drawing with { Top = ink, Bottom = ink, Rim = rim };
    }

    Letter? LetterAt(Vector2 point)
    {
        var local = Node.FromLayout(point);
        int at = Block.LetterAt(new(local.X - Node.LocalBox.Left, Node.LocalBox.Top - local.Y));
        return at < 0 ? null : Block.Letters[at];
    }

    Vector2 Measure(float width) => new TextBlock(Form(new(width, float.PositiveInfinity)) with { Ellipsis = false }).Size;

    TextForm Form(Vector2 room) => new(Text, Rich, room, FontSize, MinSize, Weight, Align, VAlign, Spacing, LineHeight, Wrap, Ellipsis);

    void Reset<T>(ref T field, T value)
    {
        if (!Restyle(ref field, value)) return;
        block = null;
        if (Node.Shown) TakeSize();
    }
}
