namespace Tovel.Game;

/// <summary>A callback of a <see cref="SequenceTask"/> with its argument bound to it.</summary>
public sealed class SequenceTaskObjectCallback<T>(T param, Action<T>? callback) : ISequenceTaskCallback
{
    public void Run() => callback?.Invoke(param);
}
