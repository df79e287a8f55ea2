namespace Tovel.Game;

/// <summary>Explains the chests of the chapters.</summary>
public sealed class GuideLevelBoxDialog : BaseBoardGuide;
