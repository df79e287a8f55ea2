/*
 * Ties an object to its key: when the object reports a change, it is assigned to Value again,
 * which writes its JSON and raises ValueChanged.
 */
namespace VideZozadazor.Prefs;

/// <summary>An object stored as JSON; a <see cref="PrefObject"/> is written back whenever it reports a change.</summary>
public class ObjectPrefData<T> : PrefData<T>
{
    public ObjectPrefData(string key, T defVal) : base(key, defVal)
    {
        // The base constructor has set lastData to the same object as data; this replaces it with
        // a clone.
        ResetLastValue();
        Listen();
    }

    public void UpdateValue(Func<T, T> op) => Value = op(Value);

    public void OnObjDataChanged() => Value = data;

    /// <summary>
    /// A change inside the object would otherwise show in lastData too. PrefObject.Clone returns
    /// the object itself, so a type needs its own Clone for the comparison to work.
    /// </summary>
    public override void ResetLastValue() => lastData = data is PrefObject stored ? (T)(object)stored.Clone() : data;

    public override void OnValueChanged()
    {
        // The value may be a new object, which must be listened to before subscribers hear of it
        // and change it.
        Listen();
        base.OnValueChanged();
    }

    protected override T Get(string key, T defVal) => PrefUtil.GetObject(key, defVal);

    protected override void Set(string key, T val) => PrefUtil.SetObject(key, val);

    private void Listen() => (data as PrefObject)?.SetChangeListener(OnObjDataChanged);
}
