namespace Tovel.Game;

/// <summary>What a square holds.</summary>
public enum CellState
{
    /// <summary>A blank beside a short answer.</summary>
    none = 0,

    /// <summary>Still empty.</summary>
    normal = 1,

    /// <summary>Shows its answer letter for good.</summary>
    filled = 2,

    /// <summary>Holds a typed letter.</summary>
    inputted = 3,

    locked = 4,
}
