/*
 * Shows the bee balance and stages the bees' departure on a board. SlideInOut brings the bar in,
 * LetOut releases the bees through a callback and sends the bar back, and other code moves it
 * through MoveEvent. Two flags steer this: isShowing drops repeated moves, and working blocks
 * hiding until the bees are out. At home the bar keeps the place it had at creation and hides when
 * there are no bees.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Shows the player's bees; on a board it slides in from the side while they work.</summary>
public sealed class BeeCountBar : Component
{
    public const string MoveEvent = "MoveBeeCountBar";

    private const float SlideDistance = 320;

    public Node beeImg = null!;
    public Label countText = null!;

    private Vector2 originalPos;
    private Vector2 origianlPosInHome;
    private Tween? counting;

    /// <summary>From its sliding in until its bees are out, nobody else sends it away: not even the flight of a bee just won.</summary>
    private bool working;

    public bool isShowing { get; private set; }

    public int Total => Player.Bee.Value;

    private static bool AtHome => MainSceneDirector.Instance?.IsInHome() ?? false;

    /// <summary>Slides in, lets the bees out, and slides back; the first time ever a guide explains them before.</summary>
    public void SlideInOut(int count, int extraCount, Action? appearCallback, Action? disappearCallback)
    {
        Node.Active = true;
        countText.Text = Total.ToString();
        working = true;
        MoveBar(true);
        // The guide needs a bee to explain, so an empty balance skips it without using up its one
        // showing.
        if (Total < 1 || Player.GuideBeeUse.Value)
        {
            Slide();
            return;
        }
        Player.GuideBeeUse.Value = true;
        var guide = new GuideParam(new UILayerTarget(Node), null, Slide, null);
        UIManager.OpenUIAsync("BeeInGameGui.prefab", OpenType.Stack, null, null, null, guide);

        void Slide()
        {
            // The guide may close after the bar has gone, and then no routine may start.
            if (Live)
                StartRoutine(LetOut(count, extraCount, appearCallback, disappearCallback));
        }
    }

    public void MoveBar(bool show)
    {
        if (show == isShowing || (working && !show))
            return;
        isShowing = show;
        Node.KillTweens();
        Node.TweenLocal(originalPos - new Vector2(show ? SlideDistance : 0, 0), 0.5f);
        if (!AtHome)
            Node.TweenAlpha(show ? 1 : 0, 0.3f);
    }

    public void PlayCountAni(int startCount, int endCount)
    {
        countText.Text = startCount.ToString();
        // Two counts running at once would both write to the label.
        counting?.Kill();
        counting = Tween.Count(countText.Node, startCount, endCount, 0.5f, count => countText.Text = count.ToString());
    }

    public void RefreshBee(InventoryType type, int number)
    {
        if (type != InventoryType.Bee)
            return;
        Node.Active = true;
        // The balance must already include the new bees: with 2 won and 5 now owned, the label
        // counts from 3 to 5.
        PlayCountAni(Total - number, Total);
    }

    public void RefreshBeeCountInfo()
    {
        if (AtHome)
        {
            Node.LocalPosition = origianlPosInHome;
            Node.Active = Total > 0;
        }
        countText.Text = Total.ToString();
    }

    public void ResetToOriginalPosition()
    {
        Node.KillTweens();
        Node.LocalPosition = originalPos;
        // Were isShowing left true, the next MoveBar(true) would be ignored and the bar would stay
        // out of place.
        isShowing = working = false;
    }

    protected override void WhenCreated()
    {
        // Bound until destruction, not just while enabled, because RefreshBee has to wake a bar
        // that was hidden at zero bees.
        EventDispatcher.AddEventListener<InventoryType, int>("RefreshItems", RefreshBee);
        origianlPosInHome = Node.LocalPosition;
    }

    protected override void WhenEnabled()
    {
        countText.Text = Total.ToString();
        // Taken anew at each enabling, so wherever the bar stands at that moment becomes the base
        // of its slides.
        originalPos = Node.LocalPosition;
        EventDispatcher.AddEventListener<bool>(MoveEvent, MoveBar);
    }

    protected override void WhenStarted()
    {
        if (AtHome)
            Node.Active = Total > 0;
    }

    protected override void WhenDisabled() => EventDispatcher.RemoveEventListener<bool>(MoveEvent, MoveBar);

    protected override void WhenDestroyed() => EventDispatcher.RemoveEventListener<InventoryType, int>("RefreshItems", RefreshBee);

    private IEnumerator LetOut(int count, int extraCount, Action? appearCallback, Action? disappearCallback)
    {
        // The bees start from the bar, so it has to have arrived.
        yield return Wait.Seconds(Math.Max(extraCount * 0.6f, 0.4f));
        appearCallback?.Invoke();
        // The balance drops only when the last bee lands, so the label runs ahead to what will be
        // left.
        PlayCountAni(Total, Total - count);
        yield return Wait.Seconds(count * 0.3f + 0.3f);
        // Must come before MoveBar(false), which does nothing while working is set.
        working = false;
        MoveBar(false);
        yield return Wait.Seconds(0.3f);
        disappearCallback?.Invoke();
    }
}
