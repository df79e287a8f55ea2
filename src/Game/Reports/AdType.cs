namespace Tovel.Game;

/// <summary>The kinds of ad; their names are part of remote keys and reports.</summary>
public enum AdType
{
    Reward,
    Inter,
    Banner,
}
