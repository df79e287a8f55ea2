namespace Tovel.Game;

/// <summary>Plays a tile level.</summary>
public sealed class TileGameController
{
    /// <summary>The level to play.</summary>
    public static int CurLevel { get; set; }

    /// <summary>The percent of its tiles that are taken; null while no board is open.</summary>
    public static int? OpenLevelProgress => null;
}
