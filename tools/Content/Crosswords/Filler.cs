using System.Numerics;

namespace Tovel.Content;

/// <summary>Fills patterns with words: always the place with the fewest candidates next.</summary>
/// <param name="free">For each length, the answers that may be used.</param>
sealed class Filler(Lexicon lexicon, ulong[][] free, Func<Entry, int> rest, int mostRare, Random random)
{
    const int MostSteps = 400, Tried = 40, Followed = 8;

    Pattern pattern = null!;
    Entry?[] words = [];
    int steps, rare;

    /// <summary>The words by slot, or null when the pattern can't be filled quickly.</summary>
    /// <param name="wanted">Answers that must stand in the grid.</param>
    public Entry[]? Fill(Pattern newPattern, IReadOnlyList<Entry> wanted)
    {
        pattern = newPattern;
        words = new Entry?[pattern.Slots.Length];
        steps = rare = 0;
        ulong[][] sets = [.. pattern.Slots.Select(slot => (ulong[])free[slot.Length].Clone())];
        foreach (var word in wanted)
        {
            int[] places = [.. Enumerable.Range(0, words.Length).Where(slot => words[slot] == null && pattern.Slots[slot].Length == word.Length
                && (sets[slot][word.Index >> 6] >> word.Index & 1) == 1)];
            if (places.Length == 0) return null;
            int place = places[random.Next(places.Length)];
            if (After(place, word, sets).Sets is not { } left) return null;
            Put(place, word);
            sets = left;
        }
        return Fill(sets) ? [.. words.OfType<Entry>()] : null;
    }

    bool Fill(ulong[][] sets)
    {
        int next = -1, fewest = int.MaxValue;
        for (int slot = 0; slot < words.Length; slot++)
        {
            if (words[slot] != null) continue;
            int count = 0;
            foreach (ulong bits in sets[slot]) count += BitOperations.PopCount(bits);
            if (count < fewest) (next, fewest) = (slot, count);
        }
        if (next < 0) return true;

        // First those that leave the crossing words the widest choice.
        var choice = from word in Best(sets[next], pattern.Slots[next].Length)
                     let after = After(next, word, sets)
                     where after.Sets != null
                     orderby after.Choice descending
                     select (word, after.Sets);
        foreach (var (word, left) in choice.Take(Followed))
        {
            if (++steps > MostSteps) return false;
            Put(next, word);
            if (Fill(left)) return true;
            Take(next);
        }
        return false;
    }

    /// <summary>The words that have rested longest, more or less.</summary>
    IEnumerable<Entry> Best(ulong[] set, int length)
    {
        var best = new PriorityQueue<Entry, int>();
        for (int i = 0; i < set.Length; i++)
        {
            for (ulong bits = set[i]; bits != 0; bits &= bits - 1)
            {
                var word = lexicon.OfLength[length][i << 6 | BitOperations.TrailingZeroCount(bits)];
                if (word.Word.Difficulty == 3 && rare >= mostRare) continue;
                int liking = rest(word) + random.Next(600);
                if (best.Count < Tried) best.Enqueue(word, liking);
                else best.EnqueueDequeue(word, liking);
            }
        }
        var found = new Entry[best.Count];
        for (int i = found.Length - 1; i >= 0; i--) found[i] = best.Dequeue();
        return found;
    }

    /// <summary>What may stand in the other places then, and how much choice that is; no sets when the word can't stand here.</summary>
    (ulong[][]? Sets, double Choice) After(int slot, Entry word, ulong[][] sets)
    {
        foreach (var other in words)
        {
            if (other != null && other.Word.SharesRootWith(word.Word)) return default;
        }
        var left = (ulong[][])sets.Clone();
        double choice = 0;
        foreach (var crossing in pattern.Crossings[slot])
        {
            if (words[crossing.Other] != null) continue;
            var set = left[crossing.Other] = (ulong[])left[crossing.Other].Clone();
            int count = lexicon.Cross(word, crossing.At, set, pattern.Slots[crossing.Other].Length, crossing.OtherAt);
            if (count == 0) return default;
            choice += Math.Log(count);
        }
        return (left, choice);
    }

    void Put(int slot, Entry word)
    {
        words[slot] = word;
        if (word.Word.Difficulty == 3) rare++;
    }

    void Take(int slot)
    {
        if (words[slot]!.Word.Difficulty == 3) rare--;
        words[slot] = null;
    }
}
