namespace Tovel.Game;

/// <summary>A word of a crossword whose letters may be checked.</summary>
public class ClassicCrossNormalWord(ClassicCrossCellManager board, ClassicCrossQuestion clue) : CrosswordWord(board, clue)
{
    /// <summary>The letters that were reported last; typed once more they are no news.</summary>
    private string lastBQWord = "";

    /// <summary>A letter has changed since the word was last found right.</summary>
    public bool CanCheck { get; set; } = true;

    /// <summary>How many words were solved before this one.</summary>
    public int Order { get; set; }

    public bool HasEmpty => Squares.Any(cell => cell.IsEmpty);

    /// <summary>A character a square: "1" where the typed letter is marked wrong.</summary>
    public string WrongStateInfo
    {
        get => string.Concat(Squares.Select(cell => cell.IsWrong ? '1' : '0'));
        set
        {
            foreach (var (cell, saved) in Squares.Zip(value))
                cell.SetWrong(saved == '1');
        }
    }

    private IEnumerable<ClassicCrossCell> Squares => Cells.Cast<ClassicCrossCell>();

    private string CurrentWord => string.Concat(Cells.Select(cell => cell.Letter));

    // A crossing gives letters away. What is nearly right is no news, and is not fixed.
    public override bool WordNearRight(string inputWord, int filledCount) => false;

    public override bool HasNewCellFillRight() => false;

    public override BaseCell? FindFirstCanInputCell() => Squares.FirstOrDefault(cell => cell.IsEmpty) ?? base.FindFirstCanInputCell();

    /// <summary>From the first square on it goes back into the word before.</summary>
    public override void OnCellLetterDel(BaseCell cell)
    {
        if (Cells[..Math.Max(Cells.IndexOf(cell), 0)].Exists(other => other.IsOpen))
            base.OnCellLetterDel(cell);
        else
            board.BackWord();
    }

    /// <summary>Selects the word with the cursor behind its last typed letter.</summary>
    public void BackSelect()
    {
        SetSelect(true);
        FocusOneCell(GetLastInputedCell() ?? Cells.FindLast(cell => cell.IsOpen));
    }

    public void InitLastBQWord() => lastBQWord = CurrentWord;

    /// <summary>Hears that the word is right.</summary>
    public virtual void RightBQ() => Report(board.CheckIsFull() ? 1 : 2);

    /// <summary>Hears that the word is full, and wrong.</summary>
    public virtual void WrongBQ() => Report(2);

    protected override void ReportLevelWrong()
    {
    }

    private void Report(int status)
    {
        string current = CurrentWord;
        if (current == lastBQWord || current.Length < Answer.Length)
            return;
        lastBQWord = current;
        CellManager.GameManager.GameTempData.lastRightTime = Clock.Now;
        if (board.ReportsWords && CellManager.CheckAllCellsFilledOrComplete())
            GameAnalyze.DTCLevelWrong(CellManager.GameManager.GameTempData.levelID, status);
    }
}
