/*
 * Checks the quiz questions and returns a message for each fault. Faults joins four checks: each
 * question by itself, questions that repeat one another, categories that are too small, and
 * questions that return too soon in the days QuizDay deals out. All of them run before the first
 * message is handed back. Texts are measured with a Ruler, and English supplies the stems by which
 * questions and answers are compared. PrintFigures stands apart and only reports counts and
 * shares.
 */
namespace Tovel.Content;

/// <summary>What must hold for the questions of the quiz shows, and for the days they are asked on.</summary>
public sealed class QuizRules(string assets)
{
    // The question's card and an answer's button, and the size to which a long text may shrink.
    const float QuestionRoom = 804, QuestionSize = 56, AnswerRoom = 652, AnswerSize = 48;
    const int Lines = 4, Choices = 4, LeastInCategory = 15;
    const double Alike = 0.6;

    /// <summary>A riddle may say its answer: that is the trick of it.</summary>
    const int Riddles = 16;

    readonly Ruler font = new(Path.Combine(assets, "fonts/TovelRound-Heavy.ttf"));

    public IEnumerable<string> Faults(List<QuizLine> quiz) =>
    [
        .. quiz.SelectMany(line => Faults(line).Select(fault => $"{line.Place}: \"{line.Question}\" {fault}")),
        .. Twins(quiz),
        .. quiz.CountBy(line => line.Category).Where(category => category.Value < LeastInCategory)
            .Select(category => $"Category {category.Key} has only {category.Value} questions"),
        .. Repeats(quiz),
    ];

    IEnumerable<string> Faults(QuizLine line)
    {
        // The right answer stands first in a QuizLine; QuizNight relies on this too when it moves
        // it to another place.
        string right = line.Answers[0];
        string[] wrong = line.Answers[1..];
        if (line.Answers.Length != Choices || line.Answers.Distinct(StringComparer.OrdinalIgnoreCase).Count() != Choices)
            yield return $"needs {Choices} different answers";
        if (line.Answers.Append(line.Question).Any(text => text == "" || text != text.Trim() || !font.Knows(text)))
            yield return "has an empty text, a stray blank or a sign that the font lacks";
        // The number is measured along with the question, because it takes room on the first line
        // and can push a word onto the next.
        if (font.Lines($"7. {line.Question}", QuestionSize, QuestionRoom) > Lines) yield return "is too long";
        if (Array.Find(line.Answers, answer => font.Width(answer, AnswerSize) > AnswerRoom) is { } wide)
            yield return $"has an answer that is too long: {wide}";

        // Whoever knows nothing must not be able to tell the right answer by its looks.
        if (right.Length > 1.6 * wrong.Max(answer => answer.Length) + 2) yield return $"stands out: {right} is much longer than the others";
        // The right answer is held against the nearest wrong one, so a single wrong answer of
        // similar length is enough to hide it. With 5 letters in the right answer the limit is 10:
        // a shortest wrong answer of 10 letters passes, one of 11 is reported.
        if (1.6 * right.Length + 2 < wrong.Min(answer => answer.Length))
            yield return $"stands out: {right} is much shorter than the others";
        // Only a right answer that differs from three of one kind gives itself away: "A dozen"
        // among 12, 30 and 45 is reported. If the wrong answers differ in form among themselves,
        // nothing is.
        if (wrong.Select(Form).Distinct().Count() == 1 && Form(right) != Form(wrong[0]))
            yield return $"stands out: {string.Join(" / ", line.Answers)} are not of one form";
        string[] said = [.. English.TellingStems(line.Question)];
        // One shared stem is enough. If a wrong answer shares one with the question as well, the
        // hint no longer points to the right answer alone, and there is no fault.
        bool IsSaid(string answer) => English.TellingStems(answer).Intersect(said).Any();
        if (line.Category != Riddles && IsSaid(right) && !wrong.Any(IsSaid))
            yield return $"stands out: the question says {right}";
    }

    /// <summary>Whether it begins with an article or a number.</summary>
    static string Form(string answer) => answer.Split(' ') switch
    {
        ["A" or "An", _, ..] => "article",
        [var first, ..] when char.IsDigit(first[0]) => "number",
        _ => "",
    };

    static IEnumerable<string> Twins(List<QuizLine> quiz)
    {
        // Equal wording is a fault whatever the answers are, and case does not count. The first of
        // a group stands, and each later one points to it.
        foreach (var same in quiz.GroupBy(line => line.Question, StringComparer.OrdinalIgnoreCase))
        {
            foreach (var line in same.Skip(1)) yield return $"{line.Place}: \"{line.Question}\" also stands in {same.First().Place}";
        }
        // Only questions with the same stems in their right answer are compared. An answer without
        // any stem is its own key; otherwise all such answers would fall into one group.
        foreach (var same in quiz.GroupBy(line => string.Join(' ', English.TellingStems(line.Answers[0]).DefaultIfEmpty(line.Answers[0]))))
        {
            var lines = same.Select(line => (Line: line, Stems: English.TellingStems(line.Question).ToHashSet())).ToList();
            foreach (var (at, line) in lines.Index())
            {
                // If no earlier question is close enough, FirstOrDefault gives an empty tuple
                // whose Line is null, and the pattern does not match.
                if (lines.Take(at).FirstOrDefault(other => Likeness(other.Stems, line.Stems) >= Alike).Line is { } twin)
                    yield return $"{line.Line.Place}: \"{line.Line.Question}\" asks the same as \"{twin.Question}\" in {twin.Place}";
            }
        }
    }

    /// <summary>
    /// The share is taken of the smaller set, so a short question that is contained in a longer one
    /// counts as fully alike. Three common stems in sets of 5 and 9 give 0.6, which just reaches
    /// Alike. The 1 avoids a division by zero, and an empty set gives 0.
    /// </summary>
    static double Likeness(HashSet<string> a, HashSet<string> b) =>
        a.Intersect(b).Count() / (double)Math.Max(1, Math.Min(a.Count, b.Count));

    static IEnumerable<string> Repeats(List<QuizLine> quiz)
    {
        Dictionary<QuizLine, DateOnly> last = [];
        foreach (var day in QuizDay.All(quiz))
        {
            foreach (var line in day.Questions)
            {
                // The days come in rising order, so the date found is the latest before this one.
                // The same date a year later is already allowed.
                if (last.TryGetValue(line, out var before) && day.Date < before.AddYears(1))
                    yield return $"{line.Place}: \"{line.Question}\" is asked on {before:yyyy-MM-dd} and again on {day.Name}";
                // Set after the check, so that each gap is measured from the last time the
                // question was asked.
                last[line] = day.Date;
            }
        }
    }

    /// <summary>If the right answer were the longest much more often than one time in four, players would notice.</summary>
    public static void PrintFigures(List<QuizLine> quiz)
    {
        var difficulties = quiz.CountBy(line => line.Difficulty).OrderBy(each => each.Key).Select(each => $"{each.Value} of difficulty {each.Key}");
        Console.WriteLine($"{quiz.Count:N0} questions in {quiz.DistinctBy(line => line.Category).Count()} categories, {string.Join(", ", difficulties)}");
        // The average of ones and zeros is a share: 30 of 120 questions give 25%. The list must
        // not be empty, or Average throws.
        Console.WriteLine($"The right answer is the longest in {quiz.Average(Longest):P0}, the shortest in {quiz.Average(Shortest):P0}.");

        // A tie does not count: with lengths 6, 6, 4 and 3, a right answer of 6 is not the
        // longest.
        static double Longest(QuizLine line) => line.Answers[1..].All(answer => answer.Length < line.Answers[0].Length) ? 1 : 0;
        static double Shortest(QuizLine line) => line.Answers[1..].All(answer => answer.Length > line.Answers[0].Length) ? 1 : 0;
    }
}
