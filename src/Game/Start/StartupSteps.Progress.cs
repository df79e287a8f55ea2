namespace Tovel.Game;

// Tells the bar, the log and the crash reporter how far the start has come.
public static partial class StartupSteps
{
    public static List<string> Reached { get; } = [];

    public static void Reach(string step, float goal)
    {
        Reached.Add(step);
        GameInitLoadBar.CurMaxProgress = goal;
        var line = $"Start-up: {step}, goal {goal}";
        Log.Info(line);
        CrashReporter.Log(line);
    }

    public static void Report(string step) => GameAnalyze.LogLoading(step, $"{Clock.RealTime:0.###}");
}
