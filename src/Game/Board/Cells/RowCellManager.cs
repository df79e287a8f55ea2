namespace Tovel.Game;

/// <summary>A board of rows, one for each clue. What helps the player goes where it is seen first.</summary>
public class RowCellManager : GridCellManager
{
    /// <summary>The clues of the rows, from the top.</summary>
    protected virtual IReadOnlyList<BaseQuestionEntity> RowClues => [];

    /// <summary>How far the level is: 0, 1 or 2. Its letters fly by a pool for each third.</summary>
    protected int Third => ((float)CompletedWordsCount / wordList.Count) switch
    {
        < 0.34f => 0,
        < 0.67f => 1,
        _ => 2,
    };

    public override void Init()
    {
        base.Init();
        rowCountInView = (int)(viewPortHeight / (cellSize + lineSpace) + 0.3f);
        aroundRowOffset = (rowCountInView - 1) / 2;
    }

    public override int GetRowCellCount() => RowClues.Select(clue => clue.Answer.Length).Append(base.GetRowCellCount()).Max();

    public override int GetRowCount() => RowClues.Count;

    public override List<BaseWord> GetInViewWords() => wordList.FindAll(word => word.Index < rowCountInView);

    protected override void InitCells()
    {
        if (RowClues.Count == 0)
            return;
        MakeRows();
        RecoveryLastProgress();
    }

    protected void MakeRows()
    {
        AdjustRect();
        MakeSquares();
        foreach (var clue in RowClues)
        {
            clue.Answer = clue.Answer.ToUpperInvariant();
            AddRow(MakeWord(clue));
        }
    }

    protected virtual BaseNormalWord MakeWord(BaseQuestionEntity clue) => new(this, clue);

    /// <summary>Up and down choose a row, but follow a word that runs down.</summary>
    protected override void MoveCursor(int rows, int columns)
    {
        bool across = curWord?.IsHorizontal ?? true;
        if (across == (rows == 0))
            StepInWord(rows + columns);
        else if (across)
            ChangeClue(next: rows > 0);
        else
            CurCell?.horizontalWord?.SetSelect(true);
    }

    protected override int GetWordFlyProbabilityID(int wordIndex) => Third;

    /// <summary>Bees prefer rows that can be seen together with the first open one.</summary>
    protected override List<BaseWord> ChooseBeeWords(List<BaseWord> words, ref int count)
    {
        var sorted = words.OrderBy(word => word.Index).ToList();
        int near = sorted.Count(word => word.Index - sorted[0].Index < rowCountInView);
        return XUtils.RandomFromList(sorted.Take(Math.Max(near, count)).ToList(), count);
    }

    /// <summary>To the next open square of the word, or back to the one before.</summary>
    private void StepInWord(int step)
    {
        if (curWord == null || CurCell == null)
            return;
        var cells = curWord.Cells;
        int index = cells.IndexOf(CurCell) + step;
        while (index >= 0 && index < cells.Count && !cells[index].IsOpen)
            index += step;
        curWord.FocusOneCell(cells.ElementAtOrDefault(index));
    }

    private void AddRow(BaseNormalWord row)
    {
        AddWord(row, wordList.Count, 0);
        for (int column = row.Answer.Length; column < rowCellCount; column++)
            row.AddCell(GetCellByPos(row.Index, column)!);
    }
}
