namespace Tovel.Game;

/// <summary>The parts that a seasonal event can have.</summary>
public enum MarketingRelativeSystem
{
    Jigsaw,
    Tile,
    ChainGift,
    TileGift,
    Word,
    SignIn,
    NormalChainGift,
    TileChainGift,
    Brix3dChainGift,
    CelebrationSprint,
    NormalLimitedGift,
    TileLimitedGift,
    Logic,
    Task,
}
