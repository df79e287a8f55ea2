using System.Collections;

namespace Tovel.Game;

/// <summary>A window that hides a change of screen. The opener does its work in the display callback, and closes it afterwards.</summary>
public abstract class LoadingCurtain : UIWindowBase
{
    public Label? loadingText;

    public override void CloseByBackPress() { }

    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        yield return Play("disappear", 0);
        ExitSuccess();
    }
}
