namespace Tovel.Content;

/// <summary>An answer as crosswords use it, and when they last did.</summary>
sealed class Entry(Word word, int clues)
{
    const int Never = -10_000;

    public readonly Word Word = word;
    public readonly int[] ClueUsed = [.. Enumerable.Repeat(Never, clues)];
    public int Used = Never;

    /// <summary>Its place among the answers of its length.</summary>
    public int Index;

    public string Text => Word.Text;
    public int Length => Word.Text.Length;

    public void Use(int clue, int time)
    {
        Used = time;
        if (clue > 0) ClueUsed[clue - 1] = time;
    }
}
