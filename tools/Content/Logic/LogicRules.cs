/*
 * Checks the logic pages and returns the broken rules as texts that begin with their place; an
 * empty result means that the rules hold. Each page is checked for its layout, then its labels,
 * and only then for texts, wordplay, spoilers and reach, because those steps look squares up by
 * title. Rules across pages, such as repeated steps, come after. Reach rests on IsOpen and a set
 * of known titles that grows as squares are solved; Dead, Reached and Choices share this, and
 * LogicFigures prints the average of Choices.
 */
using System.Text.RegularExpressions;

namespace Tovel.Content;

/// <summary>Proves of the logic pages that each square can be reached, that all wordplay is true, and that the texts fit.</summary>
public sealed partial class LogicRules(string assets)
{
    // A square of the page, and how its texts are set: a long answer shrinks, a clue has three lines, a label stands in a coloured field.
    const float Room = 288, LeastAnswerSize = 38, ClueSize = 30, LabelMargin = 16;
    const int Lines = 3, LongestAnswer = 25;

    /// <summary>Words that only look like kin.</summary>
    static readonly HashSet<(string, string)> Strangers = [("ADDER", "ADD"), ("SKI", "SKY")];

    readonly Ruler answerFont = new(Path.Combine(assets, "fonts/TovelRound-Heavy.ttf"));
    readonly Ruler clueFont = new(Path.Combine(assets, "fonts/TovelRound-Bold.ttf"));

    /// <summary>
    /// The first page with an id is left alone and later ones are told. The guide is checked only
    /// if there is a page 1.
    /// </summary>
    public IEnumerable<string> Faults(List<LogicPage> pages) =>
    [
        .. pages.SelectMany(Faults),
        .. pages.GroupBy(page => page.Id).SelectMany(same => same.Skip(1)).Select(page => $"{page.Place}: {page.Id} is there twice"),
        .. RepeatedSteps(pages),
        .. pages.Where(page => page.Id == 1 && !IsTutorial(page))
            .Select(page => $"{page.Place}: the guide needs A1 given, then B2 NORTH, then A2"),
    ];

    IEnumerable<string> Faults(LogicPage page)
    {
        // The titles that a page of this size must have: six squares give A1, B1, C1, A2, B2, C2.
        var titles = page.Cells.Select((_, at) => $"{(char)('A' + at % LogicPage.Columns)}{at / LogicPage.Columns + 1}");
        if (page.Cells.Count == 0 || page.Cells.Count % LogicPage.Columns != 0 ||
            !page.Grid.Select(cell => cell.Title).SequenceEqual(titles))
        {
            // Returning here keeps a doubled title away from ToDictionary below, which would throw
            // on it.
            return [$"{page.Place}: the squares are not A1, B1, C1, A2 … in full rows"];
        }
        var answers = page.Cells.ToDictionary(cell => cell.Title, cell => cell.Answer);
        // Named holds the squares that are asked for as well as those only mentioned, so both are
        // checked. One lost clue is told, and the page's other checks wait until it is mended.
        if (page.Cells.Find(cell => cell.Named.Any(other => other == cell.Title || !answers.ContainsKey(other))) is { } lost)
            return [$"{lost.Place}: the clue of {lost.Title} points to itself or to nothing"];
        return
        [
            .. page.Cells.SelectMany(cell => TextFaults(cell).Concat(PlayFaults(cell, answers))
                .Select(fault => $"{cell.Place}: {cell.Title} {fault}")),
            .. Spoilers(page),
            .. Dead(page),
        ];
    }

    IEnumerable<string> TextFaults(LogicCell cell)
    {
        if (!AnswerForm().IsMatch(cell.Answer) || cell.Answer.Length > LongestAnswer) yield return $"can't be typed: {cell.Answer}";
        // Measured at the smallest size, so an answer is refused only when shrinking can't make it
        // fit.
        if (answerFont.Width(cell.Answer, LeastAnswerSize) > Room) yield return $"is too wide: {cell.Answer}";
        if (!clueFont.Knows(cell.Text)) yield return $"has a sign that the font lacks: {cell.Text}";
        if (LinesOf(cell) is > Lines and var lines) yield return $"needs {lines} lines: {cell.Text}";
        if (cell.Named.Length == 0) yield return $"points nowhere: {cell.Text}";
        // Labels in brackets are already replaced by spaces here, so a capital with a digit that
        // is still left had none.
        if (StraySign().IsMatch(cell.TextWithoutLabels)) yield return $"has a label without brackets, or a stray sign: {cell.Clue}";
    }

    int LinesOf(LogicCell cell) => clueFont.Lines(cell.Text, ClueSize, Room, word => LabelInWord().IsMatch(word) ? LabelMargin : 0);

    static IEnumerable<string> PlayFaults(LogicCell cell, Dictionary<string, string> answers)
    {
        if (cell.Plays.Length == 0 && TalkOfLetters().IsMatch(cell.Text))
            yield return $"plays with letters, but no mark says how: {cell.Text}";
        foreach (var play in cell.Plays)
        {
            // An operand becomes an answer before it is tested: with A1 TEA asking for B1 EAT,
            // "mix" has the operand "me", which turns into TEA. What is neither "me" nor a title
            // stays as the word itself.
            string[] operands = [.. play.Operands
                .Select(operand => operand == "me" ? cell.Answer : answers.GetValueOrDefault(operand, operand))];
            // The kind and the aim must be known before IsTrue is called, since both lookups throw
            // on a missing key.
            if (!Wordplays.Exists(play.Kind) || !answers.ContainsKey(play.Aim)) yield return $"has an unknown mark: {play.Aim}={play.Kind}";
            else if (!Wordplays.IsTrue(play.Kind, answers[play.Aim], operands))
                yield return $"is untrue: {answers[play.Aim]} is not \"{play.Kind} {string.Join(' ', operands)}\"";
        }
    }

    /// <summary>Answers of one root, and answers that a clue or the title says before they are found.</summary>
    static IEnumerable<string> Spoilers(LogicPage page)
    {
        foreach (var cell in page.Cells)
        {
            string[] stems = [.. English.Stems(cell.Answer)];
            // Only squares solved earlier are compared, so a pair is told once, at the later
            // square.
            var kin = page.Cells.TakeWhile(other => other != cell)
                .FirstOrDefault(other => English.Stems(other.Answer).Intersect(stems).Any());
            // Strangers is searched with the earlier answer first: ADDER and ADD are excused when
            // ADDER comes before ADD on the page.
            if (kin != null && !Strangers.Contains((kin.Answer, cell.Answer)))
                yield return $"{cell.Place}: {kin.Answer} and {cell.Answer} are of one root";
            // A given answer is seen from the start, so no clue can spoil it.
            if (cell.Given) continue;
            if (English.TellingStems(page.Name).Intersect(stems).Any()) yield return $"{cell.Place}: the title says {cell.Answer}";
            // All that a player can have solved while this square is still open, even squares that
            // stand later in the list. If A1 is given and asks for both B2 and C1, the clue of C1
            // must not say the answer of B2.
            var before = Reached(page, without: cell);
            foreach (var other in page.Cells.Where(other => other != cell && before.Contains(other.Title)))
            {
                if (English.TellingStems(other.TextWithoutLabels).Intersect(stems).Any())
                    yield return $"{other.Place}: the clue says {cell.Answer}, which is still to be found: {other.Text}";
            }
        }
    }

    /// <summary>Squares that don't follow from what is solved before them.</summary>
    static IEnumerable<string> Dead(LogicPage page)
    {
        if (page.Cells.Count(cell => cell.Given) is < 1 or > 3) yield return $"{page.Place}: one to three squares must be given";
        var known = Given(page);
        foreach (var cell in page.Cells.Where(cell => !cell.Given))
        {
            if (!IsOpen(page, cell, known)) yield return $"{cell.Place}: nothing that is solved before asks for {cell.Title}";
            // Added even after a fault, so that one gap isn't told again for each square that
            // builds on it.
            known.Add(cell.Title);
        }
    }

    /// <summary>How many squares can be solved at each step.</summary>
    public static IEnumerable<int> Choices(LogicPage page)
    {
        var known = Given(page);
        foreach (var cell in page.Cells.Where(cell => !cell.Given))
        {
            // Counted before the square itself is added, so it is among the choices if it is open.
            // A page of six squares with two given yields four numbers.
            yield return page.Cells.Count(other => !known.Contains(other.Title) && IsOpen(page, other, known));
            known.Add(cell.Title);
        }
    }

    /// <summary>A solved square asks for it, and whatever else that clue mentions is solved too.</summary>
    static bool IsOpen(LogicPage page, LogicCell cell, HashSet<string> known) => page.Cells.Exists(from =>
        known.Contains(from.Title) && from.Aims.Contains(cell.Title) && from.Named.Except(from.Aims).All(known.Contains));

    /// <summary>
    /// Adds open squares until none is left. The order in which they are found doesn't matter,
    /// because a larger set of known squares never closes one that is open.
    /// </summary>
    static HashSet<string> Reached(LogicPage page, LogicCell without)
    {
        var known = Given(page);
        while (page.Cells.Find(cell => cell != without && !known.Contains(cell.Title) && IsOpen(page, cell, known)) is { } next)
            known.Add(next.Title);
        return known;
    }

    /// <summary>
    /// Makes a new set on each call, because the callers add to it.
    /// </summary>
    static HashSet<string> Given(LogicPage page) => [.. page.Cells.Where(cell => cell.Given).Select(cell => cell.Title)];

    /// <summary>
    /// Groups by the pair of answers, not by titles. If NORTH leads to SOUTH in levels 3 and 8, the
    /// place in 8 is told along with level 3; twice within one level is allowed. A lookup gives
    /// nothing for an unknown title, so pages already refused above don't throw here.
    /// </summary>
    static IEnumerable<string> RepeatedSteps(List<LogicPage> pages) =>
        from page in pages
        let answers = page.Cells.ToLookup(cell => cell.Title, cell => cell.Answer)
        from cell in page.Cells
        from aim in cell.Aims.Distinct()
        from answer in answers[aim]
        group (cell.Place, page.Id) by (cell.Answer, answer) into steps
        where steps.DistinctBy(step => step.Id).Count() > 1
        select $"{steps.Last().Place}: {steps.Key.Item1} has led to {steps.Key.Item2} in level {steps.First().Id}";

    /// <summary>
    /// Matches the order of solving, not the order on the page; more squares may follow.
    /// </summary>
    static bool IsTutorial(LogicPage page) =>
        page.Cells is [{ Title: "A1", Given: true }, { Title: "B2", Answer: "NORTH", Given: false }, { Title: "A2", Given: false }, ..];

    [GeneratedRegex("^[A-Z]+( [A-Z]+)*$")]
    private static partial Regex AnswerForm();

    [GeneratedRegex(@"[A-Z]\d|[{}\[\]<>|#]")]
    private static partial Regex StraySign();

    [GeneratedRegex(@"[A-Z]\d")]
    private static partial Regex LabelInWord();

    /// <summary>
    /// Whole words in either case: "letter" counts, "letterbox" doesn't. A clue that uses such a
    /// word with no real wordplay needs the mark "only".
    /// </summary>
    [GeneratedRegex(@"\b(letters?|backwards?|rhymes?|mix(ed)?|shuffled?|spells?|inside|swap my|flip(ped)?|initials?|count|scrambled?" +
        @"|stir(red)?|turn me round)\b", RegexOptions.IgnoreCase)]
    private static partial Regex TalkOfLetters();
}
