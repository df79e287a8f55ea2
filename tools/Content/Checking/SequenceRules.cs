/*
 * Checks the whole run of levels for things that return too soon and for the mix of kinds. Repeats
 * does the shared work: it remembers the last use of each key and reports every return, while
 * Faults decides what distance is too short. The levels must come in playing order with the
 * hand-made ones first, because distances are differences of level numbers and the shares are
 * taken from the slice after the hand-made ones.
 */
namespace Tovel.Content;

/// <summary>What must hold from level to level: how soon things come back, and how the kinds are mixed.</summary>
public static class SequenceRules
{
    const double MostBareDefinitions = 3;

    /// <summary>
    /// The percentages add up to 100. Distance is the smallest allowed difference of level numbers:
    /// with 4, a kind used in level 10 may return in level 14.
    /// </summary>
    static readonly (Kind Kind, int Percent, int Distance)[] Kinds =
    [
        (Kind.Plain, 50, 1), (Kind.Vertical, 18, 2), (Kind.Linked, 8, 4), (Kind.GuessTheKey, 7, 5), (Kind.Chain, 9, 4), (Kind.Themed, 8, 5),
    ];

    /// <summary>Each time that something comes back: where, after how many levels, and as which question before and now.</summary>
    public static IEnumerable<(int Level, int Distance, Question Before, Question Now)> Repeats(List<Level> levels, Func<Question, string?> by)
    {
        Dictionary<string, (int Level, Question Question)> seen = [];
        foreach (var level in levels)
        {
            foreach (var question in level.Questions)
            {
                // A null key leaves the question out, which is how the check of hidden words
                // passes over the others.
                if (by(question) is not { } key) continue;
                if (seen.TryGetValue(key, out var last)) yield return (level.Number, level.Number - last.Level, last.Question, question);
                // Overwriting makes the next distance run from the latest use, not the first.
                seen[key] = (level.Number, question);
            }
        }
    }

    public static HashSet<string> TopicClues(Bank bank) => [.. bank.Topics.SelectMany(topic => topic.Members.Select(member => member.Clue))];

    public static IEnumerable<string> Faults(Bank bank, List<Level> levels)
    {
        int handMade = bank.FirstLevels.Count;
        // Ids that are not positive drop out of the count, so one comparison finds both faults.
        if (levels.DistinctBy(level => level.ID).Count(level => level.ID > 0) < levels.Count) yield return "Two levels share an id, or one has none";

        foreach (var (level, distance, before, now) in Repeats(levels, question => question.Answer))
        {
            if (distance < 600) yield return $"Level {level}: {now.Answer} is back after {distance} levels";
            // This holds at any distance, but only against the use just before.
            if (before.ClueInBank == now.ClueInBank) yield return $"Level {level}: {now.Answer} is back with the same clue";
        }
        var topicClues = TopicClues(bank);
        foreach (var (level, distance, _, now) in Repeats(levels, question => question.ClueInBank))
        {
            if (distance < (topicClues.Contains(now.Text) ? 3000 : 2000))
                yield return $"Level {level}: \"{now.Text}\" is back after {distance} levels";
        }
        foreach (var (level, _, _, now) in Repeats(levels, question => question.IsHidden ? question.Answer : null))
            yield return $"Level {level}: {now.Answer} was hidden before";

        var made = levels[handMade..];
        // The two words are sorted, so a step and its reverse count as the same.
        var steps = made.Where(level => level.Mode == Kind.Chain).SelectMany(level => level.Questions.Zip(level.Questions.Skip(1),
            (from, to) => string.Join(" and ", new[] { from.Answer, to.Answer }.Order())));
        foreach (var (step, count) in steps.CountBy(step => step).Where(step => step.Value > 3))
            yield return $"{step} are chained {count} times";

        var latePlain = levels.FindAll(level => level is { Mode: Kind.Plain, Number: >= 600 });
        // Only the total is compared, give or take one: of 100 such levels, 32 to 34 must have a
        // long answer.
        if (Math.Abs(latePlain.Count(level => level.Questions.Exists(row => row.Answer.Length > 8)) - latePlain.Count / 3) > 1)
            yield return "From level 600 on, every third plain level needs an answer of 9 or 10 letters";

        var bare = new BareDefinitions(bank);
        var clues = made.SelectMany(level => level.Questions).Select(question => question.Clue).ToList();
        double bareShare = 100.0 * clues.Count(bare.Contain) / clues.Count;
        if (bareShare > MostBareDefinitions) yield return $"Bare definitions make {bareShare:F1} % of the clues, not {MostBareDefinitions} %";

        foreach (var (kind, percent, distance) in Kinds)
        {
            var numbers = made.Where(level => level.Mode == kind).Select(level => level.Number).ToList();
            double share = 100.0 * numbers.Count / made.Count;
            // Half a percentage point is allowed either way: of 1000 generated levels, 495 to 505
            // may be plain.
            if (Math.Abs(share - percent) > 0.5) yield return $"{kind} levels make {share:F1} %, not {percent} %";
            foreach (var (before, now) in numbers.Zip(numbers.Skip(1)).Where(pair => pair.Second - pair.First < distance))
                yield return $"Level {now}: {kind} again, so soon after level {before}";
        }
    }
}
