namespace Tovel.Game;

/// <summary>Marks a toggle and the node that belongs to it.</summary>
public sealed class ToggleFunction : Component
{
    public Toggle? toggle;
    public Node? obj;
}
