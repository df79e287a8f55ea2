namespace Tovel.Game;

/// <summary>Marks a static method that the debug console runs by its name, and Drive by <c>call NAME</c>; what it returns is the answer.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DevCommandAttribute(string name) : Attribute
{
    public string Name => name;
}
