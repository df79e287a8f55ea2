/*
 * Keeps the six digits in _timeData and lets the animators decide when each one appears. SetTime
 * plays "next" on the places whose digit changed, and AniEvent calls back into Write, which puts
 * the new digit on the label. The first time set, or one set while the clock isn't live, is
 * written at once.
 */
namespace Scripts_Game.Views;

/// <summary>A clock of six digits, each of which flips when it changes.</summary>
public sealed class TimeDisplay : Component
{
    public Label hour1Text = null!, hour2Text = null!, minute1Text = null!, minute2Text = null!, second1Text = null!, second2Text = null!;
    public Animator hour1Ani = null!, hour2Ani = null!, minute1Ani = null!, minute2Ani = null!, second1Ani = null!, second2Ani = null!;

    private int[]? _timeData;

    private Label[] Labels => field ??= [hour1Text, hour2Text, minute1Text, minute2Text, second1Text, second2Text];
    private Animator[] Flips => field ??= [hour1Ani, hour2Ani, minute1Ani, minute2Ani, second1Ani, second2Ani];

    protected override void WhenCreated()
    {
        for (int i = 0; i < Flips.Length; i++)
        {
            // Each handler needs its own copy; the loop variable would be 6 for all of them by the
            // time a flip calls.
            int place = i;
            Flips[i].Node.Ensure<AniEvent>().onTimeChange = () => Write(place);
        }
    }

    // Flips that ran while the clock was hidden never reached their turn.
    protected override void WhenEnabled() => WriteAll();

    public void SetTime(int hour, int minute, int second)
    {
        var before = _timeData;
        _timeData = [hour / 10, hour % 10, minute / 10, minute % 10, second / 10, second % 10];
        if (before == null || !Live)
        {
            WriteAll();
            return;
        }
        // From 13:59:59 to 14:00:00 five places flip and the first stays.
        for (int i = 0; i < Flips.Length; i++)
        {
            if (before[i] != _timeData[i])
                Flips[i].Play("next");
        }
    }

    private void WriteAll()
    {
        for (int i = 0; i < Labels.Length; i++)
            Write(i);
    }

    private void Write(int place)
    {
        if (_timeData != null)
            Labels[place].Text = _timeData[place].ToString();
    }
}
