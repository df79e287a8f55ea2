using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A time of day or a season laid over a world's picture, so that one picture serves several worlds.</summary>
sealed record Light(Colour Sky, Colour Ground, Colour Haze, Art? Speck, Colour SpeckColour, int Specks, float SpeckSize, float SpeckReach)
{
    /// <summary>A colour laid over the whole picture, which runs into <see cref="WashBottom"/>.</summary>
    public Colour Wash { get; init; }

    public Colour WashBottom { get; init; }

    public static Light? Named(string? name)
    {
        if (name is null || Styles.Light(name) is not { } light) return null;
        T Read<T>(string setting, T otherwise) => light[setting] is { } written ? written.As<T>() : otherwise;
        return new(
            Read("sky", Colour.White), Read("ground", Colour.White), Read("haze", Colour.Clear),
            Read<Art?>("speck", null), Read("speckColour", Colour.White), Read("specks", 0), Read("speckSize", 24f), Read("speckReach", 1f))
        {
            Wash = Read("wash", Colour.Clear),
            WashBottom = Read("washBottom", Colour.Clear),
        };
    }

    /// <summary>Lights a picture that was just drawn into this rectangle.</summary>
    public void Shine(SKCanvas canvas, Art art, SKRect over)
    {
        // A picture that was painted by night has its light already.
        float strength = Math.Clamp((Brightness(art) - 0.4f) / 0.25f, 0, 1);
        using var shade = Paints.Fade(Colour.White.Mix(Sky, strength), Colour.White.Mix(Ground, strength), over.Top, over.Bottom);
        shade.BlendMode = SKBlendMode.Modulate;
        canvas.DrawRect(over, shade);
        using var haze = Paints.Fade(Haze.WithAlpha(Haze.A / 255f * (0.3f + 0.7f * strength)), Haze.WithAlpha(0), over.Top, over.MidY * 1.3f);
        canvas.DrawRect(over, haze);
        if (Speck is not null) Scatter(canvas, Speck, over);
        if (Wash.IsClear) return;
        // The picture takes the hue first, or its own colours would turn the wash muddy.
        using var dye = Paints.Fade(Wash.WithAlpha(1), WashBottom.Or(Wash).WithAlpha(1), over.Top, over.Bottom);
        dye.BlendMode = SKBlendMode.Color;
        canvas.DrawRect(over, dye);
        using var wash = Paints.Fade(Wash, WashBottom.Or(Wash), over.Top, over.Bottom);
        canvas.DrawRect(over, wash);
    }

    /// <summary>Of the upper third of a picture, 0 to 1.</summary>
    public static float Brightness(Art art)
    {
        using var small = new SKBitmap(Bands.Info(6, 4));
        using var canvas = new SKCanvas(small);
        canvas.Clear(SKColors.White);
        art.Draw(canvas, new(0, 0, 6, 12));
        return small.Pixels.Average(pixel => 0.3f * pixel.Red + 0.55f * pixel.Green + 0.15f * pixel.Blue) / 255;
    }

    void Scatter(SKCanvas canvas, Art speck, SKRect over)
    {
        var random = new Random(Specks);
        for (int i = 0; i < Specks; i++)
        {
            float half = SpeckSize * (0.25f + 0.25f * random.NextSingle()) * over.Width / Screen.Width;
            using var tint = Paints.Tinted(SpeckColour.WithAlpha(0.55f + 0.4f * random.NextSingle()), grey: false);
            int saved = canvas.Save();
            canvas.Translate(over.Left + over.Width * (0.03f + 0.94f * random.NextSingle()), over.Top + over.Height * SpeckReach * random.NextSingle());
            canvas.RotateDegrees(360 * random.NextSingle());
            canvas.SaveLayer(new(-half, -half, half, half), tint);
            speck.Draw(canvas, new(-half, -half, half, half));
            canvas.RestoreToCount(saved);
        }
    }
}
