using System.Globalization;
using System.Text.Json;

namespace Tovel.Content;

/// <summary>The seven questions of a day of the quiz show, the easy ones first. They are the same for everybody.</summary>
public sealed record QuizDay(DateOnly Date, QuizLine[] Questions)
{
    public static readonly DateOnly FirstDay = new(2026, 1, 1), LastDay = CrossShelf.LastDay;

    // A player keeps a day's file until one with a higher number comes.
    const int Version = 1;

    /// <summary>The difficulties of a day.</summary>
    static readonly int[] Steps = [1, 2, 3, 1, 2, 3, 1];

    public string Name => Date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public string FileName => $"TriviaDaily/{Date.ToString("yyyyMMdd", CultureInfo.InvariantCulture)}.txt";

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(new
    {
        Issue = ISOWeek.GetYear(Date) * 100 + ISOWeek.GetWeekOfYear(Date),
        TimeStamp = Version,
        AllPuzzles = Questions.Select((line, index) => new { Id = index + 1, Clue = line.Question, Choices = line.Answers }),
    }, Level.Format);

    public string ToText() => string.Concat(Questions.Select((line, index) =>
        $"{index + 1}. {line.Question}\n   {string.Join(" / ", line.Answers)}\n"));

    /// <summary>
    /// The categories stand in seven groups. Each day asks one of each group, and a category takes its own questions in turn: so an edited
    /// question changes in its place, and one that is added to the end of its category moves no other before it is reached.
    /// </summary>
    public static IEnumerable<QuizDay> All(List<QuizLine> quiz)
    {
        int[] categories = [.. quiz.Select(line => line.Category).Distinct().Order()];
        var pools = quiz.GroupBy(line => (line.Category, line.Difficulty)).ToDictionary(lines => lines.Key, lines => lines.ToArray());
        var asked = pools.Keys.ToDictionary(pool => pool, _ => 0);
        int day = 0;
        for (var date = FirstDay; date <= LastDay; date = date.AddDays(1))
        {
            if (date.DayOfWeek is < DayOfWeek.Tuesday or > DayOfWeek.Thursday) continue;
            yield return new(date, [.. Enumerable.Range(0, Steps.Length).Select(Next).ToArray().OrderBy(line => line.Difficulty)]);
            day++;
        }

        QuizLine Next(int group)
        {
            int[] members = categories[(group * categories.Length / Steps.Length)..((group + 1) * categories.Length / Steps.Length)];
            var pool = (members[day % members.Length], Steps[(group + day) % Steps.Length]);
            return pools[pool][asked[pool]++ % pools[pool].Length];
        }
    }
}
