namespace Framework;

/// <summary>The log for the features of events; the crash reporter hears every logged exception.</summary>
public static class Logger
{
    public static void LogException(Exception exception) => Log.Exception(exception);
}
