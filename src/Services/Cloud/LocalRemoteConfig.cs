using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tovel.Services;

/// <summary>
/// Publishes the shipped remote-published.json, overlaid with its copy in the store folder. Saving the copy reaches the running game
/// within a second, and so do the player's level and the date, on which some values depend. What was activated is kept, so that a
/// start without a network has the values of the last one.
/// </summary>
public sealed class LocalRemoteConfig : IRemoteConfig
{
    public const string Service = "remote";
    private const string FileName = "remote-published.json";

    /// <summary>The copy bears this date until somebody edits it, and follows the shipped file until then.</summary>
    private static readonly DateTime untouched = new(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private IReadOnlyDictionary<string, string> defaults = new Dictionary<string, string>();
    private Dictionary<string, string> active = Read(ActivePath) ?? [];
    private Dictionary<string, string> fetched;
    private (DateTime Saved, long, int, DateTime)? seen;
    private double? fetchedAt;
    private double lookedAt;

    private LocalRemoteConfig() => fetched = active;

    public event Action? Updated;

    public static string CopyPath => Path.Combine(Store.Folder, FileName);

    public FetchSettings Settings { get; private set; } = new(Timeout: TimeSpan.FromMinutes(1), MinimumInterval: TimeSpan.FromHours(1));

    public IReadOnlyDictionary<string, ConfigValue> AllValues => defaults.Keys.Union(active.Keys).ToDictionary(key => key, GetValue);

    private static string ActivePath => Path.Combine(Store.Folder, "remote-active.json");

    private static string Shipped => Catalog.Text(FileName) ?? "{}";

    private static int Level => AppEngine.SyncManager.Data?.ClassicLevel.Value ?? 1;

    /// <summary>All that the values follow from. Every period begins and ends on a full hour.</summary>
    private static (DateTime Saved, long, int, DateTime) Grounds
    {
        get
        {
            var file = new FileInfo(CopyPath);
            var (date, length) = file.Exists ? (file.LastWriteTimeUtc, file.Length) : default;
            return (date, length, Level, Clock.Now.Date.AddHours(Clock.Now.Hour));
        }
    }

    public static void Open()
    {
        if (!File.Exists(CopyPath) || (File.GetLastWriteTimeUtc(CopyPath) == untouched && Try(() => File.ReadAllText(CopyPath)) != Shipped))
            Write(CopyPath, Shipped, untouched);

        var service = new LocalRemoteConfig();
        Stage.FrameEnded += service.Watch;
        FireBaseSDK.RemoteConfig = service;
    }

    /// <summary>Edits one value in the copy, as a person would.</summary>
    [DevCommand("publish")]
    public static void Publish(string key, string value)
    {
        var values = Try(() => Json.Parse(File.ReadAllText(CopyPath))) as JsonObject ?? [];
        values[key] = value is ['{' or '[', ..] && Json.TryRead(value, out JsonNode? record) ? record : JsonValue.Create(value);
        Write(CopyPath, Json.Write(values, indented: true));
    }

    public ConfigValue GetValue(string key) =>
        active.TryGetValue(key, out var text) ? new(text, Fetched: true) : new(defaults.GetValueOrDefault(key, ""));

    public Task SetDefaults(IReadOnlyDictionary<string, string> values)
    {
        defaults = values;
        return Task.CompletedTask;
    }

    public Task SetSettings(FetchSettings settings)
    {
        Settings = settings;
        return Task.CompletedTask;
    }

    public async Task<bool> FetchAndActivate()
    {
        if (fetchedAt == null || Clock.RealTime - fetchedAt >= Settings.MinimumInterval.TotalSeconds)
        {
            var answer = Outside.Wait(Service);
            if (await Task.WhenAny(answer, Clock.Delay((float)Settings.Timeout.TotalSeconds)) != answer || !(await answer).Ok)
                throw new IOException("The remote values could not be fetched.");
            fetchedAt = Clock.RealTime;
            seen ??= Grounds;
            Fetch();
        }
        return await Activate();
    }

    public Task<bool> Activate()
    {
        var changed = !fetched.SequenceEqual(active);
        active = fetched;
        if (changed)
            Write(ActivePath, Json.Write(active, indented: true));
        return Task.FromResult(changed);
    }

    private void Watch()
    {
        if (Updated == null || Clock.RealTime - lookedAt < 1)
            return;

        lookedAt = Clock.RealTime;
        if (Grounds == seen || Outside.ConductOf(Service) is not { Ok: true, Never: false, Slow: null })
            return;
        bool saved = seen?.Saved != Grounds.Saved;
        seen = Grounds;
        var before = fetched;
        if (Fetch() && (saved || !fetched.OrderBy(entry => entry.Key).SequenceEqual(before.OrderBy(entry => entry.Key))))
            Updated();
    }

    /// <summary>A copy that can't be read, as in the middle of an edit, changes nothing.</summary>
    private bool Fetch()
    {
        var edited = File.Exists(CopyPath) ? Try(() => ForPlayer(File.ReadAllText(CopyPath))) : [];
        if (edited == null && fetched.Count > 0)
            return false;

        fetched = ForPlayer(Shipped);
        foreach (var (key, text) in edited ?? [])
            fetched[key] = text;
        return true;

        static Dictionary<string, string> ForPlayer(string text) => Publication.Read(text, Level, Clock.Now);
    }

    private static Dictionary<string, string>? Read(string path) =>
        File.Exists(path) ? Try(() => RemoteValues.Read(File.ReadAllText(path))) : [];

    private static void Write(string path, string text, DateTime? date = null) => Try(() =>
    {
        PrivateFiles.Write(path, text);
        if (date != null)
            File.SetLastWriteTimeUtc(path, date.Value);
        return path;
    });

    private static T? Try<T>(Func<T?> access) where T : class
    {
        try
        {
            return access();
        }
        catch (Exception e) when (e is JsonException or FormatException or ArgumentException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A file of remote values can't be used: {e.Message}");
            return null;
        }
    }
}
