namespace Tovel.Sounds;

/// <summary>A band-pass whose centre can move with every sample; the higher the number, the narrower.</summary>
sealed class Band(double narrow)
{
    double kept, keptLow;

    public double Next(double input, double hz)
    {
        var g = Math.Tan(Math.PI * Math.Min(hz, 18000) / Wave.Rate);
        var band = (kept + g * (input - keptLow)) / (1 + g * (g + 1 / narrow));
        var low = keptLow + g * band;
        kept = 2 * band - kept;
        keptLow = 2 * low - keptLow;
        return band / narrow;
    }
}
