/*
 * Puts each clue of the bank into one list with its place and answer, then yields a line of text
 * for each rule broken in that list or in the bank's own tables. Nothing stops at the first fault,
 * so one run shows them together. Checker sets these lines before those of the levels, and Figures
 * measures use against the same list.
 */
namespace Tovel.Content;

/// <summary>What must hold for the lines of the bank, whether a level uses them or not.</summary>
public static class BankRules
{
    const int LongestClue = 56;
    const int ShortestHalf = 4;

    public static IEnumerable<(string Place, string Answer, string Clue)> AllClues(Bank bank) =>
    [
        .. bank.Answers.SelectMany(line => line.Clues.Select(clue => (line.Place, line.Answer, clue))),
        .. bank.Compounds.SelectMany(line => line.Clues.Select(clue => (line.Place, line.Answer, clue))),
        .. bank.Topics.SelectMany(line => line.Members.Select(member => (line.Place, member.Answer, member.Clue))),
        .. bank.Pairs.Select(line => (line.Place, line.To, line.Clue)),
        .. bank.Keys.Select(line => (line.Place, line.Key, line.Question)),
    ];

    public static IEnumerable<string> Faults(Bank bank)
    {
        Dictionary<string, string> places = [];
        // Short halves are left out: of SUNFLOWER only "flower" counts. A lookup gives an empty
        // sequence for an unknown key, so answers that are no compound need no test below.
        var halves = bank.Compounds.SelectMany(line => new[] { (line.Answer, Half: line.First), (line.Answer, Half: line.Second) })
            .Where(line => line.Half.Length >= ShortestHalf).ToLookup(line => line.Answer, line => line.Half.ToLowerInvariant());
        // "Which city has all the others?" may ask for any city.
        var keyQuestions = bank.Keys.Select(line => line.Question).ToHashSet();
        foreach (var (place, answer, clue) in AllClues(bank))
        {
            // TryAdd keeps the first place, so a third copy is reported against the first one too.
            if (!places.TryAdd(clue, place) && !keyQuestions.Contains(clue)) yield return $"{place}: \"{clue}\" also stands in {places[clue]}";
            if (English.Words(clue).Contains(answer.ToLowerInvariant())) yield return $"{place}: \"{clue}\" names its own answer";
            if (English.TellingWords(clue).Intersect(halves[answer]).Any()) yield return $"{place}: \"{clue}\" names half of its answer {answer}";
            if (clue.Length is 0 or > LongestClue || clue != clue.Trim() || clue.IndexOfAny(['[', ']', '<', '>']) >= 0)
                yield return $"{place}: \"{clue}\" is empty, too long, or holds brackets or stray blanks";
        }
        foreach (var line in bank.Answers.GroupBy(line => line.Answer).SelectMany(lines => lines.Skip(1)))
            yield return $"{line.Place}: {line.Answer} is listed twice";
        foreach (var line in bank.Compounds.Where(line => line.First + line.Second != line.Answer))
            yield return $"{line.Place}: the halves don't make {line.Answer}";
        foreach (var line in bank.Pairs.Where(line => !line.Clue.Contains("{0}")))
            yield return $"{line.Place}: the clue doesn't refer to {line.From}";
        // The order within a pair matters: from A to B and from B to A are two entries, not a
        // repeat.
        foreach (var line in bank.Pairs.GroupBy(line => (line.From, line.To)).SelectMany(lines => lines.Skip(1)))
            yield return $"{line.Place}: {line.From} and {line.To} are listed twice";
        // ExceptBy yields a key once, so a topic spread over several lines is reported at its
        // first line.
        foreach (var line in bank.Topics.ExceptBy(bank.Keys.Select(key => key.Key), topic => topic.Key))
            yield return $"{line.Place}: no question asks for {line.Key}";
    }
}
