namespace VideZozadazor.Prefs;

/// <summary>A stored object that tells its holder when it changes inside.</summary>
public class PrefObject
{
    private Action? onChange;

    /// <summary>A copy that is good enough for comparison.</summary>
    public virtual PrefObject Clone() => this;

    public virtual bool IsEqual(PrefObject? other) => Equals(other);

    public void SetChangeListener(Action? onChange) => this.onChange = onChange;

    public void OnDataChange() => onChange?.Invoke();
}
