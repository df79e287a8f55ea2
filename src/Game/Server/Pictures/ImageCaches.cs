/*
 * Holds pictures in two stores that are filled and read by key: a bounded one in memory and a
 * folder of PNG files. Neither store looks into the other, so a caller that finds a picture on
 * disk has to put it into memory itself. The manager creates one pair on first use and clears or
 * removes in both, so that no copy survives in one of them.
 */
namespace Tovel.Game;

/// <summary>Keeps pictures by a key.</summary>
public interface ICache
{
    Art? Get(string key);

    void Set(string key, Art image);
}

/// <summary>Keeps the pictures that were used last.</summary>
public sealed class MemoryCache(int capacity) : ICache
{
    // The one that was used last stands last.
    private readonly OrderedDictionary<string, Art> cache = [];

    public Art? Get(string key)
    {
        // Taking a hit out and adding it again moves it to the end. After A and B, Get(A) leaves
        // the order B, A.
        if (cache.Remove(key, out var image))
            cache.Add(key, image);
        return image;
    }

    public void Set(string key, Art image)
    {
        // Replacing a known key frees its own place, so a picture is pushed out only for a new
        // key. The capacity must be at least 1, as RemoveAt(0) throws on an empty cache.
        if (!cache.Remove(key) && cache.Count == capacity)
            cache.RemoveAt(0);
        cache.Add(key, image);
    }

    public void Remove(string key) => cache.Remove(key);

    public void Clear() => cache.Clear();
}

/// <summary>Keeps pictures as files of a folder, each under its key.</summary>
public sealed class StorageCache(string cachePath) : ICache
{
    public string GetFilePath(string key) => SafeFile.PathIn(cachePath, key);

    public Art? Get(string key) => File.Exists(GetFilePath(key)) ? Art.FromEncoded(File.ReadAllBytes(GetFilePath(key))) : null;

    public void Set(string key, Art image) => SafeFile.Write(GetFilePath(key), image.ToPng());

    public void Remove(string key) => File.Delete(GetFilePath(key));

    public void Clear()
    {
        // The folder may not exist yet, and GetFiles would throw then.
        foreach (string file in Directory.Exists(cachePath) ? Directory.GetFiles(cachePath) : [])
            File.Delete(file);
    }
}

/// <summary>The two caches that all share.</summary>
public sealed class ImageCacheManager
{
    private const int PicturesInMemory = 100;

    public static ImageCacheManager Instance => field ??= new();

    public MemoryCache MemoryCache { get; } = new(PicturesInMemory);

    public StorageCache StorageCache { get; } = new(Path.Combine(Store.Folder, "ImageStorage"));

    public void ClearAllCaches()
    {
        MemoryCache.Clear();
        StorageCache.Clear();
    }

    public void RemoveCacheForKey(string key)
    {
        MemoryCache.Remove(key);
        StorageCache.Remove(key);
    }
}
