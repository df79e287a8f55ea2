/*
 * Lays out a step's stars and lights them up to a fractional count. Show rebuilds the children
 * only when their number changes and then sets the light at once, while FillTo moves it there over
 * time. Both go through Fill, which stores the count that NextPlace reads to find where a flying
 * star should land.
 */
namespace Tovel.Game;

/// <summary>The stars of a step, three in a row from the ground up: those to come are dark.</summary>
public sealed class MonthStars : Component
{
    private const int InARow = 3;

    public Template star = null!;
    public Vector2 pitch = new(68, 62);

    /// <summary>
    /// A fraction while FillTo runs. NextPlace cuts it to an index: with 4 lit, it is the fifth
    /// star.
    /// </summary>
    private float filled;

    private List<Node> Stars => [.. Node.Children.Where(one => !one.Gone)];

    /// <summary>Where the next star belongs, as a layout point.</summary>
    public Vector2 NextPlace => Stars.ElementAtOrDefault((int)filled)?.LayoutPosition ?? Node.LayoutPosition;

    public void Show(int count, int filled)
    {
        if (Stars.Count != count)
            Build(count);
        Fill(filled);
    }

    public void FillTo(int count, float seconds) => Tween.Value(Node, filled, count, seconds, Fill);

    private void Build(int count)
    {
        Node.DestroyChildren();
        // Rounds up: 7 stars need (7 + 2) / 3 = 3 rows. When they are too tall for the node, the
        // next line narrows the rows to fit.
        int rows = (count + InARow - 1) / InARow;
        float step = Math.Min(pitch.Y, Node.Height / Math.Max(rows, 1));
        for (int i = 0; i < count; i++)
        {
            var (row, column) = Math.DivRem(i, InARow);
            int beside = Math.Min(InARow, count - row * InARow);
            var one = star.Make(Node);
            one.AnchorMin = one.AnchorMax = new Vector2(0.5f, 0);
            // Centres each row by its own number of stars. Two stars stand at -0.5 and 0.5 times
            // the pitch, which is -34 and 34, and a single one stands at 0.
            one.Offset = new Vector2((column - (beside - 1) / 2f) * pitch.X, (row + 0.5f) * step);
        }
    }

    private void Fill(float count)
    {
        filled = count;
        foreach (var (index, one) in Stars.Index())
        {
            var lit = one.At("Lit");
            lit.Active = count > index;
            // At a count of 2.4, the first two stars have full size, the third has 0.4, and the
            // rest are off.
            lit.SetScale(Math.Clamp(count - index, 0, 1));
        }
    }
}
