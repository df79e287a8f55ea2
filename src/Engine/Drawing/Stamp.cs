using System.Numerics;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>One sprite at one place of the window, all in pixels. Equal stamps paint equal pixels.</summary>
readonly record struct Stamp(Sprite Sprite, Matrix3x2 Matrix, byte Alpha, SKRectI Bounds, SKRect Cut, float CutRadius, float CutFade)
{
    /// <summary>Neither turned nor stretched, and so on whole pixels.</summary>
    public bool Upright => Matrix is { M11: 1, M22: 1, M12: 0, M21: 0 };

    public bool Hides(SKRectI area) => Sprite.Opaque && Alpha == 255 && Upright && CutRadius + CutFade == 0 && Bounds.Contains(area);

    public override int GetHashCode() => HashCode.Combine(Sprite, Matrix.M31, Matrix.M32, Matrix.M11, Alpha);

    /// <summary>Any thread may draw, into an area that no other is drawing into.</summary>
    public void Draw(Pixels target, SKRectI area)
    {
        area = SKRectI.Intersect(area, Bounds);
        if (area.Width <= 0 || area.Height <= 0) return;
        if (Sprite.Picture is null) Blitter.Draw(this, Sprite.Pixels, target, area);
        else Play(Sprite.Picture, target, area);
    }

    void Play(SKPicture picture, Pixels target, SKRectI area)
    {
        using var surface = SKSurface.Create(Bands.Info(target.Width, target.Height), target.Start, target.Pitch);
        using var round = new SKRoundRect(Cut, CutRadius);
        using var paint = Alpha == 255 ? null : Paints.Of(Colour.White with { A = Alpha });
        var canvas = surface.Canvas;
        canvas.ClipRect(area);
        if (CutRadius > 0) canvas.ClipRoundRect(round, antialias: true);
        canvas.Concat(new SKMatrix(Matrix.M11, Matrix.M21, Matrix.M31, Matrix.M12, Matrix.M22, Matrix.M32, 0, 0, 1));
        canvas.DrawPicture(picture, paint);
    }
}
