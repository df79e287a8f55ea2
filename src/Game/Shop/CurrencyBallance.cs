namespace Tovel.Game;

/// <summary>The coin counter of a top bar.</summary>
public class CurrencyBallance : Component
{
    /// <summary>The icon to which coins fly.</summary>
    public static Node? coinFlyPos { get; protected set; }
}
