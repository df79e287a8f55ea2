namespace Tovel.Engine;

/// <summary>Moves its content by drag, fling and wheel within the content's parent, and with a page size snaps to pages.</summary>
public class ScrollView : Component, IDragged
{
    const float Friction = 3.2f, Spring = 14, SlowestGlide = 24, UnitsPerNotch = 180, FlingSpeed = 500;

    public Node Content = null!;

    [NotCopied] bool held, gliding;
    [NotCopied] float grip, positionBefore, goal;
    Tween? travel;

    public Direction Direction { get; set; }
    public bool Inertia { get; set; } = true;

    /// <summary>Only code moves it.</summary>
    public bool Locked { get; set; }

    public bool TakesWheel { get; set; } = true;

    /// <summary>0 does not snap.</summary>
    public float PageSize { get; set; }

    /// <summary>Units a second, towards the end.</summary>
    public float Velocity { get; set; }

    public Signal DragStarted { get; } = new();
    public Signal DragFinished { get; } = new();
    public Signal Moved { get; } = new();
    public Signal Settled { get; } = new();

    /// <summary>How far the content's top, or left side, lies beyond the view's.</summary>
    public float Position
    {
        get => Vertical ? Content.LocalPosition.Y + Content.LocalBox.Top - View.Top : View.Left - Content.LocalPosition.X - Content.LocalBox.Left;
        set
        {
            float by = value - Position;
            if (Math.Abs(by) < 0.001f) return;
            Content.Offset += Vertical ? new(0, by) : new Vector2(-by, 0);
            Moved.Raise();
        }
    }

    /// <summary>The largest position.</summary>
    public float Range => Math.Max(0, Vertical ? Content.Height - View.Height : Content.Width - View.Width);

    /// <summary>0 at the start, 1 at the end.</summary>
    public float Share
    {
        get => Range > 0 ? Position / Range : 0;
        set => Position = value * Range;
    }

    /// <summary>The length of what can be seen at once.</summary>
    public float ViewLength => Vertical ? View.Height : View.Width;

    /// <summary>Wheel and Tab may leave it at any position: it is not made of pages, and not held by code.</summary>
    internal bool Free => Enabled && !Locked && TakesWheel && PageSize == 0 && Range > 0;

    bool Vertical => Direction == Direction.Vertical;

    Box View => Content.Parent!.LocalBox;

    public Tween ScrollTo(float position, float seconds)
    {
        Halt();
        goal = Math.Clamp(position, 0, Range);
        if (seconds > 0) return travel = Tween.Value(this, Position, goal, seconds, at => Position = at).Ease(Curve.OutCubic).Then(Settled.Raise);
        Position = goal;
        return travel = Tween.Call(this, 0, Settled.Raise);
    }

    /// <summary>Scrolls just so far that a node in the content can be seen whole.</summary>
    public void Reveal(Node node, float seconds)
    {
        const float margin = 24;
        var box = node.LayoutBox;
        var (first, last) = (Content.FromLayout(new(box.Left, box.Top)), Content.FromLayout(new(box.Right, box.Bottom)));
        var own = Content.LocalBox;
        var (from, to) = Vertical ? (own.Top - first.Y, own.Top - last.Y) : (first.X - own.Left, last.X - own.Left);
        if (PageSize > 0 || (from >= Position && to <= Position + ViewLength)) return;
        ScrollTo(from < Position ? from - margin : to + margin - ViewLength, seconds);
    }

    /// <summary>Ends a glide or a travel where it is.</summary>
    public void Halt()
    {
        travel?.Kill();
        (Velocity, gliding) = (0, false);
    }

    public bool Accepts(Pointer pointer) =>
        !Locked && Range > 0 && Vector2.Abs(pointer.Position - pointer.Start) is var way && Vertical == way.Y >= way.X;

    public void DragBegan(Pointer pointer)
    {
        Halt();
        (held, positionBefore, grip) = (true, Position, Position - Along(pointer.Position - pointer.Delta));
        DragStarted.Raise();
    }

    public void Dragged(Pointer pointer)
    {
        float wanted = grip + Along(pointer.Position), inside = Math.Clamp(wanted, 0, Range);
        Position = inside + (wanted - inside) * 0.35f;
    }

    public void DragEnded(Pointer pointer)
    {
        (held, gliding) = (false, true);
        if (PageSize > 0) ScrollTo(PageSize * NearestPage(), 0.3f);
        else if (!Inertia) Velocity = 0;
        DragFinished.Raise();
    }

    internal bool Wheel(float notches)
    {
        if (!Free || held) return false;
        float from = travel is { Running: true } ? goal : Position;
        // At its end it leaves the wheel to a view around it.
        if (notches > 0 ? from <= 0.5f : from >= Range - 0.5f) return false;
        DragStarted.Raise();
        ScrollTo(from - notches * UnitsPerNotch, 0.18f).Then(DragFinished.Raise);
        return true;
    }

    /// <summary>The content hangs from its start, so that it grows at its end.</summary>
    protected override void WhenCreated()
    {
        if (Content is null) return;
        var size = Content.Size;
        Vector2 AtStart(Vector2 shares) => Vertical ? shares with { Y = 1 } : shares with { X = 0 };
        if (Content.Pivot == AtStart(Content.Pivot) && Content.AnchorMin == AtStart(Content.AnchorMin)) return;
        (Content.AnchorMin, Content.AnchorMax, Content.Pivot) = (AtStart(Content.AnchorMin), AtStart(Content.AnchorMax), AtStart(Content.Pivot));
        Content.Size = size;
        Position = 0;
    }

    protected override void WhenDisabled() => held = false;

    protected override void WhenStepped(float seconds)
    {
        seconds = Clock.RealDelta;
        if (seconds <= 0 || Content is null) return;
        if (held)
        {
            Velocity = float.Lerp(Velocity, (Position - positionBefore) / seconds, 0.4f);
            positionBefore = Position;
        }
        else if (gliding || Velocity != 0)
        {
            Glide(seconds);
        }
    }

    void Glide(float seconds)
    {
        Stage.KeepMoving();
        float inside = Math.Clamp(Position, 0, Range), beyond = Position - inside;
        Velocity *= MathF.Exp(-seconds * (beyond == 0 ? Friction : 2 * Spring));
        if (Math.Abs(Velocity) > SlowestGlide || Math.Abs(beyond) > 1)
        {
            Position += Velocity * seconds - beyond * Math.Min(1, Spring * seconds);
            gliding = true;
            return;
        }
        Halt();
        Position = inside;
        Settled.Raise();
    }

    float NearestPage() => Velocity switch
    {
        > FlingSpeed => MathF.Ceiling(Position / PageSize),
        < -FlingSpeed => MathF.Floor(Position / PageSize),
        _ => MathF.Round(Position / PageSize),
    };

    float Along(Vector2 point) => Content.Parent!.FromLayout(point) is var local && Vertical ? local.Y : -local.X;
}
