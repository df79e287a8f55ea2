namespace Tovel.Game;

/// <summary>The time of a seasonal event.</summary>
public sealed class MarketingActivityConfig
{
    public DateTime EndTime;
}
