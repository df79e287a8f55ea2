namespace Tovel.Game;

/// <summary>The level that the next tile board plays.</summary>
public sealed record UiTileGameParam(int level);

/// <summary>The screen on which a tile level is played.</summary>
public sealed partial class UITileGame : Component
{
    /// <summary>The newest board.</summary>
    public static UITileGame? Instance { get; private set; }

    public static UiTileGameParam? mParam { get; set; }

    public TileGameController tileGameController { get; private set; } = null!;
}
