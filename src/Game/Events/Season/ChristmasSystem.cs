using Framework;
using TaskSystem;

namespace Tovel.Game;

/// <summary>Keeps the progress of the current seasonal event, whatever its season, and wipes it when the next begins.</summary>
public sealed partial class ChristmasSystem : ISystem
{
    private const string SaleShopKey = "Anniv5thSaleShopItemInfo";

    public StringPrefData SaveEventName { get; } = new("LocalData.SaveEventName");

    /// <summary>Changed in place, and then saved.</summary>
    public ObjectPrefData<GeneralData> GeneralData { get; } = new("GeneralData", new());

    public DateTime StartDate { get; private set; }

    public DateTime EndDate { get; private set; }

    /// <summary>The event's switch alone, without regard to its period.</summary>
    public bool IsOpen { get; private set; }

    public ChristmasSystem() =>
        InventoryData.Keepers[InventoryType.CoinSummer2026] = (coins, _) => SummerTaskManager.AddSummerCoin(coins.count);

    public override void InitSystem()
    {
        MigrateSignIn();
        ConfigMgr.LoadJson();

        // An event that began while the game was closed was announced before anybody listened.
        if (SaveEventName.Value != $"{MarketingActivityControl.CurrentEventName}")
            NewActivityStart(MarketingActivityControl.CurrentConfig);
        MarketingActivityControl.OnNewActivityStartEvent += NewActivityStart;
        MarketingActivityControl.OnConfigChangeEvent += OnConfigChange;
        OnConfigChange(MarketingActivityControl.CurrentConfig);
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, SnakeChainGiftPanel.TakeBought);
        base.InitSystem();
    }

    public override void ForgetAccount() => SummerTaskManager.AddSummerCoin(-SummerTaskManager.GetSummerCoin());

    public void NewActivityStart(MarketingActivityConfig config)
    {
        SaveEventName.Value = $"{MarketingActivityControl.CurrentEventName}";
        ResetActivityLevelData();
        ResetSigninData();
        ResetChainGiftData();
        // There is nothing to remind of without an event, or while its calendar is still to come.
        if (config.IsOpen && !UIManager.IsLater("SummerSignInRewardsUI2025.prefab"))
            NotificationSystem.ChristmasDaily(false, EventLooks.Current.Short);
        TileGameManager.ClearActivityGifts();
        SnakeChainGiftPanel.ClearLocalData();
        SystemManager.ActivityLogicSystem.OnNewActivityStart();
        SummerTaskManager.Instance.OnNewActivityStart();
        SummerShopManager.Instance.OnNewActivityStart();
        PrefUtil.SetObject(SaleShopKey, new Dictionary<int, int>());
        CelebrationSprintSystem.OnNewActivityStart();
        ThreeYearCakeDialog.OnNewActivityStart();
    }

    public void OnConfigChange(MarketingActivityConfig config) =>
        (StartDate, EndDate, IsOpen) = (config.StartTime, config.EndTime, config.IsOpen);

    public bool ReachOpenLevel(MarketingRelativeSystem sys) => IsOpen && MarketingActivityControl.Instance.IsSystemLevelReady(sys);

    /// <summary>Gift chains and sign-in may outlast the event; they go by the server's clock, not by the given time.</summary>
    public bool IsInActivityTime(DateTime time, MarketingRelativeSystem sys) => sys switch
    {
        MarketingRelativeSystem.ChainGift or MarketingRelativeSystem.TileGift => CheckInCountDownTime(sys, out _),
        MarketingRelativeSystem.SignIn => CheckSignInCountDownTime(out _),
        _ => StartDate <= time && time <= EndDate,
    };

    private bool RunsUntil(DateTime end) => StartDate <= DateMgr.UtcNow && DateMgr.UtcNow <= end;

    // An event without an end is published with the last date there is.
    private static DateTime DaysAfter(DateTime date, int days) => date < DateTime.MaxValue.AddDays(-days) ? date.AddDays(days) : DateTime.MaxValue;
}
