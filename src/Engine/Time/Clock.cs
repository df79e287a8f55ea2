using CancellationToken = System.Threading.CancellationToken;

namespace Tovel.Engine;

/// <summary>The one source of time. It moves with the frames, so that a played hour can pass in seconds.</summary>
public static class Clock
{
    /// <summary>Waits that add up to a whole number of frames end in that frame, whatever rounding does.</summary>
    internal const double Slack = 1e-4;

    static readonly PriorityQueue<Action, (double Due, long Turn)> alarms = new(), tirelessAlarms = new();
    static long turns;
    static DateTime? dateAtZero;
    static TimeSpan shift;
    static DateTime pausedAt;
    static double pausedSeconds;

    /// <summary>Seconds of the game's time, which runs <see cref="Scale"/> times as fast as real time.</summary>
    public static float Time => (float)ExactTime;

    public static float Delta { get; private set; }
    public static float Scale { get; set; } = 1;
    public static double RealTime { get; private set; }
    public static float RealDelta { get; private set; }
    public static int Frame { get; private set; }
    public static DateTime UtcNow => (dateAtZero?.AddSeconds(RealTime) ?? DateTime.UtcNow) + shift;
    public static DateTime Now => UtcNow.ToLocalTime();

    internal static double ExactTime { get; private set; }

    /// <summary>From now on the date moves with the frames, from this moment.</summary>
    public static void SetDate(DateTime utc) =>
        (dateAtZero, shift) = (DateTime.SpecifyKind(utc, DateTimeKind.Utc).AddSeconds(-RealTime), TimeSpan.Zero);

    /// <summary>Turns the device's clock; no frame passes.</summary>
    public static void Shift(TimeSpan by) => shift += by;

    public static void After(float realSeconds, Action action) => alarms.Enqueue(action, (RealTime + Math.Max(realSeconds, 2 * Slack), turns++));

    /// <summary>Counts the time for which the app is paused, too: what falls due meanwhile runs with the first frame afterwards.</summary>
    public static void AfterEvenPaused(float realSeconds, Action action) =>
        tirelessAlarms.Enqueue(action, (RealTime + pausedSeconds + Math.Max(realSeconds, 2 * Slack), turns++));

    public static Task Delay(float realSeconds, CancellationToken cancel = default)
    {
        var done = new TaskCompletionSource();
        var watch = cancel.Register(() => done.TrySetCanceled(cancel));
        After(realSeconds, () =>
        {
            watch.Dispose();
            done.TrySetResult();
        });
        return done.Task;
    }

    internal static void Advance(float seconds)
    {
        Frame++;
        RealTime += RealDelta = seconds;
        ExactTime += Delta = seconds * Scale;
    }

    internal static void Pause(bool paused)
    {
        if (paused) pausedAt = UtcNow;
        else pausedSeconds += Math.Max(0, (UtcNow - pausedAt).TotalSeconds);
    }

    internal static void RingAlarms()
    {
        Ring(alarms, RealTime);
        Ring(tirelessAlarms, RealTime + pausedSeconds);
    }

    static void Ring(PriorityQueue<Action, (double Due, long Turn)> queue, double now)
    {
        while (queue.TryPeek(out _, out var when) && when.Due <= now + Slack) Log.Guard(queue.Dequeue());
    }
}
