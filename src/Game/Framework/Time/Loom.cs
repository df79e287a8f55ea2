/*
 * Moves work in both directions between threads. Other threads put actions into two locked lists,
 * one immediate and one timed, and WhenStepped gathers them with at most one from the frame queue
 * and runs them in that order. RunAsync goes the other way and hands an action to the pool.
 * RunUITask runs a routine on the shared component and gives a task to await.
 */
using System.Threading;

namespace Tovel.Game;

/// <summary>Where work crosses between the main thread and the pool.</summary>
public sealed class Loom : Component
{
    private readonly record struct DelayedQueueItem(float time, Action action);

    private const int maxThreads = 1024;

    private static readonly List<Action> _actions = [];
    private static readonly List<DelayedQueueItem> _delayed = [];
    private static readonly Queue<Action> frameQueue = [];
    private static int numThreads;
    private static Loom? _current;

    private readonly List<Action> _currentActions = [];

    public static Loom Current
    {
        get
        {
            Initialize();
            return _current!;
        }
    }

    public static void Initialize()
    {
        if (!_current.Exists())
            _current = new Node(nameof(Loom)) { Lasting = true }.Add<Loom>();
    }

    /// <summary>From any thread: runs the action in the next frame, or after so many seconds of game time.</summary>
    public static void QueueOnMainThread(Action action, float time = 0)
    {
        if (time != 0)
        {
            // The due moment is fixed here: a time of 0.5 queued at game time 10 runs in the first
            // step at 10.5 or later.
            lock (_delayed)
                _delayed.Add(new DelayedQueueItem(Clock.Time + time, action));
        }
        else
        {
            lock (_actions)
                _actions.Add(action);
        }
        // The queued action needs a component to step it, and creating one is left to the main
        // thread.
        if (_current == null)
            Stage.Post(Initialize);
    }

    public static void RunAsync(Action action)
    {
        // Blocks the calling thread while the limit is reached, so a call from the main thread
        // could hold up a frame.
        while (Volatile.Read(ref numThreads) >= maxThreads)
            Thread.Sleep(1);
        Interlocked.Increment(ref numThreads);
        Work.Run(() =>
        {
            Log.Guard(action);
            Interlocked.Decrement(ref numThreads);
        }).Forget();
    }

    /// <summary>Actions of this queue run one a frame.</summary>
    public static void AddFrameQueue(Action action)
    {
        // The frame queue has no lock, unlike the two lists, so this belongs on the main thread.
        Initialize();
        frameQueue.Enqueue(action);
    }

    public static Task<bool> RunUITask(Action action) => RunUITask(Once(action));

    public static Task<bool> RunUITask(IEnumerator routine)
    {
        var done = new TaskCompletionSource<bool>();
        Current.StartRoutine(Run());
        return done.Task;

        IEnumerator Run()
        {
            yield return routine;
            done.SetResult(true);
        }
    }

    protected override void WhenStepped(float seconds)
    {
        // Actions are only copied under the locks and run after them. One that queues another
        // therefore neither changes the list being walked nor holds up other threads; the new one
        // waits for the next step.
        lock (_actions)
        {
            _currentActions.AddRange(_actions);
            _actions.Clear();
        }
        lock (_delayed)
        {
            foreach (var item in _delayed)
            {
                if (IsDue(item))
                    _currentActions.Add(item.action);
            }
            _delayed.RemoveAll(IsDue);
        }
        if (frameQueue.TryDequeue(out var oldest))
            _currentActions.Add(oldest);
        foreach (var action in _currentActions)
            Log.Guard(action);
        _currentActions.Clear();
    }

    private static bool IsDue(DelayedQueueItem item) => item.time <= Clock.Time;

    private static IEnumerator Once(Action action)
    {
        action();
        yield break;
    }
}
