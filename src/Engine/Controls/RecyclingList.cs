/*
 * Keeps nodes only for the rows in or near the view and reuses them as it scrolls. Show turns the
 * row heights into running sums in tops, which serve both to place a row and to find the row at a
 * depth. Later steps compare the range in sight, its end exclusive, with the last one, and only a
 * change moves rows between shown and spare.
 */
namespace Tovel.Engine;

/// <summary>Fills a vertical scroll view with any number of rows, of which only those in sight exist.</summary>
public class RecyclingList : Component
{
    const float Lookahead = 200;

    [NotCopied] readonly Dictionary<int, Node> shown = [];
    [NotCopied] readonly Stack<Node> spare = new();
    float[] tops = [0];
    [NotCopied] (int From, int To) range;
    Action<Node, int>? fill;

    public Template? Row { get; set; }
    public float RowHeight { get; set; } = 120;

    ScrollView View => Node.Above<ScrollView>() ?? throw new InvalidOperationException($"{Node.Path} is in no scroll view.");

    /// <summary>Shows so many rows; fill writes row number i into a node that may have shown another one.</summary>
    public void Show(int count, Action<Node, int> fill, Func<int, float>? heightOf = null)
    {
        this.fill = fill;
        tops = new float[count + 1];
        for (int i = 0; i < count; i++) tops[i + 1] = tops[i] + (heightOf?.Invoke(i) ?? RowHeight);
        View.Content.Height = tops[count];
        View.Position = Math.Clamp(View.Position, 0, View.Range);
        // Puts every row away first, because ShowRange doesn't fill a row again that is already
        // shown.
        ShowRange((0, 0));
        WhenSteppedLate();
    }

    protected override void WhenSteppedLate()
    {
        if (fill is null) return;
        var now = (RowAt(View.Position - Lookahead), Math.Min(tops.Length - 1, RowAt(View.Position + View.ViewLength + Lookahead) + 1));
        if (now != range) ShowRange(now);
    }

    /// <summary>
    /// A miss gives the complement of the next larger entry: with tops 0, 120 and 240, depth 130
    /// gives ~2 and so row 1. A depth above the list gives row 0.
    /// </summary>
    int RowAt(float depth) => Array.BinarySearch(tops, depth) is var at && at >= 0 ? at : Math.Max(0, ~at - 1);

    void ShowRange((int From, int To) now)
    {
        range = now;
        foreach (var (index, row) in shown)
        {
            if (index >= now.From && index < now.To) continue;
            shown.Remove(index);
            row.Active = false;
            spare.Push(row);
        }
        for (int i = now.From; i < now.To; i++)
        {
            if (shown.ContainsKey(i)) continue;
            var row = shown[i] = spare.TryPop(out var used) ? used : Row!.Make(View.Content);
            row.Place(new(0.5f, 1));
            row.Offset = new(0, -tops[i]);
            row.Active = true;
            fill!(row, i);
        }
    }
}
