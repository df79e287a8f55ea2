namespace Tovel.Game;

/// <summary>The poster of an event's gift chain. The chains have no windows yet, so it is never due.</summary>
public static class SnakeChainGiftPopup
{
    /// <summary>Shows the poster when it is due, and says whether it did.</summary>
    public static bool TryPopup(SnakeChainGiftType type) => false;
}

/// <summary>The boards that have a gift chain of their own.</summary>
public enum SnakeChainGiftType { Normal, Tile, Brix3d }
