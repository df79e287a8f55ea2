namespace Tovel.Engine;

/// <summary>Where the game's files are.</summary>
public static class Assets
{
    static readonly string Home = FindHome();

    /// <summary>What people edit.</summary>
    public static string Folder { get; } = Path.Combine(Home, "assets");

    /// <summary>What the build made from it.</summary>
    public static string MadeFolder { get; } = Path.Combine(Home, "artifacts", "made");

    /// <summary>A file's path as messages name it.</summary>
    public static string Short(string path) => path.StartsWith(Home) ? Path.GetRelativePath(Home, path).Replace('\\', '/') : path;

    static string FindHome()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            if (Directory.Exists(Path.Combine(folder.FullName, "assets", "fonts"))) return folder.FullName;
        }
        throw new DirectoryNotFoundException($"The game's folder \"assets\" was not found above {AppContext.BaseDirectory}.");
    }
}
