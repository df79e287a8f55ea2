namespace Tovel.Services;

/// <summary>
/// The content server, for as long as the settings name a ".test" host. It serves the folder "content" in the store folder, then
/// assets/content, by the path of the address; a "Debug" folder falls back on its "Release" twin.
/// </summary>
public static class LocalContentServer
{
    public const string Service = "content";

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
            var bytes = files.FirstOrDefault(File.Exists) is { } file ? File.ReadAllBytes(file) : PackedDay(path);
            return bytes is null ? WebAnswer.Of("", 404) : WebAnswer.Of(bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return WebAnswer.Of("", 500);
        }
    }

    /// <summary>The crosswords of the calendar lie in a pack of the build.</summary>
    private static byte[]? PackedDay(string path) =>
        path.Split('/') is [.., "Daily", var file] ? Catalog.Bytes("Daily/" + file) : null;
}
