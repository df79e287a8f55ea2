namespace VideZozadazor.Variable;

/// <summary>A typed value that the states of a machine share by name.</summary>
public interface IVariable
{
    Type Type { get; }

    object? GetValue();

    void SetValue(object? value);

    void Reset();
}

/// <summary>Holds one value of a type.</summary>
public class Variable<T>(T value = default!) : IVariable
{
    public T Value { get; set; } = value;

    public virtual Type Type => typeof(T);

    public virtual object? GetValue() => Value;

    public virtual void SetValue(object? value) => Value = (T)value!;

    public virtual void Reset() => Value = default!;

    public override string ToString() => Value?.ToString() ?? "";
}

/// <summary>A flag among a machine's named data.</summary>
public sealed class VarBool(bool value = false) : Variable<bool>(value)
{
    public static implicit operator VarBool(bool value) => new(value);

    public static implicit operator bool(VarBool variable) => variable.Value;
}
