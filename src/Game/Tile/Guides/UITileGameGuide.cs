/*
 * Runs a list of hints laid over a screen. Steps are added first; StartGuide then shows step 0,
 * and each accepted tap runs the step's action and goes on to the next index, or destroys the node
 * after the last one. StartGuideByStep sets curStep and dresses veil, arrow and words for it,
 * while WhenSteppedLate places them anew from the same step. Taps arrive through the mask or the
 * background, and both lead to TapStep.
 */
namespace Tovel.Game;

/// <summary>Leads through a tile screen step by step. It lies over the screen that made it, and leaves after its last step.</summary>
public sealed class UITileGameGuide : Component
{
    private const float ClosingInSeconds = 0.5f, ClosingInFrom = 10, SpeechGap = 210;

    /// <summary>The spot to tap, and the veil around it.</summary>
    public Button mask = null!, background = null!;
    public Veil darkness = null!;
    public Node arrowImage = null!;
    public Node speech = null!;
    public Label messageText = null!;

    private readonly List<TileGameGuideStepData> guideSteps = [];

    public int maxStep => guideSteps.Count;

    public int curStep { get; private set; }

    /// <summary>Puts a guide over a screen.</summary>
    public static UITileGameGuide Over(Node screen, string template) => ResourceManager.LoadAsset<Template>(template)!.Make<UITileGameGuide>(screen);

    public void AddGuideStep(TileGameGuideStepData step) => guideSteps.Add(step);

    public void AddCircleGuideStep(string message, Node position, float radius, Action? action, bool isNeedBackgroundAction, bool isNeedAnimation) =>
        AddGuideStep(new(message, position, new(radius), action)
        {
            IsRound = true,
            IsNeedArrow = true,
            IsNeedBackgroundAction = isNeedBackgroundAction,
            IsNeedAnimation = isNeedAnimation,
        });

    /// <summary>A tap anywhere leads on.</summary>
    public void AddFullScreenGuideStep(string message, Action? action) => AddGuideStep(new(message, Node, Vector2.Zero, action) { IsNeedBackgroundAction = true });

    public void StartGuide()
    {
        if (maxStep == 0)
            Log.Error("Steps is null");
        else
            StartGuideByStep(0);
    }

    public void StartGuideByStep(int number)
    {
        // Also catches a guide without steps, where 0 is already past the end.
        if (number >= maxStep)
        {
            Log.Error("GuideByStep Finish");
            return;
        }
        curStep = number;
        var step = guideSteps[number];
        // A MaskSize of zero, as AddFullScreenGuideStep gives, means there is no spot: the mask
        // goes inactive and the background becomes the main button.
        bool spot = step.MaskSize != Vector2.Zero;
        messageText.Text = step.Message;
        arrowImage.Active = step.IsNeedArrow;
        darkness.RoundHole = step.IsRound;
        mask.Node.Active = mask.IsMain = spot;
        background.IsMain = !spot;
        mask.Node.Size = step.MaskSize;
        Listen(mask, true);
        Listen(background, step.IsNeedBackgroundAction);
        // Comes after the mask is switched on or off, because Follow reads that to choose between
        // the spot and the middle.
        Follow(step);
        if (step.IsNeedAnimation)
            CloseIn();
    }

    /// <summary>The spot may still be on its way when the step begins.</summary>
    protected override void WhenSteppedLate()
    {
        if (curStep < maxStep)
            Follow(guideSteps[curStep]);
    }

    /// <summary>
    /// The timer in CloseIn may not have run yet when the guide goes, so the touches are freed here
    /// too.
    /// </summary>
    protected override void WhenDestroyed() => UIManager.BlockUI(false);

    private void Follow(TileGameGuideStepData step)
    {
        if (!step.MaskPositionTransform.Exists() || !mask.Node.Active)
        {
            speech.LocalPosition = Vector2.Zero;
            return;
        }
        var spot = step.MaskPositionTransform.LayoutBox.Middle;
        mask.Node.LayoutPosition = spot;
        // The arrow points from where the words are: below a spot in the upper half, above one in the lower.
        float side = spot.Y > 0 ? -1 : 1, reach = step.MaskSize.Y / 2;
        // With the spot at Y 300, a mask 200 high and an arrow 100 high, side is -1 and reach 100:
        // the arrow lies at 300 - 174 = 126 and the words at 300 - 434 = -134.
        arrowImage.LayoutPosition = spot + new Vector2(0, side * (reach + arrowImage.Height / 2 + 24));
        arrowImage.Turn = side > 0 ? 0 : 180;
        speech.LayoutPosition = new(0, spot.Y + side * (reach + (step.IsNeedArrow ? arrowImage.Height + 24 : 0) + SpeechGap));
    }

    private void CloseIn()
    {
        UIManager.BlockUI(true);
        mask.Node.SetScale(ClosingInFrom);
        mask.Node.TweenScale(1, ClosingInSeconds);
        After(ClosingInSeconds, () => UIManager.BlockUI(false));
    }

    private void Listen(Button button, bool on)
    {
        // Cleared first, so that a button used by several steps in a row calls TapStep once per
        // tap.
        button.Click.Clear();
        if (on)
            button.Click.Add(TapStep);
    }

    private void TapStep()
    {
        // Read before the action runs, so the next step is counted from the tapped one even if the
        // action changes curStep.
        int tapped = curStep;
        guideSteps[tapped].OnClickMaskAction?.Invoke();
        // The action may have taken the guide away along with its screen; then there is nothing
        // left to lead on.
        if (Gone)
            return;
        if (tapped + 1 < maxStep)
            StartGuideByStep(tapped + 1);
        else
            Node.Destroy();
    }
}
