using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tovel.Services;

/// <summary>
/// Says how each stand-in behaves, from the file services.json beside the store, which may be edited while the game runs:
/// <c>{ "network": "offline", "server": "slow 3 twice", "billing": "refuse 4", "ads": "fill" }</c>. See <see cref="Conduct"/>.
/// </summary>
public static class Outside
{
    /// <summary>The service that all others depend on: while it is offline, they are too.</summary>
    public const string Network = "network";

    private static JsonObject told = [];
    private static (DateTime Time, long Length) seen;
    private static double lookedAt;

    /// <summary>Raised with the name of each service whose value has changed.</summary>
    public static event Action<string>? Changed;

    private static string FilePath => Path.Combine(Store.Folder, "services.json");

    public static void Open()
    {
        ReadIfChanged();
        Stage.FrameEnded += () =>
        {
            if (Clock.RealTime - lookedAt < 1) return;
            lookedAt = Clock.RealTime;
            ReadIfChanged();
        };
    }

    /// <summary>What the service was told: a text as it stands, any other value as JSON, and "" for nothing.</summary>
    public static string Get(string name) => TextOf(told[name]);

    /// <summary>A text that is a JSON object or list is kept as one, so that the file stays readable; null or "" takes the entry away.</summary>
    public static void Set(string name, string? value)
    {
        ReadIfChanged();
        var next = (JsonObject)told.DeepClone();
        if (string.IsNullOrEmpty(value)) next.Remove(name);
        else next[name] = value[0] is '{' or '[' && Json.TryRead(value, out JsonNode? tree) ? tree : JsonValue.Create(value);
        PrivateFiles.Write(FilePath, Json.Write(next, indented: true));
        seen = Stamp();
        Take(next);
    }

    public static Conduct ConductOf(string name) => Conduct.Parse(Get(name), Web.Reachable);

    /// <summary>Waits as long as the service takes (for ever, if it never answers), and says how it is to answer.</summary>
    public static async Task<Conduct> Wait(string name, float usualSeconds = 0.1f)
    {
        var conduct = ConductOf(name);
        await (conduct.Never ? new TaskCompletionSource().Task : Clock.Delay(conduct.Slow ?? usualSeconds));
        return conduct;
    }

    /// <summary>Calls back late: once, twice or never, as the service was told.</summary>
    public static void Answer(string name, Action<Conduct> answer, float usualSeconds = 0.1f)
    {
        var conduct = ConductOf(name);
        if (conduct.Never) return;
        float delay = conduct.Slow ?? usualSeconds;
        Clock.After(delay, () => answer(conduct));
        if (conduct.Twice) Clock.After(delay + 0.1f, () => answer(conduct));
    }

    /// <summary>Answers web requests as a server that can be slow, offline, refuse with an HTTP status, or be asked twice.</summary>
    public static void Serve(string name, string addressPrefix, Func<WebRequest, WebAnswer> handler, float usualSeconds = 0.1f) =>
        Web.Serve(addressPrefix, async request =>
        {
            var conduct = await Wait(name, usualSeconds);
            if (conduct.Offline) return WebAnswer.Failed("Cannot connect to destination host");
            if (conduct.Refusal is { } status) return WebAnswer.Of("", status);
            if (conduct.Twice) handler(request);
            return handler(request);
        });

    private static string TextOf(JsonNode? value) => value?.GetValueKind() switch
    {
        null => "",
        JsonValueKind.String => value.GetValue<string>(),
        _ => Json.Write(value),
    };

    private static (DateTime, long) Stamp() => new FileInfo(FilePath) is { Exists: true } file ? (file.LastWriteTimeUtc, file.Length) : default;

    private static void ReadIfChanged()
    {
        var stamp = Stamp();
        if (stamp == seen) return;
        seen = stamp;
        try
        {
            var next = (stamp == default ? null : Json.Read<Dictionary<string, JsonNode?>>(File.ReadAllText(FilePath))) ?? [];
            Take(new JsonObject(next));
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"services.json can't be read, so the services stay as they were: {e.Message}");
        }
    }

    private static void Take(JsonObject next)
    {
        var before = told;
        told = next;
        Web.Reachable = !Conduct.Parse(Get(Network), reachable: true).Offline;
        foreach (string name in before.Concat(next).Select(entry => entry.Key).Distinct().ToList())
        {
            if (TextOf(before[name]) != Get(name)) Log.Guard(() => Changed?.Invoke(name));
        }
    }
}
