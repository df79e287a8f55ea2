namespace Tovel.Content;

/// <summary>The place of a word in a grid, counted from 0, with the number that its first square shows.</summary>
public sealed record Slot(int Number, bool Across, int Row, int Col, int Length)
{
    public string Label => Number + (Across ? "a" : "d");

    public IEnumerable<(int Row, int Col)> Squares =>
        Enumerable.Range(0, Length).Select(step => Across ? (Row, Col + step) : (Row + step, Col));
}

/// <summary>A crossword as rows of text: a dot is a block, a small letter is circled.</summary>
public sealed class Grid
{
    public const char Block = '.';

    public readonly string[] Rows;

    /// <summary>By number, across before down.</summary>
    public readonly List<Slot> Slots = [];

    public Grid(string[] rows)
    {
        Rows = rows;
        int number = 0;
        for (int row = 0; row < Size; row++)
        {
            for (int col = 0; col < rows[row].Length; col++)
            {
                if (!IsLetter(row, col)) continue;
                int across = IsLetter(row, col - 1) ? 0 : Run(row, col, 0, 1);
                int down = IsLetter(row - 1, col) ? 0 : Run(row, col, 1, 0);
                if (across > 1 || down > 1) number++;
                if (across > 1) Slots.Add(new(number, true, row, col, across));
                if (down > 1) Slots.Add(new(number, false, row, col, down));
            }
        }
    }

    public int Size => Rows.Length;

    public IEnumerable<(int Row, int Col)> Letters =>
        from row in Enumerable.Range(0, Size) from col in Enumerable.Range(0, Rows[row].Length) where IsLetter(row, col) select (row, col);

    public bool IsLetter(int row, int col) =>
        (uint)row < (uint)Size && (uint)col < (uint)Rows[row].Length && Rows[row][col] != Block;

    public bool IsCircled((int Row, int Col) square) => char.IsAsciiLetterLower(Rows[square.Row][square.Col]);

    public string Word(Slot slot) => Text(slot.Squares);

    /// <summary>What the circled letters spell in reading order.</summary>
    public string CircledWord => Text(Letters.Where(IsCircled));

    string Text(IEnumerable<(int Row, int Col)> squares) =>
        string.Concat(squares.Select(square => char.ToUpperInvariant(Rows[square.Row][square.Col])));

    int Run(int row, int col, int down, int right)
    {
        int length = 0;
        while (IsLetter(row + length * down, col + length * right)) length++;
        return length;
    }
}
