/*
 * Holds a level and its clues in the shape of their JSON file, and derives from them what other
 * code asks for. Read takes the bytes from a pack and adds the number and the hardness, which the
 * file itself doesn't carry; ReadAll repeats this for one number after another. Question finds
 * keyword, bare clue and references by taking its text apart, so the text has to keep its pattern.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using Tovel.Engine;

namespace Tovel.Content;

/// <summary>The kinds of level, by the number that their files carry as Mode.</summary>
public enum Kind
{
    Plain = 1,
    Vertical = 2,
    Linked = 3,
    GuessTheKey = 4,
    Chain = 5,
    Themed = 7,
}

/// <summary>A clue as a level file holds it.</summary>
public sealed partial record Question(
    [property: JsonPropertyName("id")] int Id,
    [property: JsonPropertyName("question")] string Text,
    [property: JsonPropertyName("answer")] string Answer)
{
    [JsonPropertyName("category")] public int Category { get; init; }
    [JsonPropertyName("maxHt")] public int? MostFlyingLetters { get; init; }
    /// <summary>
    /// A first number above 0 hides the question from Rows; ToText prints the second as its column.
    /// </summary>
    public int[] VPos { get; init; } = [0, 0];
    public int[] LinkIDs { get; init; } = [];

    [JsonIgnore] public bool IsHidden => VPos[0] > 0;

    /// <summary>How a row of a chain grows from the one above: "Amend", "Anagram", "Morph" or "Relational".</summary>
    [JsonIgnore] public string? Keyword => Text.StartsWith('[') ? Text[1..Text.IndexOf(']')] : null;

    /// <summary>
    /// The 3 stands for two brackets and a space: in "[Morph] Clue" the keyword has 5 letters and
    /// the clue starts at index 8.
    /// </summary>
    [JsonIgnore] public string Clue => Keyword is { } keyword ? Text[(keyword.Length + 3)..] : Text;

    /// <summary>The clue without the row numbers of this level.</summary>
    [JsonIgnore] public string ClueInBank => LinkIDs.Length == 0 ? Clue : Reference().Replace(Clue, "{0}");

    [JsonIgnore] public IEnumerable<int> RowsNamed => Reference().Matches(Text).Select(match => int.Parse(match.Groups[1].Value));

    [GeneratedRegex(@"\b[Aa]nswer (\d+)")]
    private static partial Regex Reference();
}

/// <summary>How long a level is expected to take.</summary>
public sealed record Pace(int ExpectTimeSec_V3);

/// <summary>A level as its file holds it.</summary>
public sealed record Level(int ID, int Version, Kind Mode, string Theme, Pace DDA_Config, List<Question> Questions)
{
    /// <summary>
    /// The relaxed encoder keeps characters such as apostrophes readable instead of escaping them.
    /// </summary>
    public static readonly JsonSerializerOptions Format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    [JsonIgnore] public int Number { get; init; }
    [JsonIgnore] public bool Hard { get; init; }
    /// <summary>
    /// Each call builds a new list, so adding to it leaves Questions as they were.
    /// </summary>
    [JsonIgnore] public List<Question> Rows => Questions.FindAll(question => !question.IsHidden);

    public static string FileName(int number) => $"A/MainLevel_{number}.txt";

    public static Level? Read(Pack pack, int number, HashSet<int> hard) => pack.Read(FileName(number)) is { } bytes
        ? JsonSerializer.Deserialize<Level>(bytes, Format)! with { Number = number, Hard = hard.Contains(number) }
        : null;

    /// <summary>
    /// Reading ends at the first number without a file, so a gap would cut off all levels behind
    /// it. The level at index 0 has the number 1.
    /// </summary>
    public static List<Level> ReadAll(Pack pack)
    {
        var hard = Journey.HardLevels(pack);
        List<Level> levels = [];
        while (Read(pack, levels.Count + 1, hard) is { } level) levels.Add(level);
        return levels;
    }

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(this, Format);

    public string ToText()
    {
        var text = new StringBuilder($"Level {Number}, {Mode}{(Hard ? ", hard" : "")}{(Theme == "" ? "" : ": " + Theme)}\n");
        foreach (var question in Questions)
        {
            string place = question.IsHidden ? $" (down column {question.VPos[1]})" : "";
            text.Append($"{question.Id,3} {question.Answer,-11}{question.Text}{place}\n");
        }
        return text.ToString();
    }
}
