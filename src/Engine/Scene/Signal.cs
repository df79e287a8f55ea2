namespace Tovel.Engine;

/// <summary>Something that happens to a component. Code adds listeners to it; a template binds methods.</summary>
public abstract class SignalBase
{
    readonly List<BoundCall> bound = [];

    internal abstract Type? ValueType { get; }

    internal void Bind(BoundCall call) => bound.Add(call);

    internal SignalBase Copy(Func<Component, Component> turn)
    {
        var copy = (SignalBase)Activator.CreateInstance(GetType())!;
        copy.bound.AddRange(bound.Select(call => call with { Target = turn(call.Target) }));
        return copy;
    }

    private protected void CallBound(object? value)
    {
        foreach (var call in bound) call.Run(value);
    }

    private protected bool IsBound => bound.Count > 0;
}

/// <summary>A signal without a value.</summary>
public sealed class Signal : SignalBase
{
    // Replaced, never changed: a listener may add or remove listeners.
    Action[] listeners = [];

    internal override Type? ValueType => null;

    public void Add(Action listener) => listeners = [.. listeners, listener];

    public void Remove(Action listener) => listeners = [.. listeners.Where(other => other != listener)];

    /// <summary>Drops the listeners that code added; what the template bound stays.</summary>
    public void Clear() => listeners = [];

    public void Raise()
    {
        CallBound(null);
        foreach (var listener in listeners) Log.Guard(listener);
    }
}

/// <summary>A signal that carries a value.</summary>
public sealed class Signal<T> : SignalBase
{
    Action<T>[] listeners = [];

    internal override Type? ValueType => typeof(T);

    public void Add(Action<T> listener) => listeners = [.. listeners, listener];

    public void Remove(Action<T> listener) => listeners = [.. listeners.Where(other => other != listener)];

    public void Clear() => listeners = [];

    public void Raise(T value)
    {
        if (IsBound) CallBound(value);
        foreach (var listener in listeners)
        {
            try { listener(value); }
            catch (Exception error) { Log.Exception(error); }
        }
    }
}
