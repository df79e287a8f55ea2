/*
 * Reads the packed crosswords by name and tells in text what breaks the rules. Faults(Pack) goes
 * through the days, the volumes, the events and the main line, and adds what one level can't show:
 * gaps, growing sizes and repeats. Each level goes to Faults(CrossLevel), which draws the grid
 * from the answers and ends early if that fails or the clues don't match it, because the tests of
 * crossings and wording build on the grid. The readers and Repeats are static, so CrosswordFigures
 * can use them without the lookups made from the bank.
 */
using System.Globalization;
using Tovel.Engine;

namespace Tovel.Content;

/// <summary>Proves the rules on the crosswords as they were packed.</summary>
public sealed class CrosswordRules(Bank bank)
{
    /// <summary>
    /// The events have consecutive ids, here 330241 to 330280.
    /// </summary>
    const int Volumes = 27, LevelsInVolume = 12, FirstEvent = 330241, Events = 40, LineLevels = 20;
    /// <summary>
    /// In days, and no shorter than any rest below, so an answer with its old clue waits at least
    /// as long as with a new one.
    /// </summary>
    const int ClueRest = 183;
    const string Vowels = "AEIOU";

    /// <summary>After how many days an answer may come back, from three letters on.</summary>
    static readonly int[] AnswerRests = [21, 35, 60, 100, 183];

    /// <summary>
    /// From here to the last day in the pack, each date must have a crossword.
    /// </summary>
    static readonly DateOnly firstDay = new(2021, 8, 1);

    readonly Dictionary<string, AnswerLine> answers = bank.Answers.DistinctBy(line => line.Answer).ToDictionary(line => line.Answer);
    /// <summary>
    /// Counts the answers that fit each word with one letter left open. CAT gives ".AT", "C.T" and
    /// "CA."; if CUT is listed too, "C.T" stands at 2. A count of 1 means that only the word itself
    /// fits, which holds only because double lines are dropped first.
    /// </summary>
    readonly Dictionary<string, int> alike = bank.Answers.DistinctBy(line => line.Answer)
        .SelectMany(line => line.Answer.Select((_, at) => Without(line.Answer, at))).CountBy(form => form).ToDictionary();
    /// <summary>
    /// Each pair is stored in one order only. That is enough, as ReadingFaults tries every two
    /// words both ways round.
    /// </summary>
    readonly HashSet<(string, string)> ofOneCompound =
        [.. bank.Compounds.SelectMany(line => new[] { (line.Answer, line.First), (line.Answer, line.Second), (line.First, line.Second) })];
    readonly HashSet<string> pictures = [.. bank.Pictures.Select(line => line.Picture)];

    /// <summary>
    /// Characters 6 to 13 are the date after "Daily/", so "20210801" there is 1 August 2021, and
    /// ParseExact throws on anything else. Repeats relies on the sorting by date.
    /// </summary>
    public static SortedDictionary<DateOnly, CrossLevel> Days(Pack pack) => new(pack.Names.Where(name => name.StartsWith("Daily/"))
        .ToDictionary(name => DateOnly.ParseExact(name[6..14], "yyyyMMdd", CultureInfo.InvariantCulture), name => Read(pack, name)!));

    public static CrossLevel? Volume(Pack pack, int volume, int level) => Read(pack, $"Elite_{volume}_{level}.txt");

    public static List<CrossLevel> OfEvents(Pack pack) =>
        [.. Enumerable.Range(FirstEvent, Events).Select(id => Read(pack, $"SummerLevel_{id}.txt")).OfType<CrossLevel>()];

    /// <summary>
    /// Missing levels stay in as null, unlike in OfEvents, so that the position still tells the
    /// level's number.
    /// </summary>
    public static IEnumerable<CrossLevel?> OfLine(Pack pack) => Enumerable.Range(1, LineLevels).Select(level => Read(pack, $"CrossLevel_{level}.txt"));

    static CrossLevel? Read(Pack pack, string name) => pack.Read(name) is { } bytes ? CrossLevel.Read(bytes) : null;

    public IEnumerable<string> Faults(Pack pack)
    {
        var days = Days(pack);
        var last = days.Keys.LastOrDefault();
        for (var date = firstDay; date <= last; date = date.AddDays(1))
        {
            if (!days.TryGetValue(date, out var level))
            {
                yield return $"{date:yyyy-MM-dd} has no crossword";
                continue;
            }
            // The ID is the date read as a number: 1 August 2021 must have 20210801.
            if (level.ID != date.Year * 10_000 + date.Month * 100 + date.Day) yield return $"{date:yyyy-MM-dd}: its ID is {level.ID}";
            foreach (string fault in Faults(level).Concat(WeekFaults(date.DayOfWeek, level))) yield return $"{date:yyyy-MM-dd}: {fault}";
        }
        foreach (string fault in RepeatFaults(days)) yield return fault;

        // The size of the latest first level, which the next volume must not fall below. First
        // levels of 5, 5 and 7 rows pass; a 6 after the 7 is a fault, and the volume after it is
        // measured against 6.
        int size = 5;
        for (int volume = 1; volume <= Volumes; volume++)
        {
            // Starts afresh for each volume, so an answer may come back in another volume but not
            // in this one.
            HashSet<string> seen = [];
            for (int number = 1; number <= LevelsInVolume; number++)
            {
                string name = $"Volume {volume}, level {number}";
                if (Volume(pack, volume, number) is not { } level)
                {
                    yield return $"{name} is missing";
                    continue;
                }
                foreach (string fault in Faults(level)) yield return $"{name}: {fault}";
                // Add returns false for a word already seen, so the filter also does the recording
                // while the loop runs.
                foreach (var question in level.Questions.Where(question => !seen.Add(question.Answer)))
                    yield return $"{name}: {question.Answer} stands in this volume already";
                if (number == 1 && level.SizeRow < size) yield return $"{name} is smaller than the volume before";
                if (number == 1) size = level.SizeRow;
            }
        }
        var events = OfEvents(pack);
        if (events.Count != Events) yield return $"{events.Count} crosswords for events, not {Events}";
        foreach (var level in events)
        {
            foreach (string fault in Faults(level)) yield return $"Event {level.ID}: {fault}";
            if (level.SizeRow != 7) yield return $"Event {level.ID} is not 7 x 7";
        }
        foreach (var (index, level) in OfLine(pack).Index())
        {
            foreach (string fault in level == null ? ["it is missing"] : Faults(level)) yield return $"Main line, level {index + 1}: {fault}";
        }
    }

    /// <summary>What is wrong with one crossword by itself.</summary>
    public List<string> Faults(CrossLevel level)
    {
        if (Drawn(level) is not { } rows) return ["the answers don't fit into each other"];
        var grid = new Grid(rows);
        List<string> faults = Pattern.FaultOf(grid) is { } shape ? [$"the grid {shape}"] : [];
        // The order counts as well as the content: the questions must be listed as the grid lists
        // its slots. A word that the grid forms without a clue fails here too.
        if (!grid.Slots.Select(slot => (slot.Number, slot.Across, slot.Row, slot.Col, grid.Word(slot)))
            .SequenceEqual(level.Questions.Select(question => (question.Number, question.Horizontal, question.Row, question.Col, question.Answer))))
            return [.. faults, "the clues don't have the words and numbers of the grid"];
        if (level.Questions.Index().Any(entry => entry.Item.Id != entry.Index + 1)) faults.Add("the ids don't count from 1");
        faults.AddRange(CrossingFaults(grid));
        faults.AddRange(ReadingFaults(level, grid));
        return faults;
    }

    /// <summary>The grid that the answers make, or null where they disagree or leave it. Circled letters are small.</summary>
    static string[]? Drawn(CrossLevel level)
    {
        // All squares start as blocks, so a block below means that no answer has written there
        // yet.
        char[][] rows = [.. Enumerable.Range(0, level.SizeRow).Select(_ => Enumerable.Repeat(Grid.Block, level.SizeCol).ToArray())];
        foreach (var question in level.Questions)
        {
            foreach (var ((row, col), letter) in question.Squares.Zip(question.Answer))
            {
                // The bounds come first, because the later tests index the array. A filled square
                // is fine if the letter agrees: CAT and TEN may share their T.
                if (row >= level.SizeRow || col >= level.SizeCol || (rows[row][col] != Grid.Block && rows[row][col] != letter)) return null;
                rows[row][col] = letter;
            }
        }
        // Only after all answers are drawn, since a small letter would no longer equal the capital
        // of a crossing answer.
        foreach (var square in level.CircleCells?.Values.SelectMany(squares => squares) ?? [])
            rows[square.Row][square.Col] = char.ToLowerInvariant(rows[square.Row][square.Col]);
        return [.. rows.Select(row => new string(row))];
    }

    /// <summary>Of two words that cross, one must be easy, or the letter a vowel that nothing could replace in either.</summary>
    IEnumerable<string> CrossingFaults(Grid grid)
    {
        // Each letter of each word that isn't easy, with its square, its word and its position
        // there.
        var hard = grid.Slots.Where(slot => DifficultyOf(grid.Word(slot)) > 1)
            .SelectMany(slot => slot.Squares.Select((square, at) => (square, Word: grid.Word(slot), At: at)));
        // Two entries on a square mean that neither crossing word is easy; a single one is crossed
        // by an easy word or by none.
        foreach (var crossing in hard.GroupBy(letter => letter.square).Where(letters => letters.Count() == 2))
        {
            // Both words must pass. A word that the bank's list lacks has a count of 0 and so
            // fails.
            if (!crossing.All(letter => Vowels.Contains(letter.Word[letter.At]) && alike.GetValueOrDefault(Without(letter.Word, letter.At)) == 1))
                yield return $"{string.Join(" and ", crossing.Select(letter => letter.Word))} cross, and neither is easy";
        }
    }

    IEnumerable<string> ReadingFaults(CrossLevel level, Grid grid)
    {
        var all = level.Questions;
        List<string> words = all.ConvertAll(question => question.Answer);
        // The word in circles is tested like an answer: it may share no root with the others, and
        // no clue may contain it.
        if (grid.CircledWord != "") words.Add(grid.CircledWord);
        foreach (var (index, word) in words.Index())
        {
            string stem = English.Stem(word);
            // Leaves out the word by position, not by text, so that one standing twice is still
            // found.
            foreach (string other in words.Where((_, other) => other != index))
            {
                if (other.StartsWith(word, StringComparison.Ordinal) || English.Stem(other) == stem || ofOneCompound.Contains((word, other)))
                    yield return $"{word} and {other} are of one root";
            }
            // Looks through the clues of all questions, not just the word's own, as a neighbour's
            // clue can give it away too.
            foreach (var question in all.Where(question => English.Stems(question.Text).Contains(stem)))
                yield return $"\"{question.Text}\" gives away {word}";
        }
        foreach (var question in all)
        {
            // A brace left in the text is a place such as "{0}" that was never filled with a word.
            if (question.Text == "" || question.Text.Contains('{')) yield return $"{question.Answer} has no whole clue";
            if (question.RelatedQues is { } label && !all.Exists(other => other.Label == label && other != question))
                yield return $"{question.Answer} refers to {label}, which is not there";
            if (question.SpriteName is { } picture && !pictures.Contains(picture)) yield return $"there is no picture {picture}";
        }
        // Either some clue has a circle tag and the circles spell a word, or neither is so.
        if (all.Exists(question => question.RelatedCircleTag != null) != (grid.CircledWord != "")) yield return "circles and clues disagree";
    }

    IEnumerable<string> WeekFaults(DayOfWeek day, CrossLevel level)
    {
        // In percent, so the limit depends on the number of answers: of 24 on a Tuesday, 2 rare
        // ones (8.3 %) pass and 3 (12.5 %) are over 12.
        double rare = 100.0 * level.Questions.Count(question => DifficultyOf(question.Answer) == 3) / level.Questions.Count;
        var (smallest, largest, mostRare) = day switch
        {
            DayOfWeek.Monday => (7, 8, 0),
            DayOfWeek.Sunday => (9, 10, 0),
            DayOfWeek.Friday or DayOfWeek.Saturday => (9, 10, 20),
            _ => (7, 9, 12),
        };
        if (level.SizeRow < smallest || level.SizeRow > largest) yield return $"{level.SizeRow} x {level.SizeRow} doesn't suit a {day}";
        if (rare > mostRare) yield return $"{rare:F0} % rare answers are too many for a {day}";
    }

    static IEnumerable<string> RepeatFaults(SortedDictionary<DateOnly, CrossLevel> days)
    {
        foreach (var (date, distance, answer, sameClue) in Repeats(days))
        {
            // Index 0 is for three letters, the least an answer may have here. Five letters must
            // rest 60 days; nine are held to the last entry, 183.
            int least = sameClue ? ClueRest : AnswerRests[Math.Min(answer.Length - 3, AnswerRests.Length - 1)];
            if (distance < least) yield return $"{date:yyyy-MM-dd}: {answer} is back {(sameClue ? "with its clue " : "")}after {distance} days";
        }
    }

    /// <summary>Each time that an answer comes back, and then each time that it has the same clue again.</summary>
    public static IEnumerable<(DateOnly Date, int Distance, string Answer, bool SameClue)> Repeats(SortedDictionary<DateOnly, CrossLevel> days)
    {
        // Null in place of the clue stands for the answer with any clue, so each question is noted
        // twice.
        Dictionary<(string, string?), DateOnly> seen = [];
        foreach (var (date, level) in days)
        {
            foreach (var question in level.Questions)
            {
                foreach (string? clue in new[] { null, question.Text })
                {
                    // Looked up before the new date is written, so the distance runs from the
                    // latest use, not the first. An answer back with its old clue gives two
                    // entries, one of each kind.
                    if (seen.TryGetValue((question.Answer, clue), out var last))
                        yield return (date, date.DayNumber - last.DayNumber, question.Answer, clue != null);
                    seen[(question.Answer, clue)] = date;
                }
            }
        }
    }

    /// <summary>
    /// An unlisted answer counts as 2: not easy at a crossing, but not rare in the share for the
    /// weekday.
    /// </summary>
    int DifficultyOf(string answer) => answers.GetValueOrDefault(answer)?.Difficulty ?? 2;

    /// <summary>
    /// The dot keeps the position, so C.T and CT. remain different forms.
    /// </summary>
    static string Without(string word, int at) => $"{word[..at]}.{word[(at + 1)..]}";
}
