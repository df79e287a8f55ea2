namespace Tovel.Game;

/// <summary>What the exchange needs of a field, whatever the type of its value.</summary>
public abstract class SyncBaseField(string name)
{
    private Action<SyncBaseField>? stateChangeListener;

    /// <summary>Raised during a set that leaves the field marked; listeners still see the old value.</summary>
    public event Action<SyncBaseField> DataChangeEvent
    {
        add => stateChangeListener = stateChangeListener - value + value;
        remove => stateChangeListener -= value;
    }

    /// <summary>The member's name in the record and in its JSON.</summary>
    public string FieldName { get; } = name;

    /// <summary>The changed mark: the server has not confirmed this value yet.</summary>
    public bool IsSyncDataChanged { get; set; }

    /// <summary>The stored value could not be read, so the server's is the good one: nothing is uploaded over it until it is back.</summary>
    public virtual bool IsLost => false;

    public abstract Type ValueType { get; }

    /// <summary>Loads the stored value, or the default, into the member.</summary>
    public abstract void Init();

    public abstract object? GetValObj();

    public abstract void SetValObj(object? value);

    /// <summary>Saves the current value and drops the mark.</summary>
    public abstract void UpdateSave();

    /// <summary>Loads the member from the device store again.</summary>
    public abstract void UpdateRead();

    public abstract void ResetSyncChangeState();

    /// <summary>Takes the member from another record, without a mark. Where that has none, the own value stays and goes up.</summary>
    public abstract void TakeFrom(object? record);

    /// <summary>Returns to the default; <paramref name="syncChange"/> marks the field for this run only.</summary>
    public abstract void Reset(bool syncChange);

    protected void AnnounceChange() => stateChangeListener?.Invoke(this);
}
