/*
 * Builds a playable crossword from a text file, and a smaller board of plain rows, on the shared
 * board classes. The manager picks the mode and takes up saved progress; the grid reads letters
 * and clues, makes the squares, adds the words and then restores what was played. Each word
 * carries its number, which the square at its beginning shows.
 */
namespace Tovel.Tests;

/// <summary>Runs the crossword of Sample.txt: the example of a board that is made from the shared parts.</summary>
public sealed class SampleCrossword : BoardGameManager<BoardProgressData>
{
    protected override string ProgressKey => "SampleCrosswordProgress";

    public override void Init()
    {
        gameMode = GameMode.DailyCross;
        // Comes before the shared start, because InitCells ends by restoring the progress taken up
        // here.
        TakeUpProgress(levelID: 1);
        base.Init();
    }
}

/// <summary>What a crossword alone has: blocks, words that are numbered in reading order, and squares without gaps.</summary>
public sealed class SampleCrosswordGrid : GridCellManager
{
    /// <summary>
    /// Empty lines are kept, since the first one marks the end of the letters; clue lines are told
    /// by their tab.
    /// </summary>
    private readonly string[] lines = Catalog.Text("Sample.txt")!.Split('\n', StringSplitOptions.TrimEntries);

    private string[] Letters => [.. lines.TakeWhile(line => line != "")];

    public override string GetCellResName() => "SampleSquare.prefab";

    /// <summary>
    /// The first row sets the width, so the rows of the text must be equally long.
    /// </summary>
    public override int GetRowCellCount() => Letters[0].Length;

    public override int GetRowCount() => Letters.Length;

    protected override void InitCells()
    {
        lineSpace = 0;
        AdjustRect();
        MakeSquares();
        // Maps a key such as "1 across" to its clue. A key that occurs twice throws.
        var clues = lines.Where(line => line.Contains('\t')).Select(line => line.Split('\t')).ToDictionary(parts => parts[0], parts => parts[1]);
        // Adds the across words first and then the down words, which fixes the order of
        // Board.Words.
        foreach (bool across in new[] { true, false })
        {
            foreach (var (number, row, column) in Beginnings())
                if (clues.TryGetValue($"{number} {(across ? "across" : "down")}", out string? clue))
                    AddWord(new SampleWord(this, clue, Answer(row, column, across), number, across), row, column);
        }
        // Needs the squares and the words in place, so it stays last.
        RecoveryLastProgress();
    }

    /// <summary>
    /// Numbers the squares in reading order. A square that begins both an across and a down word
    /// takes one number for both, and a beginning without a clue still uses up its number.
    /// </summary>
    private IEnumerable<(int Number, int Row, int Column)> Beginnings()
    {
        int number = 0;
        for (int row = 0; row < Letters.Length; row++)
        for (int column = 0; column < Letters[row].Length; column++)
            if (Answer(row, column, true) != "" || Answer(row, column, false) != "")
                yield return (++number, row, column);
    }

    /// <summary>Nothing where no word begins.</summary>
    private string Answer(int row, int column, bool across)
    {
        // Steps outside the grid give '#' or a null character. Neither is a letter, so a word ends
        // at the edge as it does at a block.
        char At(int step) => across ? Letters[row].ElementAtOrDefault(column + step) : Letters.ElementAtOrDefault(row + step)?[column] ?? '#';
        string letters = string.Concat(Enumerable.Range(0, 10).Select(At).TakeWhile(char.IsLetter));
        // A single letter is no word, and a letter just before the square means that the word
        // began earlier.
        return letters.Length > 1 && !char.IsLetter(At(-1)) ? letters : "";
    }
}

public sealed class SampleWord(BaseCellManager board, string clue, string answer, int number, bool across)
    : BaseNormalWord(board, new BaseQuestionEntity { Question = clue, Answer = answer })
{
    public int Number => number;

    public override bool IsHorizontal => across;

    public override string GetWordQuestion() => $"{number}. {base.GetWordQuestion()}";
}

public sealed class SampleSquare : BaseCell
{
    public Label Number = null!;

    public override void SetParentWord(BaseWord word)
    {
        base.SetParentWord(word);
        // A square in the middle of a word stays unnumbered, and one that begins two words is
        // given the same number twice.
        if (word.Cells[0] == this)
            Number.Text = $"{((SampleWord)word).Number}";
    }
}

/// <summary>The least that a board of rows has.</summary>
public sealed class SampleRows : RowCellManager
{
    protected override IReadOnlyList<BaseQuestionEntity> RowClues { get; } =
        [.. "Swan honey cat".Split(' ').Select(answer => new BaseQuestionEntity { Question = $"Type {answer}", Answer = answer })];

    public override string GetCellResName() => "BoardCell.prefab";
}
