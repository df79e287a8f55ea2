using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A world's picture over the whole window: mirrored outwards in a wide one, enlarged in a tall one.</summary>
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
    public bool IsDark => Art is not null && Dim + (1 - SkyBrightness(Art)) > 0.48f;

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

    float SkyBrightness(Art art)
    {
        if (OwnLight is not { } light) return Engine.Light.Brightness(art);
        return float.Lerp(Engine.Light.Brightness(art) * Brightness(light.Sky), Brightness(light.Wash), light.Wash.A / 255f);

        static float Brightness(Colour colour) => (0.3f * colour.R + 0.55f * colour.G + 0.15f * colour.B) / 255;
    }

    void Restyle<T>(ref T field, T value)
    {
        if (Change(ref field, value)) drawing = null;
    }
}

sealed record WorldDrawing(Art Art, Light? Light, bool Hazy, float Lift, float Dim, SKRectI Window) : WindowDrawing(Window)
{
    const float Haze = 14;

    public override bool Opaque => true;

    float Scale => Window.Height / Art.Size.Y;

    public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
    {
        using var world = Hazy ? Bands.Blurred(Wide, Window.Height, Haze * Scale, DrawWorld) : Sharp();
        int reach = (Window.Width / Wide + 1) / 2;
        for (int tile = -reach; tile <= reach; tile++)
        {
            var place = SKRect.Create((Window.Width - Wide) / 2 + tile * Wide, 0, Wide, Window.Height);
            canvas.Save();
            if (tile % 2 != 0) canvas.Scale(-1, 1, place.MidX, 0);
            canvas.DrawImage(world, place, Hazy ? Paints.Smooth : Paints.Sharp);
            canvas.Restore();
        }
        if (Dim > 0) canvas.DrawColor(Colour.Parse("night").WithAlpha(Dim).Skia, SKBlendMode.SrcOver);
        return Window;
    }

    int Wide => Math.Max(1, (int)MathF.Round(Art.Size.X * Scale));

    SKImage Sharp()
    {
        var bounds = new SKRectI(0, 0, Wide, Window.Height);
        using var recorder = new SKPictureRecorder();
        DrawWorld(recorder.BeginRecording(bounds));
        using var picture = recorder.EndRecording();
        using var bitmap = Bands.Rasterise(picture, bounds, opaque: true);
        return SKImage.FromBitmap(bitmap);
    }

    void DrawWorld(SKCanvas canvas)
    {
        canvas.Scale(Wide / Art.Size.X, Scale);
        foreach (var (name, picture) in Art.Parts)
        {
            if (name != "near" || Lift == 0)
            {
                canvas.DrawPicture(picture);
                continue;
            }
            // The raised ground goes on below as its own last line, drawn long.
            canvas.Save();
            canvas.Translate(0, -Lift);
            canvas.DrawPicture(picture);
            canvas.ClipRect(new(0, Art.Size.Y - 2, Art.Size.X, Art.Size.Y + Lift));
            canvas.Scale(1, Lift, 0, Art.Size.Y - 2);
            canvas.DrawPicture(picture);
            canvas.Restore();
        }
        Light?.Shine(canvas, Art, new(0, 0, Art.Size.X, Art.Size.Y));
    }
}
