namespace Tovel.Game;

/// <summary>The badge at the corner of a product; its name is what the player reads.</summary>
public enum Subscript
{
    none = -1,
    POPULAR = 0,
    BEST = 1,
    SALE = 2,
}
