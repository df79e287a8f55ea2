/*
 * Runs a prize wheel window from its opening to the landing of a spin. OnOpen fills the slots, and
 * RefreshUI picks the button that fits the wheel's current section. The free, video and paid paths
 * all meet in StartRoll, which draws, grants and turns the board; Land, DisplayRewardAni and
 * EndRoll follow in turn, and EndRoll comes back to RefreshUI. From StartRoll to EndRoll isRolling
 * holds off closing, a second spin and refreshes by the timer. When the section calls for the
 * other wheel, this window closes and OnClose opens that one.
 */
using Scripts_Game.Managers;
using Place = Tovel.Game.AdManager.RewardVideoCallPlace;

namespace Tovel.Game;

/// <summary>
/// The prize wheel: the normal one, spun for free or for a video, and the golden one, whose turns are bought and whose prizes are
/// multiplied. The slot is drawn and its prize is in the player's hands before the board moves, so nothing can come between.
/// </summary>
public sealed class TurntableDialog : UIWindowBase
{
    public const string Normal = "TurntableDialog.prefab", Golden = "GoldenTurntableDialog.prefab";

    /// <summary>
    /// Ten slots of 36 degrees fill the circle.
    /// </summary>
    private const float itemAngle = 36, SwitchSeconds = 2;
    private const string VideoSource = "Turntable";

    public bool isGolden;
    public Node turntableBoard = null!, selectGlow = null!, btnClose = null!, rewardPart = null!;
    public TurntableItem[] turntableItems = [];
    public Button rollBtn = null!, adRollBtn = null!, payBtn = null!;
    public Label timeText = null!, betText = null!, betDisplayText = null!, rewardCountText = null!;
    public Picture rewardImg = null!;

    /// <summary>Flicks as the edges of the slots pass it.</summary>
    public Node pointer = null!;

    public Curve aniCurve = Curve.OutCubic;
    public int rotateLaps = 5;
    public float rotateDuration = 5;

    private List<InventoryInfo> rewards = [];
    /// <summary>
    /// Set for the golden wheel alone; it stays null on the normal one.
    /// </summary>
    private IapProductConfig_Data? targetIap;
    /// <summary>
    /// The section as of the last RefreshUI. OnTimeUpdate compares it with the live one to notice a
    /// change, and Grant names the source of the prize by it.
    /// </summary>
    private SectionType _sectionType;
    /// <summary>
    /// buying means that this window has put up the loading screen. The two change flags are set by
    /// SwitchWheel and never cleared, as the window is on its way out.
    /// </summary>
    private bool isRolling, buying, changeToGolden, changeToNormal;

    private static TurntableSystem Wheel => AppEngine.GetSystem<TurntableSystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        timeText.Node.Active = rewardPart.Active = selectGlow.Active = false;
        rollBtn.Node.Active = adRollBtn.Node.Active = payBtn.Node.Active = false;
        if (isGolden)
        {
            betDisplayText.Text = $"x{Wheel.RewardMultiple}!";
            targetIap = DataManager.ShopData.GetIapProduct(Wheel.PayID);
            if (targetIap != null)
                payBtn.Node.Below<Label>()!.Text = $"SPIN FOR JUST {targetIap.GetPrice()}";
            EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, OnPurchaseSucceed);
            EventDispatcher.AddEventListener(GlobalEvents.PurchaseFailed, OnPurchaseFailed);
        }

        rewards = Wheel.GetWheelRewards(isGolden);
        foreach (var (i, item) in turntableItems.Index())
        {
            item.InitPos(i, i * itemAngle);
            // A slot without a reward is still placed but gets no data; StartRoll refuses an index
            // beyond the rewards.
            if (i < rewards.Count)
                item.SetData(rewards[i].type, rewards[i].count, rewards[i].subId);
        }
        Wheel.OnTimeUpdate += OnTimeUpdate;
        RefreshUI();
    }

    /// <summary>Nobody leaves a wheel that turns.</summary>
    public override void Close()
    {
        if (!isRolling)
            base.Close();
    }

    // Who opened the wheel waits until the last of the two has closed.
    public override void OnClose()
    {
        var closed = m_CloseCallback;
        string next = changeToGolden ? Golden : changeToNormal ? Normal : "";
        // Taken away before base.OnClose, because the next window receives it instead.
        if (next != "")
            m_CloseCallback = null;
        base.OnClose();
        if (next != "")
            UIManager.OpenUIAsync(next, OpenType.Stack, closed);
    }

    public void OnClickRoll()
    {
        // The button is dead from the click on; StartRoll revives it if there is no slot,
        // otherwise EndRoll does.
        rewardPart.Active = rollBtn.Interactive = false;
        StartRoll(rollBtn);
    }

    public void OnClickAD()
    {
        rewardPart.Active = false;
        ADAnalyze.ADBtnShow(VideoSource, "click");
        if (AdManager.CanShowRewardVideo(Place.Turntable))
            AdManager.ShowRewardVideo(Place.Turntable, () => StartRoll(adRollBtn));
        else
            UIManager.ShowMessage("NO video, please try later!");
    }

    public void OnClickPay()
    {
        rewardPart.Active = payBtn.Interactive = false;
        // A spin that was paid for but not yet turned is used up before anything new is bought,
        // for example when StartRoll found no slot after the purchase.
        if (DataManager.ShopData.PendingProductList.Find(IsPaidSpin) is { } owed)
        {
            StartRoll(payBtn, owed);
            return;
        }
        buying = true;
        UIManager.ShowLoading();
        AppEngine.SPurchaserManager.BuyProductId(targetIap, RewardLocation.shop);
    }

    protected override void WhenStepped(float seconds)
    {
        // Most of the way from one edge to the next it rests; then the edge pushes it aside.
        float way = turntableBoard.Turn / itemAngle + 0.5f;
        // The pointer rests for the first two thirds of the way, then swings towards -16 degrees
        // and snaps back at the edge. At a turn of 14.4 the way is 0.9, which gives -16 * 0.7 =
        // -11.2; at 18, the edge between slots 0 and 1, it is back at 0.
        pointer.Turn = isRolling ? -16 * Math.Max(0, (way - MathF.Floor(way)) * 3 - 2) : 0;
    }

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, OnPurchaseSucceed);
        EventDispatcher.RemoveEventListener(GlobalEvents.PurchaseFailed, OnPurchaseFailed);
        Wheel.OnTimeUpdate -= OnTimeUpdate;
        StopBuying();
        // EndRoll has not run yet, so the OnRollStart of StartRoll gets its counterpart here.
        if (isRolling)
            Wheel.OnRollEnd();
    }

    private bool IsPaidSpin(IapProductConfig_Data product) =>
        product.ProductID == targetIap?.ProductID && product.State == PurchaseItemState.GetReward;

    private void OnPurchaseSucceed(IapProductConfig_Data product)
    {
        // Purchases of other products raise the same event.
        if (product.ProductID != targetIap?.ProductID)
            return;
        StopBuying();
        StartRoll(payBtn, product);
    }

    private void OnPurchaseFailed()
    {
        StopBuying();
        // The event doesn't say which purchase failed, so a spin in progress must keep the button
        // dead.
        payBtn.Interactive = !isRolling;
    }

    private void StopBuying()
    {
        // Success, failure and destruction all come through here, so the flag keeps a loading
        // screen from being closed twice, or one that this window didn't open.
        if (buying)
            UIManager.CloseLoading();
        buying = false;
    }

    private void RefreshUI()
    {
        Wheel.CheckState();
        _sectionType = Wheel.CurSection;
        // The golden window belongs to the pay section and the normal one to all others; any
        // mismatch means a switch.
        if (isGolden != (_sectionType == SectionType.pay))
        {
            SwitchWheel();
            return;
        }
        payBtn.Node.Active = isGolden;
        adRollBtn.Node.Active = _sectionType == SectionType.ad_free;
        rollBtn.Node.Active = _sectionType is SectionType.free or SectionType.limit;
        // In the limit section the button is visible but can't be pressed.
        rollBtn.Interactive = _sectionType == SectionType.free;
        if (adRollBtn.Node.Active)
            ADAnalyze.ADBtnShow(VideoSource, "success");
    }

    private void SwitchWheel()
    {
        (changeToGolden, changeToNormal) = (!isGolden, isGolden);
        rollBtn.Interactive = adRollBtn.Interactive = payBtn.Interactive = false;
        UIManager.PreloadUI(isGolden ? Normal : Golden);
        // The golden wheel leaves without delay, the normal one after two seconds. Meanwhile the
        // change flags keep OnTimeUpdate from refreshing again and planning a second close.
        Tween.Call(Node, isGolden ? 0 : SwitchSeconds, CloseFromAnyPhase);
    }

    private void OnTimeUpdate(int sec)
    {
        timeText.Node.Active = sec > 0 && !Player.IsRemoveAd.Value && Wheel.CanStartCountDiwnTime();
        // 3725 seconds become 1, 2 and 5, shown as 01H:02M:05S; 125 seconds have no hours and show
        // as 02M:05S.
        var (hours, minutes, seconds) = (sec / 3600, sec / 60 % 60, sec % 60);
        timeText.Text = "Next Free Spin: " + (hours < 1 ? $"{minutes:D2}M:{seconds:D2}S" : $"{hours:D2}H:{minutes:D2}M:{seconds:D2}S");

        // The next turn has begun while the window stood open.
        if (Wheel.CurSection != _sectionType && !isRolling && !buying && !changeToGolden && !changeToNormal)
            RefreshUI();
    }

    /// <summary>A spin for which there is no slot gives its button back; one that was paid stays owed.</summary>
    private void StartRoll(Button pressed, IapProductConfig_Data? product = null)
    {
        // The video button isn't disabled on click, so a second start can arrive while the board
        // turns.
        if (isRolling)
            return;
        int index = Wheel.RollIndex();
        if (index < 0 || index >= rewards.Count)
        {
            UIManager.ShowMessage("Can`t Roll Now!");
            pressed.Interactive = true;
            return;
        }

        isRolling = true;
        selectGlow.Active = btnClose.Active = rollBtn.Node.Active = adRollBtn.Node.Active = payBtn.Node.Active = false;
        PlaySound("转盘转动音.wav");
        Wheel.OnRollStart();
        Grant(rewards[index], product);

        // The target counts from zero, so the old laps must go. After slot 3 the board stands at
        // 1908, which becomes 108; slot 2 at 1872 is then almost five laps ahead. From 1908 it
        // would turn back by 36.
        turntableBoard.Turn %= 360;
        turntableBoard.TweenTurn(rotateLaps * 360 + index * itemAngle, rotateDuration).Ease(aniCurve).Then(() => Land(index, pressed));
    }

    private void Grant(InventoryInfo prize, IapProductConfig_Data? product)
    {
        var source = isGolden ? RewardLocation.GoldenWheel : _sectionType == SectionType.free ? RewardLocation.LuckyWheel : RewardLocation.ADWheel;
        // A prize of 50 with a multiple of 3 gives 150 on the golden wheel and 50 on the normal
        // one.
        int count = isGolden ? prize.count * Wheel.RewardMultiple : prize.count;
        // The counters hear of it when it lands on them.
        DataManager.Inventory.RewardInventory("", prize.type, prize.subId, count, source, InventoryTrigger.none);
        // The purchase stays pending until its prize has been granted.
        if (product != null)
            DataManager.ShopData.RemovePendingProduct(product.ProductID);
        GameAnalyze.LogLuckWheel(_sectionType, CommonRewardItem.GetTittle((int)prize.type), prize.count * Wheel.RewardMultiple);
    }

    private void Land(int index, Button pressed)
    {
        selectGlow.Turn = -turntableBoard.Turn;
        selectGlow.Active = true;
        PlaySound("中奖选中音.wav");
        Tween.Call(Node, 0.5f, () => DisplayRewardAni(index, rewards[index], () => EndRoll(pressed)));
    }

    private void DisplayRewardAni(int index, InventoryInfo prize, Action callback)
    {
        rewardPart.Active = true;
        rewardImg.Art = turntableItems[index].iconImg.Art;
        rewardCountText.Text = $"x{prize.count}";
        betText.Node.Active = isGolden;
        PlaySound("中奖庆祝音.wav");
        Node.AllBelow<Figure>().ForEach(pet => pet.Play("cheer"));
        if (!isGolden)
        {
            // The prize was granted in StartRoll, so this flight is for show; the callback is
            // EndRoll, which frees the window.
            Tween.Call(Node, 1, () =>
            {
                FlyIn(prize.type, prize.count);
                callback();
            });
            return;
        }

        int all = prize.count * Wheel.RewardMultiple;
        betText.Text = $"x{Wheel.RewardMultiple}";
        // With 50 and a multiple of 3 the label rests at x50 for 1.5 seconds, climbs to x150
        // within one, and the prize flies; EndRoll follows a second later.
        new Sequence(Node)
            .Pause(1.5f)
            .Append(Tween.Count(Node, prize.count, all, 1, count => rewardCountText.Text = $"x{count}"))
            .Call(() => FlyIn(prize.type, all))
            .Pause(1)
            .Call(callback);
    }

    private void FlyIn(InventoryType type, int count)
    {
        // Without a FlyRewardView nothing flies, and the spin still ends as usual.
        if (type == InventoryType.Coin)
            FlyRewardView.instance?.FlyManyCoinTogether(count, turntableBoard.WorldPosition, null, null);
        else
            FlyRewardView.instance?.FlyItems(type, count, rewardImg.Art, Vector2.Zero, () => PlaySound("flyKey.wav"), 2, RewardLocation.unknown);
    }

    private void EndRoll(Button pressed)
    {
        // Cleared before RefreshUI, which may start a switch, and Close refuses while the wheel
        // rolls.
        isRolling = false;
        btnClose.Active = true;
        Wheel.OnRollEnd();
        // Must come before RefreshUI, which disables the roll button again if no free spin is
        // left.
        pressed.Interactive = true;
        RefreshUI();
    }
}
