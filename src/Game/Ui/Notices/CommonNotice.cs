using System.Collections;

namespace Tovel.Game;

/// <summary>A banner that says from which level on a feature is open. Arguments: the text, and optionally an icon.</summary>
public sealed class CommonNotice : UIWindowBase
{
    const float StaySeconds = 2;

    public enum IconType { flash, daily, rank }

    public Label levelText = null!;
    public Node iconFlash = null!, iconDaily = null!, iconRank = null!;
    public float moveAniLength = 0.5f;
    public bool autoClose = true;

    public override bool ResponseClick => true;

    public override void OnOpen()
    {
        base.OnOpen();
        levelText.Text = Arg<string>(0) ?? "";
        if (objs is not [_, var icon, ..])
            return;
        iconFlash.Active = icon is IconType.flash;
        iconDaily.Active = icon is IconType.daily;
        iconRank.Active = icon is IconType.rank;
    }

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

    public override void Close() => CloseFromAnyPhase();

    public override void OnClose() => AnnounceClose();
}
