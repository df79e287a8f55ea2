/*
 * Pauses the music while the curtain is up and animates the loading text. EnterAnim starts the
 * clip and the dots, then reports the opening as done after EnterSeconds. Closing and destruction
 * both lead to ReleaseMusic.
 */
using System.Collections;

namespace Tovel.Game;

/// <summary>The curtain around every change of screen. Its optional argument shows or hides the tip.</summary>
public sealed class GameLoadingWindow : LoadingCurtain
{
    public const string Template = "GameLoadingWindow.prefab";

    private const float EnterSeconds = 0.8f;
    private const float DotSeconds = 0.5f;

    public Node? tipsDesc;

    private bool holdsMusic;

    public override void OnOpen()
    {
        PlaySound("loadingFly.wav");
        // Without a leading bool argument the tip keeps the state it has.
        if (objs is [bool showTip, ..])
            tipsDesc?.Active = showTip;
        AppEngine.SSoundManager.BgmPause();
        holdsMusic = true;
        base.OnOpen();
    }

    public override IEnumerator EnterAnim(params object[] objs)
    {
        anim?.Play("appear");
        StartRoutine(LoadingAnim());
        yield return Wait.Seconds(EnterSeconds);
        OpenSuccess();
    }

    public override void OnClose()
    {
        ReleaseMusic();
        base.OnClose();
    }

    // CloseAll destroys the curtain without closing it.
    public override void OnUiDestroy() => ReleaseMusic();

    private void ReleaseMusic()
    {
        // The flag keeps a close followed by destruction from unpausing twice.
        if (holdsMusic)
            AppEngine.SSoundManager.BgmUnPause();
        holdsMusic = false;
    }

    private IEnumerator LoadingAnim()
    {
        // Counts 1, 2, 3 and back to 1, as 3 % 3 + 1 = 1; the loop has no end of its own.
        for (int dots = 1; ; dots = dots % 3 + 1)
        {
            yield return Wait.Seconds(DotSeconds);
            loadingText.SetText("LOADING" + new string('.', dots));
        }
    }
}
