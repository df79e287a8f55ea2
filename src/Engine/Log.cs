namespace Tovel.Engine;

/// <summary>How grave an entry of the log is.</summary>
public enum LogLevel { Info, Warning, Error, Exception }

/// <summary>One entry of the log.</summary>
public sealed record LogEntry(LogLevel Level, string Text, Exception? Exception = null)
{
    public override string ToString() => $"{Level}: {Exception?.ToString() ?? Text}";
}

/// <summary>What the program has to say to its developers. May be written from any thread.</summary>
public static class Log
{
    static readonly HashSet<string> told = [];

    public static event Action<LogEntry>? Written;

    /// <summary>The least level that the program prints besides errors; listeners such as Drive hear all.</summary>
    public static LogLevel Least { get; set; } = LogLevel.Info;

    public static void Info(string text) => Write(new(LogLevel.Info, text));

    public static void Warning(string text) => Write(new(LogLevel.Warning, text));

    public static void Error(string text) => Write(new(LogLevel.Error, text));

    public static void Exception(Exception error) => Write(new(LogLevel.Exception, error.Message, error));

    /// <summary>For what runs every frame: an error that comes again from the same place is written once.</summary>
    public static void ExceptionOnce(Exception error)
    {
        lock (told)
        {
            if (!told.Add($"{error.GetType()}{error.StackTrace}")) return;
        }
        Exception(error);
    }

    /// <summary>Runs an action whose failure must not stop the caller.</summary>
    public static void Guard(Action? action)
    {
        try { action?.Invoke(); }
        catch (Exception error) { Exception(error); }
    }

    /// <summary>Lets a task run on its own; a failure is logged.</summary>
    public static async void Forget(this Task task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
        catch (Exception error) { Exception(error); }
    }

    static void Write(LogEntry entry) => Written?.Invoke(entry);
}
