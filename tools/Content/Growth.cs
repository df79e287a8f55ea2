namespace Tovel.Content;

/// <summary>What goes on growing when the player knows every kind of level.</summary>
static class Growth
{
    /// <summary>From here on, clues of the third column are preferred, and more so the farther the player has come.</summary>
    const int FirstLevelWithHarderClues = 1000;

    public static bool IsHard(int level) => level % 3 == 0;

    /// <summary>The least and the most answers of difficulty 3 in a hard level.</summary>
    public static (int Least, int Most) RareAnswers(int level, int rows) => level switch
    {
        >= 5000 => (3, 3),
        >= 2000 => (2, 2),
        _ => (1, level > 200 && rows >= 6 ? 2 : 1),
    };

    public static int FewestRows(int level) => IsHard(level) && level >= 2000 ? 6 : 5;

    public static int LikingForHarderClues(int level) => Math.Clamp(level - FirstLevelWithHarderClues, 0, 8000);

    /// <summary>How many letters may fly into each row of a hard level; -1 sets no limit.</summary>
    public static int FlyingLetters(int level) => level switch
    {
        >= 5000 => 1,
        >= 1000 => 2,
        _ => -1,
    };
}
