using System.Numerics;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>Where a visual puts its drawings: its node's rectangle, from the upper left corner, with y pointing down.</summary>
sealed class Easel
{
    Matrix3x2 matrix;
    Cut cut;

    /// <summary>What has been put so far, back to front.</summary>
    public List<Stamp> Stamps { get; set; } = [];

    public Vector2 Size { get; private set; }
    public float Alpha { get; private set; }

    /// <summary>The node's rectangle in layout units.</summary>
    public Box LayoutBox { get; private set; }

    public static SKRectI Window => new(0, 0, Screen.PixelWidth, Screen.PixelHeight);

    static Matrix3x2 LayoutToPixels =>
        new(Screen.PixelsPerUnit, 0, 0, -Screen.PixelsPerUnit, Screen.PixelWidth / 2f, Screen.PixelHeight / 2f);

    /// <summary>Scales that differ only by rounding must find the same sprite.</summary>
    public static float Rounded(float scale) => MathF.Round(scale * 4096) / 4096;

    public void SetUp(in Placed placed)
    {
        (Size, Alpha, cut, LayoutBox) = (placed.Box.Size, placed.Alpha, placed.Cut, placed.Box.Through(placed.Matrix));
        matrix = new Matrix3x2(1, 0, 0, -1, placed.Box.Left, placed.Box.Top) * placed.Matrix * LayoutToPixels;
    }

    /// <summary>Whether anything within so many units of the node's rectangle can be seen.</summary>
    public bool Sees(float margin) => LayoutBox.Grow(margin).Overlaps(cut.Box);

    public void Put(ref Kept kept, Drawing drawing) => Put(ref kept, drawing, Matrix3x2.Identity);

    /// <summary>Puts a drawing that was moved within the node's rectangle; the move never makes a new sprite.</summary>
    public void Put(ref Kept kept, Drawing drawing, in Matrix3x2 move)
    {
        float scale = Rounded(MathF.Sqrt(Math.Max(
            matrix.M11 * matrix.M11 + matrix.M12 * matrix.M12, matrix.M21 * matrix.M21 + matrix.M22 * matrix.M22)));
        if (scale > 0.005f) Add(kept.For(drawing, scale), move * matrix, Alpha, cut);
    }

    /// <summary>Puts a drawing by a matrix that leads to layout units, whatever the node does. A new one may be a frame late.</summary>
    public void PutFree(Drawing drawing, in Matrix3x2 toLayout, float alpha)
    {
        var sprite = Sprite.Of(drawing, Rounded(Screen.PixelsPerUnit), beside: !Painter.Exact);
        if (sprite.Ready || Painter.Exact) Add(sprite, toLayout * LayoutToPixels, Alpha * alpha, cut);
        else Painter.PaintAgain();
    }

    /// <summary>Puts a drawing that is measured in the window's own pixels, outside every clip.</summary>
    public void PutOverWindow(Sprite sprite, Vector2 shift = default, float alpha = 1)
    {
        sprite.Use();
        Add(sprite, Matrix3x2.CreateTranslation(shift), Alpha * alpha, new(Screen.Visible));
    }

    /// <summary>The same, but only where the node is seen.</summary>
    public void PutWithinNode(Sprite sprite)
    {
        sprite.Use();
        Add(sprite, Matrix3x2.Identity, Alpha, new(cut.Box.Cut(LayoutBox)));
    }

    void Add(Sprite sprite, in Matrix3x2 unitsToPixels, float alpha, in Cut by)
    {
        var placed = Matrix3x2.CreateScale(1 / sprite.Scale) * unitsToPixels;
        const float hair = 0.0008f;
        bool upright = Math.Abs(placed.M11 - 1) < hair && Math.Abs(placed.M22 - 1) < hair && Math.Abs(placed.M12) + Math.Abs(placed.M21) < hair;
        if (upright) placed = Matrix3x2.CreateTranslation(MathF.Floor(placed.M31 + 0.51f), MathF.Floor(placed.M32 + 0.51f));

        var own = sprite.Bounds;
        var reach = new Box(own.Left, own.Top, own.Right, own.Bottom).Through(placed).Grow(upright ? 0 : 1.5f);
        var cutBox = by.Box.Through(LayoutToPixels);
        var seen = reach.Cut(cutBox);
        byte opacity = (byte)MathF.Round(alpha * 255);
        if (seen.IsEmpty || opacity == 0 || !float.IsFinite(seen.Width + seen.Height)) return;

        var shape = by.Radius + by.Fade > 0 ? Rect(cutBox) : default;
        var bounds = SKRectI.Intersect(SKRectI.Round(Rect(seen)), Window);
        Stamps.Add(new(sprite, placed, opacity, bounds, shape, by.Radius * Screen.PixelsPerUnit, by.Fade * Screen.PixelsPerUnit));
    }

    static SKRect Rect(Box pixels) => new(pixels.Left, pixels.Bottom, pixels.Right, pixels.Top);
}
