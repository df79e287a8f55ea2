namespace Tovel.Game;

/// <summary>A tile on its way to the bar: its picture, whether it clears three there, and the flying tile that shows it.</summary>
public sealed record DoMoveData(int iconIndex, bool isClear, int flyIndex);
