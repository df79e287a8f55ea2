namespace Scripts_Game.Views;

/// <summary>Darkens the screen for a guide, but for one hole, which may let touches through.</summary>
public sealed class PartTransparentMask : Component
{
    public const float FadeSeconds = 0.2f;

    /// <summary>Marks the hole; the first child unless the template names another.</summary>
    public Node? target;

    public bool targetRaycastEnable { get; private set; } = true;

    private Node Target => target ??= Node.Children is [var first, ..] ? first : new Node("target", Node);

    /// <summary>Without a hole.</summary>
    public void Show(bool targetRaycastEnable = true) => Cut(Vector2.Zero, Vector2.Zero, round: true, targetRaycastEnable);

    /// <summary>The hole is given in the mask's own space.</summary>
    public void ShowRect(Box rt, bool targetRaycastEnable = true) => Cut(rt.Middle, rt.Size, round: false, targetRaycastEnable);

    /// <summary>By the upper left corner of the hole.</summary>
    public void ShowRect(float x, float y, float width, float height, bool targetRaycastEnable = true) =>
        Cut(new Vector2(x + width / 2, y - height / 2), new Vector2(width, height), round: false, targetRaycastEnable);

    public void ShowCircle(Vector2 center, float radius, bool targetRaycastEnable = true) =>
        Cut(center, new Vector2(radius * 2), round: true, targetRaycastEnable);

    public void Hide()
    {
        Target.Size = Vector2.Zero;
        Target.Blocks = false;
        Node.Get<Veil>()?.Enabled = false;
    }

    private void Cut(Vector2 middle, Vector2 size, bool round, bool passesTouches)
    {
        targetRaycastEnable = passesTouches;
        Target.Size = size;
        Target.LocalPosition = middle;
        Target.Blocks = !passesTouches;
        Node.KillTweens();
        if (Node.Get<Veil>() is not { Enabled: true })
            Node.Alpha = 0;
        Node.TweenAlpha(1, FadeSeconds);
        var veil = Node.Ensure<Veil>();
        veil.Hole = size == Vector2.Zero ? null : Target;
        veil.HoleMargin = 0;
        veil.RoundHole = round;
        veil.Enabled = true;
    }
}
