/*
 * Sums decaying sine partials into one buffer, adds noise passed through a Band when Knock is
 * positive, then fades the end.
 */
namespace Tovel.Sounds;

/// <summary>Bars, tines, strings and coins: each partial falls at its own pace.</summary>
sealed record Struck((double Ratio, double Level, double Fall)[] Partials, double Rise, double Bend, double BendTime,
    double KnockHz, double Knock, double KnockFall, double Room, double Place) : Instrument(Room, Place)
{
    protected override float[] Make(Note note, int take)
    {
        var hz = note.From;
        // At 110 Hz this is 2, so a 1.5 s fall takes 3 s; KnockFall is not stretched.
        var stretch = Math.Sqrt(440 / hz);      // low notes ring longer
        var longest = Math.Max(Partials.Max(p => p.Fall) * stretch, KnockFall);
        // The extra fifth takes the slowest fall to about 72 dB down.
        var wave = new float[(int)(longest * 1.2 * Wave.Rate)];
        foreach (var (ratio, level, fall) in Partials.Where(p => p.Ratio * hz < 12000))
        {
            double turn = 0, strength = level, keep = Wave.Keep(fall * stretch);
            for (var i = 0; i < wave.Length && strength > 1e-5; i++, strength *= keep)
            {
                var t = (double)i / Wave.Rate;
                wave[i] += (float)(strength * Math.Sin(turn) * Wave.Ease(t / Rise));
                // Accumulating the phase keeps the wave continuous while the pitch bends; testing
                // Bend avoids NaN from 0 / 0 when BendTime is also zero.
                turn += Math.Tau * ratio * hz * (1 + (Bend == 0 ? 0 : Bend * Math.Exp(-t / BendTime))) / Wave.Rate;
            }
        }
        if (Knock > 0)
        {
            var band = new Band(0.8);
            // The fixed seed repeats the same noise on every call.
            var noise = new Random(1);
            var strength = Knock;
            for (var i = 0; i < wave.Length && strength > 1e-5; i++, strength *= Wave.Keep(KnockFall))
                wave[i] += (float)(strength * band.Next(noise.NextDouble() * 2 - 1, KnockHz) * Wave.Ease(i / 24.0));
        }
        return wave.FadeOut(0.01);
    }
}
