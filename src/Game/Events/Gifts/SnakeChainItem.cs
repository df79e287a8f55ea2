/*
 * Runs one link of a gift chain, from filling its card to granting its goods. SetData fills the
 * card and leaves it locked, so SetEnable(true) has to come after it. A tap on an enabled card
 * leads to TakeFree, which grants at once, or to Buy, which starts a purchase and leaves the rest
 * to Bought or Failed, called by global events. A claim and a successful purchase both end in the
 * panel's MoveQueueObjects.
 */
using Framework;

namespace Tovel.Game;

/// <summary>A link of an event's chain of gifts.</summary>
public sealed class SnakeChainItem : Component
{
    private const float RiseSeconds = 1.5f, RiseHeight = 100, FewScale = 1.2f;

    public SnakeChainItemReward[] RewardList = [];
    public Node RewardRoot = null!, YellowBg = null!, RedBg = null!, LockObj = null!;
    public Label ItemCost = null!;
    public Panel price = null!;
    public Animator animator = null!;

    private ThreeYearChainGiftConfig _data = new();
    private IapProductConfig_Data? m_iap;
    /// <summary>
    /// isRewardPlaying blocks a second claim until SetData fills the card anew; listening mirrors
    /// whether the two purchase handlers are registered.
    /// </summary>
    private bool _isEnable, isRewardPlaying, listening;

    public SnakeChainGiftPanel Controller { get; private set; } = null!;

    /// <summary>All that the link gives.</summary>
    public List<InventoryInfo> Rewards { get; private set; } = [];

    /// <summary>
    /// Reads Controller, so it can be used only after SetData.
    /// </summary>
    private RewardLocation _source => SnakeChainGiftPanel.GetRewardLocation(Controller.ChainGiftType);

    public void SetData(ThreeYearChainGiftConfig link, int tier, SnakeChainGiftPanel window)
    {
        // Listening stops before the data changes, so a purchase begun for the former link can't
        // be answered with the goods of the new one.
        Listen(false);
        (_data, Controller, isRewardPlaying) = (link, window, false);
        m_iap = SnakeChainGiftPanel.ProductOf(link, tier);
        animator.Play("idle");
        SetEnable(false);

        bool free = SnakeChainGiftPanel.IsFree(link);
        if (!free && m_iap == null)
            Log.Error($"The gift chain's link {link.ID} sells a product that there isn't: {link.PriceSectionReward[tier]}.");
        ItemCost.Text = free ? "Free" : m_iap?.GetPrice() ?? "";
        Rewards = free
            ? SnakeChainGiftPanel.GetPackRewardConfig(window.ChainGiftType, link.PriceSectionReward[tier])?.Items() ?? []
            : m_iap?.Goods() ?? [];
        // The goods take the first slots, and the chest has to follow, because ShowChest uses the
        // count of Rewards as the index of its slot and then adds to that list.
        GiftSlot.Fill(RewardList, Rewards, "x{0}");
        if (m_iap is { TreasureChestID: > 0 })
            ShowChest(m_iap.TreasureChestID);

        // Counted after the chest has taken its slot, so that it is included. Fit has sizes for
        // one to four items; a single one is also enlarged through the root, by 1.2.
        var shown = RewardList.Where(slot => slot.Node.Active).ToList();
        shown.ForEach(slot => slot.Fit(shown.Count));
        RewardRoot.SetScale(shown.Count < 2 ? FewScale : 1);
    }

    /// <summary>Only the first link can be taken.</summary>
    public void SetEnable(bool on)
    {
        _isEnable = YellowBg.Active = on;
        RedBg.Active = LockObj.Active = !on;
        price.Hue = on ? "leaf" : "silver";
        if (!on)
            return;
        Node.ToFront();
        animator.Play("front");
    }

    public void OnClick()
    {
        if (!_isEnable)
        {
            PlaySound("treasureboxunlock.wav");
            return;
        }
        if (isRewardPlaying || !Controller.ResponseClick)
            return;
        PlaySound("panel_close.wav");
        if (SnakeChainGiftPanel.IsFree(_data))
            TakeFree();
        else if (m_iap != null)
            Buy();
    }

    protected override void WhenDestroyed() => Listen(false);

    private void ShowChest(int id)
    {
        // With two goods the chest takes the slot at index 2. When the goods fill all slots it
        // isn't drawn, but its items still join Rewards. The number passed is the count of paid
        // links before this one, so the third paid link passes 2, which picks the chest's picture.
        var items = ConfigMgr.GetAll<TreasureChestConfig>()?.Find(row => row.ID == id)?.Goods() ?? [];
        if (Rewards.Count < RewardList.Length)
            RewardList[Rewards.Count].ShowPack(Controller.ChainDataList.TakeWhile(link => link != _data).Count(link => !SnakeChainGiftPanel.IsFree(link)), items);
        Rewards.AddRange(items);
    }

    private void TakeFree()
    {
        Controller.Report(3);
        Controller.Report(4, _data.ID);
        isRewardPlaying = true;
        // The claim and the grant are done before any animation starts, so what follows is only
        // show and the move of the queue.
        SnakeChainGiftPanel.Claim(Controller.ChainGiftType);
        // A negative sub id is passed on as 0.
        ItemMgr.AddItems([.. Rewards.Select(item => new ItemData(item.type, item.count, subId: Math.Max(0, item.IntSubID)))], _source);
        Rewards.ForEach(Announce);
        animator.Play("claim");
        foreach (var slot in RewardList.Where(slot => slot.Node.Active))
            slot.Rise(RiseHeight, RiseSeconds);
        // Waits as long as the copies rise, so the queue moves when they are gone.
        After(RiseSeconds, Controller.MoveQueueObjects);
    }

    private void Buy()
    {
        Controller.Report(5);
        // Comes before the purchase is started, so that a result which arrives at once still finds
        // its handler.
        Listen(true);
        PurchaseOverlay.Show();
        AppEngine.SPurchaserManager.BuyProductId(m_iap, _source);
    }

    private void Bought(IapProductConfig_Data product)
    {
        // The event isn't addressed to one card. The purchase of another product is passed over,
        // and this card goes on listening for its own.
        if (product.ItemID != m_iap?.ItemID)
            return;
        Listen(false);
        Controller.Report(6);
        Controller.Report(7, _data.ID);
        DataManager.ShopData.RemovePendingProduct(product.ProductID);
        Rewards.ForEach(Announce);
        var reward = PurchaserManager.RewardOf(product, _source, Rewards);
        (reward.rewarded, reward.boxType) = (true, (RewardBoxType)product.RewardBox);
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, null, reward);
        Controller.MoveQueueObjects();
    }

    private void Failed() => Listen(false);

    private static void Announce(InventoryInfo item) => EventDispatcher.TriggerEvent(GlobalEvents.RefreshItems, item.type, item.count);

    /// <summary>
    /// Asking for the state it already has does nothing, so SetData, Bought, Failed and
    /// WhenDestroyed can call it without checking, and no handler is registered twice.
    /// </summary>
    private void Listen(bool on)
    {
        if (on == listening)
            return;
        listening = on;
        if (on)
        {
            EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Bought);
            EventDispatcher.AddEventListener(GlobalEvents.PurchaseFailed, Failed);
        }
        else
        {
            EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Bought);
            EventDispatcher.RemoveEventListener(GlobalEvents.PurchaseFailed, Failed);
        }
    }
}
