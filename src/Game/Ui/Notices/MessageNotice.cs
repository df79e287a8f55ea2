using System.Collections;

namespace Tovel.Game;

/// <summary>Moves a line into view, keeps it there for two seconds, and moves it away again. Its argument is the message.</summary>
public sealed class MessageNotice : UIWindowBase
{
    public const string Template = "MessageNotice.prefab";

    private const float ReadingSeconds = 2;

    public Label text = null!;
    public float moveAniLength = 0.5f;

    /// <summary>While a notice is shown, another one does nothing.</summary>
    public static void Show(string message) => UIManager.OpenUIAsync(Template, OpenType.Over, null, message);

    public override bool HaveDataChange(params object[] objs) => false;

    public override void OnOpen()
    {
        base.OnOpen();
        text.Text = Arg<string>(0) ?? "";
    }

    public override IEnumerator EnterAnim(params object[] objs)
    {
        anim?.Play("down");
        yield return Wait.Seconds(moveAniLength);
        OpenSuccess();
        yield return Wait.Seconds(ReadingSeconds);
        if (windowStatus == WindowStatus.Opened)
            Close();
    }

    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        anim?.Play("up");
        yield return Wait.Seconds(moveAniLength);
        ExitSuccess();
    }

    // Also while it arrives.
    public override void Close() => CloseFromAnyPhase();
}
