using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tovel.Engine;

/// <summary>
/// Turns JSON into objects and back by the names of their public fields and properties, and forgives what people and old files
/// get wrong. Honours JsonPropertyName, JsonIgnore and JsonInclude. Safe on any thread.
/// </summary>
public static class Json
{
    static readonly JsonDocumentOptions Lenient = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    /// <summary>An empty text or "null" gives the default; a text that can't be read throws a <see cref="JsonException"/>.</summary>
    public static T? Read<T>(string? text, bool anyCase = false) => Read(text, typeof(T), anyCase) is T value ? value : default;

    public static object? Read(string? text, Type type, bool anyCase = false)
    {
        if (IsEmpty(text)) return null;
        using var document = JsonDocument.Parse(text!.TrimStart('\uFEFF'), Lenient);
        return new JsonReading(anyCase).Whole(document.RootElement, type);
    }

    /// <summary>False for an empty text, "null", and a text that can't be read.</summary>
    public static bool TryRead<T>(string? text, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? value, bool anyCase = false)
    {
        value = default;
        try
        {
            if (Read(text, typeof(T), anyCase) is not T read) return false;
            value = read;
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    /// <summary>Members in declared order, those of base classes first; enums as numbers; reals always with a point.</summary>
    public static string Write(object? value, bool indented = false)
    {
        var bytes = new ArrayBufferWriter<byte>();
        var options = new JsonWriterOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, Indented = indented, MaxDepth = 64 };
        using (var writer = new Utf8JsonWriter(bytes, options)) JsonWriting.Write(writer, value);
        return Encoding.UTF8.GetString(bytes.WrittenSpan);
    }

    /// <summary>A tree that can be changed. Null for an empty text; throws a <see cref="JsonException"/> for a broken one.</summary>
    public static JsonNode? Parse(string? text) => IsEmpty(text) ? null : JsonNode.Parse(text!.TrimStart('\uFEFF'), null, Lenient);

    static bool IsEmpty(string? text) => text.AsSpan().TrimStart('\uFEFF').IsWhiteSpace();
}
