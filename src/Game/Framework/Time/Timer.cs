/*
 * Adds up frame time and calls its action whenever the current cycle exceeds the interval. The
 * cycle is the total time less one interval for each call made, so lateness carries over instead
 * of shifting later calls.
 */
namespace VideZozadazor;

/// <summary>Calls an action at an interval, at most once a frame, so many times or without end.</summary>
public sealed class Timer(float interval, uint loopsCount, Action? action)
{
    public const uint INFINITE = uint.MaxValue;

    public float Interval { get; } = interval;
    public uint LoopsCount { get; private set; } = Math.Max(loopsCount, 1);
    public Action? Delegate { get; set; } = action;
    public bool InfiniteLoops { get; init; }
    public Signal? Event { get; init; }
    public bool IsPaused { get; set; }
    public uint CurrentLoopsCount { get; private set; }
    public float ElapsedTime { get; private set; }

    public uint RemainingLoopsCount => LoopsCount - CurrentLoopsCount;
    public float CurrentCycleElapsedTime => AllCallsMade ? Interval : ElapsedTime - Interval * CurrentLoopsCount;
    public float CurrentCycleRemainingTime => Math.Max(0, Interval - CurrentCycleElapsedTime);
    public float Duration => LoopsCount == INFINITE ? INFINITE : Interval * LoopsCount;
    public float RemainingTime => LoopsCount == INFINITE ? INFINITE : Math.Max(0, Duration - ElapsedTime);

    /// <summary>Counted in calls, not in time: a long frame must not swallow any.</summary>
    public bool IsFinished => Delegate == null || AllCallsMade;

    private bool AllCallsMade => LoopsCount != INFINITE && CurrentLoopsCount >= LoopsCount;

    public void UpdateTimer(float deltaTime)
    {
        if (IsPaused || IsFinished)
            return;
        ElapsedTime += deltaTime;
        // With an interval of 1, a frame of 2.5 seconds makes one call and leaves a cycle of 1.5,
        // so the next frame makes the second. Exactly 1 is not yet enough.
        if (CurrentCycleElapsedTime <= Interval)
            return;
        // Counted before the call, so the action already sees itself included, and IsFinished is
        // true during the last one.
        CurrentLoopsCount++;
        Delegate?.Invoke();
    }

    /// <summary>
    /// InfiniteLoops and Event take effect only through this call, which replaces the count and the
    /// action.
    /// </summary>
    public void UpdateActionFromEvent()
    {
        if (InfiniteLoops)
            LoopsCount = INFINITE;
        if (Event != null)
            Delegate = Event.Raise;
    }
}
