using System.Numerics;

namespace Tovel.Game;

/// <summary>Lays the squares of a board out in rows.</summary>
public sealed class CellGrid : Component
{
    /// <summary>Keeps the frame of the first row inside the view.</summary>
    private const float Headroom = 12;

    /// <summary>Moves each answer to the middle. Off where words run down the columns.</summary>
    public bool CentreRows = true;

    /// <summary>Room that stays free at the left of the rows, in squares.</summary>
    public float Gutter;

    public float PaddingTop;
    public float PaddingBottom;

    public int Columns { get; set; } = 1;
    public Vector2 Cell { get; set; }

    /// <summary>From the top of the scrolled content to the top of the grid.</summary>
    public float UpperOffset => MathF.Abs(Node.Parent!.LocalBox.Top - Node.LocalPosition.Y - Node.LocalBox.Top);

    /// <summary>Places the squares; call it after changing them or any measure.</summary>
    public void Arrange()
    {
        float y = -Headroom - PaddingTop - Cell.Y / 2;
        foreach (var row in Node.Children.Where(child => !child.Gone).Chunk(Columns))
        {
            int letters = CentreRows ? row.Count(child => child.Get<BaseCell>()?.State != CellState.none) : Columns;
            for (int column = 0; column < row.Length; column++)
            {
                // The blanks of a centred row stand on both sides of it, where a tap still picks the row.
                int blank = column - letters;
                int place = blank < 0 ? column : blank % 2 == 0 ? letters + blank / 2 : -1 - blank / 2;
                var square = row[column];
                square.AnchorMin = square.AnchorMax = new Vector2(0.5f, 1);
                square.Pivot = new Vector2(0.5f);
                square.Size = Cell;
                square.Offset = new Vector2((place - (letters - 1 - Gutter) / 2) * Cell.X, y);
            }
            y -= Cell.Y;
        }
    }
}
