namespace Tovel.Game;

/// <summary>How long a round has been played, without the time that the app spent out of focus.</summary>
public class PlayTime
{
    public DateTime startTime;
    public DateTime endTime;

    /// <summary>Time that the app spent without focus.</summary>
    public TimeSpan uselessTime;

    public DateTime LoseFocusTime = DateTime.MinValue;

    /// <summary>Since the start, without the time away; never negative, also when the clock was set back.</summary>
    public TimeSpan TimeSpent => TimeSpan.FromTicks(Math.Max(0, (Clock.Now - startTime - uselessTime).Ticks));

    public void GameOnApplicationFocus(bool focus)
    {
        if (focus && LoseFocusTime != DateTime.MinValue)
            uselessTime += Clock.Now - LoseFocusTime;
        LoseFocusTime = focus ? DateTime.MinValue : Clock.Now;
    }
}
