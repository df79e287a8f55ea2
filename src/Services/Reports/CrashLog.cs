namespace Tovel.Services;

/// <summary>Stands in for the crash reporter: each error goes to the report log with the keys and the last lines before it.</summary>
public sealed class CrashLog : ICrashReporter
{
    private const int LinesKept = 32;

    private readonly Queue<string> lines = [];
    private readonly Dictionary<string, string> keys = [];

    public void Log(string line)
    {
        if (lines.Count == LinesKept)
            lines.Dequeue();
        lines.Enqueue(line);
    }

    public void SetCustomKey(string key, string value) => keys[key] = value;

    public void SetUserId(string id) => SetCustomKey("user", id);

    public void LogException(Exception error)
    {
        ReportLog.Write("crash", error.GetType().Name, new Dictionary<string, object>
        {
            ["message"] = error.Message,
            ["keys"] = keys,
            ["lines"] = lines.ToArray(),
        });
        lines.Clear();
    }
}
