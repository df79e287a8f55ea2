namespace Tovel.Game;

/// <summary>Counts the seconds for an answer. It goes by the clock on the wall, so that no other window or app wins time.</summary>
public sealed class TriviaClock : Component
{
    public const int WarningSeconds = 5;
    private const string Warning = "trivia_timeout.wav";

    public Picture timeImage = null!;
    public Label timeText = null!;

    private DateTime startTime;
    private DateTime? pauseStartTime;
    private int questionSeconds;

    /// <summary>It runs, and an answer is accepted.</summary>
    public bool IsTimer { get; private set; }

    public int Elapsed => (int)(Clock.Now - startTime).TotalSeconds;

    /// <summary>Shows the whole time, and waits.</summary>
    public void Fill(int seconds)
    {
        Stop();
        questionSeconds = seconds;
        Show(seconds);
    }

    public void StartTimer() => (startTime, IsTimer, pauseStartTime) = (Clock.Now, true, null);

    public void Stop()
    {
        IsTimer = false;
        pauseStartTime = null;
        AppEngine.SSoundManager.StopSFX(Warning);
    }

    public void PauseTimer(bool pause)
    {
        if (pause && IsTimer)
        {
            Stop();
            pauseStartTime = Clock.Now;
        }
        else if (!pause && pauseStartTime is { } paused)
        {
            startTime += Clock.Now - paused;
            (IsTimer, pauseStartTime) = (true, null);
        }
    }

    /// <summary>Shows the time, and answers how many seconds are left.</summary>
    public int Check()
    {
        double elapsed = Math.Round((Clock.Now - startTime).TotalSeconds);
        int left = questionSeconds - (int)Math.Clamp(elapsed, 0, questionSeconds);
        if (left == WarningSeconds && timeText.Text != $"{left}")
            PlaySound(Warning);
        Show(left);
        return left;
    }

    private void Show(int left)
    {
        timeText.Text = $"{left}";
        timeImage.Amount = (float)left / questionSeconds;
        timeImage.Tint = Colour.Parse(left > WarningSeconds ? "leaf" : "coral");
    }
}
