namespace Tovel.Game;

/// <summary>The same among the cup's windows. Nothing opens it either.</summary>
public sealed class CupWeeklyGiftDialog : FastRaceGiftDialog;
