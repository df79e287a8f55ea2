namespace Tovel.Game;

/// <summary>Pictures and videos by name, from the catalogue or from the content server.</summary>
public static class EngineCommUtil
{
    public static void LoadLocalImage(string fileName, Action<Art?>? callback, bool president = false) =>
        ResourceManager.LoadAsync(fileName, callback, president).Forget();

    public static void LoadBundleCacheImage(string fileName, Action<Art?>? callback) =>
        AppEngine.assetbundleLoader.LoadImage(fileName, callback);

    public static void LoadTitle(string fileName, Action<Art?>? callback)
    {
        var art = ResourceManager.LoadSprite(fileName);
        callback?.Invoke(art);
    }

    /// <summary>Makes sure that the video lies in the cache, and tells whether it does.</summary>
    public static void LoadVideo(string fileName, Action<bool>? callback)
    {
        Load().Forget();

        async Task Load()
        {
            var cached = await Download(FileUtils.VideoPathName, fileName);
            callback?.Invoke(cached);
        }
    }

    /// <summary>The packaged copy, else the cached one, else the address on the server.</summary>
    public static string GetVideoPath(string VideoName)
    {
        string[] folders = SafeFile.IsPlainName(VideoName) ? [Path.Combine(Assets.Folder, "video"), FileUtils.VideoPathName] : [];
        return folders.Select(folder => Path.Combine(folder, VideoName)).FirstOrDefault(File.Exists)
            ?? PathLevelConst.ServerBundleURL + Uri.EscapeDataString(VideoName);
    }

    /// <summary>Brings a file of the content server into a cache folder, unless it is there already.</summary>
    internal static async Task<bool> Download(string folder, string fileName)
    {
        if (!SafeFile.IsPlainName(fileName))
            return false;
        try
        {
            if (FileUtils.CheckFileExists(folder, fileName))
                return true;
            var answer = await Web.Get(PathLevelConst.ServerBundleURL + Uri.EscapeDataString(fileName));
            if (answer.Ok)
                FileUtils.CreateFile(folder, fileName, answer.Bytes);
            return answer.Ok;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{fileName} cannot be cached: {error.Message}");
            return false;
        }
    }
}
