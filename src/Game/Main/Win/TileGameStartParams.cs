namespace Tovel.Game;

/// <summary>Why the tile game's start window opens, and for which level.</summary>
public sealed record TileGameStartParams(int OpenReason, int PlayingLevel);
