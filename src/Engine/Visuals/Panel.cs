using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A rounded surface described by numbers. Its face is the node's rectangle; foot and shadow lie below it.</summary>
public class Panel : Shape
{
    Element? worn;

    /// <summary>While it is set, a look "name@theme" stands in for the look "name", where there is one.</summary>
    public static string Theme { get; set; } = "";

    public Colour Fill { get; set => Restyle(ref field, value); } = Colour.White;

    /// <summary>Clear: the face has one colour.</summary>
    public Colour FillBottom { get; set => Restyle(ref field, value); }

    /// <summary>The two colours run from right to left.</summary>
    public bool Sideways { get; set => Restyle(ref field, value); }

    public Colour Foot { get; set => Restyle(ref field, value); }

    /// <summary>A line inside the edge of the face.</summary>
    public Colour Rim { get; set => Restyle(ref field, value); }

    /// <summary>Light around it.</summary>
    public Colour Glow { get; set => Restyle(ref field, value); }

    /// <summary>Anything beyond half the shorter side makes a pill.</summary>
    public float Radius { get; set => Restyle(ref field, value); }

    /// <summary>How far the foot shows below the face.</summary>
    public float Depth { get; set => Restyle(ref field, value); }

    public float RimWidth { get; set => Restyle(ref field, value); } = 4;

    /// <summary>How soft its shadow is, in units: 12 under a button, 24 under a card.</summary>
    public float Shadow { get; set => Restyle(ref field, value); }

    /// <summary>The strength of the sheen on its upper part, 0 to 1.</summary>
    public float Gloss { get; set => Restyle(ref field, value); }

    /// <summary>Takes face and foot from a hue of colours.txt.</summary>
    public string Hue
    {
        get;
        set
        {
            if (value != "") (Fill, FillBottom, Foot) = ShadesOf(value);
            Restyle(ref field, value);
        }
    } = "";

    /// <summary>Takes the values of a named look, in place of those of the look before.</summary>
    public string Look
    {
        get;
        set
        {
            if (field == value) return;
            var look = Styles.Look($"{value}@{Theme}") ?? Styles.Look(value) ?? throw new ArgumentException($"there is no look \"{value}\"");
            foreach (var setting in worn?.Settings ?? []) Take(setting, undo: true);
            foreach (var setting in look.Settings) Take(setting, undo: false);
            (field, worn) = (value, look);
        }
    } = "";

    /// <summary>What its button is doing.</summary>
    [field: NotCopied]
    internal ButtonState State { get; set => Restyle(ref field, value); }

    /// <summary>How far the face sinks onto its foot when pressed.</summary>
    internal float Sinking => Depth * 0.7f;

    internal string ShownHue => State == ButtonState.Disabled ? "grey" : Hue;

    private protected override bool Stretches => true;

    private protected override Drawing Describe(Vector2 size)
    {
        var rest = new PanelDrawing(size, Fill, FillBottom.Or(Fill), Foot, Rim, Glow, Radius, Depth, RimWidth, Shadow, Gloss, Sideways);
        return State switch
        {
            ButtonState.Hovered when !Fill.IsClear => rest with { Top = Lighter(rest.Top, 0.3f), Bottom = Lighter(rest.Bottom, 0.12f) },
            ButtonState.Pressed => rest with
            {
                Top = rest.Bottom, Bottom = rest.Bottom.Mix(Foot.Or(rest.Bottom), 0.35f), Depth = Depth - Sinking, Shadow = 0, Gloss = Gloss * 0.4f,
            },
            ButtonState.Disabled when ShadesOf("grey") is var (top, bottom, foot) =>
                rest with { Top = top, Bottom = bottom, Foot = foot, Shadow = 0, Gloss = 0 },
            _ => rest,
        };
    }

    static Colour Lighter(Colour colour, float share) => colour.Mix(Colour.White with { A = colour.A }, share);

    static (Colour, Colour, Colour) ShadesOf(string hue) => (Colour.Parse(hue + ".light"), Colour.Parse(hue + ".base"), Colour.Parse(hue + ".foot"));

    void Take(Setting setting, bool undo)
    {
        if (setting.Name == "name") return;
        var property = Classes.Member(typeof(Panel), setting.Name) as System.Reflection.PropertyInfo
            ?? throw setting.Place.Error($"a panel has no \"{setting.Name}\"");
        property.SetValue(this, undo ? property.GetValue(new Panel()) : Values.Read(property.PropertyType, setting));
    }
}

/// <summary>A panel, by the numbers that decide its pixels.</summary>
sealed record PanelDrawing(
    Vector2 Size, Colour Top, Colour Bottom, Colour Foot, Colour Rim, Colour Glow,
    float Radius, float Depth, float RimWidth, float Shadow, float Gloss, bool Sideways = false) : Drawing
{
    const float GlowBlur = 14;

    public override bool Plain => Top == Bottom && Radius + Depth + Shadow + Gloss == 0 && Rim.IsClear && Glow.IsClear;

    public override bool Opaque => Top.A == 255 && Bottom.A == 255 && Radius + Depth + Shadow == 0 && Glow.IsClear && Rim.IsClear;

    public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
    {
        var face = new SKRect(0, 0, Size.X, Size.Y);
        var whole = face with { Bottom = face.Bottom + Depth };
        var reach = whole;
        float radius = Math.Min(Radius, Math.Min(Size.X, Size.Y) / 2);
        if (Size.X <= 0 || Size.Y <= 0) return default;
        if (Shadow > 0)
        {
            float drop = 6 + Shadow / 2;
            var shade = SKRect.Inflate(whole, -drop / 2, 0).Lowered(drop);
            canvas.Round(shade, radius, Paints.Soft(Colour.Parse("ink").WithAlpha(0.24f), Shadow));
            reach.Union(shade.Grown(2.4f * Shadow));
        }
        if (!Glow.IsClear)
        {
            canvas.Round(whole.Grown(GlowBlur), radius + GlowBlur, Paints.Soft(Glow, GlowBlur));
            reach.Union(whole.Grown(3.6f * GlowBlur));
        }
        if (Depth > 0) canvas.Round(whole with { Top = Math.Min(Depth, 2) }, radius, Paints.Of(Foot));
        var paint = Paints.Fade(Top, Bottom, 0, Sideways ? Size.X : Size.Y, Sideways);
        paint.IsAntialias = radius > 0;
        // Under a rim the face ends early, or its colour would show as a fringe outside.
        bool rimmed = !Rim.IsClear && RimWidth > 0;
        float beyond = rimmed && Rim.A == 255 ? -RimWidth / 2 : Opaque ? 1 / pixelsPerUnit : 0;
        canvas.Round(face.Grown(beyond), radius + Math.Min(0, beyond), paint);
        if (rimmed) canvas.Round(face.Grown(-RimWidth / 2), radius - RimWidth / 2, Paints.Stroke(Rim, RimWidth));
        if (Gloss > 0) DrawGloss(canvas, face.Grown(-Math.Min(8, Size.Y / 6)), radius - Math.Min(8, Size.Y / 6));
        return reach;
    }

    void DrawGloss(SKCanvas canvas, SKRect inner, float radius)
    {
        float end = inner.Top + Math.Min(Size.Y * 0.46f, Math.Max(radius, 40));
        canvas.Round(inner, radius, Paints.Fade(Colour.White.WithAlpha(Gloss), Colour.White.WithAlpha(0), inner.Top, end));
        if (radius < 28) return;
        using var stroke = Paints.Stroke(Colour.White.WithAlpha(Math.Min(0.85f, Gloss * 2)), Math.Max(6, radius * 0.13f));
        canvas.DrawArc(SKRect.Create(inner.Left, inner.Top, 2 * radius, 2 * radius).Grown(-12), 200, 42, useCenter: false, stroke);
    }
}
