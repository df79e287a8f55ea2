namespace Tovel.Game;

/// <summary>The video of a crossword's clue, with its squares below.</summary>
public sealed class ClassicCrossVideoPanel : ClassicWordVideoBox
{
    public ClueSquares Squares = null!;

    protected override void OnWordChanged() => Squares.Show(curPicWord);
}
