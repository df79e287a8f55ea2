using System.Runtime.CompilerServices;

namespace Tovel.Engine;

/// <summary>A change over time. It starts with the next frame, and ends silently when its owner is destroyed.</summary>
public class Tween
{
    static readonly List<Tween> running = [];

    readonly ILiving? owner;
    // Called when the motion begins, so that it starts from what is true then; answers what to do with each share of the way.
    readonly Func<Action<float>>? begin;
    Action<float>? apply;
    Action? then, last;
    TaskCompletionSource? ended;
    Curve curve = Curve.OutQuad;
    float delay, elapsed;
    int rounds = 1;
    bool backAndForth, unscaled, inSequence;

    internal Tween(ILiving? owner, float seconds, Func<Action<float>>? begin)
    {
        (this.owner, this.begin, Seconds) = (owner, begin, Math.Max(0, seconds));
        running.Add(this);
    }

    public bool Running { get; private set; } = true;

    /// <summary>Its whole time, with delay and repeats.</summary>
    public float Duration => rounds < 0 ? float.PositiveInfinity : delay + Seconds * rounds;

    private protected float Seconds { get; set; }

    public static Tween Value(ILiving? owner, float from, float to, float seconds, Action<float> set) =>
        new(owner, seconds, () => share => set(float.Lerp(from, to, share)));

    public static Tween Count(ILiving? owner, int from, int to, float seconds, Action<int> set) =>
        new(owner, seconds, () => share => set((int)Math.Round(double.Lerp(from, to, share))));

    public static Tween Call(ILiving? owner, float delay, Action action) => new Tween(owner, delay, null).Then(action);

    public Tween Ease(Curve how) => With(() => curve = how);

    public Tween Delay(float seconds) => With(() => delay = seconds);

    /// <summary>Runs it so many times in all; -1 is for ever.</summary>
    public Tween Repeat(int times, bool backAndForth = false) => With(() => (rounds, this.backAndForth) = (times, backAndForth));

    public Tween Unscaled() => With(() => unscaled = true);

    /// <summary>Runs when it reaches its end, also by being killed with completion.</summary>
    public Tween Then(Action? action) => With(() => then += action);

    /// <summary>Runs when it is over, in whatever way.</summary>
    public Tween Finally(Action? action) => With(() => last += action);

    public void Kill(bool complete = false)
    {
        if (complete && rounds > 0) Seek(Duration);
        End(completed: false);
    }

    public TaskAwaiter GetAwaiter() => AsTask().GetAwaiter();

    public Task AsTask() => Running ? (ended ??= new()).Task : Task.CompletedTask;

    internal static void StepAll()
    {
        for (int i = 0, count = running.Count; i < count; i++)
        {
            var tween = running[i];
            if (!tween.inSequence) tween.Seek(tween.elapsed + (tween.unscaled ? Clock.RealDelta : Clock.Delta));
        }
        running.RemoveAll(static tween => !tween.Running || tween.inSequence);
    }

    internal static void KillAll(Node node, bool complete)
    {
        foreach (var tween in running.FindAll(tween => !tween.inSequence && tween.Moves(node))) tween.Kill(complete);
    }

    /// <summary>From now on a sequence tells it the time.</summary>
    internal void JoinSequence() => inSequence = true;

    internal void Seek(float time)
    {
        if (owner is { Gone: true }) End(completed: false);
        if (!Running) return;
        elapsed = time;
        if (rounds > 0 && (begin is not null || this is Sequence)) Stage.KeepMoving();
        if (time < delay - Clock.Slack) return;

        bool over = time >= Duration - Clock.Slack;
        float turns = Seconds > 0 ? Math.Max(0, time - delay) / Seconds : 1;
        int round = over ? rounds - 1 : (int)turns;
        float share = over ? 1 : turns - round;
        try
        {
            Show(backAndForth && round % 2 == 1 ? 1 - share : share, round);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            End(completed: false);
        }
        if (over) End(completed: true);
    }

    /// <summary>Makes it ready to run once more from the same start.</summary>
    internal virtual void Rewind() => Running = true;

    private protected virtual void Show(float share, int round) => (apply ??= begin?.Invoke())?.Invoke(curve.At(share));

    private protected virtual void Ending() { }

    bool Moves(Node node) => owner == node || (owner as Component)?.Node == node;

    void End(bool completed)
    {
        if (!Running) return;
        Running = false;
        Ending();
        if (completed) Log.Guard(then);
        Log.Guard(last);
        ended?.TrySetResult();
    }

    Tween With(Action change)
    {
        change();
        return this;
    }
}
