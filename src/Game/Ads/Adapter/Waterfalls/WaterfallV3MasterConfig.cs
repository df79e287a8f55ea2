namespace Tovel.Game;

/// <summary>The remote value "AdWaterfallConfigV3": the units with a price floor.</summary>
public sealed class WaterfallV3MasterConfig
{
    public int Version;
    public bool Enabled;
    public List<WaterfallV3Item?>? Inter;
    public List<WaterfallV3Item?>? Reward;
}

/// <summary>An ad unit that is sold for that eCPM or more.</summary>
public sealed record WaterfallV3Item(int Ecpm, string? Id);
