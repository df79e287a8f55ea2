/*
 * Runs iterators step by step on the frames of Clock. Start takes the first step at once and lists
 * the routine if it goes on; StepAll then resumes those whose awaited thing is over, and EndFrame
 * those that wait for the end of the frame. An iterator yielded by another is run on a stack
 * within the same routine. An exception ends only the routine it came from.
 */
using System.Collections;

namespace Tovel.Engine;

/// <summary>What a routine can yield to wait for.</summary>
public sealed class Wait
{
    /// <summary>
    /// Never over, so StepAll passes it by; EndFrame knows it by being this very object.
    /// </summary>
    public static readonly Wait EndOfFrame = new(() => false);

    internal readonly Func<bool> Over;

    Wait(Func<bool> over) => Over = over;

    /// <summary>Counts from now, in the game's time.</summary>
    public static Wait Seconds(float seconds)
    {
        // Due is fixed when the wait is made, not when it is yielded. Made at 10, a wait of 0.5 is
        // over from 10.4999, so rounding can't cost it a frame.
        double due = Clock.ExactTime + seconds - Clock.Slack;
        return new(() => Clock.ExactTime >= due);
    }

    public static Wait Until(Func<bool> condition) => new(condition);
}

/// <summary>Steps that run over several frames and belong to a component.</summary>
public sealed class Routine
{
    static readonly List<Routine> running = [];

    readonly Component owner;
    readonly Stack<IEnumerator> nested = new();
    object? awaited;
    int yieldedInFrame;

    internal Routine(Component owner, IEnumerator steps)
    {
        this.owner = owner;
        nested.Push(steps);
    }

    public bool Running { get; private set; } = true;

    public void Stop() => Running = false;

    internal void Start()
    {
        Resume();
        if (Running) running.Add(this);
    }

    internal static void StepAll()
    {
        // Count is taken first, so routines started during the pass wait their turn, and stopped
        // ones are removed only afterwards, which keeps the indices valid.
        for (int i = 0, count = running.Count; i < count; i++)
        {
            // A routine that has already yielded in this frame, perhaps in Start, is not stepped
            // again.
            if (running[i].yieldedInFrame != Clock.Frame && running[i].IsDue()) running[i].Resume();
        }
        running.RemoveAll(static routine => !routine.Running);
    }

    internal static void EndFrame()
    {
        for (int i = 0, count = running.Count; i < count; i++)
        {
            if (running[i].awaited == Wait.EndOfFrame) running[i].Resume();
        }
    }

    /// <summary>
    /// Null or any unknown value waits just for the next frame. A failed or cancelled task counts
    /// as over, as does a stopped routine.
    /// </summary>
    bool IsDue()
    {
        if (owner.Gone) Stop();
        try
        {
            return Running && awaited switch
            {
                Wait wait => wait.Over(),
                Routine other => !other.Running,
                Tween tween => !tween.Running,
                Task task => task.IsCompleted,
                _ => true,
            };
        }
        catch (Exception error)
        {
            Fail(error);
            return false;
        }
    }

    void Resume()
    {
        if (owner.Gone) Stop();
        try
        {
            // A failed task is logged but the steps go on; a cancelled one has no exception and
            // passes silently.
            if (awaited is Task { Exception: { } failure }) Log.Exception(failure.GetBaseException());
            // Entering or leaving a nested iterator costs no frame: the loop goes on until
            // something else is yielded or the stack is empty.
            while (Running)
            {
                var steps = nested.Peek();
                if (!steps.MoveNext())
                {
                    nested.Pop();
                    if (nested.Count == 0) Stop();
                }
                else if (steps.Current is IEnumerator inner)
                {
                    nested.Push(inner);
                }
                else
                {
                    (awaited, yieldedInFrame) = (steps.Current, Clock.Frame);
                    return;
                }
            }
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    void Fail(Exception error)
    {
        Stop();
        Log.Exception(error);
    }
}
