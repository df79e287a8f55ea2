/*
 * Holds the value of one key in memory beside the store. The constructor reads it through Get, and
 * each assignment to Value goes to Set, then to memory, then to ValueChanged. LastValue is a
 * separate mark that assignments leave alone.
 */
namespace VideZozadazor.Prefs;

/// <summary>One key of the device store: read once, written through at every set.</summary>
public abstract class PrefData<T>
{
    protected readonly string key;
    protected readonly T defaultValue;
    protected T data;
    protected T lastData;

    protected PrefData(string key, T defVal)
    {
        this.key = key;
        defaultValue = defVal;
        // Get runs before the body of a derived constructor, so an override must not depend on
        // what that body sets.
        lastData = data = Get(key, defVal);
    }

    /// <summary>Raised after every set, also of an equal value.</summary>
    public Signal ValueChanged { get; } = new();

    public T Value
    {
        get => data;
        set
        {
            // The store comes first: if Set throws, the value in memory stays and no signal is
            // raised.
            Set(key, value);
            data = value;
            OnValueChanged();
        }
    }

    public T LastValue
    {
        get => lastData;
        set => lastData = value;
    }

    /// <summary>
    /// Compares with the mark, not with the previous assignment. With a mark of 3, setting 5 gives
    /// true, and setting 3 again or calling ResetLastValue gives false.
    /// </summary>
    public bool IsChanged => !EqualityComparer<T>.Default.Equals(lastData, data);

    public static implicit operator T(PrefData<T> pref) => pref.data;

    public virtual void OnValueChanged() => ValueChanged.Raise();

    public virtual void ResetLastValue() => lastData = data;

    public void Save() => Set(key, data);

    protected abstract T Get(string key, T defVal);

    protected abstract void Set(string key, T val);
}
