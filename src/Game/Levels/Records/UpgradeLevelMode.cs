namespace Tovel.Game;

/// <summary>The kinds of main level.</summary>
public enum UpgradeLevelMode
{
    classical = 1,
    vertical = 2,
    relational = 3,

    /// <summary>The rows point to the top answer, which wins the level at once.</summary>
    bomb = 4,

    /// <summary>A chain: each answer grows out of the one above.</summary>
    themed = 5,

    /// <summary>All answers belong to the title above the board.</summary>
    themeNew = 7,
}
