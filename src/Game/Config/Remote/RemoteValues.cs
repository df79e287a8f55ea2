using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tovel.Game;

/// <summary>Reads a file of remote values: one JSON object, in which a record may stand as an object instead of a quoted text.</summary>
public static class RemoteValues
{
    /// <exception cref="JsonException">The text is no JSON object.</exception>
    public static Dictionary<string, string> Read(string? json) => Json.Parse(json) is JsonObject values
        ? values.ToDictionary(entry => entry.Key, entry => TextOf(entry.Value))
        : throw new JsonException("Remote values must stand in one JSON object.");

    private static string TextOf(JsonNode? value) =>
        value?.GetValueKind() == JsonValueKind.String ? value.GetValue<string>() : value?.ToJsonString() ?? "null";
}
