namespace Tovel.Game;

/// <summary>Colours for the dots under the pages of the rules.</summary>
public sealed record HowToPlayConfig(Colour dotDisableColor, Colour dotEnableColor);
