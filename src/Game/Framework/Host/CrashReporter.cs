namespace Tovel.Game;

/// <summary>The outside service that collects errors, with the log lines and keys that led up to them.</summary>
public interface ICrashReporter
{
    void Log(string line);

    void SetCustomKey(string key, string value);

    void SetUserId(string id);

    void LogException(Exception error);
}

/// <summary>The game's door to the crash reporter; without one, nothing is reported.</summary>
public static class CrashReporter
{
    public static ICrashReporter? Service { get; set; }

    public static void Log(string line) => Service?.Log(line);

    public static void SetCustomKey(string key, string value) => Service?.SetCustomKey(key, value);

    public static void SetUserId(string id) => Service?.SetUserId(id);

    public static void LogException(Exception error) => Service?.LogException(error);
}
