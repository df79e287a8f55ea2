using System.Numerics;

namespace Tovel.Engine;

public sealed partial class Node
{
    static readonly Vector2 Half = new(0.5f);

    Vector2 anchorMin = Half, anchorMax = Half, pivot = Half, offset, scale = Vector2.One, nudge;
    // What the size has beyond the span of the anchors.
    Vector2 extra = new(100);
    float turn, swell = 1, alpha = 1, clipRadius, clipFade;
    bool interactive = true, clips, bleeds;
    DrawOrder? order;

    public Vector2 AnchorMin { get => anchorMin; set { if (Change(ref anchorMin, value)) Resized(); } }
    public Vector2 AnchorMax { get => anchorMax; set { if (Change(ref anchorMax, value)) Resized(); } }
    public Vector2 Pivot { get => pivot; set { if (Change(ref pivot, value)) Resized(); } }

    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 Offset { get => offset; set => Change(ref offset, value); }

    public Vector2 Scale { get => scale; set => Change(ref scale, value); }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Turn { get => turn; set => Change(ref turn, value); }

    /// <summary>A shift on top of the position, so that a shake or a clip never fights with a layout.</summary>
    public Vector2 Nudge { get => nudge; set => Change(ref nudge, value); }

    /// <summary>A factor on top of the scale, for the same reason.</summary>
    public float Swell { get => swell; set => Change(ref swell, value); }

    public float Alpha { get => alpha; set => Change(ref alpha, Math.Clamp(value, 0, 1)); }
    public bool Interactive { get => interactive; set => Change(ref interactive, value); }
    public bool TakesTouches { get; set; } = true;
    public bool Blocks { get; set; }
    public bool Clips { get => clips; set => Change(ref clips, value); }
    public float ClipRadius { get => clipRadius; set => Change(ref clipRadius, value); }

    /// <summary>Over this many units at its top and bottom, what it clips fades away.</summary>
    public float ClipFade { get => clipFade; set => Change(ref clipFade, value); }

    public bool Bleeds { get => bleeds; set => Change(ref bleeds, value); }
    public DrawOrder? Order { get => order; set => Change(ref order, value); }

    public Vector2 Size
    {
        get => anchorMin == anchorMax ? extra : SizeIn(ParentBox);
        set
        {
            if (Change(ref extra, anchorMin == anchorMax ? value : value - ParentBox.Size * (anchorMax - anchorMin))) Resized();
        }
    }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }
    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    /// <summary>From the parent's pivot to its own.</summary>
    public Vector2 LocalPosition
    {
        get => AnchorIn(ParentBox) + offset;
        set => Offset = value - AnchorIn(ParentBox);
    }

    /// <summary>Its pivot, in layout units from the middle of the window.</summary>
    public Vector2 LayoutPosition
    {
        get => Parent?.ToLayout(LocalPosition) ?? LocalPosition;
        set => LocalPosition = Parent?.FromLayout(value) ?? value;
    }

    public Vector2 WorldPosition
    {
        get => LayoutPosition / Screen.UnitsPerWorld;
        set => LayoutPosition = value * Screen.UnitsPerWorld;
    }

    public Vector2 TotalScale => scale * (Parent?.TotalScale ?? Vector2.One);

    /// <summary>Its rectangle, seen from its own pivot.</summary>
    public Box LocalBox => BoxOf(Size);

    public Box LayoutBox => LocalBox.Through(Matrix);

    internal Matrix3x2 Matrix => Parent is null ? MatrixIn(Screen.Layout) : MatrixIn(Parent.LocalBox) * Parent.Matrix;

    Box ParentBox => Parent?.LocalBox ?? Screen.Layout;

    public Vector2 ToLayout(Vector2 local) => Vector2.Transform(local, Matrix);

    /// <summary>A node that is scaled to nothing has only its pivot to answer with.</summary>
    public Vector2 FromLayout(Vector2 point) => Matrix3x2.Invert(Matrix, out var back) ? Vector2.Transform(point, back) : Vector2.Zero;

    public void SetScale(float both) => Scale = new(both);

    /// <summary>Puts anchor and pivot on one point and keeps the size.</summary>
    public void Place(Vector2 anchor)
    {
        var size = Size;
        AnchorMin = AnchorMax = Pivot = anchor;
        Size = size;
    }

    public void Fill(float inset = 0) => SetFrame(Vector2.Zero, Vector2.One, Half, Vector2.Zero, new(-2 * inset));

    internal void SetFrame(Vector2 min, Vector2 max, Vector2 ownPivot, Vector2 fromAnchor, Vector2 beyondAnchors)
    {
        (anchorMin, anchorMax, pivot, offset, extra) = (min, max, ownPivot, fromAnchor, beyondAnchors);
        Redraw();
        Resized();
    }

    internal Box BoxIn(in Box parent) => BoxOf(SizeIn(parent));

    internal Matrix3x2 MatrixIn(in Box parent)
    {
        var matrix = Matrix3x2.CreateScale(scale * swell);
        if (turn != 0) matrix *= Matrix3x2.CreateRotation(float.DegreesToRadians(turn));
        matrix.Translation = AnchorIn(parent) + offset + nudge;
        return matrix;
    }

    /// <summary>A node like this one, without children and components.</summary>
    internal Node Twin() => new()
    {
        Name = Name, Tag = Tag, active = active, anchorMin = anchorMin, anchorMax = anchorMax, pivot = pivot, offset = offset,
        extra = extra, scale = scale, turn = turn, alpha = alpha, interactive = interactive, TakesTouches = TakesTouches,
        Blocks = Blocks, clips = clips, clipRadius = clipRadius, clipFade = clipFade, bleeds = bleeds, order = order,
    };

    internal void Rearrange()
    {
        foreach (var component in components) (component as Arranger)?.Rearrange();
    }

    Box BoxOf(Vector2 size) => Box.At(-pivot * size, size);

    Vector2 SizeIn(in Box parent) => parent.Size * (anchorMax - anchorMin) + extra;

    Vector2 AnchorIn(in Box parent) => parent.Corner + parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot);

    void Resized()
    {
        Parent?.Rearrange();
        Rearrange();
        foreach (var child in children)
        {
            if (child.anchorMin != child.anchorMax) child.Resized();
        }
    }

    bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        Redraw();
        return true;
    }
}
