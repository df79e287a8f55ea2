using System.Threading;

namespace Tovel.Engine;

/// <summary>Work on other threads. It is counted, so that a host without a window can hold the clock until it is done.</summary>
public static class Work
{
    static int pending;

    public static bool Busy => Volatile.Read(ref pending) > 0;

    public static Task<T> Run<T>(Func<T> job) => Track(Task.Run(job));

    public static Task Run(Action job) => Run(() =>
    {
        job();
        return true;
    });

    /// <summary>Counts a task that ends without the help of the clock; the answer completes on the main thread.</summary>
    public static Task<T> Track<T>(Task<T> task)
    {
        Interlocked.Increment(ref pending);
        var done = new TaskCompletionSource<T>();
        task.ContinueWith(
            _ => MainThread.Enqueue(() =>
            {
                Interlocked.Decrement(ref pending);
                done.SetFromTask(task);
            }),
            CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        return done.Task;
    }

    /// <summary>On the main thread: waits until all work is done and has been answered.</summary>
    public static void Finish()
    {
        while (Busy)
        {
            MainThread.AwaitPost(50);
            MainThread.Pump();
        }
    }
}
