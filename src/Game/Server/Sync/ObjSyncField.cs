namespace Tovel.Game;

/// <summary>A synced object, stored as JSON. Any set marks it, and so does a change that the object reports itself.</summary>
public class ObjSyncField<T>(ISyncTarget dataObj, string name, string? key) : SyncField<T>(dataObj, name, key, new T())
    where T : BaseSyncHandData, new()
{
    private readonly string lostKey = "sync_lost_" + name;
    private T? held;

    // Stored, since the first change writes a readable value over the damaged one.
    public override bool IsLost => Store.Has(lostKey);

    public override bool IsChanged => !LastValue.IsEqual(Value);

    // Never shared: a default that was played with would hand its contents to the next account.
    protected override T Default => new();

    public void UpdateValue(Func<T, T> op) => Value = op(Value);

    public void OnObjDataChanged()
    {
        Mark(differs: true);
        SaveRecord(Key, Value);
    }

    public override void ResetLastValue() => LastValue = (T)Value.Clone();

    public override void UpdateSave()
    {
        Store.Delete(lostKey);
        base.UpdateSave();
    }

    public override void Reset(bool syncChange)
    {
        Store.Delete(lostKey);
        base.Reset(syncChange);
    }

    protected override void Hold(T value)
    {
        held?.SetChangeListener(null);
        base.Hold(held = value);
        held?.SetChangeListener(OnObjDataChanged);
    }

    protected override bool IsEquals(T one, T other) => false;

    protected override bool IsValidValue() => Value != null;

    protected override T GetRecord(string key, T defVal)
    {
        if (PrefUtil.GetObject<T?>(key, null) is { } read)
            return read;
        if (PrefUtil.GetString(key) is not ("" or "null"))
            Store.SetInt(lostKey, 1);
        return defVal;
    }

    protected override void SaveRecord(string key, T val) => PrefUtil.SetObject(key, val);
}
