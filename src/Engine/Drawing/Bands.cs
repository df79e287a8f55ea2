using SkiaSharp;

namespace Tovel.Engine;

/// <summary>Shares the filling of many pixels among a few threads, each in bands of its own.</summary>
static class Bands
{
    /// <summary>Below this many pixels one thread is as quick, for half the processor.</summary>
    public const int WorthSharing = 300_000;

    const int Count = 16;

    static readonly ParallelOptions Crew = new() { MaxDegreeOfParallelism = Math.Min(4, Environment.ProcessorCount) };

    public static SKImageInfo Info(int wide, int high, bool opaque = false) =>
        new(wide, high, SKColorType.Bgra8888, opaque ? SKAlphaType.Opaque : SKAlphaType.Premul);

    public static Pixels Memory(this SKBitmap bitmap) => new(bitmap.GetPixels(), bitmap.RowBytes, bitmap.Width, bitmap.Height);

    public static void Share(SKRectI area, Action<SKRectI> fill) => Parallel.For(0, Count, Crew, band =>
        fill(area with { Top = area.Top + area.Height * band / Count, Bottom = area.Top + area.Height * (band + 1) / Count }));

    /// <summary>The part of a recorded picture that lies within the bounds.</summary>
    public static SKBitmap Rasterise(SKPicture picture, SKRectI bounds, bool opaque)
    {
        var bitmap = new SKBitmap(Info(bounds.Width, bounds.Height, opaque));
        var pixels = bitmap.Memory();
        if (bounds.Width * bounds.Height < WorthSharing / 3) Play(bounds);
        else Share(bounds, Play);
        bitmap.SetImmutable();
        return bitmap;

        void Play(SKRectI band)
        {
            using var surface = SKSurface.Create(Info(band.Width, band.Height), pixels.Start + (band.Top - bounds.Top) * pixels.Pitch, pixels.Pitch);
            if (surface is null) return;
            surface.Canvas.Clear(opaque ? SKColors.White : SKColors.Empty);
            surface.Canvas.Translate(-band.Left, -band.Top);
            surface.Canvas.DrawPicture(picture);
        }
    }

    /// <summary>A quarter-size, blurred picture of what is drawn over an area of so many pixels.</summary>
    public static SKImage Blurred(int wide, int high, float blur, Action<SKCanvas> draw)
    {
        var info = Info(wide / 4 + 1, high / 4 + 1);
        using SKSurface sharp = SKSurface.Create(info), soft = SKSurface.Create(info);
        sharp.Canvas.Scale(info.Width / (float)wide, info.Height / (float)high);
        draw(sharp.Canvas);
        using var image = sharp.Snapshot();
        using var filter = SKImageFilter.CreateBlur(blur / 4, blur / 4);
        using var paint = new SKPaint { ImageFilter = filter };
        // A blur thins out at the edges; the sharp picture below fills them, at a seventh of the cost of clamping.
        soft.Canvas.DrawImage(image, 0, 0, Paints.Sharp);
        soft.Canvas.DrawImage(image, 0, 0, Paints.Sharp, paint);
        return soft.Snapshot();
    }
}
