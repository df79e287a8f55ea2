namespace Tovel.Game;

/// <summary>An event's level could not be loaded.</summary>
public sealed class CommonFailedDialog : UIWindowBase;
