namespace Tovel.Game;

/// <summary>Holds nothing: each screen's own guide state decides when a guide is due.</summary>
public sealed class GuideManager;
