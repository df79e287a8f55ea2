namespace Tovel.Game;

/// <summary>The kind of screen that is shown.</summary>
public enum GameScene
{
    Home,
    GameNormal,
    GameDaily,
    GameElite,
    GameOneWord,
    GameTrivia_Pve,
    GameClassicCross,
    GameDailyCross,
    GameClassicUpgrade,
    TileGame,
    GameSpring,
    Logic,
    Trivia,
}
