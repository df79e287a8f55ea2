/*
 * Fills the shop's window with cards and keeps them in step with the manager. OnOpen subscribes to
 * the manager's events, wires the buttons and builds a card for each good that can be shown. A tap
 * on a card arrives at HandlePurchaseRequest, which has the manager buy the good; the manager's
 * events then bring the refresh back here. The video offer runs apart from this and is redrawn at
 * each step of the window.
 */
using Framework;
using Tovel.Game;
using static Tovel.Game.AdManager;

namespace TaskSystem;

/// <summary>The exchange shop: a card for each good, and a video that brings more coins.</summary>
public sealed class SummerShopUI : EventWindow
{
    /// <summary>
    /// The daily count, the waiting time and the reward are all looked up by this place, so they
    /// must share it.
    /// </summary>
    private const RewardVideoCallPlace Place = RewardVideoCallPlace.ActivityShell;

    public Label heading = null!, coins = null!, adCount = null!, adReward = null!;
    public Button closeButton = null!, summerCoinButton = null!, adBtn = null!;
    public CountDownTimer countDownTimer = null!, adTimer = null!;
    public Node itemContainer = null!, backgroundParticles = null!, adCard = null!;
    public SummerShopItemUI shopItemPrefab = null!;

    private readonly List<SummerShopItemUI> shopItemUIs = [];

    protected override bool IsStillOpen => SummerShopManager.IsShopOpen;

    private static SummerShopManager Shop => SummerShopManager.Instance;

    public override void OnOpen()
    {
        base.OnOpen();
        heading.Text = EventLooks.Current.Shop;
        // The template sits hidden and serves for copying; SetupItem makes each copy active.
        shopItemPrefab.Node.Active = false;
        backgroundParticles.Active = true;
        RegisterEvents();
        closeButton.Click.Add(() => Tap(SummerShopUI_Window.Hide));
        summerCoinButton.Click.Add(() => Tap(OnCoinButtonClicked));
        adBtn.Click.Add(() => Tap(WatchVideo));
        countDownTimer.SetTimer(Shop.GetEndTimeStamp(), "Ends in: {0}", OnTimeFinished);
        CreateShopItems();
        ShowVideo();
    }

    protected override void WhenStepped(float seconds)
    {
        base.WhenStepped(seconds);
        // The day's count and the waiting time change without an event, so they are read again
        // here.
        ShowVideo();
    }

    protected override void WhenDestroyed()
    {
        // The manager is a singleton and outlives the window; without this it would go on calling
        // a destroyed one. Each subscription in RegisterEvents needs its counterpart here.
        Shop.OnItemPurchased -= OnItemPurchased;
        Shop.OnShopRefreshed -= CreateShopItems;
        Shop.OnCurrencyChanged -= OnCurrencyChanged;
        Shop.OnNewItemAdded -= CreateShopItems;
        Shop.OnItemReset -= RefreshAllItems;
    }

    private static void OnTimeFinished()
    {
        Log.Info("[SummerShopUI] The shop's time is over");
        SummerShopUI_Window.Hide();
    }

    private void RegisterEvents()
    {
        Shop.OnItemPurchased += OnItemPurchased;
        Shop.OnShopRefreshed += CreateShopItems;
        Shop.OnCurrencyChanged += OnCurrencyChanged;
        Shop.OnNewItemAdded += CreateShopItems;
        Shop.OnItemReset += RefreshAllItems;
    }

    private void Tap(Action action)
    {
        if (!ResponseClick)
            return;
        SoundMgr.PlaySFX("clickdown.wav");
        action();
    }

    // Where the event has no tasks, levels earn its coins.
    private static void OnCoinButtonClicked()
    {
        if (!MarketingActivityControl.IsSystemOpenAndLevelReady(MarketingRelativeSystem.Task))
        {
            MessageNotice.Show($"Win levels to earn {EventLooks.Current.Coins}!");
            return;
        }
        SummerShopUI_Window.Hide();
        SummerTaskUI_Window.Show();
    }

    private void CreateShopItems()
    {
        // The nodes go before the list is cleared, as the list holds the references to them.
        shopItemUIs.ForEach(item => item.Node.Destroy());
        shopItemUIs.Clear();
        // A good without items is left out because its card reads the first entry.
        foreach (var good in Shop.allItems.Where(good => good is { isEnabled: true, itemDatas.Count: > 0 }))
        {
            // IsOwned holds only for a good with a single item, so a box with a tile skin in it
            // still gets its card.
            if (good is { IsOwned: true, itemDatas: [{ itemType: InventoryType.TileSkin }, ..] })
                continue;
            var item = shopItemPrefab.Node.Copy(itemContainer).Get<SummerShopItemUI>()!;
            shopItemUIs.Add(item);
            item.SetupItem(good);
            item.OnPurchaseRequested += HandlePurchaseRequest;
        }
        RefreshAllItems();
    }

    private void RefreshAllItems()
    {
        int balance = Shop.GetSummerCoins();
        coins.Text = $"{balance:N0}";
        shopItemUIs.ForEach(item => item.RefreshItemState(balance));
    }

    private void OnItemPurchased(SummerShopItem good)
    {
        // The refresh for the changed balance may come before the purchase is counted, so the card
        // of the good is drawn again now.
        shopItemUIs.Find(item => item.GetItemId() == good.id)?.RefreshItemState(Shop.GetSummerCoins());
        Log.Info("[SummerShopUI] Item purchased: " + good.name);
    }

    /// <summary>
    /// Reads the balance anew instead of using the amount passed.
    /// </summary>
    private void OnCurrencyChanged(int amount) => RefreshAllItems();

    private void HandlePurchaseRequest(SummerShopItem good)
    {
        if (!ResponseClick)
            return;
        // PurchaseItem finds the good by its id and repeats the card's checks, as things may have
        // changed since the tap.
        if (!Shop.PurchaseItem(good.id))
        {
            ShowPurchaseFailedMessage(good);
            return;
        }
        if (good.itemDatas[0].itemType is InventoryType.HeadPortrait or InventoryType.HeadFrame)
            EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, Task.TaskType.SummerCollectAvatar, 1);
        SoundMgr.PlaySFX("clickdown.wav");
    }

    /// <summary>
    /// PurchaseItem returns no reason, so it is worked out here from the present state; a lack of
    /// coins is named before a reached limit.
    /// </summary>
    private static void ShowPurchaseFailedMessage(SummerShopItem good) => MessageNotice.Show(
        Shop.GetSummerCoins() < good.price ? $"Insufficient {EventLooks.Current.Short} Coins!"
        : good.IsSoldOut ? "Purchase limit reached!"
        : "Purchase failed!");

    private void ShowVideo()
    {
        var config = FireBaseSDK.GetRewardVideoConfig(Place);
        int left = config.DayMaxCount - ADMgr.GetRewardVideoDayCount(Place);
        adCard.Active = left > 0 && MarketingActivityControl.IsOpen() && GetRewardAdShowType(Place) != null;
        // With a daily maximum of 5 and 2 videos watched this reads "3/5"; at 0 or below the card
        // is hidden.
        adCount.Text = $"{left}/{config.DayMaxCount}";
        adReward.Text = $"+{config.RewardCount}";
        // In seconds; a result of 0 or less means that there is no wait, and the timer is hidden.
        long wait = ADMgr.GetNextRewardTimeStamp(Place) - AppEngine.STimeHeart.CurTimeStamp;
        adTimer.Node.Active = wait > 0;
        if (wait > 0)
            adTimer.SetText(CTools.Get00_00BySeconds(wait));
    }

    private static void WatchVideo()
    {
        if (!ADMgr.CanShowRewardVideo(Place))
            return;
        // The reward dialog opens from the callback, not at the tap, and takes type and count from
        // the config as it is then.
        ADMgr.ShowRewardVideo(Place, () =>
        {
            var config = FireBaseSDK.GetRewardVideoConfig(Place);
            UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, null, new CommonRewardData
            {
                rewardList = [new InventoryInfo((InventoryType)config.RewardID, config.RewardCount, null)],
                RewardSource = RewardLocation.ActivityShell,
            });
        });
    }
}
