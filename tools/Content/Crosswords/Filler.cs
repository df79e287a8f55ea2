using System.Numerics;

namespace Tovel.Content;

/// <summary>Fills patterns with words: always the place with the fewest candidates next.</summary>
/// <param name="free">For each length, the answers that may be used.</param>
/// <param name="rest">How long an answer has rested, more or less.</param>
/// <param name="topic">Answers that go before others.</param>
sealed class Filler(Lexicon lexicon, ulong[][] free, Func<Entry, int> rest, HashSet<string> topic, int mostRare, Random random)
{
    const int MostSteps = 400, Tried = 40, Followed = 8, LeastChoice = 12;

    Pattern pattern = null!;
    Entry?[] words = [];
    int steps, rare;

    /// <summary>The words by slot, or null when the pattern can't be filled quickly.</summary>
    /// <param name="wanted">Answers that must stand in the grid.</param>
    /// <param name="wished">Answers of which so many shall, as far as they leave their neighbors room.</param>
    public Entry[]? Fill(Pattern newPattern, IReadOnlyList<Entry> wanted, IReadOnlyList<Entry> wished, int wishes)
    {
        pattern = newPattern;
        words = new Entry?[pattern.Slots.Length];
        steps = rare = 0;
        ulong[][] sets = [.. pattern.Slots.Select(slot => (ulong[])free[slot.Length].Clone())];
        foreach (var word in wanted)
        {
            int place = PlaceFor(word, sets);
            if (place < 0) return null;
            sets = Put(place, word, sets);
        }
        foreach (var word in wished)
        {
            if (wishes == 0) break;
            if (word.Word.Difficulty == 3 && rare >= mostRare) continue;
            int place = PlaceFor(word, sets);
            if (place < 0) continue;
            var left = Put(place, word, sets);
            if (pattern.Crossings[place].Any(crossing => words[crossing.Other] == null && Count(left[crossing.Other]) < LeastChoice))
            {
                Take(place);
                continue;
            }
            sets = left;
            wishes--;
        }
        return Fill(sets) ? [.. words.OfType<Entry>()] : null;
    }

    static int Count(ulong[] set)
    {
        int count = 0;
        foreach (ulong bits in set) count += BitOperations.PopCount(bits);
        return count;
    }

    /// <summary>One of the places where it leaves its neighbors most choice, or -1.</summary>
    int PlaceFor(Entry word, ulong[][] sets)
    {
        int[] places = [.. Enumerable.Range(0, words.Length).Where(slot => words[slot] == null && pattern.Slots[slot].Length == word.Length
            && (sets[slot][word.Index >> 6] >> word.Index & 1) == 1).Select(slot => (Slot: slot, Worth: Choice(slot, word, sets)))
            .Where(entry => entry.Worth > 0).OrderByDescending(entry => entry.Worth).Take(3).Select(entry => entry.Slot)];
        return places.Length == 0 ? -1 : places[random.Next(places.Length)];
    }

    bool Fill(ulong[][] sets)
    {
        int next = -1, fewest = int.MaxValue;
        for (int slot = 0; slot < words.Length; slot++)
        {
            if (words[slot] != null) continue;
            int count = Count(sets[slot]);
            if (count < fewest) (next, fewest) = (slot, count);
        }
        if (next < 0) return true;

        // First those that leave the crossing words the widest choice, and those of the topic.
        var choice = Best(sets[next], pattern.Slots[next].Length).Select(word => (Word: word, Worth: Choice(next, word, sets)))
            .Where(entry => entry.Worth > 0).OrderByDescending(entry => entry.Worth).Take(Followed);
        foreach (var (word, _) in choice.ToArray())
        {
            if (++steps > MostSteps) return false;
            var left = Put(next, word, sets);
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
                int liking = rest(word) + random.Next(600) + (topic.Contains(word.Text) ? 1000 : 0);
                if (best.Count < Tried) best.Enqueue(word, liking);
                else best.EnqueueDequeue(word, liking);
            }
        }
        var found = new Entry[best.Count];
        for (int i = found.Length - 1; i >= 0; i--) found[i] = best.Dequeue();
        return found;
    }

    /// <summary>How much choice is left for the crossing words when this one stands here; 0 when it can't.</summary>
    double Choice(int slot, Entry word, ulong[][] sets)
    {
        foreach (var other in words)
        {
            if (other != null && other.Word.SharesRootWith(word.Word)) return 0;
        }
        double choice = topic.Contains(word.Text) ? 50 : 1;
        foreach (var crossing in pattern.Crossings[slot])
        {
            if (words[crossing.Other] != null) continue;
            int length = pattern.Slots[crossing.Other].Length;
            int count = lexicon.CountCrossing(word, crossing.At, sets[crossing.Other], length, crossing.OtherAt);
            if (count == 0) return 0;
            // Easy words are needed everywhere, so they are spared where another does as well.
            choice *= word.Word.Difficulty == 1 ? 0.55 * count : count;
        }
        return choice;
    }

    /// <summary>Answers what may stand in the other places then.</summary>
    ulong[][] Put(int slot, Entry word, ulong[][] sets)
    {
        var left = (ulong[][])sets.Clone();
        foreach (var crossing in pattern.Crossings[slot])
        {
            if (words[crossing.Other] != null) continue;
            int length = pattern.Slots[crossing.Other].Length;
            left[crossing.Other] = lexicon.Crossing(word, crossing.At, sets[crossing.Other], length, crossing.OtherAt);
        }
        words[slot] = word;
        if (word.Word.Difficulty == 3) rare++;
        return left;
    }

    void Take(int slot)
    {
        if (words[slot]!.Word.Difficulty == 3) rare--;
        words[slot] = null;
    }
}
