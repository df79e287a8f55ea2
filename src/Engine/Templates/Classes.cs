using System.Collections.Concurrent;
using System.Reflection;

namespace Tovel.Engine;

/// <summary>The component classes that templates can name, and the members that they can set.</summary>
static class Classes
{
    static readonly Lazy<ILookup<string, Type>> byName = new(Learn);
    static readonly ConcurrentDictionary<(Type, string), MemberInfo?> members = new();
    static readonly ConcurrentDictionary<Type, FieldInfo[]> references = new();

    internal static Type? Find(string name, Place place) => byName.Value[name].ToList() switch
    {
        [] => null,
        [var one] => one,
        var several => throw place.Error($"\"{name}\" fits {string.Join(" and ", several)}: write the full name"),
    };

    /// <summary>A public field, a property that can be set, or one that holds a signal; the exact spelling wins.</summary>
    internal static MemberInfo? Member(Type type, string name) => members.GetOrAdd((type, name), _ => type
        .GetMember(name, MemberTypes.Field | MemberTypes.Property, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase)
        .Where(member => member is not PropertyInfo property || property.SetMethod is { IsPublic: true } || IsSignal(member))
        .OrderBy(member => member.Name != name)
        .FirstOrDefault());

    internal static Type TypeOf(MemberInfo member) => (member as FieldInfo)?.FieldType ?? ((PropertyInfo)member).PropertyType;

    internal static bool IsSignal(MemberInfo member) => TypeOf(member).IsAssignableTo(typeof(SignalBase));

    /// <summary>The public fields that hold a node or a component.</summary>
    internal static FieldInfo[] References(Type type) => references.GetOrAdd(type, _ =>
        [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(field => Values.IsReference(field.FieldType))]);

    /// <summary>The assemblies beside the engine that share the first word of its name, loaded yet or not.</summary>
    static ILookup<string, Type> Learn()
    {
        string family = typeof(Component).Assembly.GetName().Name!.Split('.')[0];
        return Directory.GetFiles(AppContext.BaseDirectory, family + ".*.dll")
            .SelectMany(path => Assembly.LoadFrom(path).GetTypes())
            .Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract)
            .SelectMany(type => new[] { type.Name, type.FullName! }.Distinct(), (type, name) => (type, name))
            .ToLookup(entry => entry.name, entry => entry.type);
    }
}
