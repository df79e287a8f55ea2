/*
 * Shows the time left and calls back once it has run out. Both forms of Show end in the one that
 * takes seconds, which resets the state and ticks at once, so a count of zero ends within the
 * call. After that each step takes off the real time passed, until CountDownOver or
 * CodeSetEndTimeText stops it.
 */
namespace Tovel.Game;

/// <summary>Counts down to a moment, as 05:09 or 1:05:09.</summary>
public sealed class UICountDown : Component
{
    public Label timeText = null!;

    private Action? mOnCountDownOver;
    private string endDesc = "";
    private double mRemainSeconds;
    private long mShownSeconds;
    private bool mFinished = true;

    /// <summary>Counts by the server's clock. At the end the text shows <paramref name="endStr"/>, or hides without one.</summary>
    public void Show(DateTime finishTime, Action? onOver = null, string endStr = "")
    {
        var left = finishTime - ServerTime;
        mOnCountDownOver = onOver;
        // The extra second makes up for the cut fraction: 9.4 seconds left start as 10. A moment
        // already past gives 0.
        Show(left > TimeSpan.Zero ? (long)left.TotalSeconds + 1 : 0, endStr, onOver);
    }

    public void Show(double seconds, string endStr = "", Action? onOver = null)
    {
        (mRemainSeconds, mShownSeconds, endDesc, mOnCountDownOver, mFinished) = (seconds, -1, endStr, onOver, false);
        Node.Active = true;
        Tick(0);
    }

    /// <summary>Stops counting, and shows a text.</summary>
    public void CodeSetEndTimeText(string text)
    {
        mFinished = true;
        timeText.Text = text;
        Node.Active = true;
    }

    protected override void WhenStepped(float seconds) => Tick(Clock.RealDelta);

    private void Tick(float passed)
    {
        if (mFinished)
            return;
        mRemainSeconds -= passed;
        if (mRemainSeconds <= 0)
        {
            CountDownOver();
            return;
        }
        long left = (long)mRemainSeconds;
        // The text is only written when the whole second changes; Show sets -1 so that the first
        // tick writes.
        if (left == mShownSeconds)
            return;
        mShownSeconds = left;
        // 309 seconds give 05:09, and 3909 give 1:05:09.
        timeText.Text = left >= 3600 ? $"{left / 3600}:{left % 3600 / 60:00}:{left % 60:00}" : $"{left / 60:00}:{left % 60:00}";
    }

    private void CountDownOver()
    {
        mFinished = true;
        timeText.Text = endDesc;
        Node.Active = endDesc != "";
        // Comes last, so that the callback can call Show and start a new count.
        mOnCountDownOver?.Invoke();
    }
}
