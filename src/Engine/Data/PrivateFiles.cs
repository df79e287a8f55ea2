using System.Text;

namespace Tovel.Engine;

/// <summary>Makes the player's files so that only their owner can read them.</summary>
public static class PrivateFiles
{
    const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    public static void MakeFolder(string path)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else Directory.CreateDirectory(path, Owner | UnixFileMode.UserExecute);
    }

    public static FileStream Open(string path, FileMode mode)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.Write, Share = FileShare.ReadWrite | FileShare.Delete };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = Owner;
        return new FileStream(path, options);
    }

    /// <summary>Makes an empty file, unless there is one.</summary>
    public static void Touch(string path)
    {
        if (!File.Exists(path)) Open(path, FileMode.OpenOrCreate).Dispose();
    }

    /// <summary>Replaces a file whole: after a kill there is the old one or the new one.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        MakeFolder(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var file = Open(path + ".part", FileMode.Create)) file.Write(bytes);
        File.Move(path + ".part", path, overwrite: true);
    }

    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));
}
