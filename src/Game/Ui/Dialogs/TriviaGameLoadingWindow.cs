using System.Collections;

namespace Tovel.Game;

/// <summary>The stage curtain of the trivia games; it counts as drawn half-way through its clip.</summary>
public sealed class TriviaGameLoadingWindow : LoadingCurtain
{
    public bool haveSound;

    public override void OnOpen() => ListenForBackKey();

    public override IEnumerator EnterAnim(params object[] objs)
    {
        anim?.Play("appear");
        yield return Wait.EndOfFrame;
        if (haveSound)
            PlaySound("curtain_down.wav");
        yield return Wait.Seconds((anim?.Length("appear") ?? 0) / 2);
        OpenSuccess();
    }

    public override void OnClose()
    {
        AppEngine.SSoundManager.BgmUnPause();
        AnnounceClose();
    }
}
