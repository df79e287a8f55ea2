namespace Tovel.Game;

/// <summary>A banner that drops in from the top and, unless it is told to stay, rises again after two seconds.</summary>
public abstract class DroppingNotice : UIWindowBase
{
    private const float StaySeconds = 2;

    public float moveAniLength = 0.5f;
    public bool autoClose = true;

    public override IEnumerator EnterAnim(params object[] objs)
    {
        anim?.Play("down");
        yield return Wait.Seconds(moveAniLength);
        OpenSuccess();
        if (!autoClose)
            yield break;
        yield return Wait.Seconds(StaySeconds);
        if (windowStatus == WindowStatus.Opened)
            Close();
    }

    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        anim?.Play("up");
        yield return Wait.Seconds(moveAniLength);
        ExitSuccess();
    }

    /// <summary>Also while it is still dropping in.</summary>
    public override void Close() => CloseFromAnyPhase();
}
