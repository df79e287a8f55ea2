namespace Tovel.Game;

/// <summary>Runs one crossword. A mode brings the level, and the key of its progress.</summary>
public abstract class CrosswordGameManager : BoardGameManager<ClassicCrossLevelProgressData>
{
    private const string NoTheme = "COMMON";

    public bool IsThemeLevel => GetLevel() is { Theme: not ("" or NoTheme) };

    public abstract ClassicCrossLevel? GetLevel();
}
