/*
 * Turns JSON text into a typed list by reflection, matching member names to the public fields of
 * the row type. One forward-only reader goes by reference from Read through ReadRow and ReadValue
 * to ReadNumbers, and each leaves it on the last token of what it has read. ReadValue and
 * ReadNumbers report a misfit as null, which ReadRow turns into a FormatException. Read catches
 * that as well as the parser's own errors and throws a TableException with line and column, both
 * counted from 1.
 */
using System.Collections;
using System.Text;
using System.Text.Json;

namespace Tovel.Game;

/// <summary>Reads a packaged JSON list strictly: an unknown member or a value of the wrong type is an error, a missing member is 0.</summary>
public static class ListReader
{
    private static readonly JsonReaderOptions options = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    /// <summary>A list of that row type; lines, if given, receives the line on which each row begins.</summary>
    /// <exception cref="TableException">The file is missing or has a mistake.</exception>
    public static IList Load(string name, Type row, List<int>? lines = null) =>
        Read(TableException.FileOf(name), Catalog.Text(name) ?? throw new TableException(name, 1, 1, "the list is missing"), row, lines);

    public static IList Read(string file, string text, Type row, List<int>? lines = null)
    {
        // The byte order mark has to go, since Utf8JsonReader does not accept one.
        var bytes = Encoding.UTF8.GetBytes(text.TrimStart('\uFEFF'));
        // The row type is known only at run time, yet this is a real List of it, so callers can
        // cast it, as ConfigMgr.LoadFromJson does.
        var rows = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(row))!;
        var reader = new Utf8JsonReader(bytes, options);
        try
        {
            if (!reader.Read() || reader.TokenType != JsonTokenType.StartArray)
                throw new FormatException("a list begins with [");
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            {
                // Without lines the argument is not evaluated, which spares a count from the top
                // of the text for each row.
                lines?.Add(PlaceOf(bytes, reader.TokenStartIndex).Line);
                rows.Add(ReadRow(ref reader, row));
            }
            // Reads past the closing bracket so that anything left after the list, as in "[] 5",
            // raises a JsonException.
            reader.Read();
            return rows;
        }
        catch (JsonException e)
        {
            throw new TableException(file, (int)(e.LineNumber ?? 0) + 1, (int)(e.BytePositionInLine ?? 0) + 1, "this is not JSON");
        }
        catch (FormatException e)
        {
            // The reader still stands on the token that failed, so an unknown member is reported
            // at its name and a wrong value at the value.
            var (line, column) = PlaceOf(bytes, reader.TokenStartIndex);
            throw new TableException(file, line, column, e.Message);
        }
    }

    private static object ReadRow(ref Utf8JsonReader reader, Type type)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new FormatException("a row begins with {");

        var row = Activator.CreateInstance(type)!;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var name = reader.GetString()!;
            // The name must match in case too. A member given twice is set twice, and the later
            // value stays.
            var field = type.GetField(name) ?? throw new FormatException($"the member \"{name}\" is unknown");
            reader.Read();
            var value = ReadValue(ref reader, field.FieldType);
            field.SetValue(row, value ?? throw new FormatException($"{name} must be {Wanted(field.FieldType)}"));
        }
        return row;
    }

    /// <summary>
    /// A null means that the value does not fit. So 1.5 or a number beyond the int range fails for
    /// an int field, and a JSON null fails for all types.
    /// </summary>
    private static object? ReadValue(ref Utf8JsonReader reader, Type type) => (Type.GetTypeCode(type), reader.TokenType) switch
    {
        (TypeCode.Int32, JsonTokenType.Number) => reader.TryGetInt32(out var whole) ? whole : null,
        (TypeCode.Single, JsonTokenType.Number) => reader.GetSingle(),
        (TypeCode.Boolean, JsonTokenType.True or JsonTokenType.False) => reader.GetBoolean(),
        (TypeCode.String, JsonTokenType.String) => reader.GetString(),
        (TypeCode.DateTime, JsonTokenType.String) => DateTime.TryParse(reader.GetString(), out var date) ? date : null,
        (TypeCode.Object, JsonTokenType.StartArray) => ReadNumbers(ref reader),
        _ => null,
    };

    private static List<int>? ReadNumbers(ref Utf8JsonReader reader)
    {
        var numbers = new List<int>();
        // The closing bracket is no number either, so it ends the loop too. [3, 5] stops there and
        // gives both numbers, while [3, "x"] stops at "x" and gives null.
        while (reader.Read() && ReadValue(ref reader, typeof(int)) is int number)
            numbers.Add(number);
        return reader.TokenType == JsonTokenType.EndArray ? numbers : null;
    }

    /// <summary>
    /// A type added to ReadValue needs its words here as well, or the message would ask for a list.
    /// </summary>
    private static string Wanted(Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Int32 => "a whole number",
        TypeCode.Single => "a number",
        TypeCode.Boolean => "true or false",
        TypeCode.String => "a text",
        TypeCode.DateTime => "a date and time",
        _ => "a list of whole numbers",
    };

    private static (int Line, int Column) PlaceOf(byte[] bytes, long index)
    {
        var before = bytes.AsSpan(0, (int)index);
        return (before.Count((byte)'\n') + 1, before.Length - before.LastIndexOf((byte)'\n'));
    }
}
