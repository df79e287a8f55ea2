/*
 * Reports no event manager: Instance is null here, so callers must allow for that.
 */
namespace Tovel.Game;

/// <summary>Says which seasonal event runs.</summary>
public static class MarketingActivityControl
{
    public static MarketingActivityManagerBase? Instance => null;

    public static MarketingActivityConfig CurrentConfig { get; } = new();

    public static void EnterHome() { }
}
