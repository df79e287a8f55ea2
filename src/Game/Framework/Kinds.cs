namespace Tovel.Game;

/// <summary>Finds the parts of features where they stand, so that no list elsewhere has to name them.</summary>
public static class Kinds
{
    private static readonly Type[] all = typeof(Kinds).Assembly.GetTypes();

    /// <summary>The classes that derive from T and can be made, by name.</summary>
    public static IEnumerable<Type> Of<T>() => all
        .Where(type => type is { IsAbstract: false, ContainsGenericParameters: false } && type.IsSubclassOf(typeof(T)))
        .OrderBy(type => type.FullName, StringComparer.Ordinal);

    /// <summary>The classes that bear this attribute.</summary>
    public static IEnumerable<Type> Marked<T>() where T : Attribute => all.Where(type => type.IsDefined(typeof(T), inherit: false));
}
