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
    public string? RelatedQues { get; init; }
    public string? RelatedCircleTag { get; init; }

    [JsonIgnore] public string Label => Number + (Horizontal ? "a" : "d");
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

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(this, Format);

    public static CrossLevel Read(byte[] bytes) => JsonSerializer.Deserialize<CrossLevel>(bytes, Format)!;
}
