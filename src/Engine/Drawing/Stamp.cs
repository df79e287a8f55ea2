using System.Numerics;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>One sprite at one place of the window, all in pixels. Equal stamps paint equal pixels.</summary>
readonly record struct Stamp(Sprite Sprite, Matrix3x2 Matrix, byte Alpha, SKRectI Bounds, SKRect Cut, float CutRadius, float CutFade)
{
    static readonly SKPaint Paint = new();

    /// <summary>Neither turned nor stretched, and so on whole pixels.</summary>
    public bool Upright => Matrix is { M11: 1, M22: 1, M12: 0, M21: 0 };

    public bool Hides(SKRectI area) => Sprite.Opaque && Alpha == 255 && Upright && CutRadius + CutFade == 0 && Bounds.Contains(area);

    public override int GetHashCode() => HashCode.Combine(Sprite, Matrix.M31, Matrix.M32, Matrix.M11, Alpha);

    public void Draw(SKCanvas canvas, bool reduced = false)
    {
        int saved = canvas.Save();
        if (CutRadius > 0 && !Cut.Grown(-CutRadius).Contains(Bounds))
        {
            using var round = new SKRoundRect(Cut, CutRadius);
            canvas.ClipRoundRect(round, antialias: true);
        }
        canvas.ClipRect(Bounds);
        bool fades = CutFade > 0 && (Bounds.Top < Cut.Top + CutFade || Bounds.Bottom > Cut.Bottom - CutFade);
        if (fades) canvas.SaveLayer();
        DrawSprite(canvas, reduced);
        if (fades) FadeEdges(canvas);
        canvas.RestoreToCount(saved);
    }

    void DrawSprite(SKCanvas canvas, bool reduced)
    {
        canvas.Save();
        canvas.Concat(new SKMatrix(Matrix.M11, Matrix.M21, Matrix.M31, Matrix.M12, Matrix.M22, Matrix.M32, 0, 0, 1));
        Paint.Color = SKColors.White.WithAlpha(Alpha);
        if (Sprite.Image is { } image) canvas.DrawImage(image, Sprite.Bounds.Left, Sprite.Bounds.Top, Upright || reduced ? Paints.Sharp : Paints.Smooth, Paint);
        else canvas.DrawPicture(Sprite.Picture, Alpha == 255 ? null : Paint);
        canvas.Restore();
    }

    void FadeEdges(SKCanvas canvas)
    {
        float share = Math.Min(0.5f, CutFade / Cut.Height);
        SKColor[] colours = [SKColors.Empty, SKColors.Black, SKColors.Black, SKColors.Empty];
        using var mask = Paints.Shaded(
            SKShader.CreateLinearGradient(new(0, Cut.Top), new(0, Cut.Bottom), colours, [0, share, 1 - share, 1], SKShaderTileMode.Clamp));
        mask.BlendMode = SKBlendMode.DstIn;
        canvas.DrawPaint(mask);
    }
}
