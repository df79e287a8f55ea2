namespace Tovel.Game;

/// <summary>The two roots of the main scene.</summary>
public enum GameUI
{
    Home = 0,
    Game = 1,
}
