namespace Tovel.Game;

/// <summary>Base of an object that is kept whole in one member of the record and tells its field when it changes inside.</summary>
public class BaseSyncHandData
{
    private Action? onChange;

    /// <summary>Whether a field holds this object; a copy that was only read from an answer is not held.</summary>
    protected bool IsHeld => onChange != null;

    public virtual void SetChangeListener(Action? onChange) => this.onChange = onChange;

    public void OnDataChange() => onChange?.Invoke();

    public virtual BaseSyncHandData Clone() => this;

    public virtual bool IsEqual(BaseSyncHandData? other) => ReferenceEquals(this, other);
}
