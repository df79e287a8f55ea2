using SkiaSharp;

namespace Tovel.Engine;

/// <summary>Something to see, described by values alone: equal drawings share one sprite.</summary>
abstract record Drawing
{
    /// <summary>Cheaper to draw anew each time than to keep as pixels.</summary>
    public virtual bool Plain => false;

    /// <summary>It covers its bounds without a hole.</summary>
    public virtual bool Opaque => false;

    /// <summary>Draws in layout units, from its upper left corner with y pointing down; answers how far it reached.</summary>
    public abstract SKRect Draw(SKCanvas canvas, float pixelsPerUnit);
}

/// <summary>A drawing over the whole window, in its pixels. It is drawn on another thread.</summary>
abstract record WindowDrawing(SKRectI Window) : Drawing;

/// <summary>The paints that drawings have in common.</summary>
static class Paints
{
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear), Sharp = new(SKFilterMode.Nearest);

    public static SKPaint Of(Colour colour) => new() { Color = colour.Skia, IsAntialias = true };

    public static SKPaint Stroke(Colour colour, float width)
    {
        var paint = Of(colour);
        (paint.Style, paint.StrokeWidth, paint.StrokeJoin, paint.StrokeCap) = (SKPaintStyle.Stroke, width, SKStrokeJoin.Round, SKStrokeCap.Round);
        return paint;
    }

    public static SKPaint Soft(Colour colour, float blur)
    {
        var paint = Of(colour);
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        paint.MaskFilter = filter;
        return paint;
    }

    /// <summary>From top to bottom, or sideways from right to left. A strip of pixels fills many times faster than Skia's own gradient.</summary>
    public static SKPaint Fade(Colour top, Colour bottom, float from, float to, bool sideways = false)
    {
        if (top == bottom || to <= from) return Of(top);
        const int steps = 128;
        using var strip = new SKBitmap(new SKImageInfo(1, steps, SKColorType.Bgra8888, SKAlphaType.Premul));
        for (int i = 0; i < steps; i++) strip.SetPixel(0, i, top.Mix(bottom, i / (steps - 1f)).Skia);
        using var image = SKImage.FromBitmap(strip);
        float step = (to - from) / steps;
        var place = sideways ? new SKMatrix(0, -step, to, 1, 0, 0, 0, 0, 1) : SKMatrix.CreateScaleTranslation(1, step, 0, from);
        return Shaded(image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Sharp, place));
    }

    public static SKPaint Radial(SKPoint middle, float radius, Colour inner, Colour outer) =>
        Shaded(SKShader.CreateRadialGradient(middle, radius, [inner.Skia, outer.Skia], SKShaderTileMode.Clamp));

    /// <summary>For a layer: multiplies its colours, after taking them out if grey. Null when that changes nothing.</summary>
    public static SKPaint? Tinted(Colour tint, bool grey)
    {
        if (tint == Colour.White && !grey) return null;
        var matrix = new float[20];
        float[] factors = [tint.R / 255f, tint.G / 255f, tint.B / 255f], brightness = [0.3f, 0.55f, 0.15f];
        for (int i = 0; i < 9; i++) matrix[i / 3 * 5 + i % 3] = factors[i / 3] * (grey ? brightness[i % 3] : i / 3 == i % 3 ? 1 : 0);
        matrix[18] = tint.A / 255f;
        using var filter = SKColorFilter.CreateColorMatrix(matrix);
        return new() { ColorFilter = filter };
    }

    public static SKPaint Shaded(SKShader shader)
    {
        using (shader) return new() { Shader = shader, IsAntialias = true };
    }

    /// <summary>Fills a rounded rectangle, and is done with the paint.</summary>
    public static void Round(this SKCanvas canvas, SKRect rect, float radius, SKPaint paint)
    {
        radius = Math.Max(0, Math.Min(radius, Math.Min(rect.Width, rect.Height) / 2));
        using (paint) canvas.DrawRoundRect(rect, radius, radius, paint);
    }

    public static SKRect Grown(this SKRect rect, float by) => SKRect.Inflate(rect, by, by);

    public static SKRect Lowered(this SKRect rect, float by) => new(rect.Left, rect.Top + by, rect.Right, rect.Bottom + by);
}
