namespace Tovel.Game;

/// <summary>Whether a slot holds an ad, or has asked for one.</summary>
public enum AdStatus
{
    NotFill,
    Filled,
    Loading,
}
