using SkiaSharp;

namespace Tovel.Engine;

/// <summary>How a picture meets a rectangle of another shape. NineParts keeps its corners, a third of each side, and stretches the rest.</summary>
public enum Fit { Contain, Cover, Stretch, NineParts }

/// <summary>From where a partly shown picture fills.</summary>
public enum Reveal { FromLeft, FromRight, FromBottom, FromTop, Ring }

/// <summary>Shows a picture in its node's rectangle.</summary>
public class Picture : Shape
{
    public Art? Art { get; set => Restyle(ref field, value); }

    /// <summary>Multiplies its colours; a white icon becomes this colour.</summary>
    public Colour Tint { get; set => Restyle(ref field, value); } = Colour.White;

    public bool Grey { get; set => Restyle(ref field, value); }
    public Fit Fit { get; set => Restyle(ref field, value); }

    /// <summary>How much of it is shown, 0 to 1.</summary>
    public float Amount { get; set => Restyle(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public Reveal Reveal { get; set => Restyle(ref field, value); }

    /// <summary>A name without a folder means the one-colour icon, where there is also an item of that name.</summary>
    public bool PrefersIcon { get; set => Restyle(ref field, value); }

    private protected override Drawing? Describe(Vector2 size)
    {
        if (Art is null || Amount <= 0) return null;
        var art = PrefersIcon && Art.Exists("icons/" + Art.Name) ? Art.Named("icons/" + Art.Name) : Art;
        return new PictureDrawing(art, size, Tint, Grey, Fit, Amount, Reveal);
    }
}

/// <summary>A picture at one size and tint.</summary>
sealed record PictureDrawing(Art Art, Vector2 Size, Colour Tint, bool Grey = false, Fit Fit = default, float Amount = 1, Reveal Reveal = default)
    : Drawing
{
    public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
    {
        var box = new SKRect(0, 0, Size.X, Size.Y);
        var ratio = Size / Art.Size;
        var size = Fit is Fit.Stretch or Fit.NineParts ? Size : Art.Size * (Fit == Fit.Cover ? Math.Max(ratio.X, ratio.Y) : Math.Min(ratio.X, ratio.Y));
        var into = SKRect.Create((Size.X - size.X) / 2, (Size.Y - size.Y) / 2, size.X, size.Y);
        var seen = SKRect.Intersect(box, into);
        if (seen.IsEmpty) return default;

        canvas.ClipRect(seen);
        if (Amount < 1) CutToAmount(canvas, seen);
        using var tint = Paints.Tinted(Tint, Grey);
        if (tint is not null) canvas.SaveLayer(seen, tint);
        if (Fit == Fit.NineParts) DrawNineParts(canvas, box, pixelsPerUnit);
        else Art.Draw(canvas, into, Light.Named(Art.Light));
        return seen;
    }

    void CutToAmount(SKCanvas canvas, SKRect box)
    {
        if (Reveal != Reveal.Ring)
        {
            canvas.ClipRect(Reveal switch
            {
                Reveal.FromLeft => box with { Right = box.Left + box.Width * Amount },
                Reveal.FromRight => box with { Left = box.Right - box.Width * Amount },
                Reveal.FromTop => box with { Bottom = box.Top + box.Height * Amount },
                _ => box with { Top = box.Bottom - box.Height * Amount },
            }, antialias: true);
            return;
        }
        using var wedge = new SKPathBuilder();
        wedge.MoveTo(box.MidX, box.MidY);
        wedge.ArcTo(box.Grown(box.Width), -90, 360 * Amount, forceMoveTo: false);
        using var path = wedge.Detach();
        canvas.ClipPath(path, antialias: true);
    }

    void DrawNineParts(SKCanvas canvas, SKRect box, float pixelsPerUnit)
    {
        int wide = Math.Max(3, (int)(Art.Size.X * pixelsPerUnit)), high = Math.Max(3, (int)(Art.Size.Y * pixelsPerUnit));
        using var surface = SKSurface.Create(Bands.Info(wide, high));
        Art.Draw(surface.Canvas, new(0, 0, wide, high));
        using var image = surface.Snapshot();
        canvas.Scale(1 / pixelsPerUnit);
        var middle = new SKRectI(wide / 3, high / 3, wide - wide / 3, high - high / 3);
        canvas.DrawImageNinePatch(image, middle, new(0, 0, box.Width * pixelsPerUnit, box.Height * pixelsPerUnit), SKFilterMode.Linear);
    }
}
