namespace Tovel.Game;

/// <summary>Frosted glass on its node's rectangle.</summary>
public sealed class GlassImage : Veil
{
    private const float UnitsPerBlurSize = 10f / 3;

    public float BlurSize
    {
        get;
        set => Frost(field = value);
    } = 3;

    /// <summary>How light the glass is, from 0 to 1.</summary>
    public float Vibrancy
    {
        get;
        set => Tint(field = value, Hui);
    } = 0.2f;

    /// <summary>How much it greys what is behind it, from 0 to 1.</summary>
    public float Hui
    {
        get;
        set => Tint(Vibrancy, field = value);
    } = 0.2f;

    protected override void WhenCreated()
    {
        Bounded = true;
        Frost(BlurSize);
        Tint(Vibrancy, Hui);
    }

    private void Frost(float size) => (Blur, BlurRadius) = (size > 0, size * UnitsPerBlurSize);

    private void Tint(float vibrancy, float hui) => Colour = Colour.Parse("soft").Mix(Colour.White, vibrancy).WithAlpha(hui);
}
