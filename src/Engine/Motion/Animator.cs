namespace Tovel.Engine;

/// <summary>Plays the clips that its template gave it, one at a time. A name without a clip is harmless.</summary>
public sealed class Animator : Component
{
    [NotCopied] readonly List<Node?> targets = [];
    [NotCopied] Clip? clip;
    [NotCopied] float time;
    // Counts what was started, so that a step notices when one of its own events has started another clip.
    [NotCopied] int plays;

    public event Action<string>? Ended;

    /// <summary>The name last played; it stays after the clip has ended.</summary>
    public string? Current { get; private set; }

    public float CurrentLength => Current is null ? 0 : Length(Current);
    public bool Playing => clip is not null;
    public float Speed { get; set; } = 1;
    public bool Unscaled { get; set; }

    internal Clip[] Clips { get; set; } = [];

    public bool Has(string name) => Named(name) is not null;

    public float Length(string name) => Named(name)?.Length ?? 0;

    /// <summary>Starts a clip, at a share of its length. The one that was running jumps to its last pose.</summary>
    public void Play(string name, float at = 0)
    {
        if (Named(name) is not { } next) return;
        Stop();
        (clip, Current, time) = (next, name, at > 0 ? at * next.Length : -float.Epsilon);
        targets.Clear();
        foreach (var track in next.Tracks) targets.Add(track.Target is null ? Node : Node.Search(track.Target.Value));
        Pose(next, Math.Max(0, time));
    }

    /// <summary>Leaves the clip in its last pose, without its events.</summary>
    public void Stop()
    {
        plays++;
        if (clip is not { } stopped) return;
        clip = null;
        Pose(stopped, stopped.Loops ? 0 : stopped.Length);
    }

    /// <summary>Runs the rest of the clip at once, with its events.</summary>
    public void Finish()
    {
        if (clip is { Loops: false }) Advance(clip, clip.Length);
        else Stop();
    }

    protected override void WhenEnabled()
    {
        if (clip is null && Clips.LastOrDefault(candidate => candidate.Auto) is { } auto) Play(auto.Names[0]);
    }

    protected override void WhenDisabled() => Stop();

    protected override void WhenStepped(float seconds)
    {
        if (clip is null) return;
        if (!clip.Loops && Speed > 0) Stage.KeepMoving();
        Advance(clip, Math.Max(0, time) + (Unscaled ? Clock.RealDelta : seconds) * Speed);
    }

    void Advance(Clip playing, float to)
    {
        var (from, play, name) = (time, plays, Current!);
        bool over = to >= playing.Length - Clock.Slack;
        time = over ? playing.Length : to;
        Pose(playing, time);
        foreach (var (at, call) in playing.Events)
        {
            if (plays == play && at > from && at <= time) Call(call);
        }
        if (!over || plays != play) return;
        if (playing.Loops)
        {
            time = -float.Epsilon;
            return;
        }
        clip = null;
        if ((playing.Next ?? Clips.LastOrDefault(other => other.Auto && other.Loops)?.Names[0]) is { } next) Play(next);
        Ended?.Invoke(name);
    }

    void Call(Setting call)
    {
        try { BoundCall.Find(Node, call, null).Run(null); }
        catch (DataError error) { Log.Error(error.Message); }
    }

    void Pose(Clip posed, float at)
    {
        for (int i = 0; i < posed.Tracks.Count && i < targets.Count; i++)
        {
            if (targets[i] is { } target) posed.Tracks[i].Set(target, posed.Tracks[i].ValueAt(at));
        }
    }

    Clip? Named(string name) => Array.FindLast(Clips, candidate => candidate.Names.Contains(name));
}
