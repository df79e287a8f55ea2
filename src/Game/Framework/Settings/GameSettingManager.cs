/*
 * Holds the player's switches, each with a key and a starting value, and ties the music switch to
 * the sound manager. Init must run before a change of Music reaches BGMClick.
 */
namespace Tovel.Game;

/// <summary>The player's switches.</summary>
public sealed class GameSettingManager : IModule
{
    public BoolPrefData Sound { get; } = new("PlayerSound", true);
    public BoolPrefData Music { get; } = new("PlayerMusic", true);
    public BoolPrefData Notification { get; } = new("PlayerNotification", false);
    public BoolPrefData SkipFilledSquares { get; } = new("SkipFilledSquares", true);
    public BoolPrefData EraseWrongWord { get; } = new("EraseWrongWord", true);
    public BoolPrefData SelectFirstSolt { get; } = new("SelectFirstSolt", false);
    public BoolPrefData ShowAnswer { get; } = new("ShowAnswer", false);
    public BoolPrefData MarkFlyCell { get; } = new("MarkFlyCell", false);

    public override void Init()
    {
        // Any state other than 1 turns the switch off at each Init, whatever the player had
        // chosen.
        if (PlatformUtil.GetNotificationState() != 1)
            Notification.Value = false;
        Music.ValueChanged.Add(BGMClick);
    }

    public void BGMClick()
    {
        var sound = AppEngine.SSoundManager;
        sound.BgmEnable(Music.Value);
        // Starts a track only when none plays, so a running one is not restarted.
        if (Music.Value && !sound.BGMPlaying)
            sound.PlayBGM(SoundManager.MusicHere());
    }
}
