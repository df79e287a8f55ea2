using System.Threading;

namespace Tovel.Engine;

/// <summary>Sends requests, to a server inside this process or over HTTP. Never throws; answers come back on the main thread.</summary>
public static class Web
{
    internal const string TimedOut = "Request timeout", Aborted = "Request aborted", TooLarge = "The answer is too large";

    static readonly Dictionary<string, Func<WebRequest, Task<WebAnswer>>> servers = [];

    /// <summary>While false, every request ends in a connection error.</summary>
    public static bool Reachable { get; set; } = true;

    /// <summary>Lets a handler on the main thread answer all addresses that begin so. The longest prefix wins.</summary>
    public static void Serve(string addressPrefix, Func<WebRequest, Task<WebAnswer>> handler) => servers[addressPrefix] = handler;

    public static Task<WebAnswer> Get(string url) => Send(new WebRequest(url));

    public static Task<WebAnswer> PostJson(string url, string json, IEnumerable<KeyValuePair<string, string>>? headers = null)
    {
        var request = new WebRequest(url, "POST") { Text = json, ContentType = "application/json" };
        foreach (var (name, value) in headers ?? []) request.Headers[name] = value;
        return Send(request);
    }

    public static async Task<WebAnswer> Send(WebRequest request)
    {
        // No answer comes before the caller has gone on, just as with a real network.
        await Task.Yield();
        if (request.Aborted.IsCancellationRequested) return WebAnswer.Failed(Aborted);
        if (!Reachable) return WebAnswer.Failed("No network");
        string? prefix = servers.Keys.Where(start => request.Url.StartsWith(start, StringComparison.Ordinal)).MaxBy(start => start.Length);
        var answer = await (prefix is null ? Work.Track(Task.Run(() => Http.Send(request))) : Ask(servers[prefix], request));
        if (answer.Bytes.Length > request.SizeLimit) return WebAnswer.Failed(TooLarge, WebResult.DataError);
        if (answer.Ok) request.Progress = 1;
        return answer;
    }

    static async Task<WebAnswer> Ask(Func<WebRequest, Task<WebAnswer>> server, WebRequest request)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(request.Aborted);
        try
        {
            var answer = server(request);
            if (answer.IsCompleted || await Task.WhenAny(answer, Clock.Delay(request.TimeLimit, end.Token)) == answer) return await answer;
            answer.Forget();
            return WebAnswer.Failed(request.Aborted.IsCancellationRequested ? Aborted : TimedOut);
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return WebAnswer.Of("", 500);
        }
        finally
        {
            end.Cancel();
        }
    }
}
