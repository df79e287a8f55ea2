/*
 * Makes a crossword by repeated random tries: Make draws a pattern, lets Filler put words in it,
 * then looks for clues and circles, and a step that fails leads on to the next try. When answers
 * were last used is kept in the entries of the Lexicon and in specialsOf, which Remember updates.
 * So the caller must hand over crosswords in order of time, published ones too, before asking for
 * the next, or answers come back too early. Seeds come from the order's id and the size alone,
 * which keeps the results repeatable.
 */
namespace Tovel.Content;

/// <summary>How long answers and clues stay away before they come back.</summary>
public sealed record Rests(int Clue, params int[] Words)
{
    /// <summary>Words of three letters are few and come back first, then those of four, and so on.</summary>
    public int Of(int length) => Words[Math.Min(length - 3, Words.Length - 1)];
}

/// <summary>Makes crosswords one after the other, each with an eye on those before it. The same bank always gives the same ones.</summary>
sealed class CrossMaker
{
    public const int CluesOfWord = 3;
    const int Tries = 20_000, TriesWithSpecials = 1500, TriesWithTopic = 1500, Kept = 60;

    readonly Rests rests;
    readonly Dictionary<int, Pattern[]> patterns = [];
    readonly Specials specialsOf;

    public CrossMaker(Bank bank, Rests rests)
    {
        this.rests = rests;
        var stock = new Stock(bank);
        Lexicon = new(stock, CluesOfWord);
        specialsOf = new(bank, stock, Lexicon);
    }

    Lexicon Lexicon { get; }

    public void Remember(CrossLine line, int time)
    {
        foreach (var answer in line.Answers)
        {
            if (Lexicon.Entries.TryGetValue(answer.Answer, out var entry)) entry.Use(answer.Clue, time);
            if (answer.From != null) specialsOf.Use(answer.From, answer.Answer, time);
        }
    }

    public CrossLine Make(CrossOrder order)
    {
        var (time, plan) = (order.Time, order.Plan);
        var random = new Random(order.Id);
        var clues = new ClueChooser(plan.Ranks, time, rests.Clue);
        ulong[][] free = [.. Enumerable.Range(0, Lexicon.OfLength.Length).Select(length => Lexicon.SetOf(length, IsFree))];
        HashSet<string> topic = [.. plan.Topic];
        Entry[] wished = [.. plan.Topic.Select(word => Lexicon.Entries[word]).Where(IsFree)];
        // With a topic, the crossword that has most of it; else the first one.
        CrossLine? best = null;
        // Starting at -1 lets a crossword without any topic word count too. With a topic, the
        // search goes on for 1500 tries even when it has one already.
        int most = -1, needed = topic.Count == 0 ? 0 : TriesWithTopic;
        for (int tried = 0; tried < Tries && (best == null || tried < needed); tried++)
        {
            var choice = PatternsOf(plan.Sizes[random.Next(plan.Sizes.Length)]);
            // The patterns that fill most easily come first, and are left alone in the end.
            var pattern = choice[random.Next(Math.Min(choice.Length, Math.Max(6, choice.Length - tried / 5)))];
            // The upper limit sinks to none: with 20 slots, up to 10 wishes at try 0, up to 5 at
            // try 750, and 0 from try 1500 on.
            int wishes = topic.Count == 0 ? 0 : random.Next(1 + pattern.Slots.Length / 2 * Math.Max(0, TriesWithTopic - tried) / TriesWithTopic);
            random.Shuffle(wished);
            // Later tries draw no specials, so an order whose specials never fit can still be
            // filled.
            var specials = tried < TriesWithSpecials ? specialsOf.Draw(plan, time, random) : new();
            if (!specials.Wanted.All(IsFree)) continue;
            var filler = new Filler(Lexicon, free, Rested, topic, pattern.Slots.Length * plan.RareAnswers / 100, random);
            if (filler.Fill(pattern, specials.Wanted, wished, wishes) is not { } words) continue;
            if (specials.CluesFor(words, clues) is not { } answers) continue;
            string[] rows = Rows(pattern, words);
            if (specials.Circled is { } circled
                && !Circles.Draw(rows, pattern.Slots[Array.IndexOf(words, specials.Wanted[0])], circled.Text, random)) continue;
            int ofTopic = words.Count(word => topic.Contains(word.Text));
            if (ofTopic > most) (best, most) = (new("", order.Name, rows, answers), ofTopic);
        }
        return best ?? throw new InvalidDataException($"error: The bank has no answers left for the crossword {order.Name}.");

        // The rest must be exceeded, not just reached: with 35 for four letters, a word used at
        // time 100 is free again at 136.
        bool IsFree(Entry word) => word.Word.Difficulty <= plan.Hardest
            && time - word.Used > rests.Of(word.Length) && clues.HasClueFor(word);

        // Gives at most 200, or 350 for a picture. Filler adds up to 599 by chance, so rest sways
        // the choice without settling it.
        int Rested(Entry word) => Math.Min(time - word.Used, 400) / 2 + (word.Word.IsPicture ? 150 : 0);
    }

    /// <summary>Those that were filled most often when half of the answers were away.</summary>
    Pattern[] PatternsOf(int size)
    {
        if (patterns.TryGetValue(size, out var known)) return known;
        var random = new Random(size);
        var found = new Patterns(size, Lexicon.Lengths, random).Find();
        ulong[][] half = [.. Enumerable.Range(0, Lexicon.OfLength.Length).Select(length => Lexicon.SetOf(length, _ => random.Next(2) == 0))];
        var filler = new Filler(Lexicon, half, _ => 0, [], 3, random);
        // Five trials thin out the patterns cheaply to at most 120, then forty rank the remaining
        // ones. At least a sixth must succeed: 1 of 5, or 7 of 40.
        foreach (int trials in new[] { 5, 40 })
        {
            int[] filled = [.. found.Select(pattern => Enumerable.Range(0, trials).Count(_ => filler.Fill(pattern, [], [], 0) != null))];
            found = [.. found.Index().Where(entry => filled[entry.Index] * 6 >= trials)
                .OrderByDescending(entry => filled[entry.Index]).Take(trials == 5 ? 2 * Kept : Kept).Select(entry => entry.Item)];
        }
        return patterns[size] = found;
    }

    static string[] Rows(Pattern pattern, Entry[] words)
    {
        char[][] rows = [.. pattern.Grid.Rows.Select(row => row.ToCharArray())];
        foreach (var (slot, word) in pattern.Slots.Zip(words))
        {
            // A crossing square is written twice, but with the same letter, as Filler lets only
            // matching words cross.
            foreach (var (square, letter) in slot.Squares.Zip(word.Text)) rows[square.Row][square.Col] = letter;
        }
        return [.. rows.Select(row => new string(row))];
    }
}
