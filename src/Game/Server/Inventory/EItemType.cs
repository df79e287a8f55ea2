namespace Tovel.Game;

/// <summary>The kinds of item as the events and the reports name them; the numbers are those of <see cref="InventoryType"/>.</summary>
public enum EItemType
{
    Coin = 10,
    Finger = 11,
    Eraser = 12,
    Lightning = 13,
    Bulb = 14,
    Bee = 22,
    HeadPortrait = 25,
    HeadFrame = 26,
    Tile_Heart = 301,
    TileLevel_Retreat = 302,
    TileLevel_Magnet = 303,
    TileLevel_Shuffle = 304,
    SummerCoin = 1304,
    Anniv5thCoin = 1305,
    SockChristmas2025 = 1306,
    CoinSpring2026 = 1308,
    CoinSummer2026 = 1309,
    SpringFlower = 2002,
    SummerFlower = 2003,
    TileSkin = 8001,
    BeeSkin = 9001,
}
