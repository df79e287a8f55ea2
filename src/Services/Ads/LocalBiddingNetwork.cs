namespace Tovel.Services;

/// <summary>Stands in for the network that bids; it makes no bid while its service is offline, refuses or is silent.</summary>
public sealed class LocalBiddingNetwork : IBiddingNetwork
{
    public const string Service = "bidding";

    private const float BidSeconds = 0.1f, TimeLimit = 2;

    public bool IsInitialized { get; private set; }

    public void Start(BiddingSettings settings) => IsInitialized = true;

    public void RequestBid(BidRequest request, Action<string> bid, Action<AdError> failed)
    {
        var conduct = Outside.ConductOf(Service);
        float seconds = conduct.Never ? TimeLimit : Math.Min(conduct.Slow ?? BidSeconds, TimeLimit);
        Clock.After(seconds, () =>
        {
            if (conduct.Ok && seconds < TimeLimit)
                bid("bid-" + request.SlotId);
            else
                failed(new AdError(conduct.Refusal ?? 1, "No bid"));
        });
    }
}
