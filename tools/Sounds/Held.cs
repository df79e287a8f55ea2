/*
 * Sums sine partials and optional filtered noise, sample by sample, under a swell of In seconds
 * and a fade of Out seconds that runs on after the note's length.
 */
namespace Tovel.Sounds;

/// <summary>Pads, whistles and hums: sound as long as the note, then die away.</summary>
sealed record Held((double Ratio, double Level)[] Partials, double In, double Out, double VibratoHz, double VibratoCents,
    double Breath, double Room, double Place) : Instrument(Room, Place)
{
    protected override float[] Make(Note note, int take)
    {
        var wave = new float[(int)((note.Length + Out) * Wave.Rate)];
        var band = new Band(2);
        var noise = new Random(2);
        double turn = 0;
        for (var i = 0; i < wave.Length; i++)
        {
            var t = (double)i / Wave.Rate;
            // Reaches 1 at the note's length, so the pitch has arrived at To when the Out part
            // begins.
            var way = Math.Min(1, t / note.Length);
            var cents = VibratoCents * Math.Min(1, t / 0.3) * Math.Sin(Math.Tau * VibratoHz * t);
            var hz = note.From * Math.Pow(note.To / note.From, way * way * (3 - 2 * way)) * Math.Pow(2, cents / 1200);
            var strength = Wave.Ease(t / In) * Wave.Ease((note.Length + Out - t) / Out);
            double sum = 0;
            foreach (var (ratio, level) in Partials) sum += level * Math.Sin(turn * ratio);
            if (Breath > 0) sum += Breath * band.Next(noise.NextDouble() * 2 - 1, hz * 2);
            wave[i] = (float)(sum * strength);
            // The phase is added up step by step because hz moves with slide and vibrato; a phase
            // taken as hz * t would bend the pitch wrongly.
            turn += Math.Tau * hz / Wave.Rate;
        }
        return wave;
    }
}
