/*
 * Holds immutable rectangle and margin values for layout, where every operation returns a new
 * value. Edges are stored as given and never sorted, so a rectangle may be inverted, which counts
 * as empty.
 */
using System.Numerics;

namespace Tovel.Engine;

/// <summary>A rectangle with y pointing up.</summary>
public readonly record struct Box(float Left, float Bottom, float Right, float Top)
{
    public float Width => Right - Left;
    public float Height => Top - Bottom;
    public Vector2 Size => new(Width, Height);
    public Vector2 Corner => new(Left, Bottom);
    public Vector2 Middle => new((Left + Right) / 2, (Bottom + Top) / 2);
    public bool IsEmpty => Right <= Left || Top <= Bottom;

    public static Box At(Vector2 corner, Vector2 size) => new(corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y);

    public static Box Around(Vector2 middle, Vector2 size) => At(middle - size / 2, size);

    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;

    public bool Contains(Box other) => Contains(other.Corner) && Contains(new Vector2(other.Right, other.Top));

    /// <summary>
    /// Boxes that only share an edge do not overlap, though Contains accepts points on the edge.
    /// </summary>
    public bool Overlaps(Box other) => !Cut(other).IsEmpty;

    public Box Grow(float by) => new(Left - by, Bottom - by, Right + by, Top + by);

    /// <summary>
    /// Boxes that lie apart give crossed edges: 0..2 cut with 3..5 has Left 3 and Right 2, which
    /// IsEmpty reports.
    /// </summary>
    public Box Cut(Box other) =>
        new(Math.Max(Left, other.Left), Math.Max(Bottom, other.Bottom), Math.Min(Right, other.Right), Math.Min(Top, other.Top));

    /// <summary>The upright rectangle that holds this one after it was moved, turned and scaled.</summary>
    public Box Through(in Matrix3x2 matrix)
    {
        // Absolute values keep turned or mirrored sides from cancelling out: a 4 by 2 box after a
        // quarter turn reaches 2 by 4.
        var reach = new Vector2(
            Math.Abs(matrix.M11) * Width + Math.Abs(matrix.M21) * Height,
            Math.Abs(matrix.M12) * Width + Math.Abs(matrix.M22) * Height);
        return Around(Vector2.Transform(Middle, matrix), reach);
    }
}

/// <summary>Margins on four sides.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public Vector2 Size => new(Left + Right, Top + Bottom);
}
