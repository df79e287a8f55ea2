namespace Tovel.Game;

/// <summary>A step of a routine that lasts until the condition holds.</summary>
public sealed class WaitForCondition(Func<bool>? condition) : IEnumerator
{
    public object? Current => null;

    public bool MoveNext() => condition != null && !condition();

    public void Reset()
    {
    }
}
