namespace Tovel.Services;

/// <summary>
/// Publishes each folder below content/catalogues/ in the store folder as one catalogue. Once fetched, its files stay on the device
/// and replace the shipped ones of their names; among catalogues, the last in the alphabet wins.
/// </summary>
public sealed class LocalCatalogUpdates : ICatalogUpdates
{
    public const string Service = "catalogue";

    public static string Published => Path.Combine(Store.Folder, "content", "catalogues");

    private static string Fetched => Path.Combine(FileUtils.AssetCachesDir, "Catalogues");

    public static void Open()
    {
        LoadResState.CatalogUpdates = new LocalCatalogUpdates();
        Log.Guard(LayOver);
    }

    public async Task<IReadOnlyList<string>> Check() =>
        (await Outside.Wait(Service, usualSeconds: 0)).Ok ? [.. NamesIn(Published).Except(NamesIn(Fetched))] : [];

    public async Task Update(IReadOnlyList<string> catalogues)
    {
        if (!(await Outside.Wait(Service)).Ok)
            return;
        foreach (var name in catalogues)
        {
            // A catalogue arrives whole or not at all.
            var arriving = Directory.CreateDirectory(Path.Combine(FileUtils.AssetCachesDir, "Arriving", name));
            foreach (var file in new DirectoryInfo(Path.Combine(Published, name)).GetFiles())
                file.CopyTo(Path.Combine(arriving.FullName, file.Name), overwrite: true);
            Directory.CreateDirectory(Fetched);
            arriving.MoveTo(Path.Combine(Fetched, name));
        }
        LayOver();
    }

    private static void LayOver()
    {
        foreach (var name in NamesIn(Fetched))
            Catalog.LayOver(Path.Combine(Fetched, name));
    }

    private static IEnumerable<string> NamesIn(string folder) =>
        Directory.Exists(folder) ? Directory.GetDirectories(folder).Select(path => Path.GetFileName(path)).Order(StringComparer.Ordinal) : [];
}
