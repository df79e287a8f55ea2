using System.Collections;

namespace Tovel.Game;

/// <summary>Lies under an ad whose end is awaited, so that the player can go on if that end is never told. Its argument hears of it.</summary>
public sealed class AdWaitMaskDialog : UIWindowBase
{
    public const string TemplateName = "AdWaitDialog.prefab";
    public const int Interstitial = 1, Video = 2;

    private Action<int>? clickCloseCallback;

    public int adType { get; set; }

    public override void OnOpen()
    {
        ListenForBackKey();
        clickCloseCallback = Arg<Action<int>>(0);
    }

    // The key is used up: it would close the mask without paying, or else the window that waits below.
    public override void CloseByBackPress() { }

    public override IEnumerator EnterAnim(params object[] objs)
    {
        yield return Wait.EndOfFrame;
        OpenSuccess();
    }

    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        yield return Wait.EndOfFrame;
        ExitSuccess();
    }

    public override void Close() => CloseFromAnyPhase();

    public void ClickClose()
    {
        if (!ResponseClick)
            return;
        Close();
        clickCloseCallback?.Invoke(adType);
    }
}
