namespace Tovel.Game;

/// <summary>A node of the token event's track: what so many tokens bring.</summary>
public sealed class PassLevelProgressReward
{
    public int tokenCount;
    public List<InventoryInfo> rewards = [];
}
