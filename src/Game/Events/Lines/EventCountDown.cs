using Framework;

namespace Tovel.Game;

/// <summary>Counts down to the end of the running event.</summary>
public static class EventCountDown
{
    /// <summary>The end is written in the player's own time, whatever the zone.</summary>
    public static void CountToEventEnd(this CountDownTimer timer, string format, Action? over = null) => timer.SetTimer(
        DateMgr.OffsetUtcNow.ToUnixTimeSeconds() + (long)(MarketingActivityControl.CurrentConfig.EndTime - DateMgr.Now).TotalSeconds, format, over);
}
