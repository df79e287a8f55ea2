/*
 * Turns the crosswords listed in the bank into the bytes of their files. For each shelf, Files
 * matches the orders with the listed lines by name, and Build and QuestionOf take the clues from
 * the bank by reference, so the lists hold no clue text. Faults gather in a shared list while the
 * work goes on, and if there is even one, Files throws at the end and returns nothing.
 */
namespace Tovel.Content;

/// <summary>Builds the crosswords as their lists say, so that an edited clue changes in its place and nothing else moves.</summary>
public sealed class CrossBuilder(Bank bank)
{
    const int MostFaultsTold = 50;
    const int BeesOfVolume = 3, PoolOfVolume = 2;

    readonly Dictionary<string, AnswerLine> answers = bank.Answers.DistinctBy(line => line.Answer).ToDictionary(line => line.Answer);
    readonly Dictionary<string, PictureLine> pictures = bank.Pictures.DistinctBy(line => line.Answer).ToDictionary(line => line.Answer);
    readonly Dictionary<(string, string), PairLine> pairs =
        bank.Pairs.DistinctBy(line => (line.From, line.To)).ToDictionary(line => (line.From, line.To));

    /// <summary>
    /// Collected instead of thrown one by one, so that a single run can tell many of them.
    /// </summary>
    readonly List<string> faults = [];

    /// <summary>All of them, by the names of their files. What no longer fits the bank is told with its file and line.</summary>
    public List<(string Name, byte[] Bytes)> Files()
    {
        List<(string, byte[])> files = [];
        foreach (var shelf in CrossShelf.All)
        {
            var lines = bank.ReadCrosswords(shelf.Name).ToDictionary(line => line.Name);
            foreach (var order in shelf.Orders(bank))
            {
                // Remove also takes the line out, so what remains after the loop is what no order
                // asked for.
                if (lines.Remove(order.Name, out var line)) files.Add((order.File, Build(line, order).ToBytes()));
                else faults.Add($"{bank.CrosswordFolder}: error: The {shelf.Name} have no crossword {order.Name}.");
            }
            faults.AddRange(lines.Values.Select(line => $"{line.Place}: error: Nobody asks for a crossword {line.Name}."));
        }
        return faults.Count == 0 ? files : throw new InvalidDataException(string.Join('\n', faults.Take(MostFaultsTold)));
    }

    CrossLevel Build(CrossLine line, CrossOrder order)
    {
        int id = order.Id;
        var grid = new Grid(line.Rows);
        // The order matters as well as the words, since QuestionOf finds an answer's slot by its
        // index.
        if (!grid.Slots.Select(grid.Word).SequenceEqual(line.Answers.Select(answer => answer.Answer)))
        {
            faults.Add($"{line.Place}: error: The answers are not those of the grid: {string.Join(' ', grid.Slots.Select(grid.Word))}.");
            // Only lets the run go on to find more faults; the fault just noted keeps this empty
            // level from being returned.
            return new(id, grid.Size, grid.Size, []);
        }
        // Without circles, CircleCells stays null and ToBytes leaves it out of the file.
        var circles = grid.Letters.Where(grid.IsCircled).Select(square => new CrossSquare(square.Row, square.Col)).ToArray();
        return new(id, grid.Size, grid.Size, [.. line.Answers.Select((answer, index) => QuestionOf(line, order, grid, answer, index))])
        {
            Theme = order.Theme ?? "COMMON",
            BeeCount = BeesOfVolume,
            ProbabilityID = PoolOfVolume,
            CircleCells = circles.Length == 0 ? null : new() { [CrossLevel.Circles] = circles },
        };
    }

    CrossQuestion QuestionOf(CrossLine line, CrossOrder order, Grid grid, ListedAnswer answer, int index)
    {
        var slot = grid.Slots[index];
        var known = answers.GetValueOrDefault(answer.Answer);
        // Clue number 0 without a From stands for the picture's clue.
        var picture = answer is { From: null, Clue: 0 } ? pictures.GetValueOrDefault(answer.Answer) : null;
        // Clue numbers count from 1, so 2 takes Clues[1]. If number 0 finds no picture, the index
        // is -1, which gives null and so a fault below.
        string? clue = answer.From != null
            ? pairs.GetValueOrDefault((answer.From, answer.Answer))?.Clue
            : picture?.Clue ?? known?.Clues.ElementAtOrDefault(answer.Clue - 1);
        // The word referred to may stand in a slot or be spelled by the circles. In the second
        // case this stays null and the reference goes to the circles.
        var from = grid.Slots.Find(other => grid.Word(other) == answer.From);
        if (clue == null || (answer.From != null && from == null && grid.CircledWord != answer.From))
            faults.Add($"{line.Place}: error: The bank no longer has the clue {answer}.");

        int difficulty = known?.Difficulty ?? 2;
        string reference = from == null ? "the circled word" : $"{from.Number} {(from.Across ? "across" : "down")}";
        // Half the letters, rounded up, may fly: 4 of 7, or 3 of 6.
        return new(index + 1, WithReference(clue ?? "", reference), answer.Answer, known?.Category ?? 0, (slot.Length + 1) / 2, difficulty,
            slot.Number, slot.Across, slot.Row, slot.Col)
        {
            SpriteName = picture?.Picture,
            VideoName = order.HasFilms && picture != null ? bank.FilmOf(picture.Picture) : null,
            RelatedQues = from?.Label,
            RelatedCircleTag = answer.From != null && from == null ? CrossLevel.Circles : null,
        };
    }

    /// <summary>
    /// Puts the reference in place of {0}, with a capital where a sentence begins. With "the
    /// circled word", "Like {0}. {0} too" becomes "Like the circled word. The circled word too".
    /// </summary>
    static string WithReference(string clue, string reference)
    {
        string opening = char.ToUpperInvariant(reference[0]) + reference[1..];
        if (clue.StartsWith("{0}")) clue = opening + clue[3..];
        // Must come before the last Replace, which would fill these places without a capital.
        foreach (string sentenceEnd in new[] { ". ", "! ", "? " }) clue = clue.Replace(sentenceEnd + "{0}", sentenceEnd + opening);
        return clue.Replace("{0}", reference);
    }
}
