/*
 * Plays tweens by their start times on one time line that is Seconds long. Insert keeps the steps
 * in order of start, Show turns a share of the whole into seconds, and Play seeks each step that
 * is due.
 */
namespace Tovel.Engine;

/// <summary>Tweens and calls on one time line.</summary>
public sealed class Sequence(ILiving? owner = null) : Tween(owner, 0, null)
{
    readonly List<(float At, Tween Tween)> steps = [];
    float lastStart;
    int shownRound;

    public Sequence Append(Tween tween) => Insert(lastStart = Seconds, tween);

    /// <summary>Starts together with what was appended last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence Pause(float seconds)
    {
        // A Join after a pause starts with the pause, an Append after it.
        lastStart = Seconds;
        Seconds += seconds;
        return this;
    }

    public Sequence Call(Action action) => Append(Call(null, 0, action));

    public Sequence CallAt(float at, Action action) => Insert(at, Call(null, 0, action));

    public Sequence Insert(float at, Tween tween)
    {
        tween.JoinSequence();
        steps.Insert(steps.FindLastIndex(step => step.At <= at) + 1, (at, tween));
        // A tween without a finite duration lengthens the line only up to its start.
        Seconds = Math.Max(Seconds, float.IsFinite(tween.Duration) ? at + tween.Duration : at);
        return this;
    }

    internal override void Rewind()
    {
        base.Rewind();
        foreach (var step in steps) step.Tween.Rewind();
    }

    private protected override void Show(float share, int round)
    {
        if (round != shownRound)
        {
            // Finishes the old round first, so that calls near its end aren't skipped.
            Play(Seconds);
            shownRound = round;
            if (Running) Rewind();
        }
        Play(share * Seconds);
    }

    private protected override void Ending()
    {
        foreach (var step in steps) step.Tween.Kill();
    }

    void Play(float time)
    {
        // Running is asked before each step, since a step's call may end the sequence.
        for (int i = 0; i < steps.Count && Running && steps[i].At <= time + Clock.Slack; i++) steps[i].Tween.Seek(time - steps[i].At);
    }
}
