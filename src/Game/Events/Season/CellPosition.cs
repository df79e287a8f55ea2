namespace Tovel.Game;

/// <summary>A square of a board; as JSON it is the key under which the square's event item is noted.</summary>
public sealed class CellPosition(int row, int col)
{
    public int Row = row;
    public int Col = col;
}
