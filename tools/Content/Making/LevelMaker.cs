/*
 * Settles the kind, answers and clues of the levels on the main line, and returns them as lines of
 * a list. Make first replays the levels written by hand, so that their words count as used, then
 * has Next add the others in number order. Next picks a kind, DraftOf passes it to RowMaker,
 * TopicMaker or ChainMaker, and the words used are marked in the shared Stock. A level so depends
 * on those before it and on Stock's dice: one extra roll changes what follows.
 */
namespace Tovel.Content;

/// <summary>Makes the list of the whole main line, level after level. The same bank always gives the same list.</summary>
public sealed class LevelMaker
{
    /// <summary>Each kind's share in a hundred levels, and how many levels apart two of that kind stand at least.</summary>
    static readonly Dictionary<Kind, (int Share, int Distance)> Mix = new()
    {
        [Kind.Plain] = (50, 1),
        [Kind.Vertical] = (18, 2),
        [Kind.Linked] = (8, 4),
        [Kind.GuessTheKey] = (7, 5),
        [Kind.Chain] = (9, 4),
        [Kind.Themed] = (8, 5),
    };

    readonly Bank bank;
    readonly Stock stock;
    readonly RowMaker rows;
    readonly TopicMaker topics;
    readonly ChainMaker chains;
    /// <summary>
    /// Kinds still to be dealt, in shuffled order. One that is passed over keeps its place and is
    /// tried first next time.
    /// </summary>
    readonly List<Kind> bag = [];
    /// <summary>
    /// The kind of each level so far; its count is also the number of the latest level, so Remember
    /// adds the kind before it marks the words.
    /// </summary>
    readonly List<Kind> kinds = [];

    public LevelMaker(Bank bank)
    {
        this.bank = bank;
        stock = new(bank);
        rows = new(stock);
        topics = new(stock);
        chains = new(bank, stock);
    }

    public List<LevelLine> Make()
    {
        foreach (var level in bank.FirstLevels) Remember(level);
        int count = bank.Worlds.Sum(world => world.Chapters) * Journey.LevelsInChapter;
        return [.. Enumerable.Range(kinds.Count + 1, count - kinds.Count).Select(Next)];
    }

    void Remember(HandMadeLevel level)
    {
        kinds.Add(level.Mode);
        foreach (var question in level.Questions)
        {
            var word = stock.WordOf(question.Answer);
            word.WasHidden |= question.IsHidden;
            stock.Use(word, stock.ClueOf(question.ClueInBank), kinds.Count);
        }
    }

    LevelLine Next(int number)
    {
        bool hard = Growth.IsHard(number);
        if (bag.Count < 20)
        {
            Kind[] hundred = [.. Mix.SelectMany(kind => Enumerable.Repeat(kind.Key, kind.Value.Share))];
            stock.Random.Shuffle(hundred);
            bag.AddRange(hundred);
        }
        // Topics and chains help the player along, so they fall between the hard levels.
        var draft = bag.Append(Kind.Plain).Distinct()
            .Where(kind => !hard || kind is Kind.Plain or Kind.Vertical or Kind.Linked)
            .Where(kind => !kinds.TakeLast(Mix[kind].Distance - 1).Contains(kind))
            .Select(kind => DraftOf(kind, number, hard))
            .FirstOrDefault(made => made != null) ?? throw new InvalidDataException($"error: The bank has no answers left for level {number}.");
        // Does nothing when the draft is the spare Plain and the bag holds none.
        bag.Remove(draft.Kind);
        kinds.Add(draft.Kind);
        foreach (var row in draft.Rows) stock.Use(row.Word, row.Clue, number);
        return new("", number, draft.Kind, draft.Detail, [.. draft.Rows.Select(Listed)]);
    }

    Draft? DraftOf(Kind kind, int number, bool hard)
    {
        int[] choice = number switch
        {
            <= 200 => [5, 5, 6, 6, 7],
            <= 1000 => [5, 6, 6, 7, 7, 8, 6],
            _ => [5, 6, 6, 7, 7, 8],
        };
        int count = Math.Max(choice[stock.Random.Next(choice.Length)], Growth.FewestRows(number));
        // From level 1001 on, about one roll in 14 is tall: 9 to 12 rows if plain, 9 or 10 if
        // vertical.
        bool tall = number > 1000 && stock.Random.Next(14) == 0;
        return kind switch
        {
            Kind.Plain => rows.Plain(number, tall ? stock.Random.Next(9, 13) : count, hard),
            Kind.Vertical => rows.Vertical(number, tall ? stock.Random.Next(9, 11) : count, hard),
            Kind.Linked => rows.Linked(number, Math.Max(count, hard ? 4 + Growth.RareAnswers(number, count).Least : 5), hard),
            Kind.Chain => chains.Make(number, Math.Min(count, 7)),
            _ => topics.Make(number, kind, Math.Max(count, 6)),
        };
    }

    static ListedAnswer Listed(Row row)
    {
        var (word, clue, from, step) = row;
        int own = word.Clues.IndexOf(clue);
        // The second clue is written as 2 for a listed word and as 5 for another; 0 marks a clue
        // from a link or from outside the word's own.
        return new(word.Text, from != null || own < 0 ? 0 : own + (word.IsListed ? 1 : 4), from?.Text, step);
    }
}
