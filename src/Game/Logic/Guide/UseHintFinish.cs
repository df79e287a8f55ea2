namespace Zumbrile.Guide;

/// <summary>Shows what the hint has solved, and leaves the player to the page.</summary>
public sealed class UseHintFinish : LogicGuide
{
    private Cell cell = null!;

    public override void OnOpen()
    {
        cell = Cell("A2");
        Show(cell.Node, "Great job! Click on the empty cells and try to complete this level. Good luck!");
        cell.selectButton.Click.Add(OnClickCell);
    }

    public override void OnClose()
    {
        cell.selectButton.Click.Remove(OnClickCell);
        base.OnClose();
    }

    private void OnClickCell()
    {
        // The tap has put a clue aside that the player hasn't used yet.
        if (cell.IsSolved)
            cell.SetState(Zumbrile.Cell.CellState.Highlighted);
        PlaySound("panel_close.wav");
        Next();
    }
}
