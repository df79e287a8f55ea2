using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A world's picture over the whole window: mirrored outwards in a wide one, its top and bottom drawn on in a tall one.</summary>
public class Backdrop : Visual
{
    [NotCopied] WorldDrawing? drawing;
    [NotCopied] Sprite? sprite;

    public Art? Art { get; set => Restyle(ref field, value); }

    /// <summary>A light of assets/styles; without one, that in the picture's name.</summary>
    public string Light { get; set => Restyle(ref field, value); } = "";

    /// <summary>Out of focus, as behind a board.</summary>
    public bool Hazy { get; set => Restyle(ref field, value); }

    /// <summary>How far its nearest ground is raised.</summary>
    public float Lift { get; set => Restyle(ref field, value); }

    /// <summary>0 to 1.</summary>
    public float Dim { get; set => Restyle(ref field, value); }

    /// <summary>Whether text on its sky should be white rather than ink.</summary>
    public bool IsDark => Art is not null && Dim + (1 - (OwnLight?.SkyBrightness(Art) ?? Engine.Light.Brightness(Art))) > 0.48f;

    Light? OwnLight => Engine.Light.Named(Light) ?? Engine.Light.Named(Art?.Light);

    internal override void Draw(Easel easel)
    {
        // A page that slides away by its own width takes its backdrop away by the window's.
        float shift = MathF.Round(easel.LayoutBox.Middle.X / Screen.Width * Screen.PixelWidth);
        if (Art is null || Math.Abs(shift) >= Screen.PixelWidth) return;
        if (drawing is null || drawing.Window != Easel.Window || sprite!.Dropped)
        {
            drawing = new(Art, OwnLight, Hazy, Lift, Dim, Easel.Window);
            sprite = Sprite.Of(drawing, 1);
        }
        easel.PutOverWindow(sprite, new(shift, 0));
    }

    private protected override void Forget() => drawing = null;
}

/// <summary>A world's picture as it fills the window.</summary>
sealed record WorldDrawing(Art Art, Light? Light, bool Hazy, float Lift, float Dim, SKRectI Window) : WindowDrawing(Window)
{
    const float Haze = 14;

    public override bool Opaque => true;

    // A sharp one keeps the layout's scale, so that what stands on its ground stands there in every window.
    float Scale => Hazy ? Window.Height / Art.Size.Y : Math.Min(Window.Height / Art.Size.Y, Window.Width / Art.Size.X);

    public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
    {
        using var world = Hazy ? Bands.Blurred(Wide, High, Haze * Scale, DrawWorld) : Sharp();
        int reach = (Window.Width / Wide + 1) / 2, top = (Window.Height - High) / 2;
        if (High < Window.Height)
        {
            float wide = world.Width, high = world.Height;
            canvas.DrawImage(world, new SKRect(0, 0, wide, 1), new SKRect(0, 0, Window.Width, top + 1), Paints.Sharp);
            canvas.DrawImage(world, new SKRect(0, high - 1, wide, high), new SKRect(0, top + High, Window.Width, Window.Height), Paints.Sharp);
        }
        for (int tile = -reach; tile <= reach; tile++)
        {
            var place = SKRect.Create((Window.Width - Wide) / 2 + tile * Wide, top, Wide, High);
            canvas.Save();
            if (tile % 2 != 0) canvas.Scale(-1, 1, place.MidX, 0);
            canvas.DrawImage(world, place, Hazy ? Paints.Smooth : Paints.Sharp);
            canvas.Restore();
        }
        if (Dim > 0) canvas.DrawColor(Colour.Parse("night").WithAlpha(Dim).Skia, SKBlendMode.SrcOver);
        return Window;
    }

    int Wide => Math.Max(1, (int)MathF.Round(Art.Size.X * Scale));

    int High => Math.Max(1, (int)MathF.Round(Art.Size.Y * Scale));

    SKImage Sharp()
    {
        var bounds = new SKRectI(0, 0, Wide, High);
        using var recorder = new SKPictureRecorder();
        DrawWorld(recorder.BeginRecording(bounds));
        using var picture = recorder.EndRecording();
        using var bitmap = Bands.Rasterise(picture, bounds, opaque: true);
        return SKImage.FromBitmap(bitmap);
    }

    void DrawWorld(SKCanvas canvas)
    {
        canvas.Scale(Wide / Art.Size.X, High / Art.Size.Y);
        Art.DrawParts(canvas, Light, (name, picture) =>
        {
            if (name != "near" || Lift == 0)
            {
                canvas.DrawPicture(picture);
                return;
            }
            // The raised ground goes on below as its own last line, drawn long.
            canvas.Save();
            canvas.Translate(0, -Lift);
            canvas.DrawPicture(picture);
            canvas.ClipRect(new(0, Art.Size.Y - 2, Art.Size.X, Art.Size.Y + Lift));
            canvas.Scale(1, Lift, 0, Art.Size.Y - 2);
            canvas.DrawPicture(picture);
            canvas.Restore();
        });
    }
}
