namespace Tovel.Content;

/// <summary>Makes the whole main line, level after level. The same bank always gives the same levels.</summary>
public sealed class LevelMaker
{
    const int FirstId = 100_000;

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
    readonly List<Kind> bag = [];
    readonly List<Level> levels = [];

    public LevelMaker(Bank bank)
    {
        this.bank = bank;
        stock = new(bank);
        rows = new(stock);
        topics = new(stock);
        chains = new(bank, stock);
    }

    public List<Level> Make(int count)
    {
        foreach (var level in bank.FirstLevels) AddHandMade(level);
        while (levels.Count < count) AddNext(levels.Count + 1);
        return levels;
    }

    void AddHandMade(HandMadeLevel level)
    {
        foreach (var question in level.Questions)
        {
            var word = stock.WordOf(question.Answer);
            word.WasHidden |= question.IsHidden;
            stock.Use(word, stock.ClueOf(question.ClueInBank), levels.Count + 1);
        }
        Add(level.Mode, level.Theme, level.Hard, level.Questions);
    }

    void AddNext(int number)
    {
        bool hard = number % 3 == 0;
        if (bag.Count < 20)
        {
            Kind[] hundred = [.. Mix.SelectMany(kind => Enumerable.Repeat(kind.Key, kind.Value.Share))];
            stock.Random.Shuffle(hundred);
            bag.AddRange(hundred);
        }
        // Topics and chains help the player along, so they fall between the hard levels.
        var draft = bag.Append(Kind.Plain).Distinct()
            .Where(kind => !hard || kind is Kind.Plain or Kind.Vertical or Kind.Linked)
            .Where(kind => levels.TakeLast(Mix[kind].Distance - 1).All(level => level.Mode != kind))
            .Select(kind => DraftOf(kind, number, hard))
            .FirstOrDefault(made => made != null) ?? throw new InvalidDataException($"error: The bank has no answers left for level {number}.");
        bag.Remove(draft.Kind);

        foreach (var row in draft.Rows) stock.Use(row.Word, row.Clue, number);
        Add(draft.Kind, draft.Title?.Text ?? "", hard, draft.Rows.Select((row, index) => QuestionOf(draft, row, index + 1)));
    }

    Draft? DraftOf(Kind kind, int number, bool hard)
    {
        int[] choice = number switch
        {
            <= 200 => [5, 5, 6, 6, 7],
            <= 1000 => [5, 6, 6, 7, 7, 8, 6],
            _ => [5, 6, 6, 7, 7, 8],
        };
        int count = choice[stock.Random.Next(choice.Length)];
        bool tall = number > 1000 && stock.Random.Next(14) == 0;
        return kind switch
        {
            Kind.Plain => rows.Plain(number, tall ? stock.Random.Next(9, 13) : count, hard),
            Kind.Vertical => rows.Vertical(number, tall ? stock.Random.Next(9, 11) : count, hard),
            Kind.Linked => rows.Linked(number, Math.Max(count, hard ? 6 : 5), hard),
            Kind.Chain => chains.Make(number, Math.Min(count, 7)),
            _ => topics.Make(number, kind, Math.Max(count, 6)),
        };
    }

    static Question QuestionOf(Draft draft, Row row, int id)
    {
        int from = draft.Rows.FindIndex(other => other.Word == row.From) + 1;
        string text = row.Clue.Text;
        foreach (string sentenceEnd in new[] { ". ", "! ", "? " }) text = text.Replace(sentenceEnd + "{0}", $"{sentenceEnd}Answer {from}");
        text = text.Replace("{0}", $"{(text.StartsWith("{0}") ? "Answer" : "answer")} {from}");
        return new(id, row.Step == null ? text : $"[{row.Step}] {text}", row.Word.Text)
        {
            LinkIDs = from > 0 ? [from] : [],
            VPos = draft.Column > 0 && id == draft.Rows.Count ? [1, draft.Column] : [0, 0],
        };
    }

    void Add(Kind kind, string theme, bool hard, IEnumerable<Question> questions)
    {
        var all = questions.Select(question => question with { Category = stock.WordOf(question.Answer).Category, MostFlyingLetters = -1 }).ToList();
        int seconds = all.Where(row => !row.IsHidden).Sum(row => row.Answer.Length + 6 * stock.WordOf(row.Answer).Difficulty);
        int number = levels.Count + 1;
        levels.Add(new(FirstId + number, 1, kind, theme, new(seconds), all) { Number = number, Hard = hard });
    }
}
