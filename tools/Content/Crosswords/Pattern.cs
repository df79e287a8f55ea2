/*
 * Turns rows of text into a grid whose words know where they cross, which Filler needs to narrow
 * down the neighboring places. The constructor checks nothing: FaultOf judges a Grid, and Patterns
 * calls it before it keeps a pattern. Patterns also steers its walk by the limits set here, so
 * changing one moves both the search and the verdict.
 */
namespace Tovel.Content;

/// <summary>An empty grid, and where its words cross.</summary>
sealed class Pattern
{
    /// <summary>A word's letter <paramref name="At"/> is the letter <paramref name="OtherAt"/> of the word <paramref name="Other"/>.</summary>
    public sealed record Crossing(int At, int Other, int OtherAt);

    public const int MostShortWords = 7;
    public const double FewestCrossed = 0.73;

    public readonly Grid Grid;
    public readonly Slot[] Slots;
    /// <summary>
    /// Has the same index as Slots, and a crossing is listed from both sides: if the third letter
    /// of slot 0 is the first of slot 1, Crossings[0] holds (2, 1, 0) and Crossings[1] holds (0, 0,
    /// 2).
    /// </summary>
    public readonly Crossing[][] Crossings;

    public Pattern(string[] rows)
    {
        Grid = new(rows);
        Slots = [.. Grid.Slots];
        var letters = from slot in Slots.Index()
                      from square in slot.Item.Squares.Index()
                      select (Square: square.Item, Slot: slot.Index, At: square.Index);
        var bySquare = letters.ToLookup(letter => letter.Square);
        var crossings = from letter in letters
                        from other in bySquare[letter.Square]
                        where other.Slot != letter.Slot
                        select (letter.Slot, Crossing: new Crossing(letter.At, other.Slot, other.At));
        var bySlot = crossings.ToLookup(entry => entry.Slot, entry => entry.Crossing);
        Crossings = [.. Enumerable.Range(0, Slots.Length).Select(slot => bySlot[slot].ToArray())];
    }

    /// <summary>What is wrong with the shape of a grid, if anything.</summary>
    public static string? FaultOf(Grid grid)
    {
        int size = grid.Size;
        if (grid.Rows.Any(row => row.Length != size)) return "is no square";
        var letters = grid.Letters.ToList();
        var words = letters.ToDictionary(square => square, _ => 0);
        // Leaves each letter with the number of words it stands in: 0, 1 or 2.
        foreach (var square in grid.Slots.SelectMany(slot => slot.Squares)) words[square]++;

        if (letters.Exists(square => !grid.IsLetter(size - 1 - square.Row, size - 1 - square.Col))) return "is not symmetrical";
        if (grid.Slots.Exists(slot => slot.Length is < 3 or > 10)) return "has words that are not 3 to 10 letters";
        if (grid.Slots.Count(slot => slot.Length == 3) > MostShortWords) return $"has more than {MostShortWords} words of three letters";
        if (words.ContainsValue(0)) return "has a letter in no word";
        // Looking down and right is enough, since a pair is met from its upper or left square.
        // Blocks and squares outside count as 0.
        if (letters.Exists(square => words[square] == 1 && (IsSingle(square.Row + 1, square.Col) || IsSingle(square.Row, square.Col + 1))))
            return "has two letters side by side that no other word crosses";

        bool IsSingle(int row, int col) => words.GetValueOrDefault((row, col)) == 1;
        double blocks = 1 - (double)letters.Count / (size * size), crossed = (double)words.Values.Count(count => count == 2) / letters.Count;
        if (blocks > MostBlocks(size)) return $"has {blocks:P0} blocks";
        if (crossed < FewestCrossed) return $"has only {crossed:P0} of its letters in two words";
        // IsWhole starts from the first letter; a grid of nothing but blocks has already failed
        // the limit on blocks.
        return IsWhole(letters) ? null : "falls apart";
    }

    public static double MostBlocks(int size) => size <= 7 ? 0.25 : 0.23;

    static bool IsWhole(List<(int Row, int Col)> letters)
    {
        HashSet<(int Row, int Col)> left = [.. letters];
        var next = new Stack<(int Row, int Col)>([letters[0]]);
        while (next.TryPop(out var square))
        {
            // Blocks, squares outside and those visited before are not in the set, so the spread
            // stops at them and the loop ends.
            if (!left.Remove(square)) continue;
            foreach (var (down, right) in new[] { (0, 1), (1, 0), (0, -1), (-1, 0) }) next.Push((square.Row + down, square.Col + right));
        }
        return left.Count == 0;
    }
}
