namespace Tovel.Game;

/// <summary>The poster of an event's chained gift.</summary>
public static class SnakeChainGiftPopup
{
    /// <summary>Shows the poster when it is due, and says whether it did.</summary>
    public static bool TryPopup(SnakeChainGiftType type) => false;
}

public enum SnakeChainGiftType { Normal, Tile, Brix3d }
