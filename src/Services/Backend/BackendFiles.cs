using System.Text.Json;

namespace Tovel.Services;

/// <summary>
/// The backend's data: JSON files under server/ in the store folder, one folder for each kind. They are read anew for every
/// message, so an edit takes effect at once. Two stores share one server when "server-folder" tells the second where the first's is.
/// </summary>
public static class BackendFiles
{
    /// <summary>Null where there is no such file.</summary>
    public static T? Read<T>(string kind, string name) where T : class
    {
        var path = PathOf(kind, name);
        return File.Exists(path) ? Guarded(kind, name, () => Json.Read<T>(File.ReadAllText(path))) : null;
    }

    public static void Write(string kind, string name, object content) => Guarded(kind, name, () =>
    {
        PrivateFiles.Write(PathOf(kind, name), Json.Write(content, indented: true));
        return content;
    });

    public static IEnumerable<string> Names(string kind) => Directory.Exists(FolderOf(kind))
        ? Directory.GetFiles(FolderOf(kind), "*.json").Select(path => Path.GetFileNameWithoutExtension(path)).Order()
        : [];

    private static string FolderOf(string kind) =>
        Path.Combine(Store.Folder, Outside.Get("server-folder") is { Length: > 0 } shared ? shared : "server", kind);

    // Names come out of messages.
    private static string PathOf(string kind, string name) =>
        SafeFile.IsPlainName(name) ? Path.Combine(FolderOf(kind), name + ".json") : throw new Refusal(Refusal.BadMessage);

    private static T Guarded<T>(string kind, string name, Func<T> access)
    {
        try
        {
            return access();
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The local server cannot use server/{kind}/{name}.json: {e.Message}");
            throw new Refusal(Refusal.Broken);
        }
    }
}
