namespace Tovel.Game;

/// <summary>Why the map of the tile game opens.</summary>
public sealed record TileGameStartParams(OpenReason OpenReason, int PlayingLevel = -1);

/// <summary>What has led to the map.</summary>
public enum OpenReason { None, Guide, Normal, LevelPass, LevelFail }
