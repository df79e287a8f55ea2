using Tovel.Engine;

namespace Tovel.Content;

/// <summary>Prints what a person needs to judge the crosswords as a whole.</summary>
static class CrosswordFigures
{
    public static void Print(Bank bank, Pack pack)
    {
        var days = CrosswordRules.Days(pack);
        Console.WriteLine($"Crosswords from {days.Keys.First():yyyy-MM-dd} to {days.Keys.Last():yyyy-MM-dd}");
        Console.WriteLine("                        size  words  letters  blocks  crossed   easy   rare   first, second, third clue   circles  links  pictures");
        var answers = bank.Answers.DistinctBy(line => line.Answer).ToDictionary(line => line.Answer);
        foreach (var day in days.GroupBy(day => day.Key.DayOfWeek).OrderBy(day => (int)(day.Key + 6) % 7)) PrintRow($"{day.Key}", [.. day.Select(entry => entry.Value)]);
        foreach (int volume in new[] { 1, 7, 14, 21, 27 })
            PrintRow($"Volume {volume}", [.. Enumerable.Range(1, 12).Select(level => CrosswordRules.Volume(pack, volume, level)!)]);
        PrintRow("Events", CrosswordRules.OfEvents(pack));

        Console.WriteLine($"\nAnswers of its topic in a crossword of each volume: {string.Join(' ', Enumerable.Range(1, CrossShelf.Volumes).Select(OfTopic))}");

        Console.WriteLine("\nDays between repeats     shortest  typical");
        var repeats = CrosswordRules.Repeats(days).ToList();
        for (int length = 3; length <= 7; length++) PrintDistances($"{length}{(length == 7 ? " or more" : "")} letters", repeats.FindAll(entry => !entry.SameClue && Math.Min(entry.Answer.Length, 7) == length));
        PrintDistances("a clue", repeats.FindAll(entry => entry.SameClue));
        var used = days.Values.SelectMany(level => level.Questions).Select(question => question.Answer).CountBy(answer => answer).ToList();
        Console.WriteLine($"Answers used: {used.Count:N0} of {answers.Count:N0}; most often {string.Join(", ", used.OrderByDescending(answer => answer.Value).Take(8).Select(answer => $"{answer.Key} {answer.Value}"))}");

        string OfTopic(int volume)
        {
            var topic = CrossShelf.Topic(bank, $"{volume}").ToHashSet();
            return $"{Enumerable.Range(1, 12).Average(level => CrosswordRules.Volume(pack, volume, level)!.Questions.Count(question => topic.Contains(question.Answer))):F1}";
        }

        void PrintRow(string what, List<CrossLevel> levels)
        {
            var questions = levels.SelectMany(level => level.Questions).ToList();
            double squares = levels.Sum(level => level.SizeRow * level.SizeCol), letters = questions.Sum(question => question.Answer.Length);
            double filled = levels.Sum(level => level.Questions.SelectMany(Squares).Distinct().Count());
            Console.WriteLine($"  {what,-18}{$"{levels.Min(level => level.SizeRow)} to {levels.Max(level => level.SizeRow)}",8}{(double)questions.Count / levels.Count,7:F1}"
                + $"{letters / questions.Count,9:F1}{100 - 100 * filled / squares,6:F0} %{100 * (letters - filled) / filled,7:F0} %{Share(1),5:F0} %{Share(3),5:F0} %"
                + $"{Clue(0),10:F0} %{Clue(1),7:F0} %{Clue(2),6:F0} %{100.0 * levels.Count(level => level.CircleCells != null) / levels.Count,12:F0} %"
                + $"{100.0 * levels.Count(level => level.Questions.Exists(question => question.RelatedQues != null)) / levels.Count,5:F0} %"
                + $"{100.0 * levels.Count(level => level.Questions.Exists(question => question.SpriteName != null)) / levels.Count,8:F0} %");

            double Share(int difficulty) => 100.0 * questions.Count(question => answers.GetValueOrDefault(question.Answer)?.Difficulty == difficulty) / questions.Count;
            double Clue(int rank) => 100.0 * questions.Count(question => answers.GetValueOrDefault(question.Answer)?.Clues[rank] == question.Text) / questions.Count;
        }
    }

    static IEnumerable<(int, int)> Squares(CrossQuestion question) => Enumerable.Range(0, question.Answer.Length)
        .Select(at => (question.Row + (question.Horizontal ? 0 : at), question.Col + (question.Horizontal ? at : 0)));

    static void PrintDistances(string what, List<(DateOnly Date, int Distance, string Answer, bool SameClue)> repeats)
    {
        int[] distances = [.. repeats.Select(repeat => repeat.Distance).Order()];
        if (distances.Length > 0) Console.WriteLine($"  {what,-23}{distances[0],8:N0}{distances[distances.Length / 2],9:N0}");
    }
}
