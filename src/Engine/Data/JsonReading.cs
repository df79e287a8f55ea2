/*
 * Turns a JsonElement into objects of a requested type by reflection. Whole starts a reading and
 * turns failures into one JsonException that names the place. Value picks the conversion and hands
 * objects and arrays to Map, List or Record, which come back to it through Below for their
 * contents. The path is shared by all of them and stays where a failure left it, so an instance
 * serves a single reading on one thread.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tovel.Engine;

/// <summary>One reading of a JSON document into objects; it keeps the path that it is at, for the message of a failure.</summary>
sealed class JsonReading(bool anyCase)
{
    static readonly CultureInfo Invariant = CultureInfo.InvariantCulture;

    readonly List<(string? Name, int Index)> path = [];

    public object? Whole(JsonElement json, Type type)
    {
        try
        {
            return Value(json, type);
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException or InvalidOperationException or JsonException)
        {
            // Below leaves the steps on the path when it fails, so ("items", 0), (null, 2),
            // ("name", 0) gives "$.items[2].name".
            string where = "$" + string.Concat(path.Select(step => step.Name is null ? $"[{step.Index}]" : "." + step.Name));
            throw new JsonException($"{where} of {type.Name}: {e.Message}", where, null, null, e);
        }
    }

    object? Value(JsonElement json, Type type)
    {
        if (json.ValueKind == JsonValueKind.Null) return null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return TextOf(json);
        if (type == typeof(JsonElement)) return json.Clone();
        if (type == typeof(object)) return Untyped(json);
        if (type.IsAssignableTo(typeof(JsonNode)))
            return Json.Parse(json.GetRawText()) is var node && type.IsInstanceOfType(node) ? node : throw Misfit(json, type);
        if (type == typeof(int) && json.ValueKind == JsonValueKind.Number && json.TryGetInt32(out int number)) return number;
        if (type == typeof(byte[]) && json.ValueKind == JsonValueKind.String) return json.GetBytesFromBase64();
        if (IsPlain(type)) return json.ValueKind is JsonValueKind.Object or JsonValueKind.Array ? throw Misfit(json, type) : Plain(TextOf(json), type);

        // A dictionary is enumerable too, so it is ruled out before the test for a list; otherwise
        // an array would be expected for it.
        bool isMap = Arguments(type, typeof(IDictionary<,>), typeof(IReadOnlyDictionary<,>)) is not null;
        bool isList = !isMap && type.IsAssignableTo(typeof(IEnumerable));
        if (json.ValueKind == JsonValueKind.String && json.ValueEquals("")) return null;
        if (json.ValueKind != (isList ? JsonValueKind.Array : JsonValueKind.Object)) throw Misfit(json, type);
        return isMap ? Map(json, type) : isList ? List(json, type) : Record(json, type);
    }

    object? Below(JsonElement json, Type type, string? name, int index = 0)
    {
        // There is no finally here: a failed step has to stay on the path for Whole to report it.
        path.Add((name, index));
        object? value = Value(json, type);
        path.RemoveAt(path.Count - 1);
        return value;
    }

    static string TextOf(JsonElement json) => json.ValueKind == JsonValueKind.String ? json.GetString()! : json.GetRawText();

    static JsonException Misfit(JsonElement json, Type type) => new($"{json.ValueKind} is no {type.Name}.");

    /// <summary>
    /// The cast to object keeps 3 a long; without it both branches would become double. 3.5, or a
    /// number beyond the range of long, comes back as double.
    /// </summary>
    static object? Untyped(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.String => json.GetString(),
        JsonValueKind.Number => json.TryGetInt64(out long whole) ? whole : (object)json.GetDouble(),
        JsonValueKind.True or JsonValueKind.False => json.GetBoolean(),
        _ => Json.Parse(json.GetRawText()),
    };

    /// <summary>
    /// An enum has the type code of its underlying number, so it counts as plain. The three structs
    /// have the code Object and need their own test. JsonWriting asks the same for map keys.
    /// </summary>
    internal static bool IsPlain(Type type) => Type.GetTypeCode(type) != TypeCode.Object
        || type == typeof(TimeSpan) || type == typeof(Guid) || type == typeof(DateTimeOffset);

    /// <summary>Null for an empty text, which leaves a member as it is.</summary>
    static object? Plain(string text, Type type)
    {
        if (type == typeof(string)) return text;
        if (text.Length == 0) return null;
        // This has to precede the switch, which would see the underlying number type. Names and
        // digits are both accepted; JsonWriting writes enum values as numbers.
        if (type.IsEnum) return Enum.Parse(type, text, ignoreCase: true);
        if (type == typeof(TimeSpan)) return TimeSpan.Parse(text, Invariant);
        if (type == typeof(Guid)) return Guid.Parse(text);
        if (type == typeof(DateTimeOffset)) return DateTimeOffset.Parse(text, Invariant);
        // "1" is no bool text, so it is read as a number and gives true. Number types other than
        // float and double go through decimal: for an int "1e3" gives 1000 and "2.5" gives 2, as
        // Convert rounds a half to even, while 300 for a byte throws OverflowException.
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => bool.TryParse(text, out bool flag) ? flag : double.Parse(text, Invariant) != 0,
            TypeCode.Char => char.Parse(text),
            TypeCode.Single => float.Parse(text, NumberStyles.Float, Invariant),
            TypeCode.Double => double.Parse(text, NumberStyles.Float, Invariant),
            TypeCode.DateTime => DateTime.Parse(text, Invariant, DateTimeStyles.RoundtripKind),
            _ => Convert.ChangeType(decimal.Parse(text, NumberStyles.Float, Invariant), type, Invariant),
        };
    }

    /// <summary>
    /// GetInterfaces leaves out the type itself, so it is put in front in case it is one of the
    /// interfaces sought. Dictionary&lt;string, int&gt; gives string and int.
    /// </summary>
    static Type[]? Arguments(Type type, params Type[] kinds) => type.GetInterfaces().Prepend(type)
        .FirstOrDefault(face => face.IsGenericType && kinds.Contains(face.GetGenericTypeDefinition()))?.GetGenericArguments();

    static object? DefaultOf(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;

    object Map(JsonElement json, Type type)
    {
        var kinds = Arguments(type, typeof(IDictionary<,>), typeof(IReadOnlyDictionary<,>))!;
        var map = (IDictionary)Activator.CreateInstance(type.IsInterface ? typeof(Dictionary<,>).MakeGenericType(kinds) : type)!;
        foreach (var entry in json.EnumerateObject())
        {
            // A key that isn't plain is JSON text inside the property name, as JsonWriting.Map
            // writes it.
            object? key = IsPlain(kinds[0]) ? Plain(entry.Name, kinds[0]) : Json.Read(entry.Name, kinds[0], anyCase);
            // Dictionary refuses null for a value type, so {"a": null} in a map of int stores 0. A
            // repeated name overwrites the earlier entry.
            map[key ?? throw new JsonException("A key is empty.")] = Below(entry.Value, kinds[1], entry.Name) ?? DefaultOf(kinds[1]);
        }
        return map;
    }

    object List(JsonElement json, Type type)
    {
        var kind = type.GetElementType() ?? Arguments(type, typeof(IEnumerable<>))?[0] ?? typeof(object);
        var items = Array.CreateInstance(kind, json.GetArrayLength());
        int count = 0;
        // Arguments are evaluated from left to right, so Below and SetValue get the same index.
        // SetValue stores null as the default of a value type.
        foreach (var item in json.EnumerateArray()) items.SetValue(Below(item, kind, null, count), count++);
        if (type.IsArray) return items;
        if (type.IsInterface) type = typeof(List<>).MakeGenericType(kind);
        // A HashSet, for instance, is no IList and is made by its constructor from the items. The
        // brackets pass the array as one argument; a bare string array would be spread over the
        // parameters.
        if (!type.IsAssignableTo(typeof(IList))) return Activator.CreateInstance(type, [items])!;
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (object? item in items) list.Add(item);
        return list;
    }

    object Record(JsonElement json, Type type)
    {
        var shape = JsonShape.Of(type);
        if (type.IsAbstract || shape.Constructor is null && !type.IsValueType) throw new JsonException($"A {type.Name} can't be made.");
        // A struct stays in this one box, so the setters below fill the same instance. Exceptions
        // of the constructor come unwrapped, which lets Whole recognise them.
        object record = shape.Constructor?.Invoke(BindingFlags.DoNotWrapExceptions, null, ArgumentsFor(shape, json), null) ?? DefaultOf(type)!;
        foreach (var entry in json.EnumerateObject())
        {
            if (shape.Find(entry.Name, anyCase) is not { } member) continue;
            if (member.CanSet)
            {
                object? value = Below(entry.Value, member.Type, member.Name);
                // A null for a member that doesn't take it leaves the value from the constructor
                // or initializer in place.
                if (value is not null || member.TakesNull) member.Set(record, value);
            }
            else if (member.Type.IsAssignableTo(typeof(ICollection)) && !member.Type.IsArray && entry.Value.ValueKind != JsonValueKind.Null)
            {
                Refill(member.Get(record), Below(entry.Value, member.Type, member.Name));
            }
        }
        return record;
    }

    object?[] ArgumentsFor(JsonShape shape, JsonElement json) => Array.ConvertAll(shape.Parameters, parameter =>
    {
        // The parameter finds its member by code name in any case, then the JSON is searched for
        // that member's JSON name, which an attribute may have changed.
        string name = shape.Members.Find(member => member.CodeName.Equals(parameter.Name, StringComparison.OrdinalIgnoreCase))?.Name ?? parameter.Name!;
        foreach (var entry in json.EnumerateObject())
        {
            bool same = entry.Name.Equals(name, anyCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal);
            if (same && Below(entry.Value, parameter.ParameterType, name) is { } value) return value;
        }
        // Invoking the constructor turns null into the default for a parameter of a value type.
        return parameter.HasDefaultValue ? parameter.DefaultValue : null;
    });

    /// <summary>A list or map without a setter has its content replaced.</summary>
    static void Refill(object? target, object? source)
    {
        if (target is IList list && source is IList items)
        {
            list.Clear();
            foreach (object? item in items) list.Add(item);
        }
        else if (target is IDictionary map && source is IDictionary entries)
        {
            map.Clear();
            foreach (DictionaryEntry entry in entries) map[entry.Key] = entry.Value;
        }
    }
}
