using System.Numerics;

namespace Tovel.Game;

/// <summary>The squares of any crossword in their tray, laid out from the clues of its level.</summary>
public class CrosswordCellManager : GridCellManager
{
    /// <summary>Holds the squares and the blocks between them.</summary>
    public Node Tray = null!;

    /// <summary>The rim of the tray around the squares.</summary>
    public float trayPadding = 15;

    protected override float LeastTop => trayPadding;

    public override void AdjustRect()
    {
        base.AdjustRect();
        PlaceTray();
    }

    /// <summary>Words across come before words down, each by number: this is also the order of the arrows beside the clue.</summary>
    protected void LayOut<TClue>(IEnumerable<TClue> clues, Func<TClue, CrosswordWord> makeWord) where TClue : CrosswordQuestion
    {
        lineSpace = 0;
        AdjustRect();
        MakeSquares();
        gridLayout.Arrange();
        PlaceTray();
        foreach (var clue in clues.Where(clue => clue.Answer != "").OrderByDescending(clue => clue.Horizontal).ThenBy(clue => clue.Number))
            AddWord(makeWord(clue), clue.Row, clue.Col);
    }

    private void PlaceTray()
    {
        Tray.Active = allCells.Count > 0;
        if (!Tray.Active)
            return;
        Tray.Size = new Vector2(rowCellCount, GetRowCount()) * cellSize + new Vector2(2 * trayPadding);
        Tray.LayoutPosition = (allCells[0].Node.LayoutPosition + allCells[^1].Node.LayoutPosition) / 2;
    }
}
