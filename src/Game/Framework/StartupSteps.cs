namespace Tovel.Game;

/// <summary>Tells the bar, the log and the crash reporter how far the start has come, and sees that no step holds it for ever.</summary>
public static class StartupSteps
{
    public const float Patience = 15;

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

    /// <summary>Waits for a step; one that fails or takes too long is logged by name, and the start goes on with what is there.</summary>
    public static async Task WaitFor(string what, Func<Task> step)
    {
        try
        {
            var done = step();
            if (done.IsCompleted || await Task.WhenAny(done, Clock.Delay(Patience)) == done)
                await done;
            else
                GiveUp(what);
        }
        catch (Exception error)
        {
            Log.Exception(new InvalidOperationException($"Start-up goes on without {what}.", error));
        }
    }

    /// <summary>The same for a step that calls back.</summary>
    public static Task WaitFor(string what, Action<Action> step) => WaitFor(what, () =>
    {
        var done = new TaskCompletionSource();
        step(() => done.TrySetResult());
        return done.Task;
    });

    // As an exception, since a release logs nothing else.
    public static void GiveUp(string what) =>
        Log.Exception(new TimeoutException($"Start-up waited {Patience} s for {what} and goes on without."));
}
