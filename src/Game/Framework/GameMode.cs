namespace Tovel.Game;

/// <summary>The modes that can be played.</summary>
public enum GameMode
{
    None,
    Classic,
    DailyCross,
    OneWord,
    Elite,
    DailyTheme,
    TileGame,
    Activity,
    Logic,
    Trivia,
    LogicActivity,
    CardTrivia,
}
