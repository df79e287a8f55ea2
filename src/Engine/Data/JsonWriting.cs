/*
 * Writes a value to a Utf8JsonWriter by matching its runtime type, in a form that JsonReading can
 * take back. Write handles single values itself and passes maps, sequences and other objects to
 * Map, List and Record, which call it again for their contents. The names and order of an object's
 * members come from JsonShape, so reading and writing agree on the names.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Tovel.Engine;

/// <summary>Writes any value as JSON, by the type that it really has.</summary>
static class JsonWriting
{
    static readonly CultureInfo Invariant = CultureInfo.InvariantCulture;

    public static void Write(Utf8JsonWriter json, object? value)
    {
        // The order of the cases matters: a string, a byte[], a JsonObject and a map are
        // enumerable too, and would be written as arrays if IEnumerable came first.
        switch (value)
        {
            case null: json.WriteNullValue(); break;
            case string text: json.WriteStringValue(text); break;
            case bool flag: json.WriteBooleanValue(flag); break;
            case float real: Real(json, real.ToString(Invariant), float.IsFinite(real)); break;
            case double real: Real(json, real.ToString(Invariant), double.IsFinite(real)); break;
            case decimal real: Real(json, real.ToString(Invariant), true); break;
            case ulong whole: json.WriteNumberValue(whole); break;
            case int or long or Enum or short or byte or uint or ushort or sbyte: json.WriteNumberValue(Convert.ToInt64(value, Invariant)); break;
            case DateTime date: json.WriteStringValue(date); break;
            case DateTimeOffset date: json.WriteStringValue(date); break;
            case char or TimeSpan or Guid: json.WriteStringValue(value.ToString()); break;
            case byte[] bytes: json.WriteBase64StringValue(bytes); break;
            case JsonNode node: node.WriteTo(json); break;
            case JsonElement element: element.WriteTo(json); break;
            case IDictionary map: Map(json, map); break;
            case IEnumerable items: List(json, items); break;
            default: Record(json, value); break;
        }
    }

    static void Real(Utf8JsonWriter json, string text, bool finite)
    {
        // 3 is written as 3.0, so that an untyped reading gives a double again and not a long; 0.5
        // and 1E+20 stay as they are. JSON has no number for NaN or infinity, so those go as text.
        if (finite) json.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0", skipInputValidation: true);
        else json.WriteStringValue(text);
    }

    static void Map(Utf8JsonWriter json, IDictionary map)
    {
        json.WriteStartObject();
        foreach (DictionaryEntry entry in map)
        {
            // JsonReading.Map has to turn the text back into the key: "O" keeps the fraction and
            // kind of a date, an enum gives its name, and a key that isn't plain becomes JSON
            // inside the name.
            json.WritePropertyName(entry.Key switch
            {
                DateTime date => date.ToString("O", Invariant),
                var key when JsonReading.IsPlain(key.GetType()) => Convert.ToString(key, Invariant)!,
                var key => Json.Write(key),
            });
            Write(json, entry.Value);
        }
        json.WriteEndObject();
    }

    static void List(Utf8JsonWriter json, IEnumerable items)
    {
        json.WriteStartArray();
        foreach (object? item in items) Write(json, item);
        json.WriteEndArray();
    }

    static void Record(Utf8JsonWriter json, object record)
    {
        json.WriteStartObject();
        foreach (var member in JsonShape.Of(record.GetType()).Members)
        {
            object? value = member.Get(record);
            // A null is left out under either condition; otherwise it is written, and can then
            // clear a member that takes null when read.
            if (value is null && member.Ignore is JsonIgnoreCondition.WhenWritingNull or JsonIgnoreCondition.WhenWritingDefault) continue;
            json.WritePropertyName(member.Name);
            Write(json, value);
        }
        json.WriteEndObject();
    }
}
