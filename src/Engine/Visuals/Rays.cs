using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A burst of light over the whole window, from the middle of its node.</summary>
public class Rays : Visual
{
    [NotCopied] RaysDrawing? drawing;
    [NotCopied] Sprite? sprite;

    /// <summary>The sky around the heart; without an edge, the light of the heart itself.</summary>
    public Colour Colour { get; set => Change(ref field, value); } = Colour.White;

    /// <summary>The sky far from the heart. Clear: the rays lie over what is behind them.</summary>
    public Colour Edge { get; set => Change(ref field, value); }

    internal override void Draw(Easel easel)
    {
        // While its window pops, the heart would wander and make a new sprite in every frame: it stays where it comes to rest.
        var heart = Vector2.Zero;
        for (var node = Node; node is not null; node = node.Parent) heart += node.LocalPosition;
        heart = Screen.ToPixel(heart + Node.LocalBox.Middle);
        if (drawing is null || sprite!.Dropped || (drawing.Heart, drawing.Colour, drawing.Edge, drawing.Window) != (heart, Colour, Edge, Easel.Window))
        {
            drawing = new(heart, Colour, Edge, Easel.Window, Screen.PixelsPerUnit);
            sprite = Sprite.Of(drawing, 1);
        }
        easel.PutOverWindow(sprite);
    }

    sealed record RaysDrawing(Vector2 Heart, Colour Colour, Colour Edge, SKRectI Window, float Unit) : WindowDrawing(Window)
    {
        const int Count = 18;

        public override bool Opaque => Edge.A == 255 && Colour.A == 255;

        public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
        {
            var heart = new SKPoint(Heart.X, Heart.Y);
            float reach = Math.Max(1600 * Unit, Window.Width * 0.7f);
            if (!Edge.IsClear) canvas.Round(Window, 0, Paints.Radial(heart, reach * 0.85f, Colour, Edge));

            using var wedges = new SKPathBuilder();
            for (int i = 0; i < Count; i++)
            {
                wedges.MoveTo(heart);
                wedges.ArcTo(SKRect.Create(heart, default).Grown(reach), (i + 0.25f) * 360 / Count, 180f / Count, forceMoveTo: false);
                wedges.Close();
            }
            using var path = wedges.Detach();
            using var light = Paints.Radial(heart, reach, Colour.White.WithAlpha(0.42f), Colour.White.WithAlpha(0));
            canvas.DrawPath(path, light);

            var glow = Edge.IsClear ? Colour : new Colour(255, 246, 214);
            canvas.Round(SKRect.Create(heart, default).Grown(576 * Unit), 0, Paints.Radial(heart, 576 * Unit, glow.WithAlpha(0.85f), glow.WithAlpha(0)));
            return Window;
        }
    }
}
