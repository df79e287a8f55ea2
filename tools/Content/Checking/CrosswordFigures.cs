/*
 * Prints tables on the packed crosswords: shape, difficulty and clues by weekday, for some volumes
 * and for the events, then how far apart answers and clues return in the daily ones, and which
 * answers are used most. Print collects the groups through the static readers of CrosswordRules
 * and hands each to PrintRow, which looks the answers up in the bank. A group must hold at least
 * one level, because the rows take minima and averages.
 */
using Tovel.Engine;

namespace Tovel.Content;

/// <summary>Prints what a person needs to judge the crosswords as a whole.</summary>
sealed class CrosswordFigures(Bank bank, Pack pack)
{
    /// <summary>
    /// ToDictionary would throw on an answer listed twice, so the first line counts; BankRules
    /// reports the other.
    /// </summary>
    readonly Dictionary<string, AnswerLine> answers = bank.Answers.DistinctBy(line => line.Answer).ToDictionary(line => line.Answer);
    readonly SortedDictionary<DateOnly, CrossLevel> days = CrosswordRules.Days(pack);

    public void Print()
    {
        Console.WriteLine($"Crosswords from {days.Keys.First():yyyy-MM-dd} to {days.Keys.Last():yyyy-MM-dd}; the shares are in percent");
        Console.WriteLine("                            words, their  blocks,     answers     clues: first,   with circles,");
        Console.WriteLine("                  size         letters    crossed    easy, rare   second, third   a link, a picture");
        // Sunday is 0 in DayOfWeek, so the shift puts it last: Monday gives 7 % 7 = 0, Sunday 6.
        foreach (var day in days.GroupBy(day => day.Key.DayOfWeek).OrderBy(day => (int)(day.Key + 6) % 7))
            PrintRow($"{day.Key}", [.. day.Select(entry => entry.Value)]);
        foreach (int volume in new[] { 1, 7, 14, 21, 27 }) PrintRow($"Volume {volume}", Volume(volume));
        PrintRow("Events", CrosswordRules.OfEvents(pack));
        Console.WriteLine("\nAnswers of its topic in a crossword of each volume:");
        Console.WriteLine($"  {string.Join(' ', Enumerable.Range(1, CrossShelf.Volumes).Select(volume => $"{AnswersOfTopic(volume):F1}"))}");

        Console.WriteLine("\nDays between repeats   shortest  typical");
        // Answers of seven letters or more share a row, just as they share the last entry of
        // AnswerRests.
        var repeats = CrosswordRules.Repeats(days).ToLookup(repeat => repeat.SameClue ? "a clue" : $"{Math.Min(repeat.Answer.Length, 7)} letters");
        foreach (var kind in repeats.OrderBy(kind => kind.Key))
        {
            // Sorted, so that the first is the shortest and the middle one the median; of four
            // distances it is the third.
            int[] distances = [.. kind.Select(repeat => repeat.Distance).Order()];
            Console.WriteLine($"  {kind.Key,-21}{distances[0],8:N0}{distances[distances.Length / 2],9:N0}");
        }
        var used = days.Values.SelectMany(level => level.Questions).CountBy(question => question.Answer)
            .OrderByDescending(answer => answer.Value).ToList();
        Console.WriteLine($"Answers used: {used.Count:N0} of {answers.Count:N0}");
        Console.WriteLine($"Most used: {string.Join(", ", used.Take(10).Select(answer => $"{answer.Key} {answer.Value}"))}");
    }

    List<CrossLevel> Volume(int volume) =>
        [.. Enumerable.Range(1, CrossShelf.LevelsInVolume).Select(level => CrosswordRules.Volume(pack, volume, level)).OfType<CrossLevel>()];

    double AnswersOfTopic(int volume)
    {
        var topic = CrossShelf.Topic(bank, $"{volume}").ToHashSet();
        return Volume(volume).Average(level => level.Questions.Count(question => topic.Contains(question.Answer)));
    }

    void PrintRow(string name, List<CrossLevel> levels)
    {
        var questions = levels.SelectMany(level => level.Questions).ToList();
        // Letters count a crossed square twice, filled squares once. A 7 x 7 grid with 40 filled
        // squares and 62 letters has 18 % blocks and 55 % crossed. The doubles keep the divisions
        // from being cut to whole numbers.
        double squares = levels.Sum(level => level.SizeRow * level.SizeCol), letters = questions.Sum(question => question.Answer.Length);
        double filled = levels.Sum(level => level.Questions.SelectMany(question => question.Squares).Distinct().Count());
        string[] cells =
        [
            $"{levels.Min(level => level.SizeRow)} to {levels.Max(level => level.SizeRow)}",
            $"{(double)questions.Count / levels.Count:F1}, {letters / questions.Count:F1}",
            $"{100 - 100 * filled / squares:F0}, {100 * (letters - filled) / filled:F0}",
            $"{Share(questions, question => Line(question)?.Difficulty == 1)}, {Share(questions, question => Line(question)?.Difficulty == 3)}",
            string.Join(", ", Enumerable.Range(0, 3).Select(rank => Share(questions, question => Line(question)?.Clues[rank] == question.Text))),
            $"{Share(levels, level => level.CircleCells != null)}, {WithClue(question => question.RelatedQues != null)}, "
                + WithClue(question => question.SpriteName != null),
        ];
        Console.WriteLine($"  {name,-14}{cells[0],-12}{cells[1],-13}{cells[2],-11}{cells[3],-13}{cells[4],-16}{cells[5]}");

        // A share of levels, not of questions: one such clue is enough for a level to count.
        string WithClue(Predicate<CrossQuestion> which) => Share(levels, level => level.Questions.Exists(which));
    }

    /// <summary>
    /// Null for an answer missing from the bank's list. The comparisons in PrintRow are then false
    /// while the question still counts in the total, so the three clue shares may add up to less
    /// than 100.
    /// </summary>
    AnswerLine? Line(CrossQuestion question) => answers.GetValueOrDefault(question.Answer);

    static string Share<T>(List<T> all, Predicate<T> which) => $"{100.0 * all.FindAll(which).Count / all.Count:F0}";
}
