/*
 * Reads drawn tile levels from text and turns them into the game's level data or back into the
 * same text. ReadAll takes the lines in the order of TileLine.All and each file from top to
 * bottom, and stops with an exception at the first level that is badly written. A level is not
 * changed in place: With makes a copy with other letters, which ToData and ToString can then write
 * out. TileLine names the source file and the length of each line.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Tovel.Game;

namespace Tovel.Content;

/// <summary>
/// A tile level as it was drawn. Its floors are rows of letters, the lowest floor first: A is picture 1, T is picture 20, and # a tile that
/// has no picture yet.
/// </summary>
public sealed partial record TileLevel(string File, int Row, TileLine Line, int Number, string Name, string[][] Floors)
{
    public const int Rows = TileGameDefine.Rows, Columns = TileGameDefine.PlayedColumns, Pictures = 20;
    public const char Nothing = '.', Undealt = '#';

    public string Place => $"{File}({Row})";

    /// <summary>Every fifth level but one is a hard one; the fifth has a chest.</summary>
    public bool IsHard => Number > 5 && Number % 5 == 4;

    /// <summary>
    /// Level 7 of the journey becomes TileLevel_7.txt.
    /// </summary>
    public string FileName => $"{Line.Prefix}_{Number}.txt";

    /// <summary>
    /// Lowest floor first, then row by row. With fills the tiles in this same order, so the two
    /// must change together.
    /// </summary>
    public IEnumerable<char> Letters => Floors.SelectMany(floor => floor).SelectMany(row => row).Where(letter => letter != Nothing);

    public bool IsDealt => !Letters.Contains(Undealt);

    /// <summary>The same drawing with other letters, given in reading order from the lowest floor up.</summary>
    public TileLevel With(IEnumerable<char> letters)
    {
        // One enumerator runs through all floors, and a dot takes no letter from it. When the
        // letters run out, the remaining tiles keep their own. The arrays are built before the
        // enumerator is disposed of.
        using var next = letters.GetEnumerator();
        return this with { Floors = [.. Floors.Select(floor => floor.Select(row => string.Concat(row.Select(Change))).ToArray())] };

        char Change(char letter) => letter != Nothing && next.MoveNext() ? next.Current : letter;
    }

    public TileGameLevelData ToData() => new()
    {
        Layers = [.. Floors.Select(floor => new TileGameLevelLayerData { cells = [.. floor.Select(ToCells)] })],
    };

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(ToData(), new JsonSerializerOptions { IncludeFields = true });

    /// <summary>
    /// Writes the form that Read accepts: the head and then one text line for each row, with the
    /// floors side by side. TileDealer copies these lines over the old ones, so their number must
    /// stay 1 + Rows.
    /// </summary>
    public override string ToString() => $"= {Number} | {Name}\n" +
        string.Concat(Enumerable.Range(0, Rows).Select(row => string.Join("  ", Floors.Select(floor => floor[row])) + "\n"));

    static List<int> ToCells(string row)
    {
        // Cells without a tile stay at -1. A becomes PictureOffset + 1 and C becomes PictureOffset
        // + 3, but # would fall below the pictures, so a drawing needs letters before it is
        // converted.
        int[] cells = [.. Enumerable.Repeat(-1, TileGameDefine.Columns)];
        foreach (var (column, letter) in row.Index())
        {
            if (letter != Nothing) cells[TileGameDefine.FirstColumn + column] = TileGameLevelData.PictureOffset + 1 + letter - 'A';
        }
        return [.. cells];
    }

    public static List<TileLevel> ReadAll(string assets) => [.. TileLine.All.SelectMany(line => Read(line, line.Source(assets)))];

    static List<TileLevel> Read(TileLine line, string file)
    {
        List<TileLevel> levels = [];
        string[] lines = System.IO.File.ReadAllLines(file);
        for (int at = 0; at < lines.Length; at++)
        {
            // Blank lines and remarks may stand between levels, but not among the rows of one.
            if (lines[at].Trim() == "" || lines[at].StartsWith("//")) continue;
            var head = Head().Match(lines[at]);
            string[][] rows = [.. lines.Skip(at + 1).Take(Rows).Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
            if (!head.Success || rows.Length < Rows || rows.Any(row => row.Length != rows[0].Length) ||
                !rows.SelectMany(row => row).All(part => Part().IsMatch(part)))
            {
                throw new InvalidDataException(
                    $"{file}({at + 1}): error: A level is \"= 7 | Name\" and {Rows} rows, with {Columns} letters or dots for each floor.");
            }
            // Turns the table around: the text has the floors side by side in each row, while
            // Floors has the rows of each floor together.
            levels.Add(new(file, at + 1, line, int.Parse(head.Groups[1].Value), head.Groups[2].Value,
                [.. rows[0].Select((_, floor) => rows.Select(row => row[floor]).ToArray())]));
            // Together with the step of the loop this leads to the line after the last row.
            at += Rows;
        }
        return levels;
    }

    [GeneratedRegex(@"^= *(\d+) *\| *(.*\S)")]
    private static partial Regex Head();

    /// <summary>
    /// The nine and the T are written out, so they must follow Columns and Pictures when those
    /// change.
    /// </summary>
    [GeneratedRegex("^[A-T.#]{9}$")]
    private static partial Regex Part();
}

/// <summary>A line of tile levels: the journey, or that of the events.</summary>
public sealed record TileLine(string Name, string Prefix, int Length)
{
    /// <summary>
    /// The length does more than count: TileCurve spreads its aims over it, TileDealer seeds its
    /// random numbers with it, and TileRules demands just as many levels.
    /// </summary>
    public static readonly TileLine[] All = [new("journey", "TileLevel", 60), new("event", "ActivityTileLevel", 30)];

    public string Source(string assets) => Path.Combine(assets, "words/tiles", Name + ".tiles");
}
