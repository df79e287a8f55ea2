/*
 * Finds a picture by key in memory or on disk, and otherwise fetches it and fills both caches. The
 * queued loader puts a limit on the loads under way and uses the digest of the address as key. The
 * batch loader sends a set of addresses through that queue and calls back once when all are
 * answered. A cached picture calls back before LoadImage returns, and both loaders on top are
 * built to bear that.
 */
namespace Tovel.Game;

/// <summary>Looks for a picture in memory, then among the files, then on the web.</summary>
public sealed class ImageLoader(MemoryCache memoryCache, StorageCache storageCache)
{
    /// <summary>What is cached is there at once. Without a picture the callback hears null.</summary>
    public void LoadImage(string? url, string key, Action<Art?>? onComplete)
    {
        if (url == null)
        {
            Log.Error("LoadImage Failed: player url is null!");
            return;
        }
        if (GetImage(key) is { } known)
        {
            // This brings a picture found on disk into memory; for one that was in memory it
            // changes nothing.
            memoryCache.Set(key, known);
            onComplete?.Invoke(known);
            return;
        }
        WebRequestGetUtility.Instance.GetTexture(url, answer =>
        {
            var image = answer.Ok ? Art.FromEncoded(answer.Bytes) : null;
            // An answer can succeed and still not decode; it then has no error text of its own,
            // and nothing is cached.
            if (image == null)
            {
                Log.Error("ImageLoad web fail:" + (answer.Error ?? "this is no picture"));
            }
            else
            {
                Log.Info("New Picture is loaded! from the user" + key);
                memoryCache.Set(key, image);
                storageCache.Set(key, image);
            }
            onComplete?.Invoke(image);
        });
    }

    public Art? GetImage(string key) => memoryCache.Get(key) ?? storageCache.Get(key);

    public void ClearCache()
    {
        memoryCache.Clear();
        storageCache.Clear();
    }
}

/// <summary>Loads a few pictures at a time, in the order asked for.</summary>
public sealed class ImageQueuedLoader(ImageLoader loader, int maxConcurrentLoads)
{
    private readonly Queue<(string Url, Action<Art?>? OnComplete)> pendingRequests = [];
    private int currentLoadCount;

    public void LoadImage(string url, Action<Art?>? onComplete)
    {
        pendingRequests.Enqueue((url, onComplete));
        LoadNext();
    }

    private void LoadNext()
    {
        while (currentLoadCount < maxConcurrentLoads && pendingRequests.TryDequeue(out var request))
        {
            // Counted before the load, because a cached picture calls back inside LoadImage and
            // lowers the count at once.
            currentLoadCount++;
            loader.LoadImage(request.Url, ImageDownloader.FileOf(request.Url), image =>
            {
                // The place is free before the callback runs, so a callback that asks for another
                // picture can use it.
                currentLoadCount--;
                Log.Guard(() => request.OnComplete?.Invoke(image));
                LoadNext();
            });
        }
    }
}

/// <summary>Loads a set of pictures, and hands over all that came.</summary>
public sealed class ImageBatchLoader(ImageQueuedLoader loader)
{
    public void LoadImages(IEnumerable<string> urls, Action<Dictionary<string, Art>> onComplete)
    {
        var loaded = new Dictionary<string, Art>();
        // A set, so an address given twice is loaded once.
        var pending = urls.ToHashSet();
        if (pending.Count == 0)
            onComplete(loaded);
        // The loop runs over a copy, as a cached picture removes its address from pending while
        // the loop goes on.
        foreach (string url in pending.ToList())
        {
            loader.LoadImage(url, image =>
            {
                pending.Remove(url);
                if (image != null)
                    loaded[url] = image;
                // A failed picture leaves pending too, so the batch still ends, only without it.
                // Since pending held all addresses from the start, it can't run empty early.
                if (pending.Count == 0)
                    onComplete(loaded);
            });
        }
    }
}
