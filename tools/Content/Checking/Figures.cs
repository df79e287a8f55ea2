namespace Tovel.Content;

/// <summary>Prints what a person needs to judge the levels as a whole.</summary>
static class Figures
{
    public static void Print(Bank bank, List<Level> levels)
    {
        Console.WriteLine("Levels by kind");
        foreach (var (kind, count) in levels.CountBy(level => level.Mode).OrderBy(kind => kind.Key))
            Console.WriteLine($"  {kind,-12}{count,7:N0}{100.0 * count / levels.Count,6:F1} %");
        Console.WriteLine($"  {"(hard)",-12}{levels.Count(level => level.Hard),7:N0}");

        Console.WriteLine("\nLevels            rows     mean  letters  longest  picture words");
        var pictures = bank.PictureWords();
        foreach (var (first, last) in new[] { (1, 40), (41, 200), (201, 1000), (1001, levels.Count) })
        {
            var rows = levels[(first - 1)..last].ConvertAll(level => level.Rows.ConvertAll(row => row.Answer));
            var answers = rows.SelectMany(level => level).ToList();
            Console.WriteLine(
                $"  {$"{first} to {last}",-16}{$"{rows.Min(level => level.Count)} to {rows.Max(level => level.Count)}",-9}" +
                $"{rows.Average(level => level.Count),4:F1}{answers.Average(answer => answer.Length),9:F1}" +
                $"{rows.Average(level => level.Max(answer => answer.Length)),9:F1}" +
                $"{100.0 * answers.Count(pictures.Contains) / answers.Count,13:F0} %");
        }

        var questions = levels.SelectMany(level => level.Questions).ToList();
        var offered = BankRules.AllClues(bank).ToList();
        PrintUsed("\nAnswers", offered.Select(entry => entry.Answer), questions.Select(question => question.Answer));
        PrintUsed("Clues", offered.Select(entry => entry.Clue), questions.Select(question => question.ClueInBank));
        Console.WriteLine($"Steps of chains: {Listed(questions.Select(question => question.Keyword).OfType<string>(), 4)}");
        Console.WriteLine($"Most used answers: {Listed(questions.Select(question => question.Answer), 10)}");

        Console.WriteLine("\nLevels between repeats   shortest  typical");
        var topicClues = SequenceRules.TopicClues(bank);
        PrintDistances("an answer", levels, question => question.Answer);
        PrintDistances("a word's or key's clue", levels,
            question => question.LinkIDs is [] && !topicClues.Contains(question.Text) ? question.Clue : null);
        PrintDistances("a link's clue", levels, question => question.LinkIDs is [] ? null : question.ClueInBank);
        PrintDistances("a topic's clue", levels, question => topicClues.Contains(question.Text) ? question.Text : null);

        Console.WriteLine("\nTwenty levels at random\n");
        var sample = levels.ToArray();
        new Random(20).Shuffle(sample);
        foreach (var level in sample.Take(20).OrderBy(level => level.Number)) Console.WriteLine(level.ToText());
    }

    static void PrintUsed(string what, IEnumerable<string> offered, IEnumerable<string> used) =>
        Console.WriteLine($"{what} used: {offered.Intersect(used).Count():N0} of the bank's {offered.Distinct().Count():N0}");

    static string Listed(IEnumerable<string> texts, int most) =>
        string.Join(", ", texts.CountBy(text => text).OrderByDescending(text => text.Value).Take(most).Select(text => $"{text.Key} {text.Value:N0}"));

    static void PrintDistances(string what, List<Level> levels, Func<Question, string?> by)
    {
        var distances = SequenceRules.Repeats(levels, by).Select(repeat => repeat.Distance).Order().ToList();
        if (distances.Count > 0) Console.WriteLine($"  {what,-23}{distances[0],8:N0}{distances[distances.Count / 2],9:N0}");
    }
}
