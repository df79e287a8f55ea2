using System.Collections.Concurrent;
using System.Text;

namespace Tovel.Engine;

/// <summary>The shipped files by name, and what was loaded from them for as long as somebody holds it.</summary>
public static class Catalog
{
    sealed class Held(object asset)
    {
        public object Asset = asset;
        public int References;
    }

    static readonly Lazy<Shelf> shelf = new(() => new Shelf());
    static readonly Dictionary<string, Held> held = [];
    // The folders laid over the shipped files, the last on top, and what they hold.
    static readonly List<string> layers = [];
    static readonly ConcurrentDictionary<string, string> newer = [];

    // What names mean since the start, in place of their aliases.
    static readonly ConcurrentDictionary<string, string> renamed = [];

    static readonly ConcurrentDictionary<Type, Func<string, object?>> kinds = new()
    {
        [typeof(Template)] = Template.Find,
        [typeof(Art)] = name => Art.Exists(name) ? Art.Named(name) : null,
        [typeof(string)] = Text,
        [typeof(byte[])] = Bytes,
    };

    /// <summary>Reads the index now, so that no later call has to.</summary>
    public static void Open() => _ = shelf.Value;

    /// <summary>From now on the folder's files are read in place of the shipped ones of their names.</summary>
    public static void LayOver(string folder)
    {
        layers.Add(folder);
        foreach (string path in Directory.GetFiles(folder)) newer[Path.GetFileName(path)] = path;
    }

    /// <summary>What the folder covered is read again.</summary>
    public static void TakeOff(string folder)
    {
        if (!layers.Remove(folder)) return;
        newer.Clear();
        string[] others = [.. layers];
        layers.Clear();
        foreach (string other in others) LayOver(other);
    }

    /// <summary>Teaches it a further kind of asset. The loader may be called on another thread.</summary>
    public static void AddKind<T>(Func<string, T?> load) where T : class => kinds[typeof(T)] = load;

    /// <summary>The name of our own file for a name that code or data use.</summary>
    public static string Resolve(string name)
    {
        name = renamed.GetValueOrDefault(name) ?? shelf.Value.Aliases.GetValueOrDefault(name, name);
        if (name.EndsWith(".prefab")) return Path.GetFileNameWithoutExtension(name) + ".xml";
        return name.EndsWith(".asset") ? Path.ChangeExtension(name, ".csv") : name;
    }

    /// <summary>From now on a name and all its aliases mean another picture, in all that is made afterwards.</summary>
    public static void Rename(string name, string picture)
    {
        if (Resolve(name) == picture) return;
        string[] names = [name, .. shelf.Value.Aliases.Where(alias => alias.Value == name).Select(alias => alias.Key)];
        renamed[name] = picture;
        foreach (string old in names)
        {
            held.Remove(old);
            Art.Forget(old);
        }
    }

    public static bool Exists(string name) => PathOf(name) is not null || shelf.Value.PackOf(Resolve(name)) is not null || Art.Exists(name);

    /// <summary>Null for what is missing, and for what lies in a pack.</summary>
    public static string? PathOf(string name)
    {
        name = Resolve(name);
        return newer.GetValueOrDefault(name) ?? shelf.Value.Paths.GetValueOrDefault(name);
    }

    public static byte[]? Bytes(string name)
    {
        try
        {
            return PathOf(name) is { } path ? File.ReadAllBytes(path) : shelf.Value.PackOf(Resolve(name))?.Read(Resolve(name));
        }
        catch (IOException error)
        {
            Log.Error($"{name} can't be read: {error.Message}");
            return null;
        }
    }

    public static string? Text(string name) => Bytes(name) is { } bytes ? Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF') : null;

    /// <summary>Takes one reference. Answers null, and takes none, for what is missing.</summary>
    public static T? Load<T>(string name) where T : class => Hold(name, HeldAs<T>(name) ?? Read<T>(name));

    public static async Task<T?> LoadAsync<T>(string name) where T : class =>
        Hold(name, HeldAs<T>(name) ?? await Work.Run(() => Read<T>(name)));

    /// <summary>Gives one reference back. What was made from the asset goes on working.</summary>
    public static void Release(string name)
    {
        if (held.TryGetValue(name, out var entry) && --entry.References == 0) held.Remove(name);
    }

    public static int References(string name) => held.GetValueOrDefault(name)?.References ?? 0;

    static T? HeldAs<T>(string name) where T : class => held.GetValueOrDefault(name)?.Asset as T;

    static T? Read<T>(string name) where T : class
    {
        for (var type = typeof(T); type is not null; type = type.BaseType)
        {
            if (kinds.TryGetValue(type, out var load)) return load(name) as T;
        }
        throw new InvalidOperationException($"The catalogue knows no way to load a {typeof(T).Name}.");
    }

    static T? Hold<T>(string name, T? asset) where T : class
    {
        if (asset is null) return null;
        if (!held.TryGetValue(name, out var entry)) held[name] = entry = new(asset);
        if (entry.Asset is not T) entry.Asset = asset;
        entry.References++;
        return (T)entry.Asset;
    }
}
