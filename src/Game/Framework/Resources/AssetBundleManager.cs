namespace Tovel.Game;

/// <summary>Fetches single pictures from the content server, and keeps them on the device and for the run.</summary>
public sealed class AssetBundleManager
{
    private readonly Dictionary<string, Action<Art?>?> cachedAsset = [];
    private readonly Dictionary<string, Art> cachedObj = [];

    /// <summary>Calls back with the picture, or with null when it cannot be had; requests for one file share one download.</summary>
    public void LoadImage(string fileName, Action<Art?>? callback)
    {
        if (cachedObj.TryGetValue(fileName, out var art))
            callback?.Invoke(art);
        else if (cachedAsset.TryAdd(fileName, callback))
            StartLoad(fileName).Forget();
        else
            cachedAsset[fileName] += callback;
    }

    private async Task StartLoad(string fileName)
    {
        var bundle = fileName.ToLowerInvariant() + PathLevelConst.BundleEnding;
        if (await EngineCommUtil.Download(FileUtils.ImagePathName, bundle))
            Loom.AddFrameQueue(() => BundleLoadFinish(fileName, FileUtils.LoadTexture(FileUtils.ImagePathName, bundle)));
        else
            BundleLoadFinish(fileName, null);
    }

    private void BundleLoadFinish(string fileName, Art? loadedObj)
    {
        cachedAsset.Remove(fileName, out var waiting);
        if (loadedObj != null)
            cachedObj[fileName] = loadedObj;
        foreach (var callback in Delegate.EnumerateInvocationList(waiting))
            Log.Guard(() => callback(loadedObj));
    }
}
