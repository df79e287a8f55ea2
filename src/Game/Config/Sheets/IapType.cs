namespace Tovel.Game;

/// <summary>The kinds of product, as the product sheet numbers them.</summary>
public enum IapType
{
    Normal = 0,
    NoviceGift = 1,
    SaleGift = 2,
    NormalGift = 3,
    NormalBeeGift = 4,
    TitleGift = 5,
    ClimbingTower = 6,

    /// <summary>Granted by the feature that sells it.</summary>
    NoProduct = 7,
    PiggyBank = 8,
    TicketGift = 9,
    GoldenWheel = 11,
    TileShop = 12,
    TileProp = 13,
}
