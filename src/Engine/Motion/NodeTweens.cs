namespace Tovel.Engine;

/// <summary>The tweens of a node's own values.</summary>
public static class NodeTweens
{
    public static Tween TweenOffset(this Node node, Vector2 to, float seconds) =>
        Between(node, () => node.Offset, to, seconds, value => node.Offset = value);

    public static Tween TweenLocal(this Node node, Vector2 to, float seconds) =>
        Between(node, () => node.LocalPosition, to, seconds, value => node.LocalPosition = value);

    public static Tween TweenLayout(this Node node, Vector2 to, float seconds) =>
        Between(node, () => node.LayoutPosition, to, seconds, value => node.LayoutPosition = value);

    public static Tween TweenWorld(this Node node, Vector2 to, float seconds) => node.TweenLayout(to * Screen.UnitsPerWorld, seconds);

    public static Tween TweenSize(this Node node, Vector2 to, float seconds) =>
        Between(node, () => node.Size, to, seconds, value => node.Size = value);

    public static Tween TweenScale(this Node node, Vector2 to, float seconds) =>
        Between(node, () => node.Scale, to, seconds, value => node.Scale = value);

    public static Tween TweenScale(this Node node, float to, float seconds) => node.TweenScale(new Vector2(to), seconds);

    /// <summary>To exactly this angle, so 720 makes two full turns.</summary>
    public static Tween TweenTurn(this Node node, float degrees, float seconds) =>
        Between(node, () => new(node.Turn), new(degrees), seconds, value => node.Turn = value.X);

    public static Tween TweenAlpha(this Node node, float to, float seconds) =>
        Between(node, () => new(node.Alpha), new(to), seconds, value => node.Alpha = value.X);

    /// <summary>Flies to a layout point on a bow whose middle lies so many units above the straight way.</summary>
    public static Tween TweenArc(this Node node, Vector2 to, float lift, float seconds) => new(node, seconds, () =>
    {
        var from = node.LayoutPosition;
        return share => node.LayoutPosition = Vector2.Lerp(from, to, share) + new Vector2(0, 4 * lift * share * (1 - share));
    });

    /// <summary>Shakes sideways, ever less, and ends where it began.</summary>
    public static Tween Shake(this Node node, float seconds, float strength, int shakes) => Tween
        .Value(node, 0, 1, seconds, share => node.Nudge = new(strength * (1 - share) * MathF.Sin(share * shakes * MathF.PI), 0))
        .Ease(Curve.Linear)
        .Finally(() => node.Nudge = Vector2.Zero);

    /// <summary>Ends the tweens that belong to the node or to one of its components.</summary>
    public static void KillTweens(this Node node, bool complete = false) => Tween.KillAll(node, complete);

    static Tween Between(Node node, Func<Vector2> start, Vector2 to, float seconds, Action<Vector2> set) => new(node, seconds, () =>
    {
        var from = start();
        return share => set(Vector2.Lerp(from, to, share));
    });
}
