/*
 * Duplicates a node subtree in two passes. The first builds twin nodes and components and records
 * each pair in a map; the second fills the twins' fields by reflection, turning references through
 * that map. The map must be complete before any field is set, because a component may refer to a
 * node that comes later in the tree. The new root is not on the stage, so no twin wakes until the
 * caller moves it under a shown parent, when its fields are already set.
 */
using System.Collections;
using System.Reflection;

namespace Tovel.Engine;

/// <summary>Copies a live subtree. Listeners added in code, routines and tweens are not copied.</summary>
sealed class Copier
{
    static readonly Dictionary<Type, FieldInfo[]> FieldsByType = [];

    readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    public static Node Copy(Node original)
    {
        var copier = new Copier();
        var root = copier.CopyTree(original);
        foreach (var (from, to) in copier.copies)
        {
            if (from is not Component) continue;
            foreach (var field in FieldsOf(from.GetType())) field.SetValue(to, copier.Turn(field.GetValue(from)));
        }
        return root;
    }

    Node CopyTree(Node original)
    {
        var copy = original.Twin();
        copies[original] = copy;
        foreach (var component in original.components)
        {
            var twin = copy.Add(component.GetType());
            // Set through the property because FieldsOf leaves out the fields that Component
            // itself declares.
            twin.Enabled = component.Enabled;
            copies[component] = twin;
        }
        // Destroyed children are skipped, unless the original is itself destroyed: then its whole
        // subtree is marked gone, and skipping would leave the copy without children.
        foreach (var child in original.children.Where(child => !child.Gone || original.Gone)) CopyTree(child).MoveTo(copy);
        return copy;
    }

    object? Turn(object? value)
    {
        switch (value)
        {
            case null or string or ValueType:
                return value;
            case ILiving:
                // A reference to something outside the subtree is not in the map and keeps
                // pointing to the same object.
                return copies.GetValueOrDefault(value, value);
            case SignalBase signal:
                return signal.Copy(target => (Component)Turn(target)!);
            case Array { Rank: 1 } array:
                return TurnEach((IList)array.Clone());
            case IEnumerable when value.GetType() is { IsGenericType: true, IsPublic: true, Namespace: "System.Collections.Generic" } type:
                return TurnCollection(type, (IEnumerable)value);
            default:
                // Any other object, such as one of a game's own classes, is shared by original and
                // copy.
                return value;
        }
    }

    object TurnCollection(Type type, IEnumerable original)
    {
        // Entries need their key and value turned separately; as key-value structs they would pass
        // through Turn unchanged.
        if (original is IDictionary map)
        {
            var copy = (IDictionary)Activator.CreateInstance(type)!;
            foreach (DictionaryEntry entry in map) copy[Turn(entry.Key)!] = Turn(entry.Value);
            return copy;
        }
        object?[] found = [.. original];
        // The array has the collection's element type so that it fits the constructor taking a
        // sequence of that type.
        var items = Array.CreateInstance(type.GetGenericArguments()[0], found.Length);
        Array.Copy(found, items, found.Length);
        // A stack lists its items from the top, but is filled from the bottom.
        if (type.GetGenericTypeDefinition() == typeof(Stack<>)) Array.Reverse(items);
        return Activator.CreateInstance(type, [TurnEach(items)])!;
    }

    IList TurnEach(IList list)
    {
        for (int i = 0; i < list.Count; i++) list[i] = Turn(list[i]);
        return list;
    }

    static FieldInfo[] FieldsOf(Type type)
    {
        if (type == typeof(Component)) return [];
        if (FieldsByType.TryGetValue(type, out var known)) return known;
        // Reflection does not list a base class's private fields, so each level gives its own and
        // the recursion adds the rest. Filtered fields keep what the twin's constructor gave them.
        var own = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(field => !field.FieldType.IsAssignableTo(typeof(Delegate)) && !field.FieldType.IsAssignableTo(typeof(Tween)))
            .Where(field => field.FieldType != typeof(Routine) && !field.IsDefined(typeof(NotCopiedAttribute)));
        return FieldsByType[type] = [.. FieldsOf(type.BaseType!), .. own];
    }
}

/// <summary>A field that a copy of the component starts afresh.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotCopiedAttribute : Attribute;
