using System.Collections.Concurrent;
using System.Reflection;

namespace Tovel.Engine;

/// <summary>The component classes that templates can name, and the members that they can set.</summary>
static class Classes
{
    static readonly Dictionary<string, List<Type>> byName = [];
    static readonly HashSet<Assembly> known = [];
    static readonly ConcurrentDictionary<(Type, string), MemberInfo?> members = new();
    static readonly ConcurrentDictionary<Type, FieldInfo[]> references = new();

    internal static Type? Find(string name, Place place)
    {
        lock (byName)
        {
            if (!byName.ContainsKey(name)) LearnLoadedAssemblies();
            return byName.GetValueOrDefault(name) switch
            {
                null => null,
                [var one] => one,
                var several => throw place.Error($"\"{name}\" fits {string.Join(" and ", several)}: write the full name"),
            };
        }
    }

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

    static void LearnLoadedAssemblies()
    {
        var engine = typeof(Component).Assembly;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies().Where(known.Add))
        {
            if (assembly != engine && !assembly.GetReferencedAssemblies().Any(used => used.Name == engine.GetName().Name)) continue;
            foreach (var type in assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract))
            {
                foreach (string name in new[] { type.Name, type.FullName! }.Distinct())
                {
                    if (!byName.TryGetValue(name, out var types)) byName[name] = types = [];
                    types.Add(type);
                }
            }
        }
    }
}
