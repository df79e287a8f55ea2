/*
 * Keeps the bank's coins, status and last purchase in saved values, and derives the status from
 * them, the remote rules, and the player's level and spending. InitSystem loads the rules and the
 * product, then has SetStatus decide where the bank stands. RewardInitialCoins opens a waiting
 * bank, won levels fill it up to the maximum, and PurchaseSuccess empties it and begins the cycle
 * again. Events tell the icon and the dialog to follow once the state has changed.
 */
using Framework;
using Tovel.Game;

namespace Game;

/// <summary>The piggy bank: each won level puts coins in, and a purchase takes all of them out.</summary>
public sealed class PiggyBankSystem : ISystem
{
    public const string Window = "PiggyBankDialog.prefab";

    private readonly IntPrefData collectedCoins = new("PiggyBankSystem.collectedCoins", 0);
    private readonly DatePrefData lastPurchaseDate = new("PiggyBankSystem.lastPurchaseDate", DateTime.MinValue);
    /// <summary>
    /// Saved as the number of the PiggyBankStatus member, so reordering the members would change
    /// what stored values mean; the default 0 is NotOpen.
    /// </summary>
    private readonly IntPrefData currentStatus = new("PiggyBankSystem.currentStatus", 0);

    private TimeMgr.Scheduler? countDownScheduler;

    public event Action? OnPurchaseSuccess, OnRewardInitialCoins, OnConfigChanged;

    public PiggyBankConfig Config { get; private set; } = new();

    public IapProductConfig_Data? IAPProductConfig { get; private set; }

    /// <summary>The coins before the last level's were added.</summary>
    public int CoinsBeforeCompleteLevel { get; set; }

    /// <summary>The level just won has added its coins.</summary>
    public bool AddCoinsOnCompleteLevel { get; set; }

    public bool IsOpen => IsInOpenStatus(CurrentStatus);

    public PiggyBankStatus CurrentStatus
    {
        get => (PiggyBankStatus)currentStatus.Value;
        set => currentStatus.Value = (int)value;
    }

    public int CollectedCoins => collectedCoins.Value;

    public DateTime LastPurchaseDate => lastPurchaseDate.Value;

    public override void InitSystem()
    {
        base.InitSystem();
        Config = FireBaseSDK.Get<PiggyBankConfig>() ?? new();
        IAPProductConfig = DataManager.IapData.GetIapProductConfig(ShopGroup.Unknown).Find(row => row.IapType == (int)IapType.PiggyBank);
        // Writing the saved count back caps it at a maximum that may have dropped, and works out
        // the status anew. That also restarts the countdown of a cooling bank, which is not saved.
        SetCoinsCount(CollectedCoins);
        FireBaseSDK.onRemoteConfigActivated += OnRemoteConfigActivated;
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, PurchaseSuccess);
        EventDispatcher.AddEventListener(GlobalEvents.PurchaseFailed, UIManager.CloseLoading);
    }

    public bool IsInOpenStatus(PiggyBankStatus status) => status is PiggyBankStatus.InProgress or PiggyBankStatus.Full;

    public void AddCoinsPreLevel()
    {
        AddCoinsOnCompleteLevel = true;
        // Taken before adding, since the cap may swallow a part: with the default rules, 1,750
        // coins and 100 more give 1,800, a gain of 50.
        CoinsBeforeCompleteLevel = CollectedCoins;
        AddCoins(Config.CoinsAddedPerLevel);
    }

    public void AddCoins(int addCount) => SetCoinsCount(CollectedCoins + addCount);

    public void SetCoinsCount(int count)
    {
        collectedCoins.Value = Math.Min(count, Config.MaxCoins);
        SetStatus();
    }

    public void Reset() => collectedCoins.Value = 0;

    public void Purchase()
    {
        // Shown first, because BuyProductId can raise PurchaseFailed before it returns, and that
        // event closes the loading screen.
        UIManager.ShowLoading();
        AppEngine.SPurchaserManager.BuyProductId(IAPProductConfig, RewardLocation.PiggyBank);
    }

    /// <summary>Pays the coins out and empties the bank in the same frame, so that a kill neither loses nor doubles them.</summary>
    public void PurchaseSuccess(IapProductConfig_Data iapItem)
    {
        if (iapItem.IapType != (int)IapType.PiggyBank || iapItem.State == PurchaseItemState.End)
            return;
        UIManager.CloseLoading();
        List<InventoryInfo> coins = [new(InventoryType.Coin, CollectedCoins)];
        DataManager.Inventory.BuyInventory(coins, iapItem.ProductID, RewardLocation.PiggyBank, (float)iapItem.ProductLocalizedPriceValue,
            InventoryTrigger.none);
        DataManager.ShopData.SetProductState(iapItem, PurchaseItemState.End);
        Reset();
        lastPurchaseDate.Value = ServerTime;
        // Takes the bank out of its open state first; otherwise SetStatus would leave it
        // InProgress with 0 coins when no cooldown is due. With hours to wait, SetStatus turns
        // this into CoolingDown.
        CurrentStatus = PiggyBankStatus.Intializing;
        SetStatus();

        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, null, new CommonRewardData
        {
            Tittle = iapItem.TitleName,
            boxType = (RewardBoxType)iapItem.RewardBox,
            RewardSource = RewardLocation.PiggyBank,
            rewardList = coins,
            rewarded = true,
            buyItem = iapItem.ProductID,
            moneyCoast = iapItem.ProductDollarPrice,
            payType = iapItem.IapType.ToString(),
        });
        // Comes last, so that listeners find the bank empty and its new status set; the icon hides
        // itself on this.
        OnPurchaseSuccess?.Invoke();
    }

    public bool IsInCoolingDown(out TimeSpan remainingTime)
    {
        // Without a purchase there is nothing to count from.
        remainingTime = LastPurchaseDate == DateTime.MinValue ? default : LastPurchaseDate.AddHours(Config.CooldownPeriod) - ServerTime;
        // Bought at 10:00 with a period of 6 hours, the bank has 2 hours left at 14:00.
        if (remainingTime > TimeSpan.Zero)
            return true;
        remainingTime = default;
        return false;
    }

    public void StartCountDown(TimeSpan remainingTime)
    {
        StopCountDown();
        countDownScheduler = TimeMgr.AddScheduler(() =>
        {
            // Cleared before SetStatus, which may start a new countdown and store it here;
            // clearing afterwards would lose hold of that one.
            countDownScheduler = null;
            SetStatus();
        }, (float)remainingTime.TotalSeconds, 1, 0);
    }

    public void StopCountDown()
    {
        TimeMgr.RemoveScheduler(countDownScheduler);
        countDownScheduler = null;
    }

    public bool CanRewardInitialCoins() => CurrentStatus == PiggyBankStatus.Intializing;

    /// <summary>The first coins, with the window that shows them; the action hears of its end.</summary>
    public void RewardInitialCoins(Action<UIWindowBase?>? action = null)
    {
        collectedCoins.Value = Config.InitialCoins;
        // SetStatus keeps a waiting bank waiting, whatever its coins, so this line is what opens
        // it.
        CurrentStatus = PiggyBankStatus.InProgress;
        OnRewardInitialCoins?.Invoke();
        UIManager.OpenUIAsync(Window, OpenType.Stack, null, true, action);
    }

    public void OnCompleteLevel()
    {
        if (CurrentStatus is PiggyBankStatus.NotOpen or PiggyBankStatus.CoolingDown)
            SetStatus();
    }

    public void ShowPanel() => UIManager.OpenUIAsync(Window, OpenType.Stack, null, false);

    public bool ReachOpenLevel() => Player.ClassicLevel.Value >= Config.OpenLevel;

    public void OnRemoteConfigActivated()
    {
        if (FireBaseSDK.Get<PiggyBankConfig>() is not { } next || PiggyBankConfig.IsSameConfig(next, Config))
            return;
        // The new rules must be in place before the count is capped and the status worked out, and
        // both before listeners read them.
        Config = next;
        SetCoinsCount(CollectedCoins);
        OnConfigChanged?.Invoke();
    }

    public void ResetLastPurchaseDate()
    {
        lastPurchaseDate.Value = DateTime.MinValue;
        if (CurrentStatus != PiggyBankStatus.CoolingDown)
            return;
        StopCountDown();
        SetStatus();
    }

    /// <summary>
    /// The first test that holds decides, and some of them read the former status. Spending counts
    /// in hundredths: 10,001 is 100.01 and exceeds a threshold of 100, but that shuts out only a
    /// bank that is NotOpen or CoolingDown, so one already open stays open. Past the cooldown, a
    /// bank that is not open waits for its first coins; an open one is InProgress below the maximum
    /// and Full at it.
    /// </summary>
    private void SetStatus()
    {
        // Without its window there is no bank to show or to buy.
        if (!Config.IsOpen || !ReachOpenLevel() || UIManager.IsLater(Window))
            CurrentStatus = PiggyBankStatus.NotOpen;
        else if (Player.PlayerPay.Value * 0.01 > Config.Threshold && CurrentStatus is (PiggyBankStatus.NotOpen or PiggyBankStatus.CoolingDown))
            CurrentStatus = PiggyBankStatus.NotOpen;
        else if (IsInCoolingDown(out var left))
            CoolDown(left);
        else if (!IsOpen)
            CurrentStatus = PiggyBankStatus.Intializing;
        else
            CurrentStatus = CollectedCoins < Config.MaxCoins ? PiggyBankStatus.InProgress : PiggyBankStatus.Full;
    }

    private void CoolDown(TimeSpan left)
    {
        CurrentStatus = PiggyBankStatus.CoolingDown;
        StartCountDown(left);
    }
}
