namespace Tovel.Content;

/// <summary>How a crossword shall be.</summary>
/// <param name="Ranks">Which clues of a word it takes, the best first.</param>
/// <param name="Hardest">The highest difficulty of an answer.</param>
/// <param name="RareAnswers">The most that answers of difficulty 3 may be of all, in percent.</param>
/// <param name="Links">Whether one clue refers to another word.</param>
/// <param name="Circles">Whether one clue refers to a word that circled letters spell.</param>
public sealed record CrossPlan(int[] Sizes, int[] Ranks, int Hardest, int RareAnswers = 0, bool Links = false, bool Circles = false)
{
    /// <summary>From Sunday on: Monday is the easiest day, Saturday the richest, Sunday large and friendly.</summary>
    public static readonly CrossPlan[] Week =
    [
        new([9, 10], [2, 1, 3], Hardest: 2, Circles: true),
        new([7, 8], [1, 2], Hardest: 2),
        new([7, 8], [2, 1, 3], Hardest: 3, RareAnswers: 5),
        new([8, 8, 9], [2, 3, 1], Hardest: 3, RareAnswers: 8, Links: true),
        new([8, 9], [3, 2, 1], Hardest: 3, RareAnswers: 12),
        new([9], [3, 2, 1], Hardest: 3, RareAnswers: 18),
        new([9, 9, 10], [3, 2, 1], Hardest: 3, RareAnswers: 20, Links: true),
    ];

    public static readonly CrossPlan OfEvent = new([7], [2, 1, 3], Hardest: 2);

    /// <summary>Answers of which some shall stand in it.</summary>
    public IReadOnlyList<string> Topic { get; init; } = [];

    public bool HasPicture { get; init; }

    /// <summary>The line grows from 5 x 5 to 8 x 8, and explains pictures on level 3, references on 5 and circles on 6.</summary>
    public static CrossPlan OfLine(int level) => new([Math.Min(5 + (level + 2) / 5, 8)], [1, 2, 3], Hardest: level == 17 ? 3 : 2, RareAnswers: 15,
        Links: level is 5 or 9 or 15, Circles: level is 6 or 12 or 18) { HasPicture = level is 3 or 10 or 13 };

    /// <summary>The volumes grow from 5 x 5 and 6 x 6 to 11 x 11. Within one, each level is worth one to three stars.</summary>
    public static CrossPlan OfVolume(int volume, int level)
    {
        const int smallest = 5, largest = 11;
        int stars = (level + 3) / 4;
        int size = smallest + ((volume - 1) * (largest - smallest) + CrossShelf.Volumes - 2) / (CrossShelf.Volumes - 1);
        int[] ranks = stars switch { 1 => [1, 2, 3], 2 => [2, 1, 3], _ => [3, 2, 1] };
        if (level > 6) size = Math.Min(size + 1, largest);
        return new([size], ranks, Hardest: stars == 1 ? 2 : 3, RareAnswers: stars == 1 ? 0 : 5 * stars) { HasPicture = level % 3 == 2 };
    }
}
