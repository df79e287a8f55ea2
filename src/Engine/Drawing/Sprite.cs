using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A drawing made ready at one scale: as pixels, or as recorded calls where pixels would not pay.</summary>
sealed class Sprite
{
    const int MostKept = 900, WorthAThread = 6_000;

    static readonly Dictionary<(Drawing, float), Sprite> kept = [];
    static readonly SKRect Everywhere = new(-1e5f, -1e5f, 1e5f, 1e5f);
    static long keptBytes, paint;

    readonly Task<(SKBitmap Bitmap, Pixels Pixels)>? making;
    long usedInPaint;

    Sprite(Drawing drawing, float scale, bool beside)
    {
        (Scale, Opaque) = (scale, drawing.Opaque);
        if (drawing is WindowDrawing { Plain: false } whole)
        {
            Bounds = whole.Window;
            making = Task.Run(() => Rasterise(Record(drawing, out _)));
            return;
        }
        var picture = Record(drawing, out var reach);
        reach = SKMatrix.CreateScale(scale, scale).MapRect(reach);
        Bounds = Opaque ? SKRectI.Round(reach) : SKRectI.Ceiling(reach, outwards: true);
        if (drawing.Plain || Bounds.Width <= 0 || Bounds.Height <= 0 || Area > 2 * WindowPixels) Picture = picture;
        else making = beside || Area > WorthAThread ? Task.Run(() => Rasterise(picture)) : Task.FromResult(Rasterise(picture));
    }

    /// <summary>The recorded calls, of a sprite that has no pixels.</summary>
    public SKPicture? Picture { get; }

    /// <summary>All but the smallest are made on other threads. Asking for its pixels earlier waits for them.</summary>
    public bool Ready => making?.IsCompleted != false;

    public Pixels Pixels => making!.Result.Pixels;

    /// <summary>In its own pixels, from the drawing's upper left corner.</summary>
    public SKRectI Bounds { get; }

    public float Scale { get; }
    public bool Opaque { get; }

    /// <summary>It was given up to stay within the budget; ask for it again.</summary>
    public bool Dropped { get; private set; }

    static long WindowPixels => Math.Max(Screen.PixelWidth * Screen.PixelHeight, 500_000);

    long Area => (long)Bounds.Width * Bounds.Height;

    long Bytes => making is null ? 0 : 4 * Area;

    /// <param name="beside">Even the smallest is made on another thread: whoever asks goes without it until it is ready.</param>
    public static Sprite Of(Drawing drawing, float scale, bool beside = false)
    {
        if (!kept.TryGetValue((drawing, scale), out var sprite))
        {
            kept[(drawing, scale)] = sprite = new(drawing, scale, beside);
            keptBytes += sprite.Bytes;
        }
        sprite.Use();
        return sprite;
    }

    /// <summary>After a paint: when too much is kept, what was not seen for longest goes.</summary>
    public static void Tidy()
    {
        long budget = (6 << 20) + 3 * 4 * WindowPixels;
        if (keptBytes > budget || kept.Count > MostKept)
        {
            foreach (var (key, sprite) in kept.OrderBy(entry => entry.Value.usedInPaint).ToList())
            {
                if (sprite.usedInPaint == paint || (keptBytes < budget * 3 / 4 && kept.Count < MostKept * 3 / 4)) break;
                kept.Remove(key);
                keptBytes -= sprite.Bytes;
                sprite.Dropped = true;
                // On another thread: giving megabytes back takes the system milliseconds.
                sprite.making?.ContinueWith(static made => made.Result.Bitmap.Dispose());
                sprite.Picture?.Dispose();
            }
        }
        paint++;
    }

    public void Use() => usedInPaint = paint;

    SKPicture Record(Drawing drawing, out SKRect reach)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(Everywhere);
        canvas.Scale(Scale);
        reach = drawing.Draw(canvas, Scale);
        return recorder.EndRecording();
    }

    (SKBitmap, Pixels) Rasterise(SKPicture picture)
    {
        var bitmap = Bands.Rasterise(picture, Bounds, Opaque);
        picture.Dispose();
        return (bitmap, bitmap.Memory());
    }
}

/// <summary>
/// A visual's hold on its sprite. While the node grows or shrinks the sprite is stretched; at rest it is made sharp again,
/// and goes on as it is until the sharp one is there.
/// </summary>
struct Kept
{
    const float MostStretched = 1.5f;

    Drawing? drawing;
    Sprite? sprite, sharper;
    float lastScale;

    public Sprite For(Drawing wanted, float scale)
    {
        bool steady = scale == lastScale || Painter.Exact;
        lastScale = scale;
        bool usable = sprite is { Dropped: false } && (ReferenceEquals(drawing, wanted) || wanted.Equals(drawing));
        if (!usable || (sprite!.Scale != scale && (steady || scale > sprite.Scale * MostStretched)))
        {
            if (!usable || sharper is not { Dropped: false } || (steady && sharper.Scale != scale))
                sharper = Sprite.Of(wanted, steady ? scale : Math.Max(scale, Easel.Rounded(Screen.PixelsPerUnit)));
            if (!usable || sharper.Ready || Painter.Exact) (sprite, sharper) = (sharper, null);
            else sharper.Use();
        }
        sprite!.Use();
        drawing = wanted;
        if (sprite.Scale != scale) Painter.PaintAgain();
        return sprite;
    }
}
