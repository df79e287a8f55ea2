/*
 * Works out by reflection which members of a type take part in JSON and how an instance is made,
 * for JsonReading and JsonWriting alike. JsonShape.Of builds a shape when a type is first asked
 * for and keeps it in a table shared by all threads. The members are gathered before the
 * constructor is chosen, because that choice compares parameter names with theirs. JsonMember then
 * gets or sets one field or property on an instance.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json.Serialization;

namespace Tovel.Engine;

/// <summary>The members and the constructor by which a type is read and written. Plain reflection starts far sooner than emitted code.</summary>
sealed class JsonShape
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, JsonShape> known = new();

    readonly Dictionary<string, JsonMember> exact = [];
    readonly Dictionary<string, JsonMember> anyCase = new(StringComparer.OrdinalIgnoreCase);

    public List<JsonMember> Members { get; } = [];

    /// <summary>Null for a struct that is made empty and then filled.</summary>
    public ConstructorInfo? Constructor { get; }

    public ParameterInfo[] Parameters { get; }

    JsonShape(Type type)
    {
        AddMembers(type);
        foreach (var member in Members)
        {
            exact[member.Name] = member;
            // Names that differ in case alone, such as Id and ID, share a key here, and the first
            // one keeps it.
            anyCase.TryAdd(member.Name, member);
        }
        if (!type.IsValueType || !Members.Exists(member => member.CanSet))
        {
            // A parameterless constructor of any visibility is preferred. Otherwise the public one
            // with the most parameters named like members is taken: with members X and Y, (x, y)
            // beats (x).
            Constructor = type.GetConstructor(Declared, Type.EmptyTypes)
                ?? type.GetConstructors().MaxBy(constructor => constructor.GetParameters().Count(p => anyCase.ContainsKey(p.Name!)));
        }
        Parameters = Constructor?.GetParameters() ?? [];
    }

    public static JsonShape Of(Type type) => known.GetOrAdd(type, static type => new JsonShape(type));

    public JsonMember? Find(string name, bool ignoreCase) => exact.GetValueOrDefault(name) ?? (ignoreCase ? anyCase.GetValueOrDefault(name) : null);

    void AddMembers(Type type)
    {
        // Base members are added first, so that a derived one of the same name can replace them
        // below.
        if (type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType)) AddMembers(parent);

        // Fields and properties are listed apart; the field behind a property tells where it was declared among the fields.
        var fields = type.GetFields(Declared);
        var found = fields.Select(field => (Place: field.MetadataToken, Member: (MemberInfo)field, Open: field.IsPublic)).ToList();
        int place = int.MaxValue;
        // Going backwards, a property without a backing field takes the place of the next one that
        // has it. For B, computed C and D, with backing fields at 2 and 3, the places are D 3, C
        // 3, B 2. Inserting each before the other properties and sorting stably gives B, C, D.
        foreach (var property in type.GetProperties(Declared).OrderByDescending(property => property.MetadataToken))
        {
            if (property.GetMethod is null || property.GetIndexParameters().Length > 0) continue;
            place = Array.Find(fields, field => field.Name == $"<{property.Name}>k__BackingField")?.MetadataToken ?? place;
            found.Insert(fields.Length, (place, property, property.GetMethod.IsPublic));
        }
        foreach (var (_, info, open) in found.OrderBy(entry => entry.Place))
        {
            bool included = info.IsDefined(typeof(JsonIncludeAttribute));
            if (!open && !included) continue;
            var member = new JsonMember(info, included);
            // This comes before the test of Ignore, so an ignored member of a derived type also
            // removes the base member of that name.
            Members.RemoveAll(hidden => hidden.Name == member.Name);
            if (member.Ignore != JsonIgnoreCondition.Always && !member.Type.IsSubclassOf(typeof(Delegate))) Members.Add(member);
        }
    }
}

/// <summary>One field or property of a <see cref="JsonShape"/>.</summary>
sealed class JsonMember(MemberInfo info, bool included)
{
    /// <summary>
    /// Exceptions of getters and setters arrive as they were thrown, so that the filter in
    /// JsonReading.Whole can match them.
    /// </summary>
    const BindingFlags Plainly = BindingFlags.DoNotWrapExceptions;

    bool? takesNull;

    public string Name { get; } = info.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? info.Name;
    public string CodeName => info.Name;
    public Type Type { get; } = info is FieldInfo own ? own.FieldType : ((PropertyInfo)info).PropertyType;
    public JsonIgnoreCondition Ignore { get; } = info.GetCustomAttribute<JsonIgnoreAttribute>()?.Condition ?? JsonIgnoreCondition.Never;
    /// <summary>
    /// Fields count as settable, and so does a property with a public init.
    /// </summary>
    public bool CanSet { get; } = info is not PropertyInfo property || property.SetMethod is { } set && (set.IsPublic || included);

    /// <summary>Whether the member is declared as one that may be null.</summary>
    public bool TakesNull => takesNull ??= NullabilityState.NotNull !=
        (info is FieldInfo own ? new NullabilityInfoContext().Create(own) : new NullabilityInfoContext().Create((PropertyInfo)info)).WriteState;

    public object? Get(object owner) =>
        info is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)info).GetValue(owner, Plainly, null, null, null);

    public void Set(object owner, object? value)
    {
        if (info is FieldInfo field) field.SetValue(owner, value);
        else ((PropertyInfo)info).SetValue(owner, value, Plainly, null, null, null);
    }
}
