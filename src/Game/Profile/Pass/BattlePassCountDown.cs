/*
 * Shows the time left until the season's showTime, stopped at zero, and asks Pass for the next
 * season when none is left.
 */
using Scripts_Game.Views;

namespace Tovel.Game;

/// <summary>The time until the next season.</summary>
public sealed class BattlePassCountDown : UIWindowBase
{
    public TimeDisplay countDownTime = null!;

    /// <summary>
    /// Below any clamped time, so the first step gets drawn.
    /// </summary>
    private long shown = -1;

    protected override void WhenStepped(float seconds)
    {
        long left = Math.Max(0, (Pass.config?.data?.init?.showTime ?? 0) - AppEngine.STimeHeart.CurTimeStamp);
        if (left == shown)
            return;
        shown = left;
        var time = new CountDownTime((int)left);
        countDownTime.SetTime(Math.Min(99, time.TotalHour), time.Minute, time.Second);
        if (left == 0)
            Pass.AskForNextSeason();
    }
}
