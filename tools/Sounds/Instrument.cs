using System.Collections.Concurrent;

namespace Tovel.Sounds;

/// <summary>Makes single notes, mono, all equally loud, that start and end in silence.</summary>
abstract record Instrument(double Room, double Place)
{
    readonly ConcurrentDictionary<(double, double, double, int), float[]> played = new();

    /// <summary>Notes repeat a lot in music, so each is made once. The take lets noise differ from stroke to stroke.</summary>
    public float[] Play(Note n, int take) => played.GetOrAdd((n.From, n.To, n.Length, take % Takes), _ =>
    {
        var wave = Make(n, take % Takes);
        var octaves = Math.Log2(n.From / 440);
        return new[] { wave }.Scale(-Wave.Loudest([wave, wave]) - OctaveDown * octaves)[0];
    });

    protected virtual int Takes => 1;

    /// <summary>High tones seem louder than they measure, so each octave up is played this much softer (dB).</summary>
    protected virtual double OctaveDown => 1.8;

    protected abstract float[] Make(Note note, int take);
}
