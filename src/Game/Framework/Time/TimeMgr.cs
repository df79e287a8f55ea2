namespace Framework;

/// <summary>Calls back after a delay and then at an interval, in real time and on the main thread.</summary>
public static class TimeMgr
{
    public static readonly HashSet<Scheduler> schedulerHash = [];

    /// <summary>A negative count never ends, an interval of 0 calls once, and a count of 0 schedules nothing.</summary>
    public static Scheduler? AddScheduler(Action callback, float delay, int count, float interval)
    {
        if (count == 0)
            return null;

        var scheduler = new Scheduler(callback, count);
        schedulerHash.Add(scheduler);
        Plan(scheduler, Clock.RealTime + WholeMilliseconds(delay), WholeMilliseconds(interval));
        return scheduler;
    }

    public static void RemoveScheduler(Scheduler? scheduler)
    {
        if (scheduler != null)
            schedulerHash.Remove(scheduler);
    }

    private static void Plan(Scheduler scheduler, double due, double interval) => Clock.After((float)(due - Clock.RealTime), () =>
    {
        if (!schedulerHash.Contains(scheduler))
            return;

        // Counting from the due time keeps the beat; beats missed during a long frame are not made up.
        if (scheduler.count > 0 && --scheduler.count == 0)
            RemoveScheduler(scheduler);
        else if (interval > 0)
            Plan(scheduler, due + interval > Clock.RealTime ? due + interval : Clock.RealTime + interval, interval);
        Log.Guard(scheduler.callback);
    });

    private static double WholeMilliseconds(float seconds) => (int)(seconds * 1000) / 1000.0;

    /// <summary>A running schedule, which its owner keeps in order to remove it.</summary>
    public sealed class Scheduler(Action action, int runs)
    {
        public readonly Action callback = action;

        /// <summary>The runs that are left.</summary>
        public int count = runs;
    }
}
