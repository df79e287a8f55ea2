namespace Tovel.Game;

/// <summary>The slot of one ad type: the unit that serves it now, and the state of its load.</summary>
public sealed class MaxAd(AdType type, string defaultAdUnitId, BidRequest bid)
{
    public AdType Type => type;
    public string DefaultAdUnitId { get; } = defaultAdUnitId;
    public string AdUnitId { get; set; } = defaultAdUnitId;
    public AdStatus Status { get; set; }
    public int RetryCount { get; set; }
    public float LoadTimeStamp { get; set; }
    public double LastLoadedEcpm { get; set; }

    /// <summary>What the bidding network is asked before the next load; null once it has had its turn.</summary>
    public BidRequest? Bid { get; set; } = bid;

    /// <summary>Rules for several units that serve this slot together; null while a single one does.</summary>
    public IWaterfall? Waterfall { get; set; }

    /// <summary>Makes the unit whose ad would be shown the slot's own. Without one the slot is empty.</summary>
    public void Serve(AdUnit? ready)
    {
        AdUnitId = ready?.AdUnitId ?? AdUnitId;
        Status = ready != null ? AdStatus.Filled : AdStatus.NotFill;
    }

    /// <summary>Back to the single unit that the type has always had.</summary>
    public void FallBack() => (Waterfall, AdUnitId, Status) = (null, DefaultAdUnitId, AdStatus.NotFill);
}
