/*
 * Shows the gifts of the limited offer and follows the clock of BusinessSystem. OnOpen deals the
 * gifts to the cards and adds three listeners, which OnUiDestroy removes. The window leaves when
 * the time reaches zero, a gift has no product, the reward dialog's button is clicked or one of
 * its gifts is bought.
 */
namespace Tovel.Game;

/// <summary>The limited offer in a window of its own, which closes when its time is up.</summary>
public sealed class ShopLimitDialog : UIWindowBase
{
    public Label limitTime = null!;
    public ShopLimitItem[] ShopLimitItems = [];

    private static BusinessSystem Business => AppEngine.GetSystem<BusinessSystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        limitTime.Text = "";
        // Pairs go by position up to the end of the shorter list: three cards and two gifts leave
        // the third card untouched.
        foreach (var (card, gift) in ShopLimitItems.Zip(DataManager.businessGiftData.shopItem))
            card.SetGiftItem(gift, CloseFromAnyPhase);
        Business.timeLoop += ShowTime;
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Purchased);
        EventDispatcher.AddEventListener(GlobalEvents.RewardDialogClamBtnClick, CloseFromAnyPhase);
        Business.LoopTime();
    }

    public override void OnClose()
    {
        base.OnClose();
        Arg<Action>(0)?.Invoke();
    }

    public override void OnUiDestroy()
    {
        Business.timeLoop -= ShowTime;
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Purchased);
        EventDispatcher.RemoveEventListener(GlobalEvents.RewardDialogClamBtnClick, CloseFromAnyPhase);
    }

    /// <summary>On the home screen it shrinks into its entrance, where the player finds it again.</summary>
    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs) =>
        Stage.Find("LimitedGift") is { Shown: true } entrance ? ShrinkInto(entrance) : base.ExitAnim(l_callBack, objs);

    private IEnumerator ShrinkInto(Node entrance)
    {
        anim?.Stop();
        var card = Node.At("Content");
        Node.At("Veil").TweenAlpha(0, 0.3f);
        card.TweenScale(0.1f, 0.3f).Ease(Curve.Linear);
        // Waits for the longest tween: fade and scale take 0.3 seconds, the move 0.5. ExitSuccess
        // must follow here, as base.ExitAnim does not run on this path.
        yield return card.TweenLayout(entrance.LayoutPosition, 0.5f);
        ExitSuccess();
    }

    private void ShowTime(string left, int seconds)
    {
        limitTime.Text = left;
        if (left == ShopSystem.remainZero)
            CloseFromAnyPhase();
    }

    private void Purchased(IapProductConfig_Data row)
    {
        // A row already rewarded by another listener, or one that no card here sells, leaves the
        // window open.
        if (row.hasReward || ShopLimitItems.FirstOrDefault(card => card.targetIap?.ProductID == row.ProductID) is not { } bought)
            return;
        HomeTabs.PopupOpened();
        Close();
        bought.PlayerPurchSuccessful(row);
    }
}
