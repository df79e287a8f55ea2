using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A time of day or a season laid over a world's picture, so that one picture serves several worlds.</summary>
sealed record Light(Colour Sky, Colour Ground, Art? Speck, Colour SpeckColour, int Specks, float SpeckSize, float SpeckReach)
{
    /// <summary>As a share of a picture's height.</summary>
    const float Horizon = 0.5f;

    /// <summary>A colour laid over the whole picture, which runs into <see cref="WashBottom"/>.</summary>
    public Colour Wash { get; init; }

    public Colour WashBottom { get; init; }

    /// <summary>Its own sky from the top to the horizon, in place of a daylight picture's: warm light over blue would be grey.</summary>
    public Colour[] Air { get; init; } = [];

    /// <summary>Sun and clouds lose their colours and take this one.</summary>
    public Colour Moon { get; init; }

    /// <summary>Pulls every hue towards its own, as far as it is opaque.</summary>
    public Colour Dye { get; init; }

    public static Light? Named(string? name)
    {
        if (name is null || Styles.Light(name) is not { } light) return null;
        T Read<T>(string setting, T otherwise) => light[setting] is { } written ? written.As<T>() : otherwise;
        return new(
            Read("sky", Colour.White), Read("ground", Colour.White),
            Read<Art?>("speck", null), Read("speckColour", Colour.White), Read("specks", 0), Read("speckSize", 24f), Read("speckReach", 1f))
        {
            Wash = Read("wash", Colour.Clear),
            WashBottom = Read("washBottom", Colour.Clear),
            Air = Read<Colour[]>("air", []),
            Moon = Read("moon", Colour.Clear),
            Dye = Read("dye", Colour.Clear),
        };
    }

    /// <summary>Draws a picture in this light, in the picture's own measures; <paramref name="drawPart"/> puts down one of its groups.</summary>
    public void Shine(SKCanvas canvas, Art art, Action<string, SKPicture> drawPart)
    {
        var over = new SKRect(0, 0, art.Size.X, art.Size.Y);
        bool byDay = IsDaylight(art), ownAir = byDay && Air.Length > 0;
        foreach (var (name, picture) in art.Parts)
        {
            if (name == "air" && ownAir) DrawAir(canvas, over);
            else if (name == "air") DrawPaintedAir(canvas, picture, over);
            else if (byDay) DrawTinted(name, picture);
            else drawPart(name, picture);
        }
        using var tinge = Paints.Of(byDay ? Dye : Colour.Clear);
        tinge.BlendMode = SKBlendMode.Color;
        if (tinge.Color.Alpha > 0) canvas.DrawRect(over, tinge);
        // After tint and dye, so that what glows by night keeps its colours.
        art.DrawDetails(canvas);
        Finish(canvas, over);

        void DrawTinted(string name, SKPicture picture)
        {
            bool moonlit = name == "sky" && !Moon.IsClear;
            using var tint = Paints.Tinted(moonlit ? Moon : Sky.Mix(Ground, name switch { "near" => 1, "middle" => 0.5f, _ => 0 }), moonlit);
            int saved = tint is null ? canvas.Save() : canvas.SaveLayer(tint);
            drawPart(name, picture);
            canvas.RestoreToCount(saved);
        }
    }

    /// <summary>Of the sky at the top of a picture in this light, 0 to 1.</summary>
    public float SkyBrightness(Art art) =>
        float.Lerp(Air is [var top, ..] && IsDaylight(art) ? Brightness(top) : Brightness(art), Brightness(Wash), Wash.A / 255f);

    /// <summary>A picture that was painted by night has its light already.</summary>
    static bool IsDaylight(Art art) => Brightness(art) > 0.5f;

    static float Brightness(Colour colour) => (0.3f * colour.R + 0.55f * colour.G + 0.15f * colour.B) / 255;

    void DrawAir(SKCanvas canvas, SKRect over)
    {
        float step = over.Height * Horizon / Math.Max(1, Air.Length - 1);
        for (int i = 0; i < Air.Length; i++)
        {
            using var band = Paints.Fade(Air[i], Air[Math.Min(i + 1, Air.Length - 1)], i * step, (i + 1) * step);
            canvas.DrawRect(new(over.Left, i * step - 2, over.Right, i + 1 < Air.Length ? (i + 1) * step + 2 : over.Bottom), band);
        }
    }

    /// <summary>A night sky stays, and only glows at the horizon.</summary>
    void DrawPaintedAir(SKCanvas canvas, SKPicture picture, SKRect over)
    {
        canvas.DrawPicture(picture);
        if (Air is not [.., var low]) return;
        using var glow = Paints.Fade(low.WithAlpha(0), low.WithAlpha(0.8f), over.Height * Horizon / 2, over.Height * (Horizon + 0.1f));
        canvas.DrawRect(over, glow);
    }

    void Finish(SKCanvas canvas, SKRect over)
    {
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
        canvas.Scale(6 / art.Size.X, 12 / art.Size.Y);
        foreach (var (_, picture) in art.Parts) canvas.DrawPicture(picture);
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
            // None touches an edge, since a window of another shape continues the edges.
            canvas.Translate(over.Width * (0.03f + 0.94f * random.NextSingle()), over.Height * (0.02f + SpeckReach * 0.96f * random.NextSingle()));
            canvas.RotateDegrees(360 * random.NextSingle());
            canvas.SaveLayer(new(-half, -half, half, half), tint);
            speck.Draw(canvas, new(-half, -half, half, half));
            canvas.RestoreToCount(saved);
        }
    }
}
