using System.Security.Cryptography;
using System.Text;

namespace Tovel.Services;

/// <summary>
/// Publishes each folder below content/catalogues/ in the store folder as one catalogue. Once fetched and found without a mistake, its
/// files stay on the device and replace the shipped ones of their names, until it is no longer published. Among catalogues, the last in
/// the alphabet wins.
/// </summary>
public sealed class LocalCatalogUpdates : ICatalogUpdates
{
    public const string Service = "catalogue";

    public static string Published => Path.Combine(Store.Folder, "content", "catalogues");

    private static string Fetched => Path.Combine(FileUtils.AssetCachesDir, "Catalogues");

    public static void Open()
    {
        LoadResState.CatalogUpdates = new LocalCatalogUpdates();
        foreach (var name in NamesIn(Fetched))
            Log.Guard(() => LayOverIfWhole(name));
    }

    public async Task<IReadOnlyList<string>> Check()
    {
        if (!(await Outside.Wait(Service, usualSeconds: 0)).Ok)
            return [];
        foreach (var name in NamesIn(Fetched).Except(NamesIn(Published)))
            Drop(Path.Combine(Fetched, name));
        return [.. NamesIn(Published).Except(NamesIn(Fetched))];
    }

    public async Task Update(IReadOnlyList<string> catalogues)
    {
        if (!(await Outside.Wait(Service)).Ok)
            return;
        foreach (var name in catalogues)
            Log.Guard(() => Fetch(name));
    }

    // A catalogue is taken over whole or not at all.
    private static void Fetch(string name)
    {
        var (arriving, place) = (Path.Combine(FileUtils.AssetCachesDir, "Arriving", name), Path.Combine(Fetched, name));
        Drop(arriving);
        Directory.CreateDirectory(arriving);
        foreach (var file in new DirectoryInfo(Path.Combine(Published, name)).GetFiles())
            file.CopyTo(Path.Combine(arriving, file.Name));

        Catalog.LayOver(arriving);
        var mistakes = CatalogueCheck.FindMistakes(arriving);
        Catalog.TakeOff(arriving);
        if (mistakes.Count > 0)
        {
            Drop(arriving);
            throw new InvalidDataException($"The catalogue \"{name}\" is not used: {string.Join("; ", mistakes.Take(3))}");
        }
        Directory.CreateDirectory(Fetched);
        File.WriteAllText(SealOf(place), Seal(arriving));
        Directory.Move(arriving, place);
        Catalog.LayOver(place);
    }

    // One that was damaged since, or checked by another version of the game, is fetched and checked again.
    private static void LayOverIfWhole(string name)
    {
        var place = Path.Combine(Fetched, name);
        if (File.Exists(SealOf(place)) && File.ReadAllText(SealOf(place)) == Seal(place))
            Catalog.LayOver(place);
        else
            Drop(place);
    }

    private static void Drop(string folder)
    {
        Catalog.TakeOff(folder);
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }

    private static string SealOf(string folder) => folder + ".seal";

    /// <summary>Tells these files, as checked by this build of the game, from all others.</summary>
    private static string Seal(string folder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(CatalogueCheck).Module.ModuleVersionId.ToByteArray());
        foreach (var path in Directory.GetFiles(folder).Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetFileName(path)));
            hash.AppendData(SHA256.HashData(File.ReadAllBytes(path)));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    private static IEnumerable<string> NamesIn(string folder) =>
        Directory.Exists(folder) ? Directory.GetDirectories(folder).Select(path => Path.GetFileName(path)).Order(StringComparer.Ordinal) : [];
}
