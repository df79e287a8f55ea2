/*
 * Mixes voices, each an instrument's name followed by its notes, then adds the room, fades the end
 * and sets the loudness.
 */
namespace Tovel.Sounds;

/// <summary>A sound that is played once.</summary>
sealed record Effect(string[] Names, string Voices, double Length, double Level) : Sound(Names)
{
    public override Report Measure(float[][] sound) => Report.OfEffect(sound, Level);

    public override float[][] Render(Score score)
    {
        var mix = new Mix((int)(Length * Wave.Rate), loop: false);
        foreach (var voice in Voices.Split(';', StringSplitOptions.TrimEntries))
        {
            var words = voice.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var instrument = score.Instruments[words[0]];
            var note = new Note(440, 440, 0, 0.3, 1);
            for (var i = 1; i < words.Length; i++)
            {
                note = Note.Read(words[i], note, Note.Pitch);
                mix.Add(instrument.Play(note, i), note.At, note.Gain, 0, instrument.Room);
            }
        }
        var sound = mix.Finish();
        // The room may still ring at Length, so the cut is faded. Scaling comes last, so that the
        // fade can't shift the loudness it sets.
        foreach (var side in sound) side.FadeOut(Wave.Fade(Length));
        return sound.Scale(Level - Wave.Loudest(sound));
    }
}
