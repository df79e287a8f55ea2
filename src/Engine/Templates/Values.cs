/*
 * Converts attribute text by the type wanted, trying the special cases first: strings, null,
 * references to nodes, lists, and then single values, with JSON for types that have no form of
 * their own. List items go back through Read, so they follow the same rules. Conversion failures
 * end as an error that names the setting and its place.
 */
using System.Collections;
using System.Globalization;

namespace Tovel.Engine;

/// <summary>Turns the text of an attribute into a value of the type that a field wants.</summary>
static class Values
{
    /// <summary>The node is where the search for named nodes begins.</summary>
    public static object? Read(Type type, Setting setting, Node? node = null)
    {
        string text = setting.Value;
        // Stands before the test for "-", so a string can be a lone dash.
        if (type == typeof(string)) return text.Replace("\\n", "\n");
        if (Nullable.GetUnderlyingType(type) is { } inner) return text is "" or "-" ? null : Read(inner, setting);
        if (!type.IsValueType && text == "-") return null;
        // Needs a node to search from; callers that pass none must not ask for reference types.
        if (IsReference(type)) return Reference(type, setting, node!);
        // Text that starts with a bracket is left to the JSON reader in Plain.
        if (ItemOf(type) is { } item && !text.StartsWith('[')) return Several(type, item, setting, node);
        try
        {
            return Plain(type, setting);
        }
        catch (Exception error) when (error is not DataError)
        {
            // A DataError already has its place and passes through unchanged.
            throw setting.Place.Error($"{setting.Name}: \"{text}\" is no {type.Name}");
        }
    }

    public static bool IsReference(Type type) => type == typeof(Node) || type.IsAssignableTo(typeof(Component));

    /// <summary>The node of a name or path: below the given one, or else below the nearest parent that has it.</summary>
    public static Node NodeNamed(string name, Node from, Place place)
    {
        // Goes outwards: what lies below the scope, the scope itself, then the same for its
        // parent, so the nearest match wins. A dot means the starting node.
        for (var scope = from; scope is not null; scope = scope.Parent)
        {
            if (name == ".") return scope;
            if (scope.Search(name) is { } found) return found;
            if (scope.Name == name) return scope;
        }
        throw place.Error($"there is no node \"{name}\"");
    }

    /// <summary>The node itself, or its component of a type, or the first one below it.</summary>
    public static object? PartOf(Node node, Type type) =>
        type == typeof(Node) ? node : node.Get(type) ?? node.AllBelow<Component>().Find(type.IsInstanceOfType);

    static object Reference(Type type, Setting setting, Node node) => PartOf(NodeNamed(setting.Value, node, setting.Place), type)
        ?? throw setting.Place.Error($"{setting.Name}: the node \"{setting.Value}\" has no {type.Name}");

    static Type? ItemOf(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : type.GetElementType();

    static IList Several(Type type, Type item, Setting setting, Node? node)
    {
        // Splitting empty text would give one empty item, hence the separate case. Commas part the
        // items, so vectors in a list are written with spaces: "1 2, 3 4" gives two.
        string[] parts = setting.Value.Length == 0 ? [] : setting.Value.Split(',', StringSplitOptions.TrimEntries);
        var array = Array.CreateInstance(item, parts.Length);
        for (int i = 0; i < parts.Length; i++) array.SetValue(Read(item, setting with { Value = parts[i] }, node), i);
        return type.IsArray ? array : (IList)Activator.CreateInstance(type, array)!;
    }

    static object? Plain(Type type, Setting setting)
    {
        string text = setting.Value;
        // Dashes are dropped, so "top-left" fits TopLeft; a leading dash keeps them, for negative
        // numbers. Empty text fails on text[0], which Read reports.
        if (type.IsEnum) return Enum.Parse(type, text.Replace("-", text[0] == '-' ? "-" : ""), ignoreCase: true);
        if (type.IsPrimitive || type == typeof(decimal)) return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        if (type == typeof(Colour)) return Colour.Parse(text);
        if (type == typeof(Art)) return Art.Exists(text) ? Art.Named(text) : throw setting.Place.Error($"there is no picture \"{text}\"");
        if (type == typeof(Template)) return Template.Find(text) ?? throw setting.Place.Error($"there is no template \"{text}\"");
        // Expects a layer, one space and a whole number; the layer's case must match.
        if (type == typeof(DrawOrder)) return new DrawOrder(Enum.Parse<DrawLayer>(text.Split(' ')[0]), int.Parse(text.Split(' ')[1]));
        if (type == typeof(Vector2))
        {
            // One number fills both axes; three or more fail and are reported by Read.
            return setting.Numbers() switch { [var both] => new Vector2(both), [var x, var y] => new Vector2(x, y), _ => throw new FormatException() };
        }
        if (type == typeof(Insets))
        {
            // "10 20" means 10 left and right, 20 top and bottom. Four numbers run left, top,
            // right, bottom.
            return setting.Numbers() switch
            {
                [var all] => new Insets(all, all, all, all),
                [var sides, var ends] => new Insets(sides, ends, sides, ends),
                [var left, var top, var right, var bottom] => new Insets(left, top, right, bottom),
                _ => throw new FormatException(),
            };
        }
        // Fields must be included explicitly, since the serializer looks at properties alone by
        // default.
        return System.Text.Json.JsonSerializer.Deserialize(text, type, new System.Text.Json.JsonSerializerOptions { IncludeFields = true });
    }
}
