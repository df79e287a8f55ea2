using System.Text.RegularExpressions;

namespace Tovel.Game;

/// <summary>One test after another: a link that doesn't say yes asks the next one.</summary>
public class ChainComponent
{
    public ChainComponent? next;

    public virtual bool Handle() => next?.Handle() ?? false;
}

/// <summary>Decides whether what was heard says an answer, and hands its inputs on to the next link.</summary>
public class VoiceMatchComponent : ChainComponent
{
    public string? recognition;
    public string answerWord = "";
    public IReadOnlyList<string> similars = [];

    public override bool Handle()
    {
        if (next is VoiceMatchComponent link)
            (link.recognition, link.answerWord, link.similars) = (recognition, answerWord, similars);
        return base.Handle();
    }
}

/// <summary>The answer, or a word that passes for it, stands somewhere in what was heard.</summary>
public sealed partial class VoiceKeyboardMatch : VoiceMatchComponent
{
    public override bool Handle()
    {
        if (string.IsNullOrEmpty(recognition))
            return false;
        return Contains(recognition, answerWord, similars) || base.Handle();
    }

    public static bool Contains(string heard, string answer, IEnumerable<string> similars)
    {
        // An answer without letters would stand in everything.
        if (Letters(answer) is { Length: > 0 } letters && Letters(heard).Contains(letters, StringComparison.Ordinal))
            return true;
        string said = Joined(heard);
        return similars.Select(Joined).Any(similar => similar != "" && said.Contains(similar, StringComparison.Ordinal));
    }

    private static string Letters(string text) => NoLetter().Replace(text.ToUpperInvariant(), "");

    private static string Joined(string text) => text.ToUpperInvariant().Replace(" ", "");

    [GeneratedRegex(@"\W")]
    private static partial Regex NoLetter();
}

/// <summary>A few words in a row hold enough of the answer's letters, in any order: "or range" passes for "orange".</summary>
public sealed class VoiceKeyboardMatchSupplement : VoiceMatchComponent
{
    /// <summary>How much longer than the answer such a group of words may be.</summary>
    private const int OneElementDelta = 3;

    private readonly Dictionary<char, int> rule2ans = [], rule2word = [];
    private readonly List<string> reconisions = [];

    public override bool Handle()
    {
        if (recognition == null)
            return false;
        string answer = answerWord.ToUpperInvariant();
        Count(answer, rule2ans);
        Split(recognition.ToUpperInvariant(), answer.Length + OneElementDelta);
        int needed = XUtils.GetVoiceWordRightNumber(answer.Length);
        return reconisions.Exists(group => HasLetters(group, needed)) || base.Handle();
    }

    private static void Count(string text, Dictionary<char, int> counts)
    {
        counts.Clear();
        foreach (char letter in text)
            counts[letter] = counts.GetValueOrDefault(letter) + 1;
    }

    private void Split(string heard, int longest)
    {
        reconisions.Clear();
        string group = "";
        foreach (string word in heard.Split(' '))
        {
            string piece = word[..Math.Min(word.Length, longest)];
            if (group.Length + piece.Length > longest)
            {
                reconisions.Add(group);
                group = "";
            }
            group += piece;
        }
        reconisions.Add(group);
    }

    private bool HasLetters(string group, int needed)
    {
        rule2word.Clear();
        foreach (var (letter, count) in rule2ans)
            rule2word[letter] = count;
        int found = 0;
        foreach (char letter in group)
        {
            if (rule2word.GetValueOrDefault(letter) == 0)
                continue;
            rule2word[letter]--;
            if (++found == needed)
                return true;
        }
        return false;
    }
}
