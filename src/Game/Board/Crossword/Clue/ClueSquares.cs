namespace Tovel.Game;

/// <summary>Repeats a word's squares under its picture, so that it can be written there.</summary>
public sealed class ClueSquares : Component
{
    private const int ShortWord = 8;
    private const float LargeSize = 120, SmallSize = 90;

    public Template Square = null!;

    public void Show(BaseWord? word)
    {
        Node.DestroyChildren();
        foreach (var cell in word?.ValidCells.Cast<CrosswordSquare>() ?? [])
        {
            var copy = Square.Make<ClueSquare>(Node);
            copy.Node.SetScale((word!.Answer.Length < ShortWord ? LargeSize : SmallSize) / copy.Node.Width);
            copy.Node.Offset = new((cell.ColIndex + cell.RowIndex - word.Cells[0].ColIndex - word.Cells[0].RowIndex - (word.Answer.Length - 1) / 2f)
                * copy.Node.Width * copy.Node.Scale.X, 0);
            copy.Follow(cell);
        }
    }
}
