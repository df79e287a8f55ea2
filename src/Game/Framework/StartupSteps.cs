namespace Tovel.Game;

/// <summary>Sees that no step holds the start for ever.</summary>
public static partial class StartupSteps
{
    public const float Patience = 15;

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
