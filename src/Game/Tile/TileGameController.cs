namespace Tovel.Game;

/// <summary>Plays a tile level.</summary>
public sealed class TileGameController
{
    /// <summary>The level to play.</summary>
    public static int CurLevel { get; set; }
}
