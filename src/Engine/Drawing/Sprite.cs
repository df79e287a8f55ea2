using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A drawing made ready at one scale: as pixels, or as recorded calls where pixels would not pay.</summary>
sealed class Sprite
{
    const int MostKept = 900;

    static readonly Dictionary<(Drawing, float), Sprite> kept = [];
    static readonly SKRect Everywhere = new(-1e5f, -1e5f, 1e5f, 1e5f);
    static long keptBytes, paint;

    long usedInPaint;

    Sprite(Drawing drawing, float scale)
    {
        (Scale, Opaque) = (scale, drawing.Opaque);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(Everywhere);
        canvas.Scale(scale);
        var reach = drawing.Draw(canvas, scale);
        var picture = recorder.EndRecording();
        reach = new(reach.Left * scale, reach.Top * scale, reach.Right * scale, reach.Bottom * scale);
        Bounds = Opaque ? SKRectI.Round(reach) : SKRectI.Ceiling(reach, outwards: true);
        if (drawing.Plain || Bounds.Width <= 0 || Bounds.Height <= 0 || (long)Bounds.Width * Bounds.Height > 2 * WindowPixels)
        {
            Picture = picture;
            return;
        }
        using (picture) Image = Bands.Rasterise(picture, Bounds, Opaque);
    }

    public SKImage? Image { get; }
    public SKPicture? Picture { get; }

    /// <summary>In its own pixels, from the drawing's upper left corner.</summary>
    public SKRectI Bounds { get; }

    public float Scale { get; }
    public bool Opaque { get; }

    /// <summary>It was given up to stay within the budget; ask for it again.</summary>
    public bool Dropped { get; private set; }

    static long WindowPixels => Math.Max(Screen.PixelWidth * Screen.PixelHeight, 500_000);

    long Bytes => Image is null ? 0 : 4L * Bounds.Width * Bounds.Height;

    public static Sprite Of(Drawing drawing, float scale)
    {
        if (!kept.TryGetValue((drawing, scale), out var sprite))
        {
            kept[(drawing, scale)] = sprite = new(drawing, scale);
            keptBytes += sprite.Bytes;
        }
        sprite.Use();
        return sprite;
    }

    /// <summary>After a paint: when too much is kept, what was not seen for longest goes.</summary>
    public static void Tidy()
    {
        long budget = (8 << 20) + 4 * 4 * WindowPixels;
        if (keptBytes > budget || kept.Count > MostKept)
        {
            foreach (var (key, sprite) in kept.Where(entry => entry.Value.usedInPaint != paint).OrderBy(entry => entry.Value.usedInPaint).ToList())
            {
                if (keptBytes < budget * 3 / 4 && kept.Count < MostKept * 3 / 4) break;
                kept.Remove(key);
                keptBytes -= sprite.Bytes;
                sprite.Dropped = true;
                sprite.Image?.Dispose();
                sprite.Picture?.Dispose();
            }
        }
        paint++;
    }

    public void Use() => usedInPaint = paint;
}

/// <summary>A visual's hold on its sprite. While the node grows or shrinks the sprite is stretched; at rest it is made sharp again.</summary>
struct Kept
{
    Drawing? drawing;
    Sprite? sprite;
    float lastScale;

    public Sprite For(Drawing wanted, float scale)
    {
        bool steady = scale == lastScale || Painter.Exact;
        lastScale = scale;
        bool usable = sprite is { Dropped: false } && (ReferenceEquals(drawing, wanted) || wanted.Equals(drawing));
        if (usable && (sprite!.Scale == scale || (!steady && scale <= sprite.Scale * 1.3f))) sprite.Use();
        else sprite = Sprite.Of(wanted, steady ? scale : Math.Max(scale, Easel.Rounded(Screen.PixelsPerUnit)));
        drawing = wanted;
        if (sprite.Scale != scale) Painter.PaintAgain();
        return sprite;
    }
}
