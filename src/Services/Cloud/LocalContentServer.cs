namespace Tovel.Services;

/// <summary>
/// The content server, for as long as the settings name a ".test" host. It serves the folder "content" in the store folder, then
/// assets/content, by the path of the address; a "Debug" folder falls back on its "Release" twin. What is in neither may come from the build.
/// </summary>
public static class LocalContentServer
{
    public const string Service = "content";
    private const float PictureSide = 512;

    /// <summary>Raised with the path of each request that arrives.</summary>
    public static event Action<string>? Asked;

    public static void Open()
    {
        if (new Uri(AppSettings.ContentServer).Host.EndsWith(".test", StringComparison.Ordinal))
            Outside.Serve(Service, AppSettings.ContentServer + "/", Serve);
    }

    private static WebAnswer Serve(WebRequest request)
    {
        var path = Uri.UnescapeDataString(request.Url[(AppSettings.ContentServer.Length + 1)..].Split('?')[0]);
        Asked?.Invoke(path);
        if (!path.Split('/').All(SafeFile.IsPlainName))
            return WebAnswer.Of("", 400);

        var files = from root in new[] { Store.Folder, Assets.Folder }
                    from name in new[] { path, path.Replace("/Debug/", "/Release/") }
                    select Path.Combine(root, "content", name);
        try
        {
            var bytes = files.FirstOrDefault(File.Exists) is { } file ? File.ReadAllBytes(file) : Made(path);
            return bytes is null ? WebAnswer.Of("", 404) : WebAnswer.Of(bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return WebAnswer.Of("", 500);
        }
    }

    /// <summary>What the build has already: the crosswords of the calendar, the days of the quiz, the knowledge cards, and our own pictures for the clues that ask for one.</summary>
    private static byte[]? Made(string path) => path.Split('/') switch
    {
        [.., "Daily", var day] => Catalog.Bytes("Daily/" + day),
        [.., "Cards", var card] => Catalog.Bytes("cards/" + card),
        [.., "TriviaDaily", var day] => Catalog.Bytes("TriviaDaily/" + day),
        [.., "ImageBundle", _, var bundle] when bundle.EndsWith(PathLevelConst.BundleEnding) => Picture(Path.GetFileNameWithoutExtension(bundle)),
        _ => null,
    };

    private static byte[]? Picture(string name)
    {
        if (!Art.Exists(name))
            return null;
        var art = Art.Named(name);
        var size = art.Size * (PictureSide / Math.Max(art.Size.X, art.Size.Y));
        using var bitmap = art.ToBitmap((int)size.X, (int)size.Y);
        using var data = bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
