/*
 * Fetches pictures one after another and saves their bytes in the store's folder. DownloadImage
 * queues an address and starts the loop if none is running. The loop fetches what has no file yet,
 * then reads the picture back from its file and raises the event. GetImageFromUrl reads the same
 * files without touching the web.
 */
using System.Security.Cryptography;
using System.Text;

namespace Tovel.Game;

/// <summary>Works through a list of addresses, and keeps each picture in a file named after its address.</summary>
public sealed class ImageDownloader(int maxRetries = 3)
{
    private readonly Queue<string> downloadQueue = [];
    private bool isDownloading;

    public event Action<Art>? OnImageDownloaded;

    public event Action<string>? OnErrorMessage;

    /// <summary>The MD5 digest of an address with its extension.</summary>
    public static string FileOf(string url)
    {
        // The query and fragment are cut off only for the extension: "a/b.png?v=2" gives ".png".
        // The digest covers the whole address, so "?v=1" and "?v=2" have separate files.
        string extension = Path.GetExtension(url.Split('?', '#')[0]);
        return Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(url))) + (SafeFile.IsPlainName(extension) ? extension : "");
    }

    public void DownloadImage(string url)
    {
        downloadQueue.Enqueue(url);
        if (!isDownloading)
            DownloadAll().Forget();
    }

    public Art? GetImageFromUrl(string url)
    {
        string path = PathOf(url);
        if (File.Exists(path))
            return Art.FromEncoded(File.ReadAllBytes(path));
        Log.Warning("Image not found in cache. Consider downloading it first.");
        return null;
    }

    private static string PathOf(string url) => SafeFile.PathIn(Store.Folder, FileOf(url));

    private async Task DownloadAll()
    {
        // Set before the first await, so a call that comes during a download only adds to the
        // queue.
        isDownloading = true;
        while (downloadQueue.TryDequeue(out string? url))
        {
            // Caught for each address, so that one failure, or a listener that throws, neither
            // ends the loop nor leaves isDownloading set.
            try
            {
                if (File.Exists(PathOf(url)) || await Fetch(url))
                    Tell(GetImageFromUrl(url));
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
        isDownloading = false;
    }

    private void Tell(Art? image)
    {
        if (image != null)
            OnImageDownloaded?.Invoke(image);
    }

    private async Task<bool> Fetch(string url)
    {
        // The limit counts all requests, the first included: with 3, the third failure raises the
        // message and the first two pass silently.
        for (int attempt = 1; attempt <= maxRetries; attempt++)
        {
            var answer = await Web.Get(url);
            if (answer.Ok)
            {
                SafeFile.Write(PathOf(url), answer.Bytes);
                return true;
            }
            if (attempt == maxRetries)
                OnErrorMessage?.Invoke("Download Failed: " + answer.Error);
        }
        return false;
    }
}
