namespace Tovel.Game;

/// <summary>Guards a callback so that either the answer or the time-out gets it, whichever comes first.</summary>
public sealed class TimeOutCallback<T> where T : class
{
    private T? callback;

    public TimeOutCallback(float seconds, T callback, Action<T> onTimeOut)
    {
        this.callback = callback;
        Clock.After(seconds, () =>
        {
            if (Callback is { } unclaimed)
                onTimeOut(unclaimed);
        });
    }

    /// <summary>The callback at the first reading, null ever after.</summary>
    public T? Callback
    {
        get
        {
            var claimed = callback;
            callback = null;
            return claimed;
        }
    }
}
