namespace Tovel.Game;

/// <summary>Runs a task once after a delay, unless its component is hidden or destroyed before.</summary>
public static class Timer
{
    public delegate void Task();

    public static void Schedule(Component? _behaviour, float delay, Task? task)
    {
        if (_behaviour is { Gone: false, Live: true })
            _behaviour.After(delay, () => task?.Invoke());
    }
}
