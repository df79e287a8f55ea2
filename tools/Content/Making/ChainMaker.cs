/*
 * Builds chain levels from a net whose nodes are words and whose steps are changed letters,
 * anagrams, shared halves of compounds and links. The constructor lays the net once; Make then
 * takes random walks through it, scores them, and keeps the best one that WithClues can turn into
 * a draft. The counts of used steps and the turn of the styles last from one call to the next, and
 * the random source is the stock's own, so the order of calls changes the results.
 */
namespace Tovel.Content;

/// <summary>Makes chains by walking at random through the net of all steps between words, and keeping the best walk.</summary>
sealed class ChainMaker
{
    const int Walks = 400;
    const int MostUsesOfAStep = 3;

    /// <summary>
    /// Each way is one bit, so a style is a set of ways and Walk can test a step with a single
    /// &amp;.
    /// </summary>
    [Flags]
    enum Way
    {
        Amend = 1,
        Anagram = 2,
        Morph = 4,
        Relational = 8,
        Letters = Amend | Anagram,
        Any = Letters | Morph | Relational,
    }

    /// <summary><paramref name="Place"/> is where a letter changes, or the half that stays; two steps running never share it.</summary>
    sealed record Step(Word From, Word To, Way Way, string? Place = null, Link? Link = null);

    /// <summary>
    /// Taken in turn, one for each call of Make; an entry that stands twice gets twice the share.
    /// </summary>
    static readonly Way[] Styles = [Way.Letters, Way.Any, Way.Morph, Way.Letters, Way.Any];

    readonly Random random;
    readonly Dictionary<Word, List<Step>> steps = [];
    readonly Dictionary<(Word, Word), int> uses = [];
    int chains;

    public ChainMaker(Bank bank, Stock stock)
    {
        random = stock.Random;
        var words = stock.Words.FindAll(word => word.Clues.Count > 0);
        var byText = words.ToDictionary(word => word.Text);

        // One entry for each letter left out: CAT gives AT at 0, CT at 1 and CA at 2. COT also
        // gives CT at 1, so the two are one changed letter apart.
        var gaps = words.SelectMany(word => word.Text.Select((_, at) => (word, at, Left: word.Text.Remove(at, 1)))).ToList();
        foreach (var group in gaps.GroupBy(gap => (gap.Left, gap.at), gap => gap.word)) Join([.. group], Way.Amend, $"{group.Key.at}");
        // A double letter leaves the same rest twice, as BALL does with BAL; DistinctBy keeps that
        // step from being added twice.
        foreach (var (word, _, left) in gaps.DistinctBy(gap => (gap.word, gap.Left)))
        {
            if (byText.TryGetValue(left, out var shorter) && !OnlyAddsAnEnding(left, word.Text))
                Join([word, shorter], Way.Amend, $"{left.AsSpan().CommonPrefixLength(word.Text)}");
        }
        // All anagram steps share one place, so MayFollow never lets two of them run together.
        foreach (var group in words.GroupBy(word => string.Concat(word.Text.Order()))) Join([.. group], Way.Anagram, "order");

        var halves = bank.Compounds.SelectMany(line => new[] { (Half: line.First, line.Answer), (Half: line.Second, line.Answer) });
        // The indexer throws if a compound isn't among the words with clues. The half is the
        // place, so the next compound step has to turn on another half.
        foreach (var group in halves.GroupBy(entry => entry.Half, entry => byText[entry.Answer])) Join([.. group], Way.Morph, group.Key);
        // A link is added in its own direction only, unlike Join. It has no place, and as two
        // missing places are equal, two links can't run together either.
        foreach (var link in stock.Links) Add(new(link.From, link.To, Way.Relational, Link: link));
    }

    public Draft? Make(int number, int rows)
    {
        var style = Styles[chains++ % Styles.Length];
        var starts = steps.Keys
            .Where(word => word.IsPicture && word.Difficulty < 3 && word.IsFree(number) && steps[word].Exists(step => style.HasFlag(step.Way)))
            .ToList();
        (Draft? Draft, List<Step> Steps, int Score) best = (null, [], int.MinValue);
        // Up to 8000 walks while there is no draft, but 400 in all once there is one: a draft
        // found at walk 5000 ends the search at once.
        for (int walks = 0; starts.Count > 0 && walks < (best.Draft == null ? 20 * Walks : Walks); walks++)
        {
            if (Walk(starts[random.Next(starts.Count)], style, number, rows) is not { } walk) continue;
            int score = Score(walk, number);
            // Clues are sought only for a walk that beats the best, and a walk without fitting
            // clues doesn't raise the bar.
            if (score > best.Score && WithClues(walk, number) is { } draft) best = (draft, walk, score);
        }
        // Counted in both directions, since a step back is the same step to a player. Without a
        // draft the list is empty and nothing is counted.
        foreach (var step in best.Steps) uses[(step.From, step.To)] = uses[(step.To, step.From)] = UsesOf(step) + 1;
        return best.Draft;
    }

    /// <summary>
    /// Catches pairs such as LEAF and LEAFY or BAKE and BAKED, which are hardly a step.
    /// </summary>
    static bool OnlyAddsAnEnding(string shorter, string longer) =>
        longer.StartsWith(shorter, StringComparison.Ordinal) && (longer[^1] is 'S' or 'Y' || longer[^2..] is "ED" or "ER");

    void Join(Word[] group, Way way, string place)
    {
        foreach (var from in group)
        {
            foreach (var to in group.Where(to => to != from)) Add(new(from, to, way, place));
        }
    }

    void Add(Step step)
    {
        if (!steps.TryGetValue(step.From, out var list)) steps[step.From] = list = [];
        list.Add(step);
    }

    int UsesOf(Step step) => uses.GetValueOrDefault((step.From, step.To));

    List<Step>? Walk(Word start, Way style, int number, int rows)
    {
        List<Step> walk = [];
        for (var word = start; walk.Count < rows - 1; word = walk[^1].To)
        {
            if (!steps.TryGetValue(word, out var ways)) return null;
            Step? chosen = null;
            int weights = 0;
            foreach (var step in ways)
            {
                if ((style & step.Way) == 0 || !MayFollow(walk, step, number)) continue;
                // Changes of one letter are so many that the other steps need a hand.
                int weight = (step.Way == Way.Amend ? 1 : step.Way == Way.Morph ? 2 : 5) * (step.To.IsPicture ? 3 : 1);
                // The sum must include this weight before the draw below, which chooses in one
                // pass: after weights 1 and 5, the second step replaces the first in 5 of 6 cases.
                weights += weight;
                if (random.Next(weights) < weight) chosen = step;
            }
            if (chosen == null) return null;
            walk.Add(chosen);
        }
        // The start is a picture word, hence the 1 in the count. Six rows need (18 + 3) / 4 = 5
        // picture words up to level 200, and 3 after it.
        bool sound = walk[^1].To.IsPicture && walk.Count(step => step.To.Difficulty == 3) <= 1
            && 1 + walk.Count(step => step.To.IsPicture) >= Draft.PicturesNeeded(number, rows);
        return sound ? walk : null;
    }

    bool MayFollow(List<Step> walk, Step step, int number)
    {
        if (!step.To.IsFree(number) || step.To.Text.Length > Draft.LongestAnswer(number)) return false;
        if (walk.Count > 0 && walk[^1].Way == step.Way && walk[^1].Place == step.Place) return false;
        if (step.Link is { } link && !(link.Clue.IsFree(number) && link.IsFairAt(number))) return false;
        // Bars the words already left, the start included, so a chain can't turn back.
        foreach (var earlier in walk)
        {
            if (earlier.From == step.To) return false;
        }
        return UsesOf(step) < MostUsesOfAStep;
    }

    int Score(List<Step> walk, int number)
    {
        int score = 0;
        for (int i = 0; i < walk.Count; i++)
        {
            var (_, word, way, _, _) = walk[i];
            if (i > 0 && way != walk[i - 1].Way) score += 3;
            if (way is Way.Anagram or Way.Relational) score += 3;
            if (word.IsPicture) score += 1;
            // Rest earns up to 4 points: a word last used 1200 levels ago gives 1200 / 500 = 2.
            // Earlier uses of the step cost 5 each, and difficulty weighs three times as much up
            // to level 200.
            score += Math.Min(number - word.LastLevel, 2000) / 500 - 5 * UsesOf(walk[i]) - (number <= 200 ? 3 : 1) * word.Difficulty;
        }
        return score + 4 * walk.DistinctBy(step => step.Way).Count();
    }

    static Draft? WithClues(List<Step> walk, int number)
    {
        var draft = new Draft(number, Kind.Chain, walk.Count + 1);
        if (!draft.TryAdd(walk[0].From, walk[0].Link == null ? Role.Middle : Role.Anchor)) return null;
        for (int i = 0; i < walk.Count; i++)
        {
            var step = walk[i];
            // The clue of a link refers to the word before it, so that word is added as an anchor.
            var role = i + 1 < walk.Count && walk[i + 1].Way == Way.Relational ? Role.Anchor : Role.Middle;
            string keyword = step.Way.ToString();
            // A linked step brings the link's clue and its source; for others the draft chooses
            // among the word's own clues. The keyword is the name of the Way member, so renaming a
            // member changes the rows.
            bool added = step.Link == null ? draft.TryAdd(step.To, role, keyword) : draft.TryAdd(new(step.To, step.Link.Clue, step.From, keyword));
            if (!added) return null;
        }
        return draft;
    }
}
