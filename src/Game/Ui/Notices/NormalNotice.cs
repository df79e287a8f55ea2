/*
 * Shows one message on a banner that slides down, waits and slides back up. OnOpen reads the
 * arguments and works out the hidden and the shown height. EnterAnim then runs the whole show as a
 * single sequence whose last step closes the window, which leaves ExitAnim nothing to animate.
 * OnClose kills that sequence and clears info, against which HaveDataChange compares new
 * arguments.
 */
using System.Collections;

namespace Tovel.Game;

/// <summary>A message that slides down from the top edge. Arguments: the text, and optionally a font size.</summary>
public sealed class NormalNotice : UIWindowBase
{
    private const float SlideSeconds = 0.5f;
    private const float StaySeconds = 2;
    private const float NotchHeight = 45;

    public sealed record NoticeInfo(string message = "null", int fontSize = 35);

    /// <summary>Hangs from its pivot, at its upper edge.</summary>
    public Node banner = null!;

    public Label msgText = null!;
    public float height = 100;

    private float BeforeMoveY, AfterMoveY;
    private Tween? tweener;
    private NoticeInfo? info;

    /// <summary>
    /// While a message is held, this is false only if the first argument is that same string; a
    /// different font size alone is no change.
    /// </summary>
    public override bool HaveDataChange(params object[] objs) => info == null || objs is not [string message, ..] || message != info.message;

    public override void OnOpen()
    {
        info = new NoticeInfo(Arg<string>(0) ?? "null", Arg(1, 35));
        tweener?.Kill();
        msgText.Text = info.message;
        bool notched = XUtils.IsIphoneX();
        float top = Node.LocalBox.Size.Y / 2;
        // With a window 1000 high and height 100, top is 500: the banner waits at 700 and comes to
        // rest at 500, or at 455 with a notch.
        BeforeMoveY = top + height + 100;
        AfterMoveY = notched ? top - NotchHeight : top;
        banner.LocalPosition = At(BeforeMoveY);
        // A tall window shows the place where it waits.
        banner.Alpha = 0;
        banner.At("IphoneX_shipei").Active = notched;
        base.OnOpen();
    }

    public override IEnumerator EnterAnim(params object[] objs)
    {
        // Reported before the slide begins, so opening does not wait for the banner to arrive.
        OpenSuccess();
        tweener?.Kill();
        tweener = new Sequence(Node)
            .Append(banner.TweenLocal(At(AfterMoveY), SlideSeconds))
            .Join(banner.TweenAlpha(1, SlideSeconds / 2))
            .Pause(StaySeconds)
            .Append(banner.TweenLocal(At(BeforeMoveY), SlideSeconds))
            .Join(banner.TweenAlpha(0, SlideSeconds))
            .Call(CloseFromAnyPhase);
        yield break;
    }

    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        ExitSuccess();
        yield break;
    }

    public override void OnClose()
    {
        tweener?.Kill();
        info = null;
        base.OnClose();
    }

    private Vector2 At(float y) => banner.LocalPosition with { Y = y };
}
