/*
 * Adds up rendered sounds, each from its own start time, and returns the highest sample as plain
 * amplitude, not in dB.
 */
namespace Tovel.Sounds;

/// <summary>Sounds that meet in play, to see that their sum stays whole.</summary>
sealed record Moment(string Name, string[] Sounds)
{
    public double Peak(IReadOnlyDictionary<string, float[][]> rendered)
    {
        float[][] sum = [new float[Wave.Rate * 12], new float[Wave.Rate * 12]];
        foreach (var sound in Sounds)
        {
            var parts = sound.Split('@');
            var start = parts.Length > 1 ? (int)(double.Parse(parts[1]) * Wave.Rate) : 0;
            foreach (var (side, total) in rendered[parts[0]].Zip(sum))
                for (var i = 0; i < side.Length && start + i < total.Length; i++) total[start + i] += side[i];
        }
        return sum.Max(side => side.Max(Math.Abs));
    }
}
