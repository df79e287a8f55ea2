/*
 * Slides a panel in from one edge and back out again. OnOpen puts the panel at its starting place
 * and fills the text through Init; EnterAnim then moves it by its own width or height and, with
 * autoClose, closes it after StaySeconds. ExitAnim takes it back to the start. Both go through
 * Slide, which kills the previous tween first, so two never pull at the panel together.
 */
using System.Collections;

namespace Tovel.Game;

/// <summary>The edge from which a panel slides in.</summary>
public enum SideFloatDirection { fromTop, fromBottom, fromLeft, fromRight }

/// <summary>A small panel with a line of text that slides in from an edge, and out again.</summary>
public class BaseSideFloatWindow : UIWindowBase
{
    public SideFloatDirection direction;
    public Label? desRichText;
    public float moveAniLength = 0.5f;
    public bool autoClose;

    private Vector2 originalLocalPos;
    private Tween? tweener;

    /// <summary>The panel, which the template places just outside its edge.</summary>
    protected Node content => Node.Children[0];

    protected virtual float StaySeconds => 1;

    public override bool ResponseClick => true;

    public override void OnOpen()
    {
        base.OnOpen();
        // Read only while the status is Create, since a later opening could find the panel
        // displaced and would take that as its start.
        if (windowStatus == WindowStatus.Create)
            originalLocalPos = content.LocalPosition;
        content.LocalPosition = originalLocalPos;
        Init();
    }

    public virtual void Init()
    {
        if (desRichText != null)
            desRichText.Text = Arg<object>(0)?.ToString() ?? "";
    }

    public override IEnumerator EnterAnim(params object[] objs)
    {
        content.LocalPosition = originalLocalPos;
        // A panel 300 wide that comes from the right ends 300 left of its start. For fromTop the
        // offset goes unused, because Slide plays a clip instead.
        Slide("down", originalLocalPos + direction switch
        {
            SideFloatDirection.fromLeft => new Vector2(content.Width, 0),
            SideFloatDirection.fromRight => new Vector2(-content.Width, 0),
            _ => new Vector2(0, content.Height),
        });
        yield return Wait.Seconds(moveAniLength);
        OpenSuccess();
        if (!autoClose)
            yield break;
        yield return Wait.Seconds(StaySeconds);
        // The window may have been closed during the wait, so only one that is still Opened is
        // closed here.
        if (windowStatus == WindowStatus.Opened)
            Close();
    }

    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        Slide("up", originalLocalPos);
        yield return Wait.Seconds(moveAniLength);
        ExitSuccess();
    }

    /// <summary>Also while it is still sliding in.</summary>
    public override void Close() => CloseFromAnyPhase();

    private void Slide(string topClip, Vector2 to)
    {
        tweener?.Kill();
        if (direction == SideFloatDirection.fromTop)
            anim?.Play(topClip);
        else
            tweener = content.TweenLocal(to, moveAniLength);
    }
}
