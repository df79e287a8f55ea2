/*
 * Plays a short side bar that grants event coins and shows them arriving. Show creates it from its
 * prefab only while the event is open, and PlayAnimation grants the coins before starting the Play
 * routine, so the grant doesn't depend on the animation finishing. Play slides the bar in, flies
 * the icon, slides out and destroys the node.
 */
using Framework;
using Tovel.Game;

namespace TaskSystem;

/// <summary>Slides into a win window, adds the event coin that the win has brought, and leaves again.</summary>
public sealed class SummerCoinSideBar : Component
{
    private const float FirstWait = 1, SlideWidth = 360, StartScale = 1.4f;

    public Node? Item, TargetPos;
    public Label ItemCountText = null!;
    public float sideBarAnimDuration = 0.5f, itemFlyDuration = 1, delayBetweenAnimations = 0.2f;
    public Node targetRect = null!;

    private Vector2 originLocalPosition;

    public static void Show(Node parent, int num)
    {
        if (SummerTaskManager.Instance.IsOpen())
            ResourceManager.InstantiateWaitForCompletion("SummerCoinSideBar.prefab", parent).Get<SummerCoinSideBar>()!.PlayAnimation(num);
    }

    public void PlayAnimation(int num)
    {
        // Written before the grant, so the text keeps the earlier count until the icon lands.
        ShowCount();
        ItemMgr.AddItem(MarketingActivityControl.CurrentInventoryType, num, RewardLocation.Activity);
        StopRoutines();
        StartRoutine(Play());
    }

    private void ShowCount() => ItemCountText.Text = $"{SummerTaskManager.GetSummerCoin():N0}";

    private IEnumerator Play()
    {
        // Remembered because both slides are measured from it: in to 360 less, and back out.
        originLocalPosition = targetRect.Offset;
        Item?.Active = false;
        Node.Alpha = 0;
        yield return Wait.Seconds(FirstWait);

        targetRect.TweenOffset(originLocalPosition - new Vector2(SlideWidth, 0), sideBarAnimDuration).Ease(Curve.OutBack);
        Node.TweenAlpha(1, sideBarAnimDuration);
        yield return Wait.Seconds(sideBarAnimDuration + delayBetweenAnimations);

        if (Item != null && TargetPos != null)
        {
            Item.Active = true;
            Item.SetScale(StartScale);
            Item.TweenWorld(TargetPos.WorldPosition, itemFlyDuration).Ease(Curve.InOutQuad).Then(() =>
            {
                ShowCount();
                Item.Active = false;
            });
        }
        else
        {
            ShowCount();
        }
        // The flight runs alongside this routine, so its time is waited out here before the bar
        // leaves.
        yield return Wait.Seconds(itemFlyDuration + delayBetweenAnimations);

        Node.TweenAlpha(0, sideBarAnimDuration);
        targetRect.TweenOffset(originLocalPosition, sideBarAnimDuration).Ease(Curve.InBack).Then(Node.Destroy);
    }
}
