namespace Tovel.Game;

/// <summary>Whose products are asked for.</summary>
public enum ShopGroup
{
    A,
    B,
    All,

    /// <summary>Those of the player's test group.</summary>
    Unknown,
}
