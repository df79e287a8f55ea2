using System.Numerics;

namespace Tovel.Game;

/// <summary>A guide whose arrow and panel follow its target.</summary>
public class BaseBoardArrowGuide : BaseBoardGuide
{
    private const float Margin = 24;

    public Node? arrow;

    /// <summary>Stands on the target; the arrow and the panel keep the distance to it that the template gives them.</summary>
    public Node? arrowTarget;

    private float? panelAboveAnchor;

    /// <summary>1, or -1 where the panel has no room and stands on the other side of the anchor.</summary>
    protected int Side { get; private set; } = 1;

    protected virtual bool PlaysCloseClip => true;

    public override void OnOpen()
    {
        base.OnOpen();
        AdjustPosition();
    }

    public override IEnumerator EnterAnim(params object[] objs)
    {
        OpenSuccess();
        yield break;
    }

    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        anim?.Play("hide");
        if (PlaysCloseClip)
            anim?.Play("close");
        yield return Wait.Seconds(anim?.CurrentLength ?? 0.2f);
        ExitSuccess();
    }

    protected virtual void AdjustPosition()
    {
        if (arrowTarget == null || guideParam.targetInfo is not { target: { Gone: false } target } info)
            return;
        var moved = MoveAnchor(arrowTarget, target.LayoutBox.Middle + info.offset);
        arrow?.LocalPosition += moved;
    }

    /// <summary>Puts the anchor on a layout point and takes the panel along. Answers the anchor's way.</summary>
    protected Vector2 MoveAnchor(Node anchor, Vector2 point)
    {
        var before = anchor.LocalPosition;
        anchor.LayoutPosition = point;
        if (board != null)
        {
            panelAboveAnchor ??= board.LocalPosition.Y - before.Y;
            float reach = (Screen.Height - board.Height) / 2 - Margin;
            float y = anchor.LocalPosition.Y;
            Side = MathF.Abs(y + panelAboveAnchor.Value) > reach ? -1 : 1;
            board.LocalPosition = board.LocalPosition with { Y = Math.Clamp(y + Side * panelAboveAnchor.Value, -reach, reach) };
        }
        return anchor.LocalPosition - before;
    }

    protected override void WhenStepped(float seconds)
    {
        if (windowStatus == WindowStatus.Opened)
            AdjustPosition();
        base.WhenStepped(seconds);
    }
}
