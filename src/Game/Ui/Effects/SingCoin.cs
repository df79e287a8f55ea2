namespace Tovel.Game;

/// <summary>Marks a node as a coin.</summary>
public sealed class SingCoin : Component;
