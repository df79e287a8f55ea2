/*
 * Carries a hint button from press to payment, leaving the effect itself to subclasses. Init binds
 * it to the skill manager and a config row; until then configData is null and presses are ignored.
 * An accepted press makes it the manager's current hint through OnHintStart, and from there it is
 * either cancelled or passed to UseHint. UseHint calls OnHintWork, then OnUseHint, then takes the
 * payment, while the subclass reports the end of its effect through OnHintWorkEnd, which frees the
 * bar. The cached count and unlock mark follow the synced fields through their update events.
 */
using Framework;
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>A hint button: shows its stock or price, takes the press, pays, and frames the hint's work.</summary>
public abstract class BaseHint : Component, IPressed, ITapped, IHovered
{
    protected const string Notice = "HintNotice.prefab";

    public Node normalContent = null!;
    public Node lockContent = null!;
    public Picture iconImage = null!;
    public RedDotText countText = null!;
    public Label priceText = null!;

    /// <summary>Holds the price with its coin.</summary>
    public Node priceTag = null!;

    public Label? lockText;
    public Node freeTag = null!;
    public Node lightFlag = null!;

    protected BaseSkillManager skillManager = null!;
    /// <summary>
    /// Stays set after a release over the button, so that the click which follows can still see
    /// that its press was accepted.
    /// </summary>
    protected bool isPointerDown;
    protected bool canPointDown = true;
    private PropertyAB_Data? configData;
    private Node? discountTimeFlag;
    /// <summary>
    /// This and count are copies refreshed by OnDataGot. The labels show count, while CanAfford and
    /// UseHint read the live Stock.
    /// </summary>
    private bool unlocked;
    private int count;
    private int freeCount;
    private bool hintEnable = true;
    /// <summary>
    /// Set even when the press is then refused. It tells OnLostFocus that a release is still due,
    /// and CancelUnlessClicked that a newer press has begun.
    /// </summary>
    private bool isDuringPointerEvent;
    private bool inDiscount;
    private int discountPrice;
    private Tween? counting;

    public abstract HintEnum Kind { get; }

    /// <summary>Uses that the board has given for nothing.</summary>
    public int FreeCount
    {
        get => freeCount;
        set
        {
            freeCount = value;
            UpdateCountText();
        }
    }

    public int UnlockLevel => configData?.StartLevel ?? int.MaxValue;
    /// <summary>
    /// Either source is enough: with a StartLevel of 12, a player at level 15 has the hint open
    /// even before the mark is set.
    /// </summary>
    public bool IsUnlocked => unlocked || Player.ClassicLevel.Value >= UnlockLevel;
    public int Coast => inDiscount ? discountPrice : configData?.Coast ?? 0;

    /// <summary>Paid for, and its effect is running.</summary>
    public bool IsWorking { get; private set; }

    protected BaseGameManager GameManager => skillManager.GameManager;
    protected BaseCellManager CellManager => skillManager.CellManager;
    protected bool CanAfford => freeCount > 0 || Stock.Value > 0 || Player.Coin.Value >= Coast;

    /// <summary>Pressed or being aimed, but not paid for yet.</summary>
    protected bool IsPending => configData != null && skillManager.IsUsingHint(this) && !IsWorking;

    /// <summary>
    /// Relies on both enums numbering the four hints in step: Hint3 lies 2 above Hint1 in each.
    /// </summary>
    private InventoryType Item => InventoryType.Hint1 + (Kind - HintEnum.Hint1);
    /// <summary>
    /// Hint3 gives index 2. A Kind outside the four, such as SeeWrong (100), would index past the
    /// end and throw, so a class with such a Kind must override this and UnlockMark.
    /// </summary>
    protected virtual IntSyncField Stock => new[] { Player.Hint1, Player.Hint2, Player.Hint3, Player.Hint4 }[Kind - HintEnum.Hint1];
    protected virtual BoolSyncField UnlockMark => new[] { Player.Hint1Unlock, Player.Hint2Unlock, Player.Hint3Unlock, Player.Hint4Unlock }[Kind - HintEnum.Hint1];
    private static HintDiscountSystem? Discount => AppEngine.GetSystem<HintDiscountSystem>();

    public abstract string GetHintTitle();

    public virtual string GetReportName() => Kind.ToString();

    protected abstract string GetHintWord();

    protected virtual string GetHintCellIndex() => "";

    /// <summary>Starts the effect, which ends by calling <see cref="OnHintWorkEnd"/>.</summary>
    protected abstract void OnUseHint();

    /// <summary>
    /// Gives up a pending hint unpaid. It has to lead to OnHintEnd, or the manager keeps this hint
    /// as current and refuses presses on the others.
    /// </summary>
    protected abstract void OnCancelHint();

    protected virtual void ReduceHintCount() => Stock.Value--;

    public virtual void Init(BaseSkillManager skillManager, PropertyAB_Data config)
    {
        this.skillManager = skillManager;
        configData = config;
        discountTimeFlag = Node.Find("Hint/AniPack/Img_Bg/Icon/TimeClockAnimation");
        lockText?.Text = $"Level {config.StartLevel}";
        freeCount = 0;
        // The offer counts only while it is running and when it names this hint's number.
        if (Discount is { isInDuration: true } offer && offer.Hint == (int)Kind)
        {
            inDiscount = true;
            discountPrice = offer.HintPrice;
            offer.OnTimeUpdate += OnHintDiscountUpdate;
        }
        UIManager.PreloadUI(Notice);
        // On a first Init the cached unlock is still false, so the level decides here. The mark is
        // written before OnDataGot reads it back.
        if (IsUnlocked)
            UnlockMark.Value = true;
        // The events report later changes only, so the first state is shown by hand.
        OnDataGot(Stock.Value, UnlockMark.Value);
        Stock.DataUpdateEvent += OnHintChanged;
        UnlockMark.DataUpdateEvent += OnHintChanged;
    }

    public virtual void Release()
    {
        // Removing a handler that was never added does nothing, so this may run twice.
        Stock.DataUpdateEvent -= OnHintChanged;
        UnlockMark.DataUpdateEvent -= OnHintChanged;
    }

    /// <summary>
    /// Blocks new presses only; a hint that is already pending or working carries on.
    /// </summary>
    public virtual void SetHintEnable(bool enable) => hintEnable = enable;

    /// <summary>Fades while another hint is in use.</summary>
    public void StandBack(bool back)
    {
        Node.TakesTouches = !back;
        Node.KillTweens();
        Node.TweenAlpha(back ? 0.4f : 1, 0.2f);
    }

    /// <summary>Shows the stock from before a reward that is still flying.</summary>
    public virtual void RecoverItems(InventoryType type, int number)
    {
        if (type == Item)
            ShowCount(count - number);
    }

    public virtual void RefreshItems(InventoryType type, int number)
    {
        if (type != Item)
            return;
        // An earlier count still running would go on writing to the same label. With 5 owned after
        // a reward of 2, the new one runs from 3 to 5.
        counting?.Kill();
        counting = Tween.Count(countText.Node, count - number, count, 1, ShowCount);
    }

    public virtual void UpdateCountText()
    {
        // Stops a running count from overwriting the label. Exactly one of the three tags below
        // ends up visible: free uses win over owned hints, and the price shows when there are
        // neither.
        counting?.Kill();
        freeTag.Active = freeCount > 0;
        countText.Node.Active = freeCount <= 0 && count > 0;
        priceTag.Active = freeCount <= 0 && count <= 0;
        ShowCount(count);
        priceText.Text = Coast.ToString();
        priceText.Colour = inDiscount ? Colour.Parse("#00FF00") : Colour.White;
        discountTimeFlag?.Active = inDiscount;
    }

    public void UpdateLockState()
    {
        normalContent.Active = IsUnlocked;
        lockContent.Active = !IsUnlocked;
    }

    public void OnHintDiscountUpdate(int sec)
    {
        // Nothing changes until the remaining time reaches zero. Then Coast falls back to the
        // config price, and UpdateCountText shows it in white.
        if (sec > 0)
            return;
        Discount?.OnTimeUpdate -= OnHintDiscountUpdate;
        inDiscount = false;
        UpdateCountText();
    }

    public void CancelHint() => OnCancelHint();

    /// <summary>A whole tap, made by a digit of the real keyboard.</summary>
    public virtual void PressByKey()
    {
        // The three steps run in one go, in pointer order. The release starts CancelUnlessClicked,
        // which waits a frame, and by then the click has cleared isPointerDown.
        OnPointerDown();
        OnPointerUp(overButton: true);
        OnPointerClick();
    }

    void IPressed.Pressed(Pointer pointer) => OnPointerDown();

    void IPressed.Released(Pointer pointer) => OnPointerUp(Node.LayoutBox.Contains(pointer.Position));

    void ITapped.Tapped(Pointer pointer) => OnPointerClick();

    void IHovered.Hovered(bool over) => Node.Get<Animator>()?.Play(over ? "hover" : "rest");

    protected virtual void OnPointerDown()
    {
        isPointerDown = false;
        if (!canPointDown || configData == null)
            return;
        isDuringPointerEvent = true;
        var machine = GameManager.StateMachine;
        // IsDuringUse keeps a second hint from starting while another is aimed or working.
        if (!IsUnlocked || !hintEnable || skillManager.IsDuringUse || !(machine.IsInPlayingState || machine.IsInGuideState))
            return;
        if (!CanAfford)
        {
            // Further presses are ignored for three seconds, so quick tapping doesn't call
            // MoneyNotEnough again and again.
            canPointDown = false;
            After(3, () => canPointDown = true);
            DataManager.businessGiftData.MoneyNotEnough();
            return;
        }
        isPointerDown = true;
        OnHintSelected(true);
        OnHintStart();
        // The event goes out last, when the hint is already the manager's current one.
        machine.TriggerEvent(BaseFSMManager.Event_GuideClose_Hint);
    }

    protected virtual void OnPointerUp(bool overButton)
    {
        isDuringPointerEvent = false;
        if (!isPointerDown)
            return;
        OnHintSelected(false);
        // Over the button a click may still follow, so the decision waits a frame. Elsewhere no
        // tap can come of it, and the press is cancelled at once.
        if (overButton)
            StartRoutine(CancelUnlessClicked());
        else
            CancelPress();
    }

    protected virtual void OnPointerClick()
    {
        if (configData != null && !IsUnlocked)
        {
            PlaySound("clicklockhint.wav");
            Node.Get<Animator>()?.Play("locked");
            // The level makes a second argument, by which HintCommNotice tells a locked hint from
            // one being aimed.
            UIManager.OpenUIAsync(Notice, OpenType.Replace, null, null, null, this, UnlockLevel);
        }
        else if (isPointerDown && IsPending)
        {
            // Cleared first, so that the waiting CancelUnlessClicked leaves the hint alone.
            isPointerDown = false;
            OnClick();
        }
    }

    /// <summary>
    /// Called for a completed tap on a pending hint. Doing nothing here leaves the hint pending, so
    /// a subclass has to use it, cancel it or wait for a target.
    /// </summary>
    protected virtual void OnClick()
    {
    }

    /// <summary>A pressed button stays above whatever its press puts over the board, so that the release still finds it.</summary>
    protected virtual void OnHintSelected(bool sel)
    {
        normalContent.Order = sel ? new DrawOrder(DrawLayer.UI, (int)UiLayerOrder.Guide) : null;
        Node.Get<Animator>()?.Play(sel ? "press" : "rest");
    }

    protected virtual void OnLostFocus()
    {
        // The release may never arrive once the app has lost focus, so it is made up here as one
        // away from the button, which cancels a pending press.
        if (isDuringPointerEvent)
            OnPointerUp(overButton: false);
    }

    protected virtual void OnHintStart()
    {
        lightFlag.Active = true;
        skillManager.OnHintStart(this);
    }

    protected virtual void OnHintWork()
    {
        // Ends IsPending, so a late CancelPress can't cancel a hint that is being paid for. The
        // animation started here is closed by OnHintWorkEnd.
        IsWorking = true;
        GameManager.GameAnimationStart();
        skillManager.OnHintUse(this);
        // The four arguments are counts by hint number: Hint2 passes 0, 1, 0, 0.
        CellManager.HintUse(OneFor(HintEnum.Hint1), OneFor(HintEnum.Hint2), OneFor(HintEnum.Hint3), OneFor(HintEnum.Hint4));
    }

    protected virtual void OnHintWorkEnd()
    {
        // Only a hint that went through OnHintWork may end here; a cancelled one goes straight to
        // OnHintEnd, since it started no game animation.
        GameManager.GameAnimationEnd();
        OnHintEnd();
    }

    protected virtual void OnHintEnd()
    {
        IsWorking = false;
        normalContent.Order = null;
        lightFlag.Active = false;
        skillManager.OnHintEnd(this);
    }

    protected virtual void OnDataGot(int hintCount, bool hintIsUnlocked)
    {
        count = hintCount;
        unlocked = hintIsUnlocked;
        UpdateCountText();
        UpdateLockState();
    }

    protected virtual void OnDataChanged(bool result, int hintCount, bool hintIsUnlocked)
    {
        // An update can still arrive for a button that is gone, whose labels must not be touched.
        if (result && !Gone)
            OnDataGot(hintCount, hintIsUnlocked);
    }

    /// <summary>Starts the effect and pays for it: with a free use, else an owned hint, else coins.</summary>
    public bool UseHint(HintEnum hintEnum)
    {
        // Asked again because stock or coins may have changed since the press. The hint is already
        // current by now, so a refusal must also cancel it.
        if (!CanAfford)
        {
            OnCancelHint();
            DataManager.businessGiftData.MoneyNotEnough();
            return false;
        }
        AOEReport.UseHint((int)hintEnum);
        AOEReport.FirstHint();
        // The means of payment is settled before the effect runs. A free use gives 0 hints and 0
        // coins, a stock of 3 gives 1 hint and 0 coins, and an empty stock at a price of 50 gives
        // 0 hints and 50 coins.
        bool free = freeCount > 0;
        int hints = !free && Stock.Value > 0 ? 1 : 0;
        bool bought = !free && hints == 0;
        int coins = bought ? Coast : 0;
        BQItemConsum.data.SetGameConsumeData(CellManager);
        BQReport.ItemConsume(() =>
        {
            // Read before OnUseHint, because the aimed hints clear their target there and would
            // then report an empty word.
            string word = GetHintWord();
            string cellIndex = GetHintCellIndex();
            // Must precede OnUseHint, which can call OnHintWorkEnd at once when there is no
            // target.
            OnHintWork();
            OnUseHint();
            // OnUseHint returns once the effect has started, so the price is taken while the
            // animation may still be running.
            if (free)
                FreeCount--;
            else if (bought)
                DataManager.Inventory.ConsumeInventory(InventoryType.Coin, coins, ConsumeLocation.unknown, InventoryTrigger.playAni, true);
            else
                ReduceHintCount();
            // The letters that the hint has promised are stored together with its price.
            CellManager.SaveProgress();
            Store.Flush();
            if (!free)
                ReportMgr.TrackEarlyStageConsume((EItemType)Item, 1);
            ReportUseHint(coins, hints, bought, word, cellIndex);
        }, bought ? $"hint{(int)hintEnum}" : "");
        if (!free)
            AppEngine.SyncManager.DoSync();
        return true;
    }

    protected override void WhenStarted()
    {
        EventDispatcher.AddEventListener<InventoryType, int>("RecoverItems", RecoverItems);
        EventDispatcher.AddEventListener<InventoryType, int>("RefreshItems", RefreshItems);
    }

    protected override void WhenAppFocused(bool focused)
    {
        if (!focused)
            OnLostFocus();
    }

    protected override void WhenDestroyed()
    {
        // The dispatcher and the discount system outlive this button, so each listener has to be
        // taken off by the same name and method.
        Release();
        Discount?.OnTimeUpdate -= OnHintDiscountUpdate;
        EventDispatcher.RemoveEventListener<InventoryType, int>("RecoverItems", RecoverItems);
        EventDispatcher.RemoveEventListener<InventoryType, int>("RefreshItems", RefreshItems);
    }

    private void CancelPress()
    {
        isPointerDown = false;
        // A hint that is already working, or no longer current, is left alone.
        if (IsPending)
            OnCancelHint();
    }

    /// <summary>A press can end over the button and still be no tap; its masks must not stay up.</summary>
    private IEnumerator CancelUnlessClicked()
    {
        // Gives the click one frame to arrive. If a new press has begun meanwhile, its own release
        // decides.
        yield return null;
        if (isPointerDown && !isDuringPointerEvent)
            CancelPress();
    }

    private void OnHintChanged() => OnDataChanged(true, Stock.Value, UnlockMark.Value);

    /// <summary>
    /// Taking a flying reward off can go below zero: 1 owned less 2 flying is -1, shown as 0.
    /// </summary>
    private void ShowCount(int shown) => countText.SetText(Math.Max(shown, 0).ToString());

    private int OneFor(HintEnum kind) => kind == Kind ? 1 : 0;

    private void ReportUseHint(int coins, int hints, bool bought, string word, string cellIndex)
    {
        Log.Guard(() => OperationPoint.PropertyConsume(coins, hints * OneFor(HintEnum.Hint1), hints * OneFor(HintEnum.Hint2),
            hints * OneFor(HintEnum.Hint3), hints * OneFor(HintEnum.Hint4)));
        // The cast keeps the fraction: 3 of 12 words gives 0.25.
        float progress = (float)CellManager.CompletedWordsCount / CellManager.Words.Count;
        // A free use is reported as "hint" with 0 coins and 0 hints.
        GameManager.GameTempData.LogItemConsume(GameManager.GetLevelSeq(), $"{progress}", $"{CellManager.WrongTimes}",
            bought ? "coin" : "hint", GetReportName(), coins, hints, word, cellIndex);
    }
}
