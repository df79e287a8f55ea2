namespace Tovel.Game;

/// <summary>The outside service that knows which campaign an install came from, and hears what came of it.</summary>
public interface IAttribution
{
    void Start(AttributionConfig config);

    void Track(string token, double? revenue, string? currency);
}

/// <summary>How the attribution service is started. It may call <paramref name="Changed"/> on any thread.</summary>
public sealed record AttributionConfig(string AppToken, bool Sandbox, bool Verbose, Action<AttributionAnswer> Changed);

/// <summary>Where the attribution service says that this install came from.</summary>
public sealed class AttributionAnswer
{
    public string? TrackerToken, TrackerName, Network, Campaign, Adgroup, Creative, ClickLabel, CostType, CostCurrency;
    public double? CostAmount;

    /// <summary>JSON in the form of <see cref="SDKManager.FBInstallReferrer"/>, or empty.</summary>
    public string? FbInstallReferrer;
}
