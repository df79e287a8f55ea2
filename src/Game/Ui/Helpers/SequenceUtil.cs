/*
 * Builds a SequenceTask with its completion step already queued after totalTime, so callers only
 * insert callbacks into it.
 */
namespace Tovel.Game;

/// <summary>Starts timelines of callbacks.</summary>
public static class SequenceUtil
{
    public static SequenceTask StartTask(float totalTime, ISequenceTaskCallback? completeCallback, Node? owner = null)
    {
        var task = new SequenceTask(owner);
        task.SetTotalTask(totalTime, completeCallback);
        return task;
    }
}
