namespace Tovel.Game;

/// <summary>The large picture of a crossword's clue, with its squares below.</summary>
public sealed class ClassicCrossPopupWordPanel : ClassicWordPicBox
{
    public ClueSquares Squares = null!;

    protected override void OnWordChanged() => Squares.Show(curPicWord);
}
