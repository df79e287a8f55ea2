/*
 * Plays clips through the audio engine and checks the sound itself. Tests that need samples call
 * Mixed, which pulls them from Audio.Mix as the sound device would. The test without a device lets
 * game frames move the voices instead. Clips come from Tone or constant levels packed by
 * SoundClip.Pack, from files, or from the catalogue that the score refers to.
 */
using System.Text.RegularExpressions;

namespace Tovel.Tests;

public class AudioTests
{
    /// <summary>Whole waves of 440 Hz on the left and 1320 Hz on the right; its length ends inside a block.</summary>
    static short[] Tone(int frames = Audio.Rate) =>
        [.. Enumerable.Range(0, frames * 2).Select(i => (short)(8000 * Math.Sin(Math.Tau * (i % 2 == 0 ? 440 : 1320) * (i / 2) / Audio.Rate)))];

    /// <summary>
    /// Returns left and right values in turn, fetched 2000 at a time with a shorter last block.
    /// Mixing moves the voices on, so a second call carries on where the first ended.
    /// </summary>
    static float[] Mixed(double seconds)
    {
        var mix = new float[(int)(seconds * Audio.Rate) * 2];
        for (int at = 0; at < mix.Length; at += 2000) Audio.Mix(mix.AsSpan(at, Math.Min(2000, mix.Length - at)));
        return mix;
    }

    [Fact]
    public void Packed_voices_add_up_cleanly_and_loop_without_a_seam() => Play.Engine(_ =>
    {
        var tone = Tone();
        var clip = new SoundClip("tone", SoundClip.Pack(tone));
        Audio.Play(clip, 1, loop: true);
        Audio.Play(clip, 0.5f, loop: true);
        // The volumes 1 and 0.5 add up to 1.5. In 2.5 seconds the one-second tone starts again
        // twice, so a faulty seam would show as a large difference.
        float worst = Mixed(2.5).Select((sample, i) => Math.Abs(sample - 1.5f * tone[i % tone.Length] / 32768)).Max();
        Assert.InRange(worst, 0, 0.001f);
    });

    [Fact]
    public void An_ogg_file_keeps_its_pitch_and_a_damaged_sound_is_logged_and_stays_silent() => Play.Engine(game =>
    {
        byte[] file = File.ReadAllBytes(Path.Combine(Assets.Folder, "../tests/Engine/tone.ogg"));
        Audio.Play(new SoundClip("440 Hz for a quarter of a second", file));
        float[] left = [.. Mixed(0.2).Where((_, i) => i % 2 == 0)];
        // A 440 Hz tone rises through zero 440 * 0.2 = 88 times; one more or less depends on where
        // the cut falls.
        Assert.InRange(left.Zip(left.Skip(1)).Count(pair => pair is ( < 0, >= 0)), 87, 89);
        Assert.InRange(left.Max(), 0.45, 0.6);
        Assert.Throws<InvalidDataException>(() => new SoundClip("cut off", file[..100]));

        Assert.True(Audio.Play("later.txt").Ended);
        Assert.Contains("later.txt is not a sound.", game.Errors());
    });

    [Fact]
    public void Stopping_pausing_and_fading_never_click() => Play.Engine(_ =>
    {
        // 16384 / 32768 gives a constant 0.5, so a jump between samples can only come from a
        // change of volume.
        var voice = Audio.Play(new SoundClip("level", SoundClip.Pack([.. Enumerable.Repeat((short)16384, 9600)])), loop: true);
        List<float> heard = [];
        float After(Action change, double seconds)
        {
            change();
            heard.AddRange(Mixed(seconds));
            return heard[^1];
        }
        Assert.Equal(0.5, After(() => { }, 0.1), 0.01);
        Assert.Equal(0, After(() => voice.Pause(), 0.1));
        // Halfway through a fade-in of two seconds the level is half of 0.5.
        Assert.Equal(0.25, After(() => voice.Resume(2), 1), 0.01);
        Assert.Equal(0.1, After(() => voice.FadeTo(0.2f, 0), 1), 0.01);
        Assert.Equal(0, After(() => Audio.Stop("level"), 0.03));
        Assert.Equal(0, After(() => voice.Resume(), 0.1));
        // The blocks are joined in heard, so jumps at the moment of a change count too. At 0.002 a
        // step, going from 0.5 to silence takes at least 250 steps.
        Assert.InRange(heard.Zip(heard.Skip(1), (a, b) => Math.Abs(a - b)).Max(), 0, 0.002f);
    });

    [Fact]
    public void Without_a_device_the_frames_move_the_voices_on() => Play.Engine(game =>
    {
        var clip = new SoundClip("tone", SoundClip.Pack(Tone()));
        var (once, looped, paused) = (Audio.Play(clip), Audio.Play(clip, loop: true), Audio.Play(clip));
        paused.Pause();
        game.Run(0.9);
        Assert.Equal([once, looped], Audio.Sounding);
        game.Run(0.2);
        paused.Resume();
        Assert.Equal([looped, paused], Audio.Sounding);
        Assert.Equal(0, paused.Seconds);

        Assert.True(Audio.Play("no such sound.wav").Ended);
        Assert.Single(game.Errors());
    });

    [Fact]
    public void Plain_waves_are_read_and_broken_files_refused()
    {
        // Mono, 24000 samples a second, 16 bits: 24000 bytes are 12000 samples, or half a second.
        // The RIFF size and byte rate are zero, so reading must not depend on them.
        byte[] wave = [.. "RIFF\0\0\0\0WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, .. BitConverter.GetBytes(24000), 0, 0, 0, 0, 2, 0, 16, 0,
            .. "data"u8, .. BitConverter.GetBytes(24000), .. new byte[24000]];
        Assert.Equal(0.5f, new SoundClip("half", wave).Seconds);
        Assert.All([wave[..30], SoundClip.Pack(Tone(999))[..^1], []], file => Assert.Throws<InvalidDataException>(() => new SoundClip("bad", file)));
    }

    [Fact]
    public void Every_name_in_the_score_is_a_sound_of_the_catalogue() => Play.Engine(_ =>
    {
        var names = Regex.Matches(Catalog.Text("score.md")!, @"(?m)^(?:\| `([^`]+)`|plays +(.+))")
            .SelectMany(row => (row.Groups[1].Value + row.Groups[2].Value).Split(", ")).ToList();
        // Without this count, a pattern that matched nothing would let the next check pass on an
        // empty list.
        Assert.InRange(names.Count, 150, 500);
        Assert.All(names, name => Assert.InRange(Catalog.Load<SoundClip>(name)!.Seconds, 0.05f, 120));
    });
}
