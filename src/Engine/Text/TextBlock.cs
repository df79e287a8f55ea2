/*
 * Sets a text into its room once, in the constructor: RichText takes the tags out, Shape readies
 * the glyphs, ChooseSize settles the font size, Break cuts the lines, Shorten or Balance adjusts
 * them, and PlaceLetters writes the final positions. The steps share letters, lines and brokeWord,
 * so their order matters. Lines hold only for the size and width they were cut for, so Fits must
 * be asked about the size of the last Break.
 */
using System.Runtime.InteropServices;

namespace Tovel.Engine;

/// <summary>All that decides where the letters of a text stand.</summary>
sealed record TextForm(
    string Text, bool Rich, Vector2 Room, float FontSize, float MinSize, Weight Weight, Align Align, VAlign VAlign,
    float Spacing, float LineHeight, bool Wrap, bool Ellipsis);

/// <summary>A text set into its room, measured from the upper left corner with y pointing down. It shrinks a little, then wraps, then shrinks on.</summary>
sealed class TextBlock
{
    /// <summary>The room that a marked stretch takes at each of its ends, as a share of the size.</summary>
    public const float MarkMargin = 0.3f;

    const float SmallestSize = 12, ShrinkBeforeWrap = 0.88f;

    readonly TextForm form;
    readonly List<Letter> letters;
    /// <summary>
    /// Half-open ranges of letters, cut anew by each Break. An empty text still has one empty line,
    /// on which Size relies.
    /// </summary>
    readonly List<(int From, int To)> lines = [];
    bool brokeWord;

    public TextBlock(TextForm form)
    {
        this.form = form;
        var text = new RichText(form.Text, form.Rich, new(form.Weight, form.Align), form.FontSize);
        (letters, Plain) = (text.Letters, text.Plain);
        Shape();
        FontSize = ChooseSize();
        // ChooseSize can leave behind the lines of a size it turned down, so they are cut again
        // for the size it returned.
        Break(FontSize, form.Room.X);
        FittingLength = Plain.Length;
        if (form.Ellipsis && !Fits(FontSize)) Shorten();
        else if (form.Align == Align.Centre && lines.Count is 2 or 3) Balance();
        PlaceLetters();
    }

    public string Plain { get; }
    public float FontSize { get; }
    public Vector2 Size => new(lines.Max(line => Width(line.From, line.To, FontSize)), Height(FontSize));

    /// <summary>How many characters are left before an ellipsis.</summary>
    public int FittingLength { get; private set; }

    /// <summary>
    /// A view of the list's own storage, through which the structs change in place; one taken
    /// before Shorten alters the list must not be used after it.
    /// </summary>
    public Span<Letter> Letters => CollectionsMarshal.AsSpan(letters);

    /// <summary>The letter whose box holds the point, or -1.</summary>
    public int LetterAt(Vector2 point) => letters.FindIndex(letter =>
        point.X >= letter.Left && point.X <= letter.Right && Math.Abs(point.Y - (letter.Baseline - letter.Size * 0.35f)) <= letter.Size * 0.65f);

    /// <summary>
    /// Letters of one face are shaped together, whatever their colour or size; line ends and
    /// pictures have no face and are passed over. Advances are shares of the size, so one shaping
    /// serves all sizes tried later.
    /// </summary>
    void Shape()
    {
        for (int from = 0, to; from < letters.Count; from = to)
        {
            for (to = from + 1; to < letters.Count && letters[to].Face == letters[from].Face;) to++;
            letters[from].Face?.Shape(Letters[from..to]);
        }
    }

    /// <summary>
    /// At size 40 in a room 360 wide, a centred text 400 wide gets oneLine = 36, which is above 40
    /// * 0.88 = 35.2, so it stays on one line. At 420 wide it would get 34 and goes to the loop
    /// instead. A text with line ends counts as endlessly wide, so it skips the one-line shrinking.
    /// </summary>
    float ChooseSize()
    {
        float least = form.MinSize > 0 ? Math.Min(form.MinSize, form.FontSize) : form.FontSize * 0.7f;
        float whole = letters.Exists(letter => letter.Rune.Value == '\n') ? float.MaxValue : Width(0, letters.Count, form.FontSize);
        if (whole <= form.Room.X + 0.01f) return form.FontSize;
        float oneLine = MathF.Floor(form.FontSize * form.Room.X / whole);
        // A paragraph keeps its size, so that it looks like its neighbours.
        if (oneLine >= Math.Max(least, form.FontSize * ShrinkBeforeWrap) && form.Align == Align.Centre) return oneLine;

        float size = form.FontSize;
        // With an ellipsis the search ends at the least size, since Shorten can cut the rest;
        // without one it goes on down to SmallestSize. The size returned after the loop has not
        // been tested.
        for (float last = form.Ellipsis ? least : SmallestSize; size > last; size--)
        {
            Break(size, form.Room.X);
            if (Fits(size) && !brokeWord) return size;
        }
        return size;
    }

    bool Fits(float size) =>
        (lines.Count == 1 || Height(size) <= form.Room.Y + 0.01f) && lines.TrueForAll(line => Width(line.From, line.To, size) <= form.Room.X + 0.5f);

    /// <summary>
    /// In "ab cd", if d is too much, gap is 3: the line becomes (0, 3) and the loop resumes at c.
    /// Without a gap the word is cut before the letter that overflows. Requiring i &gt; from gives
    /// each line at least one letter, so the loop moves on even in a tiny room.
    /// </summary>
    void Break(float size, float room)
    {
        lines.Clear();
        brokeWord = false;
        int from = 0, gap = -1;
        float width = 0;
        for (int i = 0; i < letters.Count; i++)
        {
            int character = letters[i].Rune.Value;
            width += Step(i, size);
            bool tooLong = form.Wrap && width > room + 0.5f && character != ' ' && i > from;
            if (character == '\n' || tooLong)
            {
                brokeWord |= character != '\n' && gap < 0;
                int next = character == '\n' ? i + 1 : gap < 0 ? i : gap;
                lines.Add((from, next));
                (from, gap, width, i) = (next, -1, 0, next - 1);
            }
            else if ((character == ' ' && letters[i].Pen.Mark.IsClear) || (character == '-' && i > from))
            {
                // The space or hyphen stays on the upper line. Spaces inside a mark are no gaps,
                // which keeps a marked stretch together.
                gap = i + 1;
            }
        }
        lines.Add((from, letters.Count));
    }

    /// <summary>Makes a few centred lines about equally long.</summary>
    void Balance()
    {
        int count = lines.Count;
        if (brokeWord || !float.IsFinite(form.Room.X)) return;
        float narrow = form.Room.X / 3, wide = form.Room.X;
        // Halves the range towards the narrowest width that keeps the line count and breaks no
        // word: in a room of 300 it tries 200, then 150 or 250. Only widths that passed become
        // wide, so the last Break can use it.
        while (wide - narrow > 4)
        {
            Break(FontSize, (narrow + wide) / 2);
            if (lines.Count == count && !brokeWord) wide = (narrow + wide) / 2;
            else narrow = (narrow + wide) / 2;
        }
        Break(FontSize, wide);
    }

    /// <summary>
    /// Drops lines from the bottom, then letters from the end of the last one left, until the dots
    /// fit behind it. Blanks go too, so the dots follow a word directly.
    /// </summary>
    void Shorten()
    {
        while (lines.Count > 1 && Height(FontSize) > form.Room.Y + 0.01f) lines.RemoveAt(lines.Count - 1);
        var (from, to) = lines[^1];
        var dots = new RichText("...", rich: false, letters[Math.Max(0, to - 1)].Pen, FontSize).Letters;
        dots[0].Face!.Shape(CollectionsMarshal.AsSpan(dots));
        float room = form.Room.X - dots.Sum(dot => dot.Advance * dot.Pen.Size + form.Spacing / form.FontSize) * FontSize;
        while (to > from && (Width(from, to, FontSize) > room || IsBlank(to - 1))) to--;
        // Index counts characters of Plain, where one letter may take two, so the number of
        // letters would not do here.
        FittingLength = to < letters.Count ? letters[to].Index : Plain.Length;
        letters.RemoveRange(to, letters.Count - to);
        letters.AddRange(dots.Select(dot => dot with { Index = FittingLength }));
        lines[^1] = (from, letters.Count);
    }

    void PlaceLetters()
    {
        float spare = form.Room.Y - Height(FontSize);
        float top = !float.IsFinite(spare) ? 0 : form.VAlign switch { VAlign.Top => 0, VAlign.Bottom => spare, _ => spare / 2 };
        foreach (var (from, to) in lines)
        {
            float size = LineSize(from, to, FontSize), rest = form.Room.X - Width(from, to, FontSize);
            var align = from < to ? letters[from].Pen.Align : form.Align;
            float x = !float.IsFinite(rest) ? 0 : align switch { Align.Left => 0, Align.Right => rest, _ => rest / 2 };
            // Capitals stand in the middle of their line.
            float baseline = top + size * (form.LineHeight + Face.Of(form.Weight).CapHeight) / 2;
            for (int i = from; i < to; i++)
            {
                ref var letter = ref Letters[i];
                (letter.Size, letter.Baseline) = (FontSize * letter.Pen.Size, baseline);
                letter.Left = x + MarginAt(i, i - 1) * FontSize;
                letter.Right = letter.Left + letter.Advance * letter.Size;
                x += Step(i, FontSize);
            }
            top += size * form.LineHeight;
        }
    }

    float Height(float size) => lines.Sum(line => LineSize(line.From, line.To, size)) * form.LineHeight;

    /// <summary>
    /// The largest letter decides: one of 1.5 makes a line at size 40 count as 60. An empty line
    /// counts as the plain size.
    /// </summary>
    float LineSize(int from, int to, float size)
    {
        float largest = 0;
        for (int i = from; i < to; i++) largest = Math.Max(largest, letters[i].Pen.Size);
        return size * (from == to ? 1 : largest);
    }

    /// <summary>
    /// Blanks at the end don't count, nor does the spacing after the last letter; otherwise centred
    /// lines would stand off centre.
    /// </summary>
    float Width(int from, int to, float size)
    {
        while (to > from && IsBlank(to - 1)) to--;
        float width = 0;
        for (int i = from; i < to; i++) width += Step(i, size);
        return to > from ? width - form.Spacing * size / form.FontSize : 0;
    }

    bool IsBlank(int i) => letters[i].Rune.Value is ' ' or '\n';

    /// <summary>
    /// Spacing is meant for the form's font size and shrinks with the text: 2 at size 40 becomes
    /// 1.5 at 30.
    /// </summary>
    float Step(int i, float size) =>
        size * (letters[i].Advance * letters[i].Pen.Size + form.Spacing / form.FontSize + MarginAt(i, i - 1) + MarginAt(i, i + 1));

    float MarginAt(int i, int neighbour) =>
        !letters[i].Pen.Mark.IsClear && (neighbour < 0 || neighbour >= letters.Count || letters[neighbour].Pen.Mark.IsClear) ? MarkMargin : 0;
}
