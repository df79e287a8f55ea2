/*
 * Turns the bank and the ordered level list into finished levels. Build finishes the bank's first
 * levels, numbered from 1, then the list's lines, which must carry on the count. For a line it
 * finds the topic, then the clues through ClueOf and their texts through QuestionOf, and Finish
 * adds categories, flying letters and time. Missing clues gather in faults and are thrown together
 * at the end, while a gap in the numbers throws at once.
 */
namespace Tovel.Content;

/// <summary>Builds the levels as the list says, so that an edited clue changes in its place and nothing else moves.</summary>
public sealed class LevelBuilder(Bank bank)
{
    const int FirstId = 100_000;
    /// <summary>
    /// Clue numbers from here on count the clues of a compound: 4 is its first, 5 its second.
    /// Numbers from 1 to 3 count the answer's own clues.
    /// </summary>
    const int ClueOfCompound = 4;
    const int MostFaultsTold = 50;

    /// <summary>
    /// DistinctBy keeps the first of several lines for one answer; without it ToDictionary would
    /// throw on the second.
    /// </summary>
    readonly Dictionary<string, AnswerLine> answers = bank.Answers.DistinctBy(line => line.Answer).ToDictionary(line => line.Answer);
    readonly Dictionary<string, CompoundLine> compounds = bank.Compounds.DistinctBy(line => line.Answer).ToDictionary(line => line.Answer);
    readonly Dictionary<string, KeyLine> keys = bank.Keys.DistinctBy(line => line.Key).ToDictionary(line => line.Key);
    readonly ILookup<string, TopicLine> topics = bank.Topics.ToLookup(line => line.Key);
    readonly Dictionary<(string, string), PairLine> pairs =
        bank.Pairs.DistinctBy(line => (line.From, line.To)).ToDictionary(line => (line.From, line.To));

    readonly List<string> faults = [];

    /// <summary>All levels of the journey. What no longer fits the bank is told with its file and line.</summary>
    public List<Level> Build(List<LevelLine> lines)
    {
        List<Level> levels =
            [.. bank.FirstLevels.Select((level, index) => Finish(index + 1, level.Mode, level.Theme, level.Hard, level.Questions))];
        foreach (var line in lines)
        {
            int next = levels.Count + 1;
            if (line.Number != next) throw new InvalidDataException($"{line.Place}: error: Level {next} is missing before this line.");
            levels.Add(Build(line));
        }
        int needed = bank.Worlds.Sum(world => world.Chapters) * Journey.LevelsInChapter;
        if (levels.Count != needed)
            faults.Add($"{bank.LevelList}: error: The worlds need {needed} levels, and the list ends with level {levels.Count}.");
        return faults.Count == 0 ? levels : throw new InvalidDataException(string.Join('\n', faults.Take(MostFaultsTold)));
    }

    Level Build(LevelLine line)
    {
        // Detail counts a key's topics from 1, and 0 also means the first. The key is the first
        // answer when it is to be guessed, the last when it is the theme. An unknown key gives an
        // empty lookup and so no topic.
        var topic = line.Kind switch
        {
            Kind.GuessTheKey => topics[line.Answers[0].Answer].ElementAtOrDefault(Math.Max(line.Detail - 1, 0)),
            Kind.Themed => topics[line.Answers[^1].Answer].ElementAtOrDefault(Math.Max(line.Detail - 1, 0)),
            _ => null,
        };
        // Select is lazy: this body, with its reports to faults, runs when Finish calls ToList.
        // Going through it a second time would tell the faults twice.
        var questions = line.Answers.Select((answer, index) =>
        {
            string? clue = ClueOf(answer, topic, asksForKey: index == 0 && line.Kind == Kind.GuessTheKey);
            string where = topic == null ? "" : $" in the topic {topic.Title}";
            if (clue == null) faults.Add($"{line.Place}: error: The bank no longer has the clue {answer}{where}.");
            return QuestionOf(line, index, clue ?? "");
        });
        return Finish(line.Number, line.Kind, line.Kind == Kind.Themed ? topic?.Title ?? "" : "", Growth.IsHard(line.Number), questions);
    }

    /// <summary>
    /// The order of the arms counts: an answer with From takes the clue of the pair, whatever its
    /// clue number.
    /// </summary>
    string? ClueOf(ListedAnswer row, TopicLine? topic, bool asksForKey) => row switch
    {
        { From: { } from } => pairs.GetValueOrDefault((from, row.Answer))?.Clue,
        { Clue: >= ClueOfCompound } => compounds.GetValueOrDefault(row.Answer)?.Clues.ElementAtOrDefault(row.Clue - ClueOfCompound),
        { Clue: > 0 } => answers.GetValueOrDefault(row.Answer)?.Clues.ElementAtOrDefault(row.Clue - 1),
        _ when asksForKey => keys.GetValueOrDefault(row.Answer)?.Question,
        _ => topic?.Members.FirstOrDefault(member => member.Answer == row.Answer).Clue,
    };

    static Question QuestionOf(LevelLine line, int index, string text)
    {
        var row = line.Answers[index];
        int from = Array.FindIndex(line.Answers, other => other.Answer == row.From) + 1;
        // Sentence starts go first, since the next statement replaces each {0} that is left. With
        // from = 2, "Like {0}. {0} too" becomes "Like answer 2. Answer 2 too".
        foreach (string sentenceEnd in new[] { ". ", "! ", "? " }) text = text.Replace(sentenceEnd + "{0}", $"{sentenceEnd}Answer {from}");
        text = text.Replace("{0}", $"{(text.StartsWith("{0}") ? "Answer" : "answer")} {from}");
        return new(index + 1, row.Step == null ? text : $"[{row.Step}] {text}", row.Answer)
        {
            LinkIDs = from > 0 ? [from] : [],
            VPos = line.Kind == Kind.Vertical && index == line.Answers.Length - 1 ? [1, line.Detail] : [0, 0],
        };
    }

    Level Finish(int number, Kind kind, string title, bool hard, IEnumerable<Question> questions)
    {
        var all = questions.Select(question => question with
        {
            Category = answers.GetValueOrDefault(question.Answer)?.Category ?? 0,
            MostFlyingLetters = hard && !question.IsHidden ? Growth.FlyingLetters(number) : -1,
        }).ToList();
        // One second a letter and six for each grade of difficulty, with grade 2 for an answer
        // that the dictionary lacks: five letters of grade 1 give 5 + 6 = 11.
        int seconds = all.Where(row => !row.IsHidden)
            .Sum(row => row.Answer.Length + 6 * (answers.GetValueOrDefault(row.Answer)?.Difficulty ?? 2));
        return new(FirstId + number, 1, kind, title, new(seconds), all) { Number = number, Hard = hard };
    }
}
