/*
 * Walks the asset folders once, when the Shelf is made, and indexes what it finds. Add enters each
 * file under its names, keeps packs for later and hands alias files to ReadAliases. A pack is
 * opened only when PackOf first needs it. Where names clash, the first path stays but the last
 * alias wins, so the order of the walk matters.
 */
namespace Tovel.Engine;

/// <summary>The index of every shipped file, pack and alias. It never changes once it is made.</summary>
sealed class Shelf
{
    public readonly Dictionary<string, string> Paths = [];
    public readonly Dictionary<string, string> Aliases = [];
    readonly List<Lazy<Pack?>> packs = [];

    public Shelf()
    {
        // Assets.Folder is walked first, so its files keep a name that Assets.MadeFolder also
        // holds.
        foreach (string root in new[] { Assets.Folder, Assets.MadeFolder }.Where(Directory.Exists))
        {
            foreach (string path in Directory.GetFiles(root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                Add(path, path[(root.Length + 1)..].Replace('\\', '/'));
            }
        }
    }

    /// <summary>
    /// The Lazy also remembers the null of a damaged pack, so that is logged once and then passed
    /// over.
    /// </summary>
    public Pack? PackOf(string name) => packs.Select(pack => pack.Value).FirstOrDefault(pack => pack?.Has(name) == true);

    void Add(string path, string relative)
    {
        if (relative.EndsWith(".pack")) packs.Add(new(() => OpenPack(path)));
        else if (relative.StartsWith("aliases/")) ReadAliases(path);

        // A file answers to every end of its path.
        for (string name = relative; ; name = name[(name.IndexOf('/') + 1)..])
        {
            // windows/shop/main.xml is entered as itself, as shop/main.xml and as main.xml. Other
            // files may share a short name without a word in the log.
            if (!Paths.TryAdd(name, path) && name.EndsWith(".xml") && relative.StartsWith("windows/") && Paths[name].Contains("windows"))
            {
                Log.Error($"{Assets.Short(path)}: {Assets.Short(Paths[name])} has the same name");
            }
            if (!name.Contains('/')) break;
        }
    }

    void ReadAliases(string path)
    {
        foreach (var (line, place) in Place.LinesOf(path))
        {
            if (line.Split('=', 2, StringSplitOptions.TrimEntries) is [var name, var target]) Aliases[name] = target;
            else Log.Error(place.Error("write an alias as \"old name = our name\"").Message);
        }
    }

    /// <summary>Null, and an error in the log, for one that is damaged.</summary>
    public static Pack? OpenPack(string path)
    {
        try
        {
            return new Pack(path);
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"{Assets.Short(path)} can't be read: {error.Message}");
            return null;
        }
    }
}
