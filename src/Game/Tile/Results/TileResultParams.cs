namespace Tovel.Game;

/// <summary>What a won tile level brings; nothing if it was won before.</summary>
public sealed record UITileGameSuccessParam(List<InventoryInfo> rewards);

/// <summary>The level that was lost, the restarts bought in it so far, and the seconds played.</summary>
public sealed record UITileSlotFullParam(int replayCount, float playTime, int level);

/// <summary>Why no tile level can be entered.</summary>
public sealed record UITileGameAllLevelFinishParams(string Title, string Description);
