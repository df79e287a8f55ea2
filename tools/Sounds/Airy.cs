/*
 * Filters seeded noise through two bands in series, with takes 0 to 4 each seeding their own
 * noise, so that repeated strokes differ while each run gives the same samples.
 */
namespace Tovel.Sounds;

/// <summary>Air, brushes and paper: noise in a band that slides, smooth or in grains.</summary>
sealed record Airy(double Narrow, double Top, double Grains, double Room, double Place) : Instrument(Room, Place)
{
    protected override int Takes => 5;
    protected override double OctaveDown => 0;

    protected override float[] Make(Note note, int take)
    {
        var wave = new float[(int)(note.Length * Wave.Rate)];
        Band first = new(Narrow), second = new(Narrow);
        var noise = new Random(take + 3);
        double grain = Grains == 0 ? 1 : 0;
        for (var i = 0; i < wave.Length; i++)
        {
            var way = (double)i / wave.Length;
            // Slides by equal ratios: from 400 to 1600 Hz, halfway gives 400 * 4^0.5 = 800 Hz.
            var hz = note.From * Math.Pow(note.To / note.From, way);
            // A Top of 0 starts the fall at once and a Top of 1 has no fall; neither divides by
            // zero, since way stays below 1.
            var strength = way < Top ? Wave.Ease(way / Top) : Math.Pow(Wave.Ease((1 - way) / (1 - Top)), 1.5);
            if (Grains > 0) grain = noise.NextDouble() < Grains / Wave.Rate ? 0.3 + 0.7 * noise.NextDouble() : grain * Wave.Keep(0.03);
            var air = first.Next((noise.NextDouble() * 2 - 1) * grain, hz);
            wave[i] = (float)(second.Next(air, hz) * strength);
        }
        return wave.FadeOut(0.003);
    }
}
