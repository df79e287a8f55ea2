namespace Tovel.Game;

/// <summary>The tile skins that the code knows by name; the numbers are their ids.</summary>
public enum TileGameSkin
{
    Summer_2026 = 13,
}
