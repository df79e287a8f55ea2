namespace Tovel.Game;

/// <summary>Puts a picture from the web into a picture of its window.</summary>
public sealed class ImageLoadToTargetHandler : Component
{
    public Picture? uiImageTarget;

    private ImageLoader Loader => field ??= new(ImageCacheManager.Instance.MemoryCache, ImageCacheManager.Instance.StorageCache);

    /// <summary>The callback hears at once whether the picture was cached; one that has to be fetched appears later.</summary>
    public void LoadImage(string url, string key, Action<bool> callback)
    {
        if (uiImageTarget == null)
            throw new InvalidOperationException("UI Image target is not assigned.");
        bool succ = false;
        Loader.LoadImage(url, key, image =>
        {
            if (image == null)
                return;
            succ = true;
            uiImageTarget.Art = image;
        });
        callback(succ);
    }

    public void ClearCache() => Loader.ClearCache();
}
