using System.Globalization;

namespace Tovel.Content;

/// <summary>How a crossword shall be.</summary>
/// <param name="Ranks">Which clues of a word it takes, the best first.</param>
/// <param name="HardestAnswers">The most that answers of difficulty 3 may be of all, in percent.</param>
sealed record CrossPlan(int[] Sizes, int[] Ranks, int Hardest, int HardestAnswers, bool Links = false, bool Circles = false)
{
    /// <summary>From Sunday on: Monday is the easiest day, Saturday the richest, Sunday large and friendly.</summary>
    public static readonly CrossPlan[] Week =
    [
        new([9, 10], [2, 1, 3], Hardest: 2, HardestAnswers: 0, Circles: true),
        new([7, 8], [1, 2], Hardest: 2, HardestAnswers: 0),
        new([7, 8], [2, 1, 3], Hardest: 3, HardestAnswers: 5),
        new([8, 8, 9], [2, 3, 1], Hardest: 3, HardestAnswers: 8, Links: true),
        new([8, 9], [3, 2, 1], Hardest: 3, HardestAnswers: 12),
        new([9], [3, 2, 1], Hardest: 3, HardestAnswers: 18),
        new([9, 9, 10], [3, 2, 1], Hardest: 3, HardestAnswers: 20, Links: true),
    ];
}

/// <summary>How long answers and clues stay away before they come back.</summary>
sealed record Rests(int Clue, params int[] Words)
{
    /// <summary>Words of three letters are few and come back first, then those of four, and so on.</summary>
    public int Of(int length) => Words[Math.Min(length - 3, Words.Length - 1)];
}

/// <summary>Makes crosswords one after the other, each with an eye on those before it. The same bank always gives the same ones.</summary>
sealed class CrossMaker(Bank bank, Rests rests)
{
    public const int CluesOfWord = 3;
    const int Tries = 4000, Trials = 30, Kept = 60;

    readonly Stock stock = new(bank);
    readonly Dictionary<int, Pattern[]> patterns = [];
    Lexicon? made;

    Lexicon Lexicon => made ??= new(stock, CluesOfWord);

    public void Remember(CrossLine line, int time)
    {
        foreach (var answer in line.Answers)
        {
            if (Lexicon.Entries.TryGetValue(answer.Answer, out var entry)) entry.Use(answer.Clue, time);
        }
    }

    public CrossLine Make(string name, int time, int seed, CrossPlan plan)
    {
        var random = new Random(seed);
        var clues = new ClueChooser(plan.Ranks, time, rests.Clue);
        ulong[][] free = [.. Enumerable.Range(0, Lexicon.OfLength.Length).Select(length => Lexicon.SetOf(length, IsFree))];
        for (int tried = 0; tried < Tries; tried++)
        {
            var choice = PatternsOf(plan.Sizes[random.Next(plan.Sizes.Length)]);
            // The patterns that fill most easily come first, and are left alone in the end.
            var pattern = choice[random.Next(Math.Min(choice.Length, Math.Max(6, choice.Length - tried / 5)))];
            var filler = new Filler(Lexicon, free, Rested, pattern.Slots.Length * plan.HardestAnswers / 100, random);
            if (filler.Fill(pattern, []) is not { } words) continue;
            if (clues.Choose(words, new Dictionary<Entry, Clue>(), [.. words.Select(word => word.Word)]) is not { } chosen) continue;
            var line = new CrossLine("", name, Rows(pattern, words), [.. words.Select((word, index) => new ListedAnswer(word.Text, chosen[index]))]);
            Remember(line, time);
            return line;
        }
        throw new InvalidDataException($"error: The bank has no answers left for the crossword {name}.");

        bool IsFree(Entry word) => word.Word.Difficulty <= plan.Hardest
            && time - word.Used > rests.Of(word.Length) && clues.HasClueFor(word);

        int Rested(Entry word) => Math.Min(time - word.Used, 400) / 2 + (word.Word.IsPicture ? 150 : 0);
    }

    /// <summary>Those that were filled most often when half of the answers were away.</summary>
    Pattern[] PatternsOf(int size)
    {
        if (patterns.TryGetValue(size, out var known)) return known;
        var random = new Random(size);
        var found = new Patterns(size, Lexicon.Lengths, random).Find();
        ulong[][] half = [.. Enumerable.Range(0, Lexicon.OfLength.Length).Select(length => Lexicon.SetOf(length, _ => random.Next(2) == 0))];
        var filler = new Filler(Lexicon, half, _ => 0, 3, random);
        foreach (int trials in new[] { 5, 40 })
        {
            int[] filled = [.. found.Select(pattern => Enumerable.Range(0, trials).Count(_ => filler.Fill(pattern, []) != null))];
            found = [.. found.Index().Where(entry => filled[entry.Index] * 6 >= trials)
                .OrderByDescending(entry => filled[entry.Index]).Take(trials == 5 ? 2 * Kept : Kept).Select(entry => entry.Item)];
        }
        return patterns[size] = found;
    }

    static string[] Rows(Pattern pattern, Entry[] words)
    {
        char[][] rows = [.. pattern.Grid.Rows.Select(row => row.ToCharArray())];
        foreach (var (slot, word) in pattern.Slots.Zip(words))
        {
            foreach (var (square, letter) in slot.Squares.Zip(word.Text)) rows[square.Row][square.Col] = letter;
        }
        return [.. rows.Select(row => new string(row))];
    }
}

/// <summary>The crosswords of the calendar, a file for each year.</summary>
static class DailyCrosswords
{
    public static readonly DateOnly First = new(2021, 8, 1), Last = new(2036, 12, 31);
    const string Form = "yyyy-MM-dd";

    public static DateOnly DateOf(CrossLine line) => DateOnly.TryParseExact(line.Name, Form, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
        ? date
        : throw new InvalidDataException($"{line.Place}: error: \"{line.Name}\" is not a date like 2021-08-01.");

    public static int IdOf(CrossLine line) => int.Parse(DateOf(line).ToString("yyyyMMdd", CultureInfo.InvariantCulture));

    public static string FileName(CrossLine line) => $"Daily/{IdOf(line)}.txt";

    /// <summary>Adds the days that are missing after the last published one.</summary>
    public static int Publish(Bank bank, DateOnly last)
    {
        var maker = new CrossMaker(bank, new(183, 21, 35, 60, 100, 183));
        var lines = bank.ReadCrosswords("daily");
        foreach (var line in lines) maker.Remember(line, DateOf(line).DayNumber);
        int made = 0;
        for (var date = lines.Count == 0 ? First : DateOf(lines[^1]).AddDays(1); date <= last; date = date.AddDays(1), made++)
            lines.Add(maker.Make(date.ToString(Form, CultureInfo.InvariantCulture), date.DayNumber, date.DayNumber, CrossPlan.Week[(int)date.DayOfWeek]));
        foreach (var year in lines.GroupBy(line => DateOf(line).Year))
        {
            Directory.CreateDirectory(bank.CrosswordFolder);
            File.WriteAllText(Path.Combine(bank.CrosswordFolder, $"daily-{year.Key}.tsv"), string.Concat(year.Select(line => line + "\n")));
        }
        return made;
    }
}
