namespace Tovel.Game;

/// <summary>The two halves of an event's line of levels.</summary>
public enum WordLevelMode
{
    Mode0 = 0,
    Mode1 = 1,
}
