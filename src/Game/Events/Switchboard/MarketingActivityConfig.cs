namespace Tovel.Game;

/// <summary>The seasonal event that the remote values name. Its times are those on the player's own wall clock.</summary>
public sealed class MarketingActivityConfig
{
    public int Id;
    public string EventName = "";
    public bool IsOpen;
    public DateTime StartTime;
    public DateTime EndTime;
    public bool IsTaskOpen;
}
