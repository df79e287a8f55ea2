/*
 * Decides whether a play with letters, sounds, numbers or fixed lists is true of an answer. A rule
 * in Kinds gets the answer as y and the operands as x, and compares them through the small helpers
 * below. Callers ask Exists before IsTrue, and a mark must bring as many operands as its rule
 * reads.
 */
namespace Tovel.Content;

/// <summary>The kinds of play with letters and sounds, and what each says of an answer.</summary>
static class Wordplays
{
    /// <summary>
    /// The order within a list carries meaning: Near steps along it, and a number's value is its
    /// index, so ZERO must stay first.
    /// </summary>
    static readonly Dictionary<string, string[]> Lists = new()
    {
        ["months"] = Words("JANUARY FEBRUARY MARCH APRIL MAY JUNE JULY AUGUST SEPTEMBER OCTOBER NOVEMBER DECEMBER"),
        ["planets"] = Words("MERCURY VENUS EARTH MARS JUPITER SATURN URANUS NEPTUNE"),
        ["numbers"] = Words("ZERO ONE TWO THREE FOUR FIVE SIX SEVEN EIGHT NINE TEN ELEVEN TWELVE"),
    };

    // What no rule of spelling can tell.
    static readonly string[][] Rhymes = Groups("MOUSE HOUSE, LACES FACES, MAT CAT, SPOON MOON");
    /// <summary>
    /// A comma parts the groups and a space the words of a group, whose order doesn't matter.
    /// </summary>
    static readonly string[][] SoundAlike = Groups(
        "PAWS PAUSE, FLOUR FLOWER, HAIR HARE, FOR FOUR, TAIL TALE, WITCH WHICH, PIZZA PISA, WON ONE, READ RED, WEEK WEAK");

    /// <summary>Each kind: whether the answer y follows from the operands x.</summary>
    static readonly Dictionary<string, Func<string, string[], bool>> Kinds = new()
    {
        ["back"] = (y, x) => y == Backwards(x[0]) && y != x[0],
        ["same-back"] = (y, _) => y == Backwards(y),
        ["less-first"] = (y, x) => y == x[0][1..],
        ["less-last"] = (y, x) => y == x[0][..^1],
        ["less"] = (y, x) => Shortened(x[0]).Contains(y),
        ["more-first"] = (y, x) => y[1..] == x[0],
        ["more-last"] = (y, x) => y[..^1] == x[0],
        ["change"] = (y, x) => Changes(x[0], y).Length == 1,
        ["change-first"] = (y, x) => Changes(x[0], y) is [0],
        ["change-last"] = (y, x) => Changes(x[0], y) is [var at] && at == y.Length - 1,
        ["mix"] = (y, x) => Sorted(y) == Sorted(x[0]) && y != x[0],
        ["plus"] = (y, x) => Sorted(y) == Sorted(x[0] + x[1]) && IsSpreadIn(x[0], y),
        ["plus-back"] = (y, x) => Sorted(x[1]) == Sorted(y + x[0]) && IsSpreadIn(y, x[1]),
        ["pair"] = (y, x) => x[0] == x[1] + y || x[0] == y + x[1],
        ["join"] = (y, x) => y == string.Concat(x),
        ["starts"] = (y, x) => x[0].StartsWith(y) && x[0] != y,
        ["ends"] = (y, x) => x[0].EndsWith(y) && x[0] != y,
        ["inside"] = (y, x) => x[0].Contains(y) && x[0] != y,
        ["length"] = (y, x) => $"{y.Length}" == x[0],
        ["begins"] = (y, x) => y.StartsWith(x[0]),
        ["sum-half"] = (y, x) => 2 * Value(y) == Value(x[0]),
        ["minus"] = (y, x) => Value(y) == Value(x[0]) - Value(x[1]),
        ["rhyme"] = (y, x) => Together(Rhymes, y, x[0]),
        ["sounds"] = (y, x) => Together(SoundAlike, y, x[0]),
        ["sounds-start"] = (y, x) => x[1].StartsWith(x[0]) && Together(SoundAlike, y, x[0]),
        ["after"] = (y, x) => y == Near(x[0], x[1], 1),
        ["before"] = (y, x) => y == Near(x[0], x[1], -1),
        ["only"] = (_, _) => true, // The clue speaks of letters, but there is nothing to compute.
    };

    public static bool Exists(string kind) => Kinds.ContainsKey(kind);

    /// <summary>
    /// The answer is what the clue leads to, and the operands are what it starts from: "less-first"
    /// holds for LATE from PLATE, "pair" for FLOWER from SUNFLOWER and SUN.
    /// </summary>
    public static bool IsTrue(string kind, string answer, string[] operands) => Kinds[kind](answer, operands);

    static string[] Words(string text) => text.Split(' ');

    static string[][] Groups(string text) => [.. text.Split(", ").Select(Words)];

    static bool Together(string[][] groups, string a, string b) => groups.Any(group => group.Contains(a) && group.Contains(b));

    static string Backwards(string word) => string.Concat(word.Reverse());

    /// <summary>
    /// Two words give the same result when they have the same letters equally often: EAT and TEA
    /// both give AET.
    /// </summary>
    static string Sorted(string word) => string.Concat(word.Order());

    static IEnumerable<string> Shortened(string word) => word.Select((_, at) => word.Remove(at, 1));

    /// <summary>
    /// The places where two words differ: CAT and COT give [1]. Unequal lengths give none, so the
    /// "change" kinds, which need exactly one, fail.
    /// </summary>
    static int[] Changes(string a, string b) => a.Length == b.Length ? [.. Enumerable.Range(0, a.Length).Where(at => a[at] != b[at])] : [];

    /// <summary>
    /// Whether the letters occur in the word in their order, with others between them allowed: CAT
    /// is spread in CHAT. For "plus" this keeps the first operand readable within the answer.
    /// </summary>
    static bool IsSpreadIn(string letters, string word)
    {
        int found = 0;
        foreach (char letter in word)
        {
            // The bound comes first, because found equals the length once the last letter is
            // matched.
            if (found < letters.Length && letters[found] == letter) found++;
        }
        return found == letters.Length;
    }

    /// <summary>
    /// An unknown word gets a value far below any number, yet small enough in size that doubling or
    /// subtracting doesn't overflow.
    /// </summary>
    static int Value(string number) => Array.IndexOf(Lists["numbers"], number) is >= 0 and var value ? value : int.MinValue / 4;

    static string? Near(string list, string word, int step)
    {
        string[] words = Lists[list];
        int at = Array.IndexOf(words, word);
        // Adding the length keeps the index from going negative: before JANUARY is (0 - 1 + 12) %
        // 12 = 11, DECEMBER, and after DECEMBER is 0. A word that isn't in the list gives null,
        // which equals no answer.
        return at < 0 ? null : words[(at + step + words.Length) % words.Length];
    }
}
