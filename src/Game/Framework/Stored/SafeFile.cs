using System.Diagnostics.CodeAnalysis;

namespace Tovel.Game;

/// <summary>Keeps names that come from outside inside their folder, and writes files whole or not at all.</summary>
public static class SafeFile
{
    public static bool IsPlainName([NotNullWhen(true)] string? name) =>
        !string.IsNullOrWhiteSpace(name) && name != "." && !name.Contains("..") && name.IndexOfAny(['/', '\\', ':', '\0']) < 0;

    public static string PathIn(string folder, string name) =>
        IsPlainName(name) ? Path.Combine(folder, name) : throw new ArgumentException($"\"{name}\" is not a plain file name.");

    public static void Write(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var temporary = $"{path}.{Environment.CurrentManagedThreadId}.tmp";
        File.WriteAllBytes(temporary, bytes);
        File.Move(temporary, path, overwrite: true);
    }
}
