using System.Numerics;

namespace Tovel.Content;

/// <summary>The answers by length, with sets of them by letter. A set is a row of bits, one for each answer of that length.</summary>
sealed class Lexicon
{
    const int Longest = 10;
    const string Vowels = "AEIOU";

    public readonly Entry[][] OfLength = new Entry[Longest + 1][];
    public readonly Dictionary<string, Entry> Entries;

    // By length and place: the answers with each letter there, and those in which that vowel can be no other letter.
    readonly ulong[][][][] withLetter = new ulong[Longest + 1][][][];
    readonly ulong[][][] sure = new ulong[Longest + 1][][];
    readonly ulong[][] easy = new ulong[Longest + 1][];

    public Lexicon(Stock stock, int clues)
    {
        Entries = stock.Words.Where(word => word.IsListed && word.Clues.Count >= clues)
            .ToDictionary(word => word.Text, word => new Entry(word, clues));
        for (int length = 0; length <= Longest; length++)
        {
            var entries = OfLength[length] = [.. Entries.Values.Where(entry => entry.Length == length)];
            foreach (var (index, entry) in entries.Index()) entry.Index = index;
            easy[length] = SetOf(length, entry => entry.Word.Difficulty == 1);
            withLetter[length] = new ulong[length][][];
            sure[length] = new ulong[length][];
            for (int at = 0; at < length; at++)
            {
                var alike = entries.CountBy(entry => entry.Text.Remove(at, 1)).ToDictionary();
                withLetter[length][at] = [.. Enumerable.Range('A', 26).Select(letter => SetOf(length, entry => entry.Text[at] == letter))];
                sure[length][at] = SetOf(length, entry => Vowels.Contains(entry.Text[at]) && alike[entry.Text.Remove(at, 1)] == 1);
            }
        }
    }

    public int[] Lengths => [.. OfLength.Select(entries => entries.Length)];

    public ulong[] SetOf(int length, Func<Entry, bool> which)
    {
        var set = new ulong[(OfLength[length].Length + 63) / 64];
        foreach (var entry in OfLength[length])
        {
            if (which(entry)) set[entry.Index >> 6] |= 1UL << entry.Index;
        }
        return set;
    }

    /// <summary>Those of a set that may cross the word there.</summary>
    public ulong[] Crossing(Entry word, int at, ulong[] set, int length, int otherAt)
    {
        var (letter, fair, alsoFair) = Limits(word, at, length, otherAt);
        var left = new ulong[set.Length];
        for (int i = 0; i < set.Length; i++) left[i] = set[i] & letter[i] & (fair[i] | alsoFair[i]);
        return left;
    }

    /// <summary>How many of a set may cross the word there.</summary>
    public int CountCrossing(Entry word, int at, ulong[] set, int length, int otherAt)
    {
        var (letter, fair, alsoFair) = Limits(word, at, length, otherAt);
        int count = 0;
        for (int i = 0; i < set.Length; i++) count += BitOperations.PopCount(set[i] & letter[i] & (fair[i] | alsoFair[i]));
        return count;
    }

    /// <summary>Of two words that cross, one must be easy, or the letter a vowel that nothing could replace in either.</summary>
    (ulong[] Letter, ulong[] Fair, ulong[] AlsoFair) Limits(Entry word, int at, int length, int otherAt)
    {
        var letter = withLetter[length][otherAt][word.Text[at] - 'A'];
        if (word.Word.Difficulty == 1) return (letter, letter, letter);
        return (letter, easy[length], Has(sure[word.Length][at], word) ? sure[length][otherAt] : easy[length]);
    }

    static bool Has(ulong[] set, Entry entry) => (set[entry.Index >> 6] >> entry.Index & 1) == 1;
}
