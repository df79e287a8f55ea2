namespace Tovel.Game;

/// <summary>Marks a static method that Drive runs by <c>call NAME ARGUMENTS</c>; what it returns is the answer.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DevCommandAttribute(string name) : Attribute
{
    public string Name => name;
}
