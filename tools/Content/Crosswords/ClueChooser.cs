namespace Tovel.Content;

/// <summary>Chooses the clues of a filled grid, so that they help and vary.</summary>
/// <param name="ranks">Which of a word's clues may be taken, the best first.</param>
sealed class ClueChooser(int[] ranks, int time, int clueRest)
{
    public bool HasClueFor(Entry word) => Array.Exists(ranks, rank => IsRested(word, rank));

    /// <summary>The number of each word's clue, or null when one would give away another answer.</summary>
    /// <param name="given">Clues that stand already, by word.</param>
    public int[]? Choose(IReadOnlyList<Entry> words, IReadOnlyDictionary<Entry, Clue> given, IReadOnlyCollection<Word> answers)
    {
        var chosen = new int[words.Count];
        var telling = given.Values.SelectMany(clue => clue.TellingStems).ToList();
        int likes = given.Values.Count(clue => clue.BeginsWithLike), its = given.Values.Count(clue => clue.BeginsWithIt);
        if (given.Values.Any(clue => answers.Any(clue.Names))) return null;

        foreach (var (index, word) in words.Index().Where(entry => !given.ContainsKey(entry.Item)).OrderBy(entry => Options(entry.Item).Count()))
        {
            int best = Options(word).DefaultIfEmpty().MinBy(rank => rank == 0 ? 0 : Weight(word.Word.Clues[rank - 1], rank));
            if (best == 0) return null;
            var clue = word.Word.Clues[best - 1];
            chosen[index] = best;
            telling.AddRange(clue.TellingStems);
            if (clue.BeginsWithLike) likes++;
            if (clue.BeginsWithIt) its++;
        }
        return chosen;

        IEnumerable<int> Options(Entry word) => ranks.Where(rank => IsRested(word, rank) && !answers.Any(word.Word.Clues[rank - 1].Names));

        int Weight(Clue clue, int rank) => 5 * Array.IndexOf(ranks, rank) + 5 * clue.TellingStems.Count(telling.Contains)
            + (clue.IsBare ? 4 : 0) + (clue.BeginsWithLike ? 6 * likes : 0) + (clue.BeginsWithIt ? 2 * its : 0);
    }

    bool IsRested(Entry word, int rank) => time - word.ClueUsed[rank - 1] > clueRest;
}
