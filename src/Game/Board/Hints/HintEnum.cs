namespace Tovel.Game;

/// <summary>The hints by number: square, keyboard, storm, word.</summary>
public enum HintEnum
{
    Hint1 = 1,
    Hint2 = 2,
    Hint3 = 3,
    Hint4 = 4,
    SeeWrong = 100,
}
