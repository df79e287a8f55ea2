/*
 * Measures a rendered sound and collects the rules it breaks. OfEffect and OfMusic both take their
 * figures from Measure, then fill its Faults list through Fault, each with limits of its own. Loud
 * is the loudest moment for an effect but the average for music, so the two can't be compared.
 */
namespace Tovel.Sounds;

/// <summary>What a listener would notice, in numbers.</summary>
sealed record Report(double Length, double Peak, double Loud, double Centre, double Bright, double Fallen, List<string> Faults)
{
    public static Report OfEffect(float[][] sound, double level)
    {
        var r = Measure(sound, Wave.Loudest(sound));
        r.Fault(r.Peak > -5, "peak over -5 dB");
        r.Fault(Math.Abs(r.Loud - level) > 0.2, "wrong level");
        r.Fault(sound.Any(s => Math.Abs(s[0]) > 0.0005), "clicks at the start");
        r.Fault(r.Fallen > -24, "cut off");
        r.Fault(r.Centre is < 150 or > 4000, "booms or hisses");
        return r;
    }

    public static Report OfMusic(float[][] sound)
    {
        var r = Measure(sound, Wave.Average(sound));
        r.Fault(r.Peak > -6, "peak over -6 dB");
        r.Fault(Wave.Loudest(sound, 3) - r.Loud > 4, "something sticks out");
        // The step over the seam must be like any other step nearby.
        foreach (var s in sound)
        {
            // The largest of the first 2000 steps is the yardstick for the jump from the last
            // sample to the first, so a piece needs at least 2001 samples.
            var steps = Enumerable.Range(1, 2000).Max(i => Math.Abs(s[i] - s[i - 1]));
            r.Fault(Math.Abs(s[0] - s[^1]) > steps, "seam");
        }
        return r;
    }

    void Fault(bool broken, string text)
    {
        if (broken) Faults.Add(text);
    }

    static Report Measure(float[][] sound, double loud)
    {
        var mono = sound[0].Zip(sound[1], (l, r) => (l + r) / 2).ToArray();
        var power = Wave.Spectrum(mono);
        double Hz(int i) => (double)i * Wave.Rate / (power.Length * 2);
        // The tiny addend keeps silence from dividing 0 by 0.
        var all = power.Sum() + 1e-20;
        // Centre is the mean frequency weighted by power: 3 parts at 100 Hz and 1 at 500 Hz give
        // 200 Hz.
        return new((double)mono.Length / Wave.Rate, Wave.Db(sound.Max(s => s.Max(Math.Abs))), loud,
            power.Select((p, i) => p * Hz(i)).Sum() / all, power.Where((_, i) => Hz(i) > 4000).Sum() / all,
            Wave.Fallen(sound), []);
    }

    public override string ToString() => $"{Length,6:0.00} {Peak,6:0.0} {Loud,6:0.0} {Centre,6:0} {Bright,5:0%} {Fallen,6:0}";
}
