namespace Tovel.Game;

/// <summary>Says which parts of an event are open.</summary>
public abstract class MarketingActivityManagerBase
{
    public abstract bool IsSystemOpen(MarketingRelativeSystem sys);

    public abstract bool IsSystemLevelReady(MarketingRelativeSystem sys);
}
