namespace Tovel.Game;

/// <summary>A crossword of the shelf in progress, as it is stored.</summary>
public sealed class CrossLevelProgressData : BoardProgressData
{
    /// <summary>The player has yet to say whether to play the level again.</summary>
    public bool TipReplay;

    /// <summary>By row and column, the square to which the letter there may fly.</summary>
    public Dictionary<int, Dictionary<int, KeyValuePair<int, int>>> flyMap = [];
}
