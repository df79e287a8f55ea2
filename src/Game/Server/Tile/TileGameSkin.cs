namespace Tovel.Game;

/// <summary>The sets of pictures for the tiles; the numbers are their ids.</summary>
public enum TileGameSkin
{
    None = 0,
    Normal = 1,
    Spring = 3,
    Summer = 4,
    Christmas_2024 = 6,
    Summer_2025 = 7,
    Anniv5th = 8,
    Christmas_2025 = 10,
    Spring_2026 = 12,
    Summer_2026 = 13,
}
