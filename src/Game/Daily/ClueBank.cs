namespace Tovel.Game;

/// <summary>The clues in assets/words/answers, a file at a time, for the puzzles that are put together while the game runs.</summary>
public static class ClueBank
{
    private const int IdsAFile = 10000;

    private static readonly Lazy<string[]> Files = new(() =>
        [.. Directory.GetFiles(Path.Combine(Assets.Folder, "words", "answers"), "*.tsv").Order(StringComparer.Ordinal)]);

    public static int FileCount => Files.Value.Length;

    /// <summary>The same answer, with its clue of that round.</summary>
    public static DailyQuestionEntity Again(DailyQuestionEntity answer, int round) =>
        Read(answer.ID / IdsAFile + round * FileCount).Find(clue => clue.ID == answer.ID)!;

    /// <summary>The answers of one file. Numbers past the last file begin again at the first, with each answer's next clue.</summary>
    public static List<DailyQuestionEntity> Read(int number)
    {
        var (round, file) = Math.DivRem(number, FileCount);
        List<DailyQuestionEntity> clues = [];
        foreach (var (index, line) in File.ReadLines(Files.Value[file]).Index())
        {
            if (line.Split('\t') is [var answer, var category, _, .. { Length: > 0 } texts] && int.TryParse(category, out int categoryId))
            {
                clues.Add(new()
                {
                    ID = file * IdsAFile + index + 1,
                    Question = texts[round % texts.Length],
                    Answer = answer,
                    CategoryID = categoryId,
                    MaxAutoHint = -1,
                });
            }
        }
        return clues;
    }
}
