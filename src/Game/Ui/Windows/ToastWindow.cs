/*
 * Shows one toast of UIManager's queue. OnOpen takes the ToastInfo and fits the background to the
 * text, EnterAnim fades it in and closes the window at once, and ExitAnim holds it for the wanted
 * time before fading it out. WhenDestroyed then calls UIManager.CloseMessage, which starts the
 * next toast.
 */
using System.Collections;

namespace Tovel.Game;

/// <summary>A short message that fades in over everything, stays a moment and fades out.</summary>
public sealed class ToastWindow : UIWindowBase
{
    private const float FadeInSeconds = 0.5f;
    private const float FadeOutSeconds = 0.3f;
    private const float WidestText = 860;
    private static readonly Vector2 Padding = new(104, 48);

    public Node backgroundTransform = null!;
    public Label messageText = null!;

    private ToastInfo? toastInfo;

    /// <summary>
    /// True from the moment a toast leaves the queue, before its window is open.
    /// </summary>
    public static bool isMessageShowing { get; internal set; }

    public override bool IsSingle => false;

    public override void OnOpen()
    {
        toastInfo = Arg<ToastInfo>(0);
        if (toastInfo == null)
            return;
        messageText.Text = toastInfo.message;
        // The width comes first, because wrapping decides the height. A text 1000 wide is held to
        // 860, and Padding makes the background 964.
        messageText.Node.Width = Math.Min(messageText.PreferredSize.X + 2, WidestText);
        messageText.Node.Height = messageText.PreferredSize.Y + 2;
        backgroundTransform.Size = messageText.Node.Size + Padding;
        backgroundTransform.LocalPosition = new Vector2(0, HeightOf(toastInfo.positionEnum));
        backgroundTransform.Alpha = 0;
    }

    public override IEnumerator EnterAnim(params object[] objs)
    {
        backgroundTransform.SetScale(0.85f);
        backgroundTransform.TweenScale(1, 0.3f).Ease(Curve.OutBack);
        yield return backgroundTransform.TweenAlpha(1, FadeInSeconds);
        OpenSuccess();
        UIManager.CloseUIWindow(this);
    }

    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        // With ShowMessage's default of 1.2 seconds a toast takes 2 seconds in all, fades
        // included.
        yield return Wait.Seconds(toastInfo?.time ?? 0);
        yield return backgroundTransform.TweenAlpha(0, FadeOutSeconds);
        ExitSuccess();
    }

    // However the toast ends, the next one gets its turn.
    protected override void WhenDestroyed()
    {
        if (toastInfo != null)
            UIManager.CloseMessage();
    }

    /// <summary>
    /// Measured from the middle of the screen: at a height of 2000, high is 600 above it.
    /// </summary>
    private static float HeightOf(ToastPositionEnum position) => Screen.Height * position switch
    {
        ToastPositionEnum.high => 0.3f,
        ToastPositionEnum.low => -0.3f,
        ToastPositionEnum.verylow => -0.45f,
        _ => 0,
    };
}
