using System.Text.RegularExpressions;

namespace Tovel.Content;

/// <summary>The little that the rules need to know of the language: words, their stems, and which of them carry meaning.</summary>
public static partial class English
{
    static readonly string[] Endings = ["ing", "ed", "er", "ly"];

    /// <summary>Words that two clues may share without anybody noticing.</summary>
    static readonly HashSet<string> Small =
    [
        .. """
        a about after again all also always an and another answer any are as at away back be been before between but by can can't cannot
        could did do does doesn't don't down each even ever every for from had has have he her here him his how i if in into is isn't it its
        just like may me more most much must my never no nor not of off on once one only onto or other our out over own she should so some
        still such than that the their them then there these they this those through to too under until up us very was we were what when
        where which while who whom whose why will with without won't would yet you you're your
        """.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries),
    ];

    public static bool IsAnswer(string text) => text.Length is >= 3 and <= 10 && text.All(char.IsAsciiLetterUpper);

    public static IEnumerable<string> Words(string text) =>
        WordPattern().Matches(text.ToLowerInvariant()).Select(match => match.Value.EndsWith("'s") ? match.Value[..^2] : match.Value);

    public static IEnumerable<string> Stems(string text) => Words(text).Select(Stem).Distinct();

    /// <summary>The nouns, verbs and other words that a reader would notice twice.</summary>
    public static IEnumerable<string> TellingWords(string text) => Words(text).Where(word => !Small.Contains(word));

    public static IEnumerable<string> TellingStems(string text) => TellingWords(text).Select(Stem).Distinct();

    /// <summary>What is left without -s, -ed, -ing, -er and -ly. It may take strangers for kin, which only keeps them apart.</summary>
    public static string Stem(string word)
    {
        word = word.ToLowerInvariant();
        if (word.Length > 3 && word[^1] == 's' && word[^2] != 's') word = word[..^1];
        if (Array.Find(Endings, ending => word.Length >= ending.Length + 3 && word.EndsWith(ending, StringComparison.Ordinal)) is { } found)
            word = word[..^found.Length];
        if (word.Length > 3 && (word[^1] == 'e' || word[^1] == word[^2])) word = word[..^1];
        return word.Length > 2 && word[^1] == 'y' ? word[..^1] + "i" : word;
    }

    [GeneratedRegex("[a-z]+(?:'[a-z]+)?")]
    private static partial Regex WordPattern();
}
