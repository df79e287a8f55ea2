namespace Tovel.Game;

/// <summary>Frosted glass over all that lies behind it.</summary>
public sealed class GlassImage : Veil
{
    /// <summary>Any size above 0 gives the one blur that the game has.</summary>
    public float BlurSize
    {
        get;
        set => Blur = (field = value) > 0;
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
        Blur = BlurSize > 0;
        Tint(Vibrancy, Hui);
    }

    void Tint(float vibrancy, float hui) => Colour = Colour.Parse("soft").Mix(Colour.White, vibrancy).WithAlpha(hui);
}
