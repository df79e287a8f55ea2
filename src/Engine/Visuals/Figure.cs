using System.Numerics;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>
/// A picture whose named groups move: by the clips of the motion named after the picture, and for want of one by those of "figure".
/// Left alone, it stirs now and then and rests between.
/// </summary>
public class Figure : Visual
{
    /// <summary>The group that is shown in place of the eyes while a track makes it active.</summary>
    internal const string HappyEyes = "happy-eyes";

    const float RestSeconds = 6, AttentionSeconds = 1.5f, ShoulderInset = 14;

    /// <summary>The points that the groups turn about, in a picture of 256; any other group has its own.</summary>
    static readonly Dictionary<string, Vector2> Joints = new()
    {
        ["all"] = new(128, 240), ["body"] = new(128, 236), ["head"] = new(128, 150), ["tail"] = new(128, 212),
        ["wing-left"] = new(90, 160), ["wing-right"] = new(166, 160),
    };

    static readonly Dictionary<string, Clip[]> clips = [];

    // Nodes that never stand on the stage hold the pose of each group, so that ordinary tracks can move them.
    [NotCopied] readonly Dictionary<string, Node> poses = [];
    [NotCopied] LimbDrawing[] limbs = [];
    [NotCopied] Kept[] kept = [];
    [NotCopied] Clip? clip;
    [NotCopied] float time, rest = 1, attention;
    [NotCopied] int stirs;
    [NotCopied] Vector2 glance, pointer, noticed;
    Action? ended;

    public Art? Art { get; set => Restyle(ref field, value); }
    public Colour Tint { get; set => Restyle(ref field, value); } = Colour.White;
    public bool Frozen { get; set; }

    /// <summary>The layout point that it looks at. With none it follows the pointer while that moves, and else looks at the player.</summary>
    public Vector2? Gaze { get; set; }

    /// <summary>The clip that it begins with whenever it is shown.</summary>
    public string Greeting { get; set; } = "";

    /// <summary>Plays a clip once, then idles again. The action of a clip that is cut short does not run.</summary>
    public void Play(string name, Action? ended = null)
    {
        poses.Clear();
        Node.Redraw();
        (clip, time, this.ended) = (ClipOf(Art?.Name ?? "", name) ?? ClipOf("figure", name), 0, ended);
        if (clip is null) ended?.Invoke();
        else Pose(clip, 0);
    }

    /// <summary>Looks at a layout point for a moment.</summary>
    public void Notice(Vector2 point) => (noticed, attention) = (point, AttentionSeconds);

    protected override void WhenEnabled()
    {
        pointer = Input.Position;
        if (Greeting != "") Play(Greeting);
    }

    protected override void WhenStepped(float seconds)
    {
        if (Frozen) return;
        Look(seconds);
        if (clip is null)
        {
            if ((rest -= seconds) <= 0) Play(stirs++ % 3 == 0 ? "idle" : "blink");
            return;
        }
        Pose(clip, time + seconds);
        if (time < clip.Length) return;
        var then = ended;
        (clip, ended, rest) = (null, null, RestSeconds * (0.6f + stirs * 37 % 10 / 20f));
        poses.Clear();
        Node.Redraw();
        then?.Invoke();
    }

    internal override bool IsNew => limbs.Length == 0;

    internal override void Draw(Easel easel)
    {
        if (Art is null || !easel.Sees(100)) return;
        float unit = Math.Min(easel.Size.X / Art.Size.X, easel.Size.Y / Art.Size.Y);
        if (limbs.Length == 0 || limbs[0].Unit != unit)
        {
            limbs = [.. Art.Parts.Select(part => new LimbDrawing(part.Picture, unit, Tint))];
            kept = new Kept[limbs.Length];
        }
        var toBox = Matrix3x2.CreateScale(unit) * Matrix3x2.CreateTranslation((easel.Size - Art.Size * unit) / 2);
        string hidden = poses.GetValueOrDefault(HappyEyes) is { Active: true } ? "eyes" : HappyEyes;
        for (int i = 0; i < limbs.Length; i++)
        {
            var (name, picture) = Art.Parts[i];
            if (name == hidden) continue;
            var move = Move(name, OwnJoint(name, picture.CullRect));
            if (name is "eyes" or HappyEyes) move *= Matrix3x2.CreateTranslation(glance.X * 5, -glance.Y * 4) * Move("head", default);
            // What has no name is the shadow on the ground.
            if (name != "") move *= Move("all", default);
            easel.Put(ref kept[i], limbs[i], Matrix3x2.CreateScale(1 / unit) * move * toBox);
        }
    }

    static Clip? ClipOf(string motion, string name)
    {
        if (!clips.TryGetValue(motion, out var known))
            clips[motion] = known = [.. Styles.Motion(motion)?.Children.Select(clip => new Clip(clip, readyMade: true)) ?? []];
        return Array.Find(known, clip => clip.Names.Contains(name, StringComparer.OrdinalIgnoreCase));
    }

    /// <summary>A pose that is only held asks for no new picture.</summary>
    void Pose(Clip playing, float at)
    {
        foreach (var track in playing.Tracks)
        {
            if (track.End < time) continue;
            track.Set(PoseOf(track.Target?.Value ?? "all"), track.ValueAt(at));
            Node.Redraw();
        }
        time = at;
    }

    void Look(float seconds)
    {
        attention -= seconds;
        if (pointer != Input.Position) Notice(pointer = Input.Position);
        var towards = (Gaze ?? (attention > 0 ? noticed : null)) is { } point ? point - Node.LayoutPosition : Vector2.Zero;
        towards /= Math.Max(200, towards.Length());
        Change(ref glance, Vector2.Distance(glance, towards) < 0.03f ? towards : Vector2.Lerp(glance, towards, Math.Min(1, seconds * 12)));
    }

    Node PoseOf(string group) => poses.TryGetValue(group, out var pose) ? pose : poses[group] = new();

    /// <summary>An arm turns about its shoulder, wherever this figure has it; all else about its middle.</summary>
    static Vector2 OwnJoint(string group, SKRect bounds) => group switch
    {
        "arm-left" => new(bounds.Right - ShoulderInset, bounds.Top + ShoulderInset),
        "arm-right" => new(bounds.Left + ShoulderInset, bounds.Top + ShoulderInset),
        _ => new(bounds.MidX, bounds.MidY),
    };

    Matrix3x2 Move(string group, Vector2 ownJoint)
    {
        if (!poses.TryGetValue(group, out var pose)) return Matrix3x2.Identity;
        var joint = Joints.GetValueOrDefault(group, ownJoint);
        return Matrix3x2.CreateScale(pose.Scale, joint) * Matrix3x2.CreateRotation(float.DegreesToRadians(-pose.Turn), joint)
            * Matrix3x2.CreateTranslation(pose.Nudge.X, -pose.Nudge.Y);
    }

    private protected override void Forget() => limbs = [];

    sealed record LimbDrawing(SKPicture Picture, float Unit, Colour Tint) : Drawing
    {
        public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
        {
            using var tint = Paints.Tinted(Tint, grey: false);
            canvas.Scale(Unit);
            canvas.DrawPicture(Picture, tint);
            return SKMatrix.CreateScale(Unit, Unit).MapRect(Picture.CullRect.Grown(2));
        }
    }
}
