/*
 * Names the download folders and reads, writes and deletes files in them. CheckFileExists asks the
 * disk once for each path, and CreateFile and DeleteFile correct the remembered answer. Changes to
 * these files must therefore go through this class, or a later check gives the old answer until
 * the app restarts.
 */
namespace Tovel.Game;

/// <summary>The folders of downloaded content; whether a file exists is asked once and remembered for the run.</summary>
public static class FileUtils
{
    private static readonly Dictionary<string, bool> ExistFlagCache = [];

    public static string AssetCachesDir => Store.Folder + "/Download/";
    public static string VideoPathName => AssetCachesDir + "Video/";
    public static string ImagePathName => AssetCachesDir + "Image/";
    public static string TittleImagePath => AssetCachesDir + "TittleImage/";
    public static string TextPathName => AssetCachesDir + "Config/";

    public static bool CheckFileExists(string path, string name)
    {
        if (!SafeFile.IsPlainName(name))
            return false;
        var file = SafeFile.PathIn(path, name);
        if (ExistFlagCache.TryGetValue(file, out var exists))
            return exists;
        // The first question about a file also makes its folder, so the folder is there even when
        // the answer is no.
        Directory.CreateDirectory(path);
        return ExistFlagCache[file] = File.Exists(file);
    }

    public static void DeleteFile(string path, string name)
    {
        if (!SafeFile.IsPlainName(name))
            return;
        var file = SafeFile.PathIn(path, name);
        // File.Delete accepts a missing file but throws when the folder is missing, hence the
        // check.
        if (File.Exists(file))
            File.Delete(file);
        ExistFlagCache[file] = false;
    }

    public static void CreateFile(string path, string name, byte[] bytes)
    {
        var file = SafeFile.PathIn(path, name);
        SafeFile.Write(file, bytes);
        // Set only after the write has returned, so a write that throws does not leave the file
        // marked as present.
        ExistFlagCache[file] = true;
    }

    /// <summary>
    /// Unlike LoadTexture this does not check first: a missing file throws.
    /// </summary>
    public static string LoadCacheText(string fileName) => File.ReadAllText(SafeFile.PathIn(TextPathName, fileName));

    /// <summary>A file that is no picture is deleted, so that it is fetched again.</summary>
    public static Art? LoadTexture(string dir, string name)
    {
        if (!CheckFileExists(dir, name))
            return null;
        try
        {
            if (Art.FromEncoded(File.ReadAllBytes(SafeFile.PathIn(dir, name))) is { } art)
                return art;
        }
        catch (Exception error)
        {
            Log.Warning($"The cached picture {name} cannot be read: {error.Message}");
        }
        // Reached both when the bytes give no picture and when reading throws.
        DeleteFile(dir, name);
        return null;
    }
}
