namespace Tovel.Game;

/// <summary>The steps of the daily trivia challenge as the warehouse numbers them.</summary>
public enum TriviaLevelPassStatus
{
    Start = 1,
    EnterLevel = 2,
    Answer = 3,
    Complete = 4,
    GiveUp = 5,
    Revive = 6,
}
