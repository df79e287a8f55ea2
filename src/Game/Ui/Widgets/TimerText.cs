/*
 * A routine started by Run shows timeValue, waits a second and changes it by one, until Stop or
 * the end of a countdown. It reads the fields anew each second, so SetTime, AddTime and countUp
 * also act on a running timer.
 */
using System.Collections;

namespace Tovel.Game;

/// <summary>Counts seconds up or down on its node's label.</summary>
public sealed class TimerText : Component
{
    public bool countUp = true;
    public bool runOnStart;
    public int timeValue;
    public bool showHour;
    public bool showMinute = true, showSecond = true;

    private Routine? ticking;

    public Action? onCountDownComplete { get; set; }
    public bool isRunning => ticking?.Running == true;

    protected override void WhenStarted()
    {
        ShowTime();
        if (runOnStart)
            Run();
    }

    public void Run()
    {
        if (!isRunning)
            ticking = StartRoutine(Tick());
    }

    public void Stop() => ticking?.Stop();

    public void SetTime(int time)
    {
        timeValue = Math.Max(0, time);
        ShowTime();
    }

    public void AddTime(int time)
    {
        timeValue += time;
        ShowTime();
    }

    private IEnumerator Tick()
    {
        while (true)
        {
            ShowTime();
            yield return Wait.Seconds(1);
            // The zero is shown for a full second as well: a countdown from 3 completes after 4
            // seconds.
            if (!countUp && timeValue <= 0)
                break;
            timeValue += countUp ? 1 : -1;
        }
        onCountDownComplete?.Invoke();
    }

    private void ShowTime()
    {
        var time = TimeSpan.FromSeconds(timeValue);
        // 3725 seconds read 01:02:05, or 01:02 without showSecond, or 02:05 without showHour or
        // showMinute.
        Node.SetText(!(showHour && showMinute) ? $"{time.Minutes:D2}:{time.Seconds:D2}"
            : showSecond ? $"{time.Hours:D2}:{time.Minutes:D2}:{time.Seconds:D2}"
            : $"{time.Hours:D2}:{time.Minutes:D2}");
    }
}
