using System.Collections.Concurrent;

namespace Tovel.Engine;

/// <summary>A window, scene or other subtree written as a file. It is read once and can be made any number of times.</summary>
public sealed class Template
{
    const string Ending = ".prefab";

    static readonly ConcurrentDictionary<string, Template> byPath = new();

    readonly Plan? plan;
    readonly string? mistake;

    Template(string path)
    {
        Name = Path.GetFileNameWithoutExtension(path) + Ending;
        try { plan = Plan.Of(Element.Read(path)); }
        catch (DataError error) { mistake = error.Message; }
    }

    /// <summary>The name as code asks for it, "X.prefab".</summary>
    public string Name { get; }

    /// <summary>The names of all templates that ship.</summary>
    public static IEnumerable<string> AllNames => Directory
        .GetFiles(Path.Combine(Assets.Folder, "windows"), "*.xml", SearchOption.AllDirectories)
        .Select(path => Path.GetFileNameWithoutExtension(path) + Ending).Order(StringComparer.Ordinal);

    /// <summary>By name, with or without its ending. Any thread may ask.</summary>
    public static Template? Find(string name) => PathOf(name) is { } path ? FromFile(path) : null;

    public static Template FromFile(string path) => byPath.GetOrAdd(path, _ => new(path));

    /// <summary>A broken template logs its mistake and makes a plain grey panel.</summary>
    public Node Make(Node? parent = null)
    {
        var node = MakeOffStage();
        node.MoveTo(parent);
        return node;
    }

    public T Make<T>(Node? parent = null) where T : class =>
        Make(parent).Below<T>() ?? throw new InvalidOperationException($"{Name} has no {typeof(T).Name}.");

    /// <summary>Nothing of it wakes until it is given a place with <see cref="Node.MoveTo"/>.</summary>
    public Node MakeOffStage()
    {
        var node = plan is null ? PlaceHolder() : new Builder(Log.Error).Build(plan);
        node.Name = Name;
        return node;
    }

    /// <summary>Every mistake in it, each with file and line.</summary>
    public List<string> Check()
    {
        if (plan is null) return [mistake!];
        var mistakes = new List<string>();
        var builder = new Builder(mistakes.Add);
        builder.Build(plan);
        builder.Check();
        return mistakes;
    }

    public override string ToString() => Name;

    internal static string? PathOf(string name) => Catalog.PathOf(name.EndsWith(Ending) ? name : name + Ending);

    Node PlaceHolder()
    {
        Log.Error(mistake!);
        var node = new Node();
        node.Add<Panel>().Fill = Colour.Missing;
        return node;
    }
}
