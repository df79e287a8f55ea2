namespace Tovel.Game;

/// <summary>Holds the place of the tracking prompt in the order of systems; there is nothing to ask on this platform.</summary>
public sealed class AttSystem : ISystem;
