namespace Tovel.Game;

/// <summary>A network that bids before the mediation loads.</summary>
public interface IBiddingNetwork
{
    bool IsInitialized { get; }

    void Start(BiddingSettings settings);

    /// <summary>Always ends with one of the two callbacks.</summary>
    void RequestBid(BidRequest request, Action<string> bid, Action<AdError> failed);
}

/// <summary>What the bidding network is told of the app.</summary>
public sealed record BiddingSettings(
    string AppKey, bool TestMode, bool Logging, bool UseGeoLocation, bool ThroughMediation, string[] MraidVersions, bool CustomMraidPolicy);

/// <summary>An ad on which to bid; an interstitial has no size.</summary>
public sealed record BidRequest(AdType Type, string SlotId, int Width = 0, int Height = 0);
