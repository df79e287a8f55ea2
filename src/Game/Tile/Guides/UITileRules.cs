namespace Tovel.Game;

/// <summary>Tells how the tile game is played.</summary>
public sealed class UITileRules : UIWindowBase;
