/*
 * Builds the goods from the config, sells them for the event's coins and lets purchase limits
 * begin anew. Init leads to LoadShopData, which builds the goods, lays the stored counts on them
 * and starts a loop that looks for due resets. PurchaseItem checks, takes the coins, counts,
 * grants and saves, in that order, and then tells its subscribers. Counts are stored together as
 * one JSON text, while the next reset date of a good has a key of its own, so the two must be
 * cleared separately.
 */
using Framework;
using Tovel.Game;

namespace TaskSystem;

/// <summary>The shop that takes event coins: its goods, how often each was bought, and when that begins anew.</summary>
public sealed class SummerShopManager : Singleton<SummerShopManager>
{
    public const string SummerShopPurchaseData = "Anniv5thShopPurchaseData", SummerShopStartTime = "Anniv5thShopStartTime";

    /// <summary>
    /// In seconds; a reset can therefore show up to about this much later than its date.
    /// </summary>
    private const float REFRESH_CHECK_INTERVAL = 5;
    private const int DaysAfterEvent = 7;

    /// <summary>
    /// Kept in the preferences as ticks; resets are counted from Start, the date in the event's
    /// config, and not from this.
    /// </summary>
    private DateTime shopStartTime = DateMgr.Now;
    private bool isInit;
    private Routine? monitor;

    public event Action? OnItemReset, OnShopRefreshed, OnNewItemAdded;

    public event Action<SummerShopItem>? OnItemPurchased;

    /// <summary>
    /// Carries the balance worked out from the coins before the payment: 100 coins less a price of
    /// 30 gives 70.
    /// </summary>
    public event Action<int>? OnCurrencyChanged;

    /// <summary>
    /// Cards hold these same objects, so after InitializeItems has rebuilt the list they must be
    /// made anew to show current goods.
    /// </summary>
    public List<SummerShopItem> allItems { get; } = [];

    public List<SummerExchangeItemConfig>? ItemConfigList { get; private set; }

    /// <summary>Coins that are left can be spent for a while after the event.</summary>
    public static DateTime Closing => Later(MarketingActivityControl.CurrentConfig.EndTime, DaysAfterEvent);

    /// <summary>
    /// The match on the config has to come before Start and Closing, which read CurrentConfig
    /// without a null check of their own.
    /// </summary>
    public static bool IsShopOpen => Player.ClassicLevel.Value >= MarketingActivityControl.SystemOpenLevel(MarketingRelativeSystem.Task)
        && MarketingActivityControl.CurrentConfig is { IsOpen: true } config && config.EventName == MarketingActivityControl.SavedEventName.Value
        && Start <= DateMgr.Now && DateMgr.Now <= Closing;

    private static DateTime Start => MarketingActivityControl.CurrentConfig.StartTime;

    public override void Init()
    {
        if (isInit)
            return;
        base.Init();
        ItemConfigList ??= ConfigMgr.GetAll<SummerExchangeItemConfig>();
        if (long.TryParse(PrefUtil.GetString(SummerShopStartTime), out long ticks))
            shopStartTime = new DateTime(ticks);
        else
            StoreStartTime();
        LoadShopData();
        isInit = true;
    }

    /// <summary>
    /// The order matters: stored counts can be laid only on goods that are already built, and
    /// building sets them back to zero.
    /// </summary>
    public void LoadShopData()
    {
        InitializeItems();
        LoadPurchaseRecords();
        StartRefreshMonitoring();
    }

    /// <summary>Some rows are for certain events only.</summary>
    public void InitializeItems()
    {
        allItems.Clear();
        string season = MarketingActivityControl.SavedEventName.Value;
        // A row without events suits any event. The others are split at a comma with a space, so
        // "A, B" suits B but "A,B" does not.
        allItems.AddRange((ItemConfigList ?? []).Where(row => row.Events == "" || row.Events.Split(", ").Contains(season)).Select(Build));
    }

    /// <summary>
    /// A text that can't be read is logged and leaves the counts as they are, so the shop still
    /// opens.
    /// </summary>
    public void LoadPurchaseRecords()
    {
        try
        {
            if (PrefUtil.HasKey(SummerShopPurchaseData))
            {
                if (Json.Read<SummerShopPurchaseDataWrapper>(PrefUtil.GetString(SummerShopPurchaseData))?.records is not { } records)
                    return;
                ApplyPurchaseRecords(records);
            }
            CheckAndResetPurchaseCounts();
        }
        catch (Exception error)
        {
            Log.Warning("Failed to load summer shop purchase records: " + error.Message);
        }
    }

    public void ApplyPurchaseRecords(List<SummerShopPurchaseRecord> records)
    {
        foreach (var record in records)
        {
            // A record whose good is not in this event's list is passed over.
            if (Find(record.itemId) is not { } item)
                continue;
            item.currentPurchaseCount = record.purchaseCount;
            // Can only take the mark away: a count of 2 clears it, a count of 0 leaves it as it
            // was.
            item.isNew &= record.purchaseCount <= 0;
        }
    }

    public void SavePurchaseRecords()
    {
        // The stored text is replaced as a whole, so a good whose count is back at 0 loses its
        // record and loads as never bought.
        var bought = allItems.Where(item => item.currentPurchaseCount > 0).Select(item => new SummerShopPurchaseRecord(item.id, item.currentPurchaseCount));
        PrefUtil.SetString(SummerShopPurchaseData, Json.Write(new SummerShopPurchaseDataWrapper { records = [.. bought] }));
        PrefUtil.Save();
    }

    public bool PurchaseItem(int itemId)
    {
        // Paying comes last in the condition, so a refused purchase costs nothing.
        if (Find(itemId) is not { } item || !item.CanPurchase(GetSummerCoins(), out _) || !SpendSummerCoins(item.price))
            return false;
        // Counted before it is granted: once a look with a limit is owned it is sold out, and
        // Purchase would return without counting.
        item.Purchase();
        GiveItemToPlayer(item);
        SavePurchaseRecords();
        OnItemPurchased?.Invoke(item);
        return true;
    }

    public bool SpendSummerCoins(int amount)
    {
        int coins = GetSummerCoins();
        if (coins < amount)
            return false;
        BQItemConsum.data.consumeSource = BQConsumeLocation.EVENT_FiveYearExchange_2025;
        BQReport.ItemConsume(() =>
        {
            ItemMgr.ConsumeItem(MarketingActivityControl.CurrentInventoryType, amount, ConsumeLocation.unknown);
            OnCurrencyChanged?.Invoke(coins - amount);
        });
        return true;
    }

    /// <summary>Pays at once: the window only shows what is already owned.</summary>
    public void GiveItemToPlayer(SummerShopItem item)
    {
        ItemMgr.AddItems(item.itemDatas, RewardLocation.ActivityExchange, triggerAni: InventoryTrigger.none);
        CommonRewardDialogVask.Show(item.itemDatas, MarketingActivityControl.ActivityRewardTitle, RewardLocation.ActivityExchange, true);
    }

    public bool HasAffordableItems() => allItems.Exists(item => item.CanPurchase(GetSummerCoins(), out _));

    public long GetEndTimeStamp() => DateMgr.ToUnixSeconds(Closing);

    public void CheckAndResetPurchaseCounts()
    {
        var (start, now) = (Start, DateMgr.Now);
        // One time serves the whole pass. Asking also moves the stored date of a due good forward,
        // so the answer must be kept and not asked for again.
        var due = allItems.FindAll(item => ShouldResetItemPurchaseCount(item, start, now));
        foreach (var item in due)
        {
            item.currentPurchaseCount = 0;
            Log.Info($"[SummerShop] Reset purchase count for item {item.id} ({item.name}). Reset interval: {item.purchaseResetDays} days");
        }
        // Keeps the regular check from saving and redrawing when nothing has changed.
        if (due.Count == 0)
            return;
        SavePurchaseRecords();
        OnItemReset?.Invoke();
        Log.Info("[SummerShop] Purchase counts have been reset and saved.");
    }

    /// <summary>The first look after a purchase only notes when the good is there again.</summary>
    public bool ShouldResetItemPurchaseCount(SummerShopItem item, DateTime activityStartTime, DateTime currentTime)
    {
        if (item.purchaseResetDays < 1 || item.currentPurchaseCount < 1)
            return false;
        var reset = ResetTimeOf(item.id);
        if (currentTime < reset.Value)
            return false;
        // Must be read before the date is overwritten; MinValue means that no date was noted yet,
        // so there is nothing to reset.
        bool isDue = reset.Value != DateTime.MinValue;
        // With 3 days between resets and a look 4.5 days after the start, 4 / 3 + 1 = 2 periods,
        // so day 6 is stored. A look on day 6 itself gives 6 / 3 + 1 = 3 periods, so day 9.
        reset.Value = CalculateNextResetTime(activityStartTime, item.purchaseResetDays, currentTime);
        return isDue;
    }

    /// <summary>Counted from the event's start, whenever the good was bought.</summary>
    public DateTime CalculateNextResetTime(DateTime activityStartTime, int resetIntervalDays, DateTime currentTime) =>
        activityStartTime.AddDays(((int)(currentTime - activityStartTime).TotalDays / resetIntervalDays + 1) * resetIntervalDays);

    /// <summary>
    /// MaxValue for an unknown good or one without resets. If no date is noted yet it stores one,
    /// so that the countdown and the later check go by the same date.
    /// </summary>
    public DateTime GetItemNextResetTime(int itemId)
    {
        if (Find(itemId) is not { purchaseResetDays: > 0 } item)
            return DateTime.MaxValue;
        var reset = ResetTimeOf(itemId);
        if (reset.Value == DateTime.MinValue)
            reset.Value = CalculateNextResetTime(Start, item.purchaseResetDays, DateMgr.Now);
        return reset.Value;
    }

    public void StartRefreshMonitoring()
    {
        // Stopped first, so that loading the shop again doesn't leave two loops running.
        StopRefreshMonitoring();
        monitor = CoroutineManager.Instance.StartCoroutineSingle(Watch());
    }

    public void StopRefreshMonitoring()
    {
        monitor?.Stop();
        monitor = null;
    }

    /// <summary>Also forgets when the last event's goods would have come back, or that would void the first limit of this one.</summary>
    public void OnNewActivityStart()
    {
        // Goes over the whole config and not allItems, which need not hold the goods of the last
        // event.
        foreach (var row in ItemConfigList ?? [])
            PrefUtil.DeleteKey(ResetKey(row.Id));
        InitializeItems();
        // The goods were just rebuilt with counts of 0, so this stores an empty list over the old
        // records.
        SavePurchaseRecords();
        StoreStartTime();
    }

    /// <summary>How many of the event's looks of that kind the player has.</summary>
    public int CountOwned(Task.TaskType kind) => allItems.Count(item => item.IsOwned && item.itemDatas[0].itemType switch
    {
        InventoryType.HeadPortrait or InventoryType.HeadFrame => kind == Task.TaskType.SummerCollectAvatar,
        InventoryType.Title => kind == Task.TaskType.Title,
        _ => false,
    });

    /// <summary>
    /// GetItemCountByType knows two currencies and gives 0 for others, so with another type a good
    /// with a price can't be bought.
    /// </summary>
    public int GetSummerCoins() => ItemMgr.GetItemCountByType(MarketingActivityControl.CurrentInventoryType);

    public bool IsOpen() => MarketingActivityControl.IsSystemOpenAndLevelReady(MarketingRelativeSystem.Task);

    public List<SummerShopItem> GetItemsByCategory(SummerShopCategory category) => allItems.FindAll(item => item.isEnabled && item.category == category);

    public bool HasNewItems() => allItems.Exists(item => item is { isNew: true, isEnabled: true });

    public void RefreshShop()
    {
        // Replaces the goods before the event is raised, so that subscribers build their cards
        // from the new ones.
        LoadShopData();
        OnShopRefreshed?.Invoke();
    }

    public void AddNewItem(SummerShopItem item)
    {
        // Held in memory only, and gone when InitializeItems next runs; its id should be unique,
        // since Find returns the first match.
        allItems.Add(item);
        OnNewItemAdded?.Invoke();
    }

    public void ResetShopData()
    {
        PrefUtil.DeleteKey(SummerShopPurchaseData);
        allItems.Clear();
        LoadShopData();
    }

    /// <summary>
    /// Worked out afresh, without reading or moving the stored dates; two such goods with the same
    /// id would make ToDictionary throw.
    /// </summary>
    public Dictionary<int, DateTime> GetAllItemResetTimes() => allItems.Where(item => item.purchaseResetDays > 0)
        .ToDictionary(item => item.id, item => CalculateNextResetTime(Start, item.purchaseResetDays, DateMgr.Now));

    public bool WillItemResetSoon(int itemId) => Find(itemId) is { } item && ShouldResetItemPurchaseCount(item, Start, DateMgr.Now);

    public void ManualCheckPurchaseReset() => CheckAndResetPurchaseCounts();

    private static string ResetKey(int itemId) => $"SummerShopResetTime_{itemId}";

    /// <summary>
    /// A new object on each call, so a date lasts from one call to the next only through its key.
    /// </summary>
    private static DatePrefData ResetTimeOf(int itemId) => new(ResetKey(itemId));

    // An event without an end is published with the last date there is.
    private static DateTime Later(DateTime date, int days) => date < DateTime.MaxValue.AddDays(-days) ? date.AddDays(days) : DateTime.MaxValue;

    private static SummerShopItem Build(SummerExchangeItemConfig row)
    {
        string name = row.TreasureType >= 1 ? "Card Pack"
            : PreLoadManager.GetPreLoadConfig<BagItems>("BagItems_ItemReward.asset")?.GetTarget($"{row.ExchangeRewardId1}")?.Name ?? "";
        // A row has three places for rewards. Those with a type of 0 or less are dropped below,
        // which leaves none to three entries; two or more are shown as a box.
        ItemData[] rewards =
        [
            new((InventoryType)row.ExchangeRewardId1, row.StageRewardCount1, subId: row.ExchangeRewardSubId1),
            new((InventoryType)row.ExchangeRewardId2, row.StageRewardCount2, subId: row.ExchangeRewardSubId2),
            new((InventoryType)row.ExchangeRewardId3, row.StageRewardCount3, subId: row.ExchangeRewardSubId3),
        ];
        return new SummerShopItem
        {
            id = row.Id,
            name = name,
            description = row.TreasureType >= 1 ? "" : name,
            itemDatas = [.. rewards.Where(item => item.itemType > 0)],
            price = row.ShellExchangeCount,
            maxPurchaseCount = row.ExchangeLimitCount,
            purchaseResetDays = row.ExchangeLimitDay,
            title = row.ExchangeTitle,
            exchangeType = row.ExchangeType,
            IsSpecialReward = row.SpecialReward,
        };
    }

    private SummerShopItem? Find(int itemId) => allItems.Find(item => item.id == itemId);

    private void StoreStartTime()
    {
        shopStartTime = DateMgr.Now;
        PrefUtil.SetString(SummerShopStartTime, $"{shopStartTime.Ticks}");
        PrefUtil.Save();
    }

    private IEnumerator Watch()
    {
        while (true)
        {
            // Waits first, as LoadPurchaseRecords has normally made a check just before the loop
            // starts.
            yield return Wait.Seconds(REFRESH_CHECK_INTERVAL);
            CheckAndResetPurchaseCounts();
        }
    }

    /// <summary>The root of what is stored.</summary>
    public sealed class SummerShopPurchaseDataWrapper
    {
        public List<SummerShopPurchaseRecord>? records;
    }
}
