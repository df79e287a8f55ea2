/*
 * Draws sound from the mixer by hand: each call of Listen also moves the sound on, so the order
 * and length of these calls are the timeline of a test. MusicPlays looks at the looping voices
 * instead and serves where the game runs by itself.
 */
namespace Tovel.Tests;

/// <summary>When the music rests and how it comes back, judged by what leaves the mixer.</summary>
public class MusicTests
{
    static bool MusicPlays => Audio.Sounding.Any(voice => voice is { Loop: true, Volume: > 0 });

    /// <summary>The loudest sample of the next seconds.</summary>
    static float Listen(float seconds)
    {
        var mix = new float[2 * (int)(seconds * Audio.Rate)];
        Audio.Mix(mix);
        return mix.Max(Math.Abs);
    }

    [Fact]
    public void It_fades_out_and_comes_back_slowly() => Play.Game(game =>
    {
        game.AtHome(14, "nofill");
        float full = Listen(4);
        AppEngine.SSoundManager.BgmPause();
        Listen(0.05f);
        // Still audible a moment into the pause, so it fades and does not break off; the second
        // after that is silent.
        Assert.InRange(Listen(0.25f), full / 100, full);
        Assert.Equal(0, Listen(1));
        AppEngine.SSoundManager.BgmUnPause();
        Assert.InRange(Listen(0.2f), 0, full / 8);
        Assert.InRange(Listen(6), full / 2, 1);
    });

    [Fact]
    public void In_the_background_it_dies_away_without_a_click_and_keeps_its_place() => Play.Game(game =>
    {
        game.AtHome(14, "nofill");
        var music = Audio.Sounding.Single(voice => voice.Loop);
        game.Pause();
        Assert.True(Listen(0.03f) > 0);
        float place = music.Seconds;
        // Listen runs before the place is read again, so a silent second must not have moved the
        // tune on.
        Assert.Equal((0, place), (Listen(1), music.Seconds));
        game.Resume();
        // The first instant must be at most a hundredth of what follows, or the return would
        // click.
        Assert.InRange(Listen(0.0001f), 0, Listen(1) / 100);
    });

    [Fact]
    public void Neither_a_curtain_nor_the_end_of_a_tune_brings_it_back_under_an_ad() => Play.Game(game =>
    {
        game.AtHome(38);
        Fanfare.Play("GiftDialog.wav", 2);
        game.Do("call inter ClassicBack");
        game.Wait(Advertising.FullScreen);
        game.StartLevel();
        // Long enough for the two-second tune to end and the curtain to pass while the ad is up.
        game.Run(5);
        Assert.False(MusicPlays);
        game.WatchToEnd();
        Assert.True(MusicPlays);
    });

    [Fact]
    public void Switched_off_during_a_rest_and_on_after_it_it_is_heard() => Play.Game(game =>
    {
        game.AtHome(14, "nofill");
        Fanfare.Play(null, 2);
        AppEngine.SGameSettingManager.Music.Value = false;
        game.Run(3);
        Assert.False(MusicPlays);
        AppEngine.SGameSettingManager.Music.Value = true;
        Assert.True(Listen(1) > 0.01f);
    });
}
