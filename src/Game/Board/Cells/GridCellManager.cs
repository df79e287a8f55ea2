namespace Tovel.Game;

/// <summary>
/// A board made from clues: words lie on a grid of squares, across or down, and may cross. What was solved is kept and brought back.
/// A mode fills the grid in <see cref="BaseCellManager.InitCells"/> with <see cref="MakeSquares"/> and <see cref="AddWord"/>.
/// </summary>
public partial class GridCellManager : BaseCellManager
{
    private BaseCell[,] cellArray = new BaseCell[0, 0];

    /// <summary>Above the first row, so that its frame is seen whole.</summary>
    protected virtual float LeastTop => 12;

    public BaseCell? GetCellByPos(int row, int col) =>
        row >= 0 && row < cellArray.GetLength(0) && col >= 0 && col < cellArray.GetLength(1) ? cellArray[row, col] : null;

    /// <summary>A board that is shorter than the view stands in its middle.</summary>
    public override void AdjustRect()
    {
        gridLayout.PaddingTop = LeastTop;
        base.AdjustRect();
        float spare = MathF.Floor(Math.Max(viewPortHeight - contentHeight, 0) / 2);
        gridLayout.PaddingTop += spare;
        gridTop += spare;
        SetContentHeight(contentHeight + spare);
        gridLayout.Arrange();
    }

    /// <summary>An arrow against the direction of the word turns to the one that crosses it; else it goes to the next open square that way.</summary>
    protected override void MoveCursor(int rows, int columns)
    {
        if (CurCell is not { } from)
        {
            FocusOneNotFilledWord();
            return;
        }
        bool across = rows == 0;
        if (curWord?.IsHorizontal != across && WordAt(from, across) is { } crossing)
        {
            crossing.SetSelect(true);
            return;
        }
        var to = from;
        do
            to = GetCellByPos(to.RowIndex + rows, to.ColIndex + columns);
        while (to is { IsOpen: false });
        if (to == null)
            return;
        to.SetFocus(true);
        (WordAt(to, across) ?? WordAt(to, !across))!.SetSelect(true);
    }

    /// <summary>Lays blank squares out in as many rows and columns as the level has.</summary>
    protected void MakeSquares()
    {
        cellArray = new BaseCell[GetRowCount(), rowCellCount];
        var template = Template.Find(GetCellResName())!;
        for (int row = 0; row < cellArray.GetLength(0); row++)
        for (int column = 0; column < rowCellCount; column++)
        {
            var square = template.Make<BaseCell>(gridLayout.Node);
            InitSquare(square, row, column);
            cellArray[row, column] = square;
            allCells.Add(square);
        }
    }

    protected virtual void InitSquare(BaseCell square, int row, int column) => square.Init(this, null, row, column, cellSize);

    /// <summary>Lays a word that counts towards the win.</summary>
    protected void AddWord(BaseNormalWord word, int row, int column)
    {
        word.Index = wordList.Count;
        wordList.Add(word);
        AppendMaxHint(word.BaseQuestion!.MaxAutoHint, word.Answer.Length);
        Lay(word, row, column);
    }

    /// <summary>Spells a word from this square on, across or down; where it crosses another they share the letter.</summary>
    protected void Lay(BaseNormalWord word, int row, int column)
    {
        for (int step = 0; step < word.Answer.Length; step++)
        {
            var square = GetCellByPos(word.IsHorizontal ? row : row + step, word.IsHorizontal ? column + step : column)
                ?? throw new InvalidDataException($"{word.Answer} leaves the grid.");
            if (square.State == CellState.none)
                square.InitLetter(word.Answer[step].ToString());
            word.AddCell(square);
        }
    }

    /// <summary>Where an across and a down word begin at the same square, one of them gets a bee.</summary>
    protected override List<BaseWord> ChooseBeeWords(List<BaseWord> words, ref int count)
    {
        var chosen = words.OrderBy(_ => BoardShortcuts.Chance.Next()).DistinctBy(word => word.Cells[0]).Take(count).ToList();
        count = chosen.Count;
        return chosen;
    }

    private static BaseNormalWord? WordAt(BaseCell cell, bool across) => across ? cell.horizontalWord : cell.verticalWord;
}
