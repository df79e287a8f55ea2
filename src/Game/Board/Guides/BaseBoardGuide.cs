/*
 * Runs the common course of a tutorial window. OnOpen takes the GuideParam, darkens the screen,
 * lifts the targets above the darkness and hides the pet; OnClose undoes this and then runs the
 * opener's onClose. An error on the way is kept in Failed, and WhenStepped closes the window once
 * it is fully open. WhenStepped also fades the darkness as soon as closing begins.
 */
using Scripts_Game.Views;

namespace Tovel.Game;

/// <summary>A tutorial: darkens the screen, lifts what it talks about, and waits. Opened with a <see cref="GuideParam"/>.</summary>
public class BaseBoardGuide : UIWindowBase
{
    protected const int Lifted = (int)UiLayerOrder.Guide;
    private const float LeaveSeconds = 0.15f;

    /// <summary>The panel with the description.</summary>
    public Node? board;

    public Label? desText;
    public Button? gotBtn;

    /// <summary>
    /// Stands in when a guide is opened without a GuideParam, so the code below needs no null
    /// checks.
    /// </summary>
    protected GuideParam guideParam = new(null, false);
    protected BaseRoot? curRoot;
    private bool leaving;

    protected static UiLayerSystem Layers => AppEngine.GetSystem<UiLayerSystem>();

    /// <summary>Set when the guide can't be shown: it closes as soon as its opening is through.</summary>
    protected bool Failed { get; private set; }

    private Node? mask => Node.Parent?.Find("Mask");

    private IEnumerable<UILayerTarget> Targets => new[] { guideParam.targetInfo }.Concat(guideParam.highLightUIs ?? []).OfType<UILayerTarget>();

    public override void OnOpen()
    {
        canClose = true;
        leaving = false;
        // Remembered for the whole showing, so that closing clears the mask and brings back the
        // pet on the same root, even if another has become visible.
        curRoot = MainSceneDirector.Instance?.GetVisibleRoot();
        base.OnOpen();
        guideParam = objs.FirstOrDefault() as GuideParam ?? guideParam;
        if (!string.IsNullOrEmpty(guideParam.desStr))
            desText?.Text = guideParam.desStr;
        // Cleared first, or a window opened again would run OnGotClick twice for one tap.
        gotBtn?.Click.Clear();
        gotBtn?.Click.Add(OnGotClick);
        try
        {
            ShowMask();
            HighLightUIs();
            ShowBoardPet(false);
            gotBtn?.Node.Active = guideParam.showTapToContinue;
        }
        catch (Exception error)
        {
            // The darkness goes at once, since the window itself stays until its opening is
            // through.
            HideMask();
            Fail(error);
        }
    }

    public override void OnClose()
    {
        base.OnClose();
        HideMask();
        ShowBoardPet(true);
        curRoot = null;
        foreach (var lifted in Targets)
            Layers.ResetUiLayer(lifted.target);
        var onClose = guideParam.onClose;
        // Taken out before the call, so that it can't run a second time if the same param is used
        // again.
        guideParam.onClose = null;
        onClose?.Invoke();
    }

    /// <summary>
    /// Left empty so that the back key doesn't skip the tutorial.
    /// </summary>
    public override void CloseByBackPress()
    {
    }

    public virtual void OnGotClick()
    {
        if (!ResponseClick)
            return;
        if (guideParam.clickGotIt != null)
        {
            // clickGotIt takes the place of onClose: without this line a tap would run both.
            // LinkWordGuide puts its own onClose back while closing.
            guideParam.onClose = null;
            guideParam.clickGotIt();
        }
        Close();
    }

    protected virtual void ShowMask()
    {
        // Without guideMask the root's shared mask is used, otherwise the window's own; HideMask
        // must make the same choice.
        if (!guideParam.guideMask)
        {
            curRoot?._imageMask.Show(true);
        }
        else if (mask is { } own)
        {
            own.KillTweens();
            own.Alpha = 0;
            own.Active = true;
            own.TweenAlpha(1, PartTransparentMask.FadeSeconds);
        }
    }

    protected virtual void HideMask()
    {
        if (guideParam.guideMask)
            mask?.Active = false;
        else
            curRoot?._imageMask.Hide();
    }

    protected virtual void HighLightUIs()
    {
        // A main target that was given but is gone fails the guide. Having none is allowed, and
        // further targets that are gone are passed over by Lift.
        if (guideParam.targetInfo != null && !guideParam.targetInfo.target.Exists())
        {
            Fail(new InvalidOperationException($"BaseBoardGuide HighLightUIs guideParam.targetInfo.target == null name=={Node.Name}"));
            return;
        }
        foreach (var lifted in Targets)
            Lift(lifted);
    }

    protected static void Lift(UILayerTarget lifted)
    {
        if (lifted.target.Exists())
            Layers.HighLightUI(lifted.target, UILayer.UI, Lifted, lifted.hasRaycaster);
    }

    protected void Fail(Exception error)
    {
        // Arrow guides may fail again on each step, so just the first error is logged.
        if (!Failed)
            CrashReporter.LogException(error);
        Failed = true;
    }

    /// <summary>The pet leaves its place while it speaks in the guide.</summary>
    private void ShowBoardPet(bool show) => curRoot?.Node.Below<BasePet>()?.root.Node.TweenAlpha(show ? 1 : 0, LeaveSeconds);

    protected override void WhenStepped(float seconds)
    {
        if (Failed && windowStatus == WindowStatus.Opened)
            UIManager.CloseUIWindow(this);
        // Lets the fade start once per closing; without it each step would restart the tween.
        if (windowStatus != WindowStatus.Closing || leaving)
            return;
        leaving = true;
        var darkness = guideParam.guideMask ? mask : curRoot?._imageMask.Node;
        darkness?.KillTweens();
        darkness?.TweenAlpha(0, LeaveSeconds);
    }
}
