/*
 * Renders a looping piece from a grid of bars: each bar has a chord, and layers say which
 * instrument plays which words in it. Render fills a looping Mix per layer, brings it to the
 * layer's level, and adds the echo once at the end. Tone turns "b" or a digit into a pitch of the
 * bar's chord, so one pattern follows the harmony.
 */
namespace Tovel.Sounds;

/// <summary>Music that repeats without a seam.</summary>
sealed record Piece(string[] Names, double Pace, int Beats, string[] Chords, List<Layer> Layers) : Sound(Names)
{
    public override Report Measure(float[][] sound) => Report.OfMusic(sound);

    public override float[][] Render(Score score)
    {
        var bar = Beats * 60 / Pace;
        var length = (int)Math.Round(Chords.Length * bar * Wave.Rate);
        var mix = new Mix(length, loop: true);
        // The seed is fixed for a given name, so the small shifts in time and gain are the same in
        // each run.
        var hand = new Random(Names[0].Length);
        foreach (var layer in Layers)
        {
            var instrument = score.Instruments[layer.Instrument];
            var part = new Mix(length, loop: true);
            var take = 0;
            for (var b = layer.First; b <= layer.Last; b++)
            {
                var chord = score.Chords[Chords[b - 1]];
                // Bars count from 1 and the patterns repeat: with First 3 and two patterns, bar 5
                // plays the first again.
                var words = layer.Bars[(b - layer.First) % layer.Bars.Length].Split(' ', StringSplitOptions.RemoveEmptyEntries);
                for (var w = 0; w < words.Length; w++)
                {
                    if (words[w] is "." or "-") continue;
                    // Dots lengthen the note before them and "-" is silence: in a 2 s bar, "b . 1
                    // -" holds b for 1 s and 1 for 0.5 s.
                    var rests = words.Skip(w + 1).TakeWhile(x => x == ".").Count();
                    var before = new Note(440, 440, 0, (1 + rests) * bar / words.Length, 1);
                    // A chord is spread a little, as a hand does it.
                    string[] tones = words[w][0] == 'c' ? ["1", "2", "3", "4"] : [""];
                    for (var t = 0; t < tones.Length; t++)
                    {
                        var note = Note.Read(tones[t] == "" ? words[w] : tones[t] + words[w][1..], before, x => Tone(x, chord));
                        var at = (b - 1 + (double)w / words.Length) * bar + t * (instrument is Held ? 0 : 0.018);
                        // The shift of up to 6 ms either way can put a first note before 0, which
                        // the looping Mix wraps to the end.
                        part.Add(instrument.Play(note, take++), at + (hand.NextDouble() - 0.5) * 0.012,
                            note.Gain * (0.9 + 0.2 * hand.NextDouble()), instrument.Place, instrument.Room);
                    }
                }
            }
            mix.Add(part, layer.Level);
        }
        return mix.Finish();
    }

    /// <summary>"b" is the chord's bass, "1" to "4" its tones, "5" to "8" the same an octave up.</summary>
    static double Tone(string text, double[] chord) => text switch
    {
        "b" => chord[0],
        [>= '1' and <= '4'] => chord[text[0] - '0'],
        [>= '5' and <= '8'] => chord[text[0] - '4'] * 2,
        _ => Note.Pitch(text),
    };
}

/// <summary>What one instrument plays in a piece, from one bar to another.</summary>
sealed record Layer(string Instrument, double Level, int First, int Last, string[] Bars);
