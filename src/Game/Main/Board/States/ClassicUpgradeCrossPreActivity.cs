namespace Tovel.Game;

/// <summary>The candles of the birthday on the main board.</summary>
public sealed class ClassicUpgradeCrossPreActivity : BaseCrossPreActivity;
