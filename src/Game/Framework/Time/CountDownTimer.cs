namespace Framework;

/// <summary>Writes the time left into its labels once a second, and acts when it has run out.</summary>
public sealed class CountDownTimer : Component
{
    public Label? countdownText;
    public Label? countdownTMP;
    public bool changeTextColor = true;
    public Colour normalColor = Colour.White;
    public Colour warningColor = Colour.Parse("#FF0000");
    public int warningSeconds = int.MinValue;

    private long targetTimestamp;
    private string format = "{0}";
    private Action? action;
    private string finishText = "ready";

    /// <summary>The seconds left at the latest tick.</summary>
    public long RecoveryTime { get; private set; }

    /// <summary>Counts down to a moment in Unix seconds; {0} in the format stands for the time left.</summary>
    public void SetTimer(long targetTimestamp, string format = "{0}", Action? onFinished = null)
    {
        this.targetTimestamp = targetTimestamp;
        this.format = format;
        action = onFinished;
        Restart();
    }

    /// <summary>The same by the local clock, whose Unix seconds are those of the UTC one.</summary>
    public void SetTimerNow(long targetTimestamp, string format = "{0}", Action? onFinished = null) =>
        SetTimer(targetTimestamp, format, onFinished);

    public void SetFinishText(string text) => finishText = text;

    public void SetText(string text) => SetText(text, normalColor);

    public void SetText(string text, Colour colour)
    {
        foreach (var label in (ReadOnlySpan<Label?>)[countdownText, countdownTMP])
        {
            if (label == null)
                continue;
            label.Text = text;
            if (changeTextColor)
                label.Colour = colour;
        }
    }

    protected override void WhenEnabled() => Restart();

    protected override void WhenDisabled() => StopRoutines();

    private void Restart()
    {
        StopRoutines();
        if (Node.Shown)
            StartRoutine(CountDown());
    }

    private IEnumerator CountDown()
    {
        while ((RecoveryTime = targetTimestamp - DateMgr.OffsetUtcNow.ToUnixTimeSeconds()) > 0)
        {
            SetText(string.Format(format, CTools.Get00_00BySeconds(RecoveryTime)), RecoveryTime > warningSeconds ? normalColor : warningColor);
            yield return Wait.Seconds(1);
        }
        SetText(finishText);
        action?.Invoke();
    }
}
