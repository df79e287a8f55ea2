using System.Globalization;
using System.Text.Json.Nodes;

namespace Tovel.Game;

/// <summary>One remote value. A reading that doesn't fit its text fails, and so does any reading of a key that nobody knows.</summary>
public readonly record struct ConfigValue(string? Text, bool Fetched = false)
{
    public string StringValue =>
        Text ?? throw new InvalidOperationException("This remote value is unknown, or was read before the defaults.");

    public bool BooleanValue => Switch ?? throw new FormatException($"The remote value \"{Text}\" is no switch.");

    public long LongValue => long.Parse(StringValue, CultureInfo.InvariantCulture);

    private bool? Switch => StringValue.ToLowerInvariant() switch
    {
        "1" or "true" or "t" or "yes" or "y" or "on" => true,
        "0" or "false" or "f" or "no" or "n" or "off" or "" => false,
        _ => null,
    };

    /// <summary>Whether it can be read in the same way as the example: as a switch, a number, a JSON object or a list.</summary>
    public bool IsOfKind(string example) => example switch
    {
        "true" or "false" => Switch != null,
        ['{', ..] => Text == "" || (Json.TryRead(Text, out JsonNode? record) && record is JsonObject),
        ['[', ..] => Text == "" || (Json.TryRead(Text, out JsonNode? rows) && rows is JsonArray),
        _ when IsWhole(example) => IsWhole(Text),
        _ => !IsReal(example) || IsReal(Text),
    };

    private static bool IsWhole(string? text) => long.TryParse(text, CultureInfo.InvariantCulture, out _);

    private static bool IsReal(string? text) => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out _);
}
