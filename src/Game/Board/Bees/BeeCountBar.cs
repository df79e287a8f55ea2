namespace Tovel.Game;

/// <summary>The player's bees.</summary>
public sealed class BeeCountBar : Component
{
    public void RefreshBeeCountInfo() { }
}
