using Framework;

namespace Tovel.Game;

/// <summary>Counts down to the end of the running event.</summary>
public static class EventCountDown
{
    /// <summary>The end is written in the player's own time, whatever the zone.</summary>
    public static void CountToEventEnd(this CountDownTimer timer, string format, Action? over = null)
    {
        long left = (long)(MarketingActivityControl.CurrentConfig.EndTime - DateMgr.Now).TotalSeconds;
        timer.SetFinishText("Ended");
        timer.SetTimer(DateMgr.OffsetUtcNow.ToUnixTimeSeconds() + left, format, over);
    }
}
