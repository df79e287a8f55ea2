using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tovel.Content;

/// <summary>A clue as a crossword's file holds it. What is left out is empty.</summary>
public sealed record CrossQuestion(
    [property: JsonPropertyName("id")] int Id,
    [property: JsonPropertyName("question")] string Text,
    [property: JsonPropertyName("answer")] string Answer,
    [property: JsonPropertyName("category")] int Category,
    [property: JsonPropertyName("maxHt")] int MostFlyingLetters,
    [property: JsonPropertyName("posMode")] int Priority,
    int Number,
    bool Horizontal,
    int Row,
    int Col)
{
    public string? SpriteName { get; init; }
    public string? VideoName { get; init; }
    public string? RelatedQues { get; init; }
    public string? RelatedCircleTag { get; init; }

    [JsonIgnore] public string Label => Number + (Horizontal ? "a" : "d");

    [JsonIgnore] public IEnumerable<(int Row, int Col)> Squares => new Slot(Number, Horizontal, Row, Col, Answer.Length).Squares;
}

/// <summary>A square as a crossword's file names it.</summary>
public sealed record CrossSquare([property: JsonPropertyName("row")] int Row, [property: JsonPropertyName("col")] int Col);

/// <summary>A crossword as its file holds it.</summary>
public sealed record CrossLevel(int ID, int SizeRow, int SizeCol, List<CrossQuestion> Questions)
{
    /// <summary>The tag of the one group of circles that a crossword may have.</summary>
    public const string Circles = "A";

    static readonly JsonSerializerOptions Format = new(Level.Format) { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault };

    public string? Theme { get; init; }
    public Dictionary<string, CrossSquare[]>? CircleCells { get; init; }
    public int BeeCount { get; init; }
    public int ProbabilityID { get; init; }

    /// <summary>The file of a day like 2026-12-26, of a volume's level like 3.7, of the line's like line.7, or of an event's; null for other names.</summary>
    public static string? FileName(string name) => name.Split('.', '-') switch
    {
        [var year, var month, var day] => $"Daily/{year}{month}{day}.txt",
        ["line", var level] => $"CrossLevel_{level}.txt",
        [var volume, var level] when name.Contains('.') => $"Elite_{volume}_{level}.txt",
        [{ Length: 6 }] => $"SummerLevel_{name}.txt",
        _ => null,
    };

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(this, Format);

    /// <summary>The grid, its answers and their clues; circled letters are small.</summary>
    public string ToText()
    {
        var rows = Enumerable.Range(0, SizeRow).Select(_ => Enumerable.Repeat(Grid.Block, SizeCol).ToArray()).ToArray();
        foreach (var question in Questions)
        {
            foreach (var (square, letter) in question.Squares.Zip(question.Answer)) rows[square.Row][square.Col] = letter;
        }
        foreach (var square in CircleCells?.Values.SelectMany(squares => squares) ?? [])
            rows[square.Row][square.Col] = char.ToLowerInvariant(rows[square.Row][square.Col]);

        var text = new StringBuilder($"Crossword {ID}, {SizeRow} x {SizeCol}\n");
        foreach (char[] row in rows) text.Append($"    {string.Join(' ', row)}\n");
        foreach (bool across in new[] { true, false })
        {
            text.Append(across ? "  Across\n" : "  Down\n");
            foreach (var question in Questions.Where(question => question.Horizontal == across))
            {
                string picture = question.SpriteName == null ? "" : $" [{question.SpriteName}]";
                text.Append($"{question.Number,4} {question.Answer,-11}{question.Text}{picture}\n");
            }
        }
        return text.ToString();
    }

    public static CrossLevel Read(byte[] bytes) => JsonSerializer.Deserialize<CrossLevel>(bytes, Format)!;
}
