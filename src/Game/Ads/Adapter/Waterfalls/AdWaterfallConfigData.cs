namespace Tovel.Game;

/// <summary>The remote value "AdWaterfallConfig": the units that run side by side, the preferred first.</summary>
public sealed class AdWaterfallConfigData
{
    public bool enabled;
    public string[]? interstitial;
    public string[]? rewarded;
    public float protectionSeconds = 30;
}
