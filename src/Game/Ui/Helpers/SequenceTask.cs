namespace Tovel.Game;

/// <summary>A step on a <see cref="SequenceTask"/>.</summary>
public interface ISequenceTaskCallback
{
    void Run();
}

/// <summary>A step that runs an action.</summary>
public sealed class SequenceTaskActionCallback(Action? callback = null) : ISequenceTaskCallback
{
    public void Run() => callback?.Invoke();
}

/// <summary>A timeline of callbacks. Insert all of them in the frame in which it is made; it ends with its owner.</summary>
public sealed class SequenceTask(Node? owner = null)
{
    private readonly Sequence sequence = new(owner ?? UIManager.UIManagerGo);
    private float insertPosition;

    public void SetTotalTask(float totalTime, ISequenceTaskCallback? completeCallback) =>
        sequence.Pause(totalTime).Call(() => completeCallback?.Run());

    /// <summary>Runs the callback that long after the one inserted before it; at once where that is the very start.</summary>
    public void InsertCallback(float interval, ISequenceTaskCallback callback)
    {
        insertPosition = Math.Max(0, insertPosition + interval);
        if (insertPosition == 0)
            callback.Run();
        else
            sequence.CallAt(insertPosition, callback.Run);
    }

    public void InsertCallback(float interval, Action callback) => InsertCallback(interval, new SequenceTaskActionCallback(callback));
}
