namespace Tovel.Game;

/// <summary>The screen on which an entrance stands.</summary>
public enum Enter_Location
{
    Home = 0,
    Win = 1,
}
