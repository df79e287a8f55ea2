namespace Tovel.Game;

/// <summary>The candles of the birthday on a day's crossword.</summary>
public sealed class DailyCrossPreActivity : BaseCrossPreActivity;
