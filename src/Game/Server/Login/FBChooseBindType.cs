namespace Tovel.Game;

/// <summary>Which record the player keeps when a login finds another.</summary>
public enum FBChooseBindType
{
    None = 0,
    Local = 1,
    Cloud = 2,
}
