using System.Reflection;

namespace Tovel.Game;

/// <summary>One member of a synced record, with its copy in the device store and its changed mark.</summary>
public abstract class SyncField<T> : SyncBaseField
{
    private const float UpdateDelay = 0.05f;

    private readonly ISyncTarget dataObj;
    private readonly FieldInfo member;
    private readonly T defValue;
    private readonly string markKey;
    private Action? changeListener;

    protected SyncField(ISyncTarget dataObj, string name, string? key, T defVal) : base(name)
    {
        this.dataObj = dataObj;
        member = dataObj.Target().GetType().GetField(name) ?? throw new ArgumentException($"The record has no member '{name}'.");
        LastValue = defValue = defVal;
        Key = string.IsNullOrEmpty(key) ? "sync_data_" + name : key;
        markKey = Key + "_change";
        IsSyncDataChanged = RecordChangeState;
    }

    /// <summary>Raised a moment after every set and every adopted value; listeners see the new value.</summary>
    public event Action DataUpdateEvent
    {
        add => changeListener = changeListener - value + value;
        remove => changeListener -= value;
    }

    public string Key { get; }

    public T Value
    {
        get => (T)member.GetValue(dataObj.Target())!;
        set
        {
            Mark(!IsEquals(Value, value));
            Hold(value);
            SaveRecord(Key, value);
        }
    }

    /// <summary>The value at the last <see cref="ResetLastValue"/>: lets a feature play an effect once. Unrelated to the mark.</summary>
    public T LastValue { get; protected set; }

    public virtual bool IsChanged => !EqualityComparer<T>.Default.Equals(LastValue, Value);

    /// <summary>The stored mark. A field that was never stored counts as marked, so the first upload is whole.</summary>
    public bool RecordChangeState
    {
        get => Record.GetBool(markKey, true);
        set => Record.SetBool(markKey, value);
    }

    public override Type ValueType => typeof(T);

    protected virtual T Default => defValue;

    public override void Init()
    {
        Hold(GetRecord(Key, Default));
        ResetLastValue();
    }

    /// <summary>Puts a value in place without marking it.</summary>
    public void InitValue(T value)
    {
        Hold(value);
        UpdateSave();
    }

    public virtual void ResetLastValue() => LastValue = Value;

    public override object? GetValObj() => Value;

    public override void SetValObj(object? value) => Value = (T)value!;

    public override void UpdateSave()
    {
        Hold(IsValidValue() ? Value : Default);
        ResetLastValue();
        SaveRecord(Key, Value);
        RecordChangeState = IsSyncDataChanged = false;
        AnnounceUpdate();
    }

    public override void UpdateRead() => Hold(GetRecord(Key, Value));

    public override void ResetSyncChangeState()
    {
        if (IsSyncDataChanged)
            RecordChangeState = IsSyncDataChanged = false;
    }

    public override void TakeFrom(object? record)
    {
        var stays = record == null || member.GetValue(record) == null;
        InitValue(stays ? Value : (T)member.GetValue(record)!);
        if (stays)
            Mark(differs: true);
    }

    public override void Reset(bool syncChange)
    {
        IsSyncDataChanged = syncChange;
        PrefUtil.DeleteKey(Key);
        Hold(Default);
        RecordChangeState = false;
    }

    /// <summary>Makes the value the member's; every change of the member passes here.</summary>
    protected virtual void Hold(T value) => member.SetValue(dataObj.Target(), value);

    protected void Mark(bool differs)
    {
        RecordChangeState = IsSyncDataChanged |= differs;
        if (IsSyncDataChanged)
            AnnounceChange();
        AnnounceUpdate();
    }

    protected virtual bool IsEquals(T one, T other) => EqualityComparer<T>.Default.Equals(one, other);

    protected virtual bool IsValidValue() => true;

    protected abstract T GetRecord(string key, T defVal);

    protected abstract void SaveRecord(string key, T val);

    private void AnnounceUpdate() => Clock.After(UpdateDelay, () => changeListener?.Invoke());
}
