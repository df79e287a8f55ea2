/*
 * Holds the listed timers in one static list that Execute steps each frame. Timers are looked up
 * by their action, and clearing one only empties its Delegate; the next Execute that is not paused
 * removes it. The single-call SetTimer bypasses the list and goes to the clock, so neither Pause
 * nor ClearTimer reaches it.
 */
namespace VideZozadazor;

/// <summary>Delayed and repeated calls on the main thread; a listed timer is known by its action.</summary>
public sealed class TimersManager : IModule
{
    private static readonly List<Timer> m_Timers = [];
    private static bool m_bPaused;

    /// <summary>One call that cannot be cancelled; without a delay it is made at once.</summary>
    public static void SetTimer(float interval, Action action)
    {
        // Anything under a millisecond counts as no delay: 0.0005 becomes 0 and the action runs
        // now.
        if ((int)(interval * 1000) <= 0)
            Log.Guard(action);
        else
            Clock.AfterEvenPaused(interval, action);
    }

    public static void SetTimer(Timer timer)
    {
        if (timer.Delegate == null || timer.Interval <= 0)
            return;
        // Must come before the Add, or it would disable the new timer too. It keeps one live timer
        // per action, so setting an action again restarts its time.
        ClearTimer(timer.Delegate);
        m_Timers.Add(timer);
    }

    /// <summary>One call that <see cref="ClearTimer"/> can cancel.</summary>
    public static void SetTimers(float interval, Action? action)
    {
        // Only exactly 0 calls at once, and an exception then reaches the caller. A negative
        // interval schedules nothing, as SetTimer turns it away.
        if (interval == 0)
            action?.Invoke();
        else
            SetTimers(interval, 1, action);
    }

    public static void SetTimers(float interval, uint LoopsCount, Action? action) => SetTimer(new Timer(interval, LoopsCount, action));

    public static void SetLoopableTimer(float interval, Action? action) => SetTimers(interval, Timer.INFINITE, action);

    public static void AddTimers(IEnumerable<Timer> timers)
    {
        foreach (var timer in timers.Where(timer => timer.Interval > 0))
        {
            timer.UpdateActionFromEvent();
            // Added without clearing earlier timers of the same action, so several can share one;
            // lookups then find the first.
            m_Timers.Add(timer);
        }
    }

    public static void ClearTimer(Action? action) => FindAndRemove(action);

    // Only disables: the list may be in the middle of its walk.
    public static void FindAndRemove(Action? action)
    {
        foreach (var timer in m_Timers)
        {
            if (timer.Delegate == action)
                timer.Delegate = null;
        }
    }

    /// <summary>
    /// Delegates are equal when target and method match, so passing the same method again finds its
    /// timer. Cleared timers are no longer found.
    /// </summary>
    public static Timer? GetTimerByName(Action action) => m_Timers.Find(timer => timer.Delegate == action);

    public static float Interval(Action action) => GetTimerByName(action)?.Interval ?? 0;

    public static uint LoopsCount(Action action) => GetTimerByName(action)?.LoopsCount ?? 0;

    public static uint CurrentLoopsCount(Action action) => GetTimerByName(action)?.CurrentLoopsCount ?? 0;

    public static uint RemainingLoopsCount(Action action) => GetTimerByName(action)?.RemainingLoopsCount ?? 0;

    /// <summary>
    /// Gives -1 for an unknown action, since 0 is a real reading of a timer that has just been set.
    /// </summary>
    public static float ElapsedTime(Action action) => GetTimerByName(action)?.ElapsedTime ?? -1;

    public static float CurrentCycleElapsedTime(Action action) => GetTimerByName(action)?.CurrentCycleElapsedTime ?? -1;

    public static float CurrentCycleRemainingTime(Action action) => GetTimerByName(action)?.CurrentCycleRemainingTime ?? -1;

    public static float RemainingTime(Action action) => GetTimerByName(action)?.RemainingTime ?? -1;

    public static float Duration(Action action) => GetTimerByName(action)?.Duration ?? 0;

    public static bool IsTimerActive(Action action) => GetTimerByName(action) != null;

    public static bool IsTimerPaused(Action action) => GetTimerByName(action)?.IsPaused ?? false;

    public static void SetPaused(Action action, bool bPause) => GetTimerByName(action)?.IsPaused = bPause;

    public override void Execute(float deltaTime)
    {
        if (m_bPaused)
            return;
        // Removal waits until here, before the walk, so that indexes stay valid while actions run.
        // A timer that has made its last call therefore still counts as active until the next
        // frame.
        m_Timers.RemoveAll(static timer => timer.IsFinished);
        // Walks by index because an action may add timers, which would break a foreach. The count
        // is read anew each time, so such a timer gets its first update in this same frame.
        for (var i = 0; i < m_Timers.Count; i++)
        {
            try
            {
                m_Timers[i].UpdateTimer(deltaTime);
            }
            catch (Exception error)
            {
                Log.Error("TimerManager:" + error);
            }
        }
    }

    public override void Pause(bool pause) => m_bPaused = pause;

    public override void Shut()
    {
        // The list and the pause flag are static and would otherwise outlive this module.
        m_Timers.Clear();
        m_bPaused = false;
    }
}
