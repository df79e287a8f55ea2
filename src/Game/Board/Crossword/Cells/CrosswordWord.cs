namespace Tovel.Game;

/// <summary>A word of any crossword, across or down.</summary>
public abstract class CrosswordWord(BaseCellManager board, CrosswordQuestion clue) : BaseNormalWord(board, clue)
{
    public CrosswordQuestion Question => clue;

    /// <summary>Its label in other clues: "12a" or "3d".</summary>
    public string NumTag => clue.Seq;

    public override bool IsHorizontal => clue.Horizontal;

    public override string GetDisplayQuestion() => $"<b>{NumTag}.</b> {base.GetDisplayQuestion()}";

    /// <summary>Like the keyboard hint itself, the dimming leaves the words alone that cross this one.</summary>
    public override void ChangeStateOnKeyboardHintReady(bool isReady)
    {
        if (!IsKeyboardHintUsed)
            return;
        bool whole = IsHorizontal == CellManager.CurSelHorizontalWord;
        foreach (var cell in Cells)
            if (whole || cell.horizontalWord == null || cell.verticalWord == null)
                cell.Node.Alpha = isReady ? 0.5f : 1;
    }
}
