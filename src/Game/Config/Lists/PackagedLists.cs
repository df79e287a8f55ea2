using System.Reflection;

namespace Tovel.Game;

/// <summary>The JSON lists in assets/lists, each with the type of its rows.</summary>
public static class PackagedLists
{
    public const string UserGroups = "android_usergroupconfig_default.json";

    /// <summary>Loaded together when the seasonal events start.</summary>
    public static IEnumerable<(string File, Type Row)> OfEvents => Find(list => list.WithEvents);

    public static IEnumerable<(string File, Type Row)> All => Find(_ => true);

    private static IEnumerable<(string, Type)> Find(Func<ListFileAttribute, bool> wanted) =>
        from row in Kinds.Marked<ListFileAttribute>()
        let list = row.GetCustomAttribute<ListFileAttribute>(inherit: false)!
        where wanted(list)
        select (list.File, row);
}

/// <summary>Names the file in assets/lists that has its rows in this class.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ListFileAttribute(string file) : Attribute
{
    public string File => file;

    /// <summary>Loaded when the seasonal events start; any other is read when it is first asked for.</summary>
    public bool WithEvents { get; init; }
}
