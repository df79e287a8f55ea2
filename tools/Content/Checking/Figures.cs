/*
 * Prints statistics on the finished levels: their kinds, a table by stretches of the game, how
 * much of the bank is used, the distances between repeats, and a sample to read. Print runs the
 * sections in turn, and the small helpers take a predicate or a key so that one serves several
 * rows. PrintRanges cuts the list at fixed numbers and takes the maximum over the hard levels of
 * each stretch, so there must be more than 5,000 levels and a hard one in each stretch.
 */
using System.Text.RegularExpressions;

namespace Tovel.Content;

/// <summary>Prints what a person needs to judge the levels as a whole.</summary>
static partial class Figures
{
    public static void Print(Bank bank, List<Level> levels)
    {
        Console.WriteLine("Levels by kind");
        foreach (var (kind, count) in levels.CountBy(level => level.Mode).OrderBy(kind => kind.Key))
            Console.WriteLine($"  {kind,-12}{count,7:N0}{100.0 * count / levels.Count,6:F1} %");
        Console.WriteLine($"  {"(hard)",-12}{levels.Count(level => level.Hard),7:N0}");

        PrintRanges(bank, levels);

        var questions = levels.SelectMany(level => level.Questions).ToList();
        // The same list that BankRules checks, so compounds, topics, pairs and keys count as
        // offered too, not just the plain answers.
        var offered = BankRules.AllClues(bank).ToList();
        PrintUsed("\nAnswers", offered.Select(entry => entry.Answer), questions.Select(question => question.Answer));
        PrintUsed("Clues", offered.Select(entry => entry.Clue), questions.Select(question => question.ClueInBank));
        Console.WriteLine($"Steps of chains: {Listed(questions.Select(question => question.Keyword).OfType<string>(), 4)}");
        Console.WriteLine($"Most used answers: {Listed(questions.Select(question => question.Answer), 10)}");

        Console.WriteLine("\nLevels between repeats   shortest  typical");
        var topicClues = SequenceRules.TopicClues(bank);
        PrintDistances("an answer", levels, question => question.Answer);
        // This row and the next two split the questions: neither link nor topic, links, topics.
        // Each key is null for the questions that belong to another row.
        PrintDistances("a word's or key's clue", levels,
            question => question.LinkIDs is [] && !topicClues.Contains(question.Text) ? question.Clue : null);
        PrintDistances("a link's clue", levels, question => question.LinkIDs is [] ? null : question.ClueInBank);
        PrintDistances("a topic's clue", levels, question => topicClues.Contains(question.Text) ? question.Text : null);

        Console.WriteLine("\nTwenty levels at random\n");
        var sample = levels.ToArray();
        // The fixed seed picks the same levels again as long as their number stays the same.
        // Shuffling a copy leaves the list itself in order.
        new Random(20).Shuffle(sample);
        foreach (var level in sample.Take(20).OrderBy(level => level.Number)) Console.WriteLine(level.ToText());
    }

    static void PrintRanges(Bank bank, List<Level> levels)
    {
        Console.WriteLine("\n                                                 picture  bare clues,  in hard levels: answers of");
        Console.WriteLine("Levels            rows     mean  letters  longest  words    third ones   difficulty 3, flying letters");
        var pictures = bank.PictureWords();
        var bare = new BareDefinitions(bank);
        // Pairs of answer and clue, so that a text counts only with the answer whose third clue it
        // is. Each answer line must have at least three clues.
        var third = bank.Answers.Select(line => (line.Answer, line.Clues[2])).ToHashSet();
        var difficult = bank.Answers.Where(line => line.Difficulty == 3).Select(line => line.Answer).ToHashSet();
        foreach (var (first, last) in new[] { (1, 40), (41, 200), (201, 1000), (1001, 2000), (2001, 5000), (5001, levels.Count) })
        {
            // The bounds are level numbers, counted from 1 and both included: 41 to 200 becomes
            // the slice 40..200, which is 160 levels.
            var range = levels[(first - 1)..last];
            var rows = range.SelectMany(level => level.Rows).ToList();
            var hard = range.FindAll(level => level.Hard);
            // The highest limit on any row of the hard levels. A row without one counts as 0, and
            // "any" is printed only if no row has a positive limit.
            int mostFlying = hard.Max(level => level.Rows.Max(row => row.MostFlyingLetters ?? 0));
            Console.WriteLine(
                $"  {$"{first} to {last}",-16}{$"{range.Min(level => level.Rows.Count)} to {range.Max(level => level.Rows.Count)}",-9}" +
                $"{range.Average(level => level.Rows.Count),4:F1}{rows.Average(row => row.Answer.Length),9:F1}" +
                $"{range.Average(level => level.Rows.Max(row => row.Answer.Length)),9:F1}" +
                $"{Percent(rows, row => pictures.Contains(row.Answer)),7:F0} %" +
                $"{Percent(rows, row => bare.Contain(row.Clue)),8:F1} %{Percent(rows, row => third.Contains((row.Answer, row.Clue))),5:F0} %" +
                $"{hard.Average(level => level.Questions.Count(row => difficult.Contains(row.Answer))),9:F1}" +
                $"{(mostFlying <= 0 ? "any" : $"{mostFlying} a row"),12}");
        }
        var later = levels.Skip(bank.FirstLevels.Count).SelectMany(level => level.Questions).ToList();
        Console.WriteLine($"Bare definitions after level {bank.FirstLevels.Count}: {Percent(later, question => bare.Contain(question.Clue)):F1} %");
        Console.WriteLine($"Clues of the bank that say \"do it\": {BankRules.AllClues(bank).Count(entry => SaysDoIt().IsMatch(entry.Clue))}");
    }

    /// <summary>
    /// The word boundaries keep out "undo it", while "does it" counts.
    /// </summary>
    [GeneratedRegex(@"\b(?:do|does|did|doing) it\b", RegexOptions.IgnoreCase)]
    private static partial Regex SaysDoIt();

    /// <summary>
    /// For an empty list this gives NaN instead of throwing, as the division is done in doubles.
    /// </summary>
    static double Percent<T>(List<T> all, Func<T, bool> which) => 100.0 * all.Count(which) / all.Count;

    /// <summary>
    /// Intersect drops repeats, so a text used fifty times counts once, on the same terms as the
    /// distinct total beside it.
    /// </summary>
    static void PrintUsed(string what, IEnumerable<string> offered, IEnumerable<string> used) =>
        Console.WriteLine($"{what} used: {offered.Intersect(used).Count():N0} of the bank's {offered.Distinct().Count():N0}");

    static string Listed(IEnumerable<string> texts, int most) =>
        string.Join(", ", texts.CountBy(text => text).OrderByDescending(text => text.Value).Take(most).Select(text => $"{text.Key} {text.Value:N0}"));

    static void PrintDistances(string what, List<Level> levels, Func<Question, string?> by)
    {
        // Sorted for the shortest and the median: of six distances the fourth is shown as typical.
        // Without repeats there is no first element, so the row is left out.
        var distances = SequenceRules.Repeats(levels, by).Select(repeat => repeat.Distance).Order().ToList();
        if (distances.Count > 0) Console.WriteLine($"  {what,-23}{distances[0],8:N0}{distances[distances.Count / 2],9:N0}");
    }
}
