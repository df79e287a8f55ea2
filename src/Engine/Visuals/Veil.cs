/*
 * Covers the window, or its node's box, with a dimming colour or a blurred copy of what lies
 * behind, and tells through Covers which points it keeps to itself. Draw has two paths: an open
 * hole gets a dimming sprite with a gap, otherwise a kept sprite is reused until it is lost, the
 * window changes or the scene behind a blur has become another. That last test compares
 * fingerprints of the stamps behind, held from one check to the next.
 */
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>Dims everything behind it, over the whole window, and keeps touches from it but for a hole.</summary>
public class Veil : Visual
{
    [NotCopied] Sprite? sprite;
    /// <summary>
    /// The first belongs to the scene that was last blurred, the second to the scene at the latest
    /// check.
    /// </summary>
    [NotCopied] (int Hash, int Count) blurred, lastSeen;

    public Colour Colour { get; set => Restyle(ref field, value); } = new(21, 28, 58, 168);

    /// <summary>Also puts what is behind out of focus; not while there is a hole.</summary>
    public bool Blur { get; set => Restyle(ref field, value); }

    public float BlurRadius { get; set => Restyle(ref field, value); } = 10;

    /// <summary>It covers only its node's rectangle.</summary>
    public bool Bounded { get; set => Restyle(ref field, value); }

    /// <summary>The node whose rectangle stays clear and can be touched.</summary>
    public Node? Hole { get; set => Restyle(ref field, value); }

    public bool RoundHole { get; set => Restyle(ref field, value); }
    public float HoleMargin { get; set => Restyle(ref field, value); } = 12;

    /// <summary>
    /// Null without a node, or while it is gone or hidden: the veil then closes, for the eye and
    /// for touches alike.
    /// </summary>
    Box? HoleBox => Hole is { Gone: false, Shown: true } ? Hole.LayoutBox.Grow(HoleMargin) : null;

    internal bool Covers(Vector2 point) => (!Bounded || Node.LayoutBox.Contains(point)) && !InHole(point);

    /// <summary>
    /// A round hole also asks for a distance of at most half the longer side. At 100 by 60 a corner
    /// is 58 from the middle, more than 50, so it stays covered.
    /// </summary>
    bool InHole(Vector2 point) => HoleBox is { } hole && hole.Contains(point)
        && (!RoundHole || Vector2.Distance(point, hole.Middle) <= Math.Max(hole.Width, hole.Height) / 2);

    internal override void Draw(Easel easel)
    {
        if (HoleBox is { } hole)
        {
            var (from, to) = (Screen.ToPixel(new(hole.Left, hole.Top)), Screen.ToPixel(new(hole.Right, hole.Bottom)));
            float radius = RoundHole ? float.MaxValue : 32 * Screen.PixelsPerUnit;
            Put(easel, Sprite.Of(new DimDrawing(Colour, Easel.Window, new(from.X, from.Y, to.X, to.Y), radius), 1));
            return;
        }
        // HasSettledAnew stands last because it changes lastSeen and may ask for another painting;
        // it is skipped when a new sprite is due anyway.
        if (sprite is null || sprite.Dropped || sprite.Bounds != Easel.Window || (Blur && HasSettledAnew(easel.Stamps)))
        {
            sprite = Blur ? Frost(easel.Stamps) : Sprite.Of(new DimDrawing(Colour, Easel.Window, default, 0), 1);
        }
        Put(easel, sprite);
    }

    void Put(Easel easel, Sprite cover)
    {
        if (Bounded) easel.PutWithinNode(cover);
        else easel.PutOverWindow(cover);
    }

    /// <summary>Blurring takes several frames' time, so it waits until what is behind has come to rest, or is something else.</summary>
    bool HasSettledAnew(List<Stamp> behind)
    {
        var (now, before) = (Fingerprint(behind), lastSeen);
        lastSeen = now;
        if (now == blurred) return false;
        // If 20 stamps were blurred, a scene whose count differs by up to 13 must be met twice in
        // a row; a difference of 14 or more is blurred at once.
        if (now == before || Painter.Exact || Math.Abs(now.Count - blurred.Count) > 8 + blurred.Count / 4) return true;
        Painter.PaintAgain();
        return false;
    }

    Sprite Frost(List<Stamp> behind)
    {
        // Noted together with the sprite, or HasSettledAnew would have the same scene blurred
        // again.
        blurred = Fingerprint(behind);
        return Sprite.Of(new FrostDrawing(Painter.Flatten(behind), Colour, BlurRadius * Screen.PixelsPerUnit, Easel.Window), 1);
    }

    static (int Hash, int Count) Fingerprint(List<Stamp> stamps)
    {
        var hash = new HashCode();
        foreach (var stamp in stamps) hash.Add(stamp);
        return (hash.ToHashCode(), stamps.Count);
    }

    private protected override void Forget() => sprite = null;

    sealed record FrostDrawing(SKImage Sharp, Colour Colour, float Blur, SKRectI Window) : WindowDrawing(Window)
    {
        public override bool Opaque => true;

        public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
        {
            using var small = Bands.Blurred(Window.Width, Window.Height, Blur, reduced =>
            {
                // The image is disposed as soon as it is drawn, so a FrostDrawing can be drawn
                // only once.
                using (Sharp) reduced.DrawImage(Sharp, 0, 0, Paints.Smooth);
                reduced.DrawColor(Colour.Skia, SKBlendMode.SrcOver);
            });
            canvas.DrawImage(small, Window, Paints.Smooth);
            return Window;
        }
    }

    sealed record DimDrawing(Colour Colour, SKRectI Window, SKRect Hole, float Radius) : Drawing
    {
        public override bool Plain => true;

        public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
        {
            // No corner exceeds half the shorter side: float.MaxValue on a hole of 100 by 60
            // becomes 30.
            using var hole = new SKRoundRect(Hole, Math.Min(Radius, Math.Min(Hole.Width, Hole.Height) / 2));
            // Must come before the colour, which fills whatever the clip leaves. An empty Hole
            // cuts nothing out.
            if (!Hole.IsEmpty) canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
            canvas.DrawColor(Colour.Skia, SKBlendMode.SrcOver);
            return Window;
        }
    }
}
