using SkiaSharp;

namespace Tovel.Engine;

/// <summary>Plays a recorded picture into pixels; a large one on several threads, each in bands of its own.</summary>
static class Bands
{
    /// <summary>Below this many pixels one thread is as quick, for half the processor.</summary>
    public const int WorthSharing = 400_000;

    static readonly ParallelOptions Crew = new() { MaxDegreeOfParallelism = Math.Min(4, Environment.ProcessorCount) };

    public static SKImageInfo Info(int wide, int high, bool opaque = false) =>
        new(wide, high, SKColorType.Bgra8888, opaque ? SKAlphaType.Opaque : SKAlphaType.Premul);

    public static SKImage Rasterise(SKPicture picture, SKRectI bounds, bool opaque)
    {
        using var bitmap = new SKBitmap(Info(bounds.Width, bounds.Height, opaque));
        bitmap.Erase(opaque ? SKColors.White : SKColors.Empty);
        Play(picture, bounds, bitmap.GetPixels(), bitmap.RowBytes);
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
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

    public static void Play(SKPicture picture, SKRectI bounds, nint pixels, int pitch)
    {
        int count = bounds.Width * bounds.Height < WorthSharing ? 1 : 12;
        if (count == 1) PlayBand(0);
        else Parallel.For(0, count, Crew, PlayBand);

        void PlayBand(int band)
        {
            int from = bounds.Height * band / count, to = bounds.Height * (band + 1) / count;
            using var surface = SKSurface.Create(Info(bounds.Width, to - from), pixels + from * pitch, pitch);
            surface?.Canvas.Translate(-bounds.Left, -bounds.Top - from);
            surface?.Canvas.DrawPicture(picture);
        }
    }
}
