namespace Tovel.Game;

/// <summary>Says whether the tile game is open.</summary>
public sealed class ActivityManager
{
    public static ActivityManager Instance { get; } = new();

    public bool IsTileGameActivityActive() => false;
}
