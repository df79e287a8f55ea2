/*
 * Stands in for the network's far side: Open registers the hosts, and Serve then takes each
 * request through parsing, the choice of a route, the conduct set for the service, and the
 * handler. Handlers are static methods found by their attribute, called with a Call and free to
 * return plain data, a finished WebAnswer or a thrown Refusal. Answer turns these into what the
 * game receives.
 */
using System.Reflection;
using System.Text.Json.Nodes;

namespace Tovel.Services;

/// <summary>
/// The game server and the cloud functions inside this process, for as long as the settings name ".test" hosts.
/// A feature adds its messages in a file of its own, with <see cref="AnswersAttribute"/>; docs/server.md tells the rest.
/// </summary>
public static class LocalBackend
{
    public const string Service = "server";

    /// <summary>
    /// The assembly is searched once, on first use. A method with two attributes gives two entries,
    /// and only static methods are found.
    /// </summary>
    private static readonly Lazy<List<(AnswersAttribute Route, MethodInfo Method)>> Routes = new(() =>
    [
        .. from type in typeof(LocalBackend).Assembly.GetTypes()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        from route in method.GetCustomAttributes<AnswersAttribute>()
        select (route, method),
    ]);

    /// <summary>Raised for each message that reaches the backend, before it is answered.</summary>
    public static event Action<WebRequest>? Heard;

    /// <summary>The server's clock: the device's, unless it was told to be <c>ahead SECONDS</c>.</summary>
    public static DateTime Now => Clock.UtcNow.AddSeconds(Outside.ConductOf(Service).NumberAfter("ahead") ?? 0);

    public static long Stamp => (long)(Now - DateTime.UnixEpoch).TotalSeconds;

    public static void Open()
    {
        string[] hosts =
            [AppSettings.ApiHost, AppSettings.TestApiHost, AppSettings.FunctionsHost, AppSettings.TestFunctionsHost, AppSettings.TestRaceHost];
        // The path keeps its leading slash, as only the host's own length is cut off.
        foreach (var host in hosts.Where(host => host.EndsWith(".test", StringComparison.Ordinal)))
            Web.Serve(host + "/", request => Serve(request, request.Url[host.Length..]));
    }

    private static async Task<WebAnswer> Serve(WebRequest request, string path)
    {
        if (request.Method != "POST" || !Json.TryRead(request.Text, out JsonNode? node) || node is not JsonObject body)
            return WebAnswer.Of("", Refusal.BadMessage);
        // A missing mId, or one that is no int, counts as 0.
        var id = body["mId"] is JsonValue value && value.TryGetValue(out int number) ? number : 0;
        // A route without a message number fits any id at its path. If nothing fits, both route
        // and method are null, which the lines below allow for.
        var (route, method) = Routes.Value.Find(entry => entry.Route.Path == path && (entry.Route.Message ?? id) == id);

        // The faults of the network come first and return before Heard is raised, so its listeners
        // learn only of messages that reached the server.
        var conduct = await Outside.Wait(route?.Service ?? Service);
        if (conduct.Offline)
            return WebAnswer.Failed("Cannot connect to destination host");
        if (conduct.Has("portal"))
            return WebAnswer.Of("<html><body>Sign on to use this network.</body></html>");
        if (conduct.NumberAfter("status") is { } status)
            return WebAnswer.Of("", (int)status);

        Heard?.Invoke(request);
        var login = request.Headers.GetValueOrDefault("Token", "") == "" ? "no login" : "a login";
        Log.Info($"The server hears message {id} at {path}, with {login}.");
        // The warehouse service gets the code as the status of the answer itself, the others get
        // it inside an envelope.
        if (conduct.Refusal is { } code)
            return route?.Service == WarehouseMessages.Service ? WebAnswer.Of("", code) : Envelope(id, code);
        if (method == null)
            return Envelope(id, Refusal.Unknown);
        // The handler runs twice and the game sees the second answer. The first run gets a copy of
        // the body, so that nothing it changes there reaches the second.
        if (conduct.Twice)
            Answer(id, method, new Call(request, (JsonObject)body.DeepClone()));
        return Answer(id, method, new Call(request, body));
    }

    private static WebAnswer Answer(int id, MethodInfo method, Call call)
    {
        try
        {
            // Without DoNotWrapExceptions a Refusal would arrive inside a
            // TargetInvocationException and miss the catch below. Exceptions of other kinds pass
            // through.
            var data = method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [call], null);
            return data as WebAnswer ?? Envelope(id, BaseResponse.Success, data);
        }
        catch (Refusal refusal)
        {
            return Envelope(id, refusal.Code);
        }
    }

    private static WebAnswer Envelope(int mId, int code, object? data = null) =>
        WebAnswer.Of(Json.Write(new BaseResponseData<object> { mId = mId, code = code, data = data }));
}
