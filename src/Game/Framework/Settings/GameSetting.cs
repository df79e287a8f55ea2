namespace VideZozadazor;

/// <summary>What kind of build runs, and the hook that hands logged exceptions to the crash reporter.</summary>
public static class GameSetting
{
    private static readonly HashSet<string> toasted = [];

    public static int BuildVersion { get; private set; }
    public static bool IsDebugMode { get; private set; }
    public static bool IsAllowDebugSandBoxDispatchEvent { get; set; }

    public static void Init()
    {
        BuildVersion = 1;
        IsAllowDebugSandBoxDispatchEvent = false;
        IsDebugMode = !PlatformUtil.GetAppIsRelease(false);
    }

    /// <summary>Called before all else, so that the errors of the start are reported too.</summary>
    public static void ReportExceptions() => Log.Written += entry =>
    {
        if (entry.Exception is { } error)
            Stage.Post(() => Report(error));
    };

    private static void Report(Exception error)
    {
        const string Words = "有报错,给程序看一下";
        var trace = error.GetBaseException().StackTrace?.TrimStart() ?? "";
        CrashReporter.Log(trace);
        CrashReporter.LogException(new Exception($"{error.Message}+{trace[..Math.Min(20, trace.Length)]}"));
        // Once for each error: one that the toast itself causes would never end.
        if (IsDebugMode && toasted.Add(error.Message))
            EventDispatcher.TriggerEvent(GlobalEvents.Notice, Label.CanShow(Words) ? Words : "An error: show it to a developer", 1.2f);
    }
}
