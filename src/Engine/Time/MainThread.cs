using System.Collections.Concurrent;
using System.Threading;

namespace Tovel.Engine;

/// <summary>The queue by which other threads and awaited work reach the main thread.</summary>
sealed class MainThread : SynchronizationContext
{
    static readonly ConcurrentQueue<Action> queue = new();
    static readonly AutoResetEvent arrived = new(false);

    public static void Claim()
    {
        if (Current is not MainThread) SetSynchronizationContext(new MainThread());
    }

    public static void Enqueue(Action action)
    {
        queue.Enqueue(action);
        arrived.Set();
    }

    /// <summary>Runs what waits now; what that posts in turn waits for the next call.</summary>
    public static void Pump()
    {
        for (int left = queue.Count; left > 0 && queue.TryDequeue(out var action); left--) Log.Guard(action);
    }

    public static void AwaitPost(int milliseconds)
    {
        if (queue.IsEmpty) arrived.WaitOne(milliseconds);
    }

    public override void Post(SendOrPostCallback callback, object? state) => Enqueue(() => callback(state));

    public override SynchronizationContext CreateCopy() => this;
}
