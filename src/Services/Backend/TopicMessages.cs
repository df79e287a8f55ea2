using System.Text.RegularExpressions;

namespace Tovel.Services;

/// <summary>Two topics a day with their clues, drawn by the date alone, so that everybody has the same puzzle all day.</summary>
internal static class TopicMessages
{
    private const int Day = 86400;
    private const int FewestRows = 7, MostRows = 12, LongestAnswer = 8;
    private const int CluesATurn = MostRows / 2;

    [Answers(ServerCode.DailyLib)]
    private static DailyWords Puzzle(Call call)
    {
        int day = Math.Max(0, (int)(LocalBackend.Stamp / Day) + call.As<DailyRequestWord>().daily);
        var dice = new Random(day);
        int rows = dice.Next(FewestRows, MostRows + 1);
        int[] topics = TopicsOf(day);
        dice.Shuffle(topics);

        var bank = Enumerable.Range(0, ClueBank.FileCount).SelectMany(ClueBank.Read)
            .Where(clue => clue.Answer.Length <= LongestAnswer).ToLookup(clue => clue.CategoryID);
        List<DailyQuestionEntity> clues = [];
        foreach (var (topic, upTo) in topics.Zip([(rows + 1) / 2, rows]))
        foreach (var clue in Turn([.. bank[topic]], topic, day / 3))
            if (clues.Count < upTo && !clues.Exists(other => GivesAway(clue, other) || GivesAway(other, clue)))
                clues.Add(clue);
        return new() { dailyInit = clues };
    }

    /// <summary>Every three days each of the six topics has its turn, and none comes twice running; in fifteen days all pairs have met.</summary>
    private static int[] TopicsOf(int day)
    {
        var (turn, third) = Math.DivRem(day, 3);
        return [(turn + third) % 5 + 1, third == 0 ? 6 : (turn + 5 - third) % 5 + 1];
    }

    /// <summary>A topic goes through all its answers, which takes it more than a year, and then through their next clues.</summary>
    private static IEnumerable<DailyQuestionEntity> Turn(DailyQuestionEntity[] answers, int topic, int turn)
    {
        new Random(topic).Shuffle(answers);
        var (round, place) = Math.DivRem(turn, answers.Length / CluesATurn);
        return answers.Skip(place * CluesATurn).Take(CluesATurn).Select(answer => ClueBank.Again(answer, round));
    }

    /// <summary>An answer of the same root, or a clue that names the answer.</summary>
    private static bool GivesAway(DailyQuestionEntity clue, DailyQuestionEntity other) =>
        clue.Answer.StartsWith(other.Answer, StringComparison.Ordinal)
        || Regex.IsMatch(clue.Question, $@"\b{other.Answer}", RegexOptions.IgnoreCase);
}
