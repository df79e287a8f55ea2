namespace Tovel.Game;

/// <summary>Fetches the limited gift offer, counts it down, and says which offers may show.</summary>
public sealed class BusinessSystem : ISystem
{
    private bool timeLooped;

    /// <summary>The starter pack has had its one showing of this run.</summary>
    public static bool hadShowIceBreak { get; set; }

    /// <summary>Hears the offer's time left every second, as a text and in whole seconds.</summary>
    public Action<string, int>? timeLoop { get; set; }

    public BusinessSystemNet net { get; } = new();

    /// <summary>The countdown has ended, or has not begun.</summary>
    public bool timeOut { get; private set; } = true;

    public GameUI UiToSwitch { get; private set; }

    private static BusinessGiftData Offer => DataManager.businessGiftData;

    public override void InitSystem()
    {
        EventDispatcher.AddEventListener(GlobalEvents.DayPassed, () => Offer.HomeAutoShowGiftTimes.Value = Offer.ChainGiftPopTimes.Value = 0);
        base.InitSystem();
        GetBusinessConfig();
    }

    public override void OnEnterUI(GameUI UiToSwitch) => this.UiToSwitch = UiToSwitch;

    public void GetBusinessConfig() => net.GetConfig(answered =>
    {
        if (answered && Offer.inited && !timeLooped)
        {
            timeLooped = true;
            TimersManager.SetLoopableTimer(1, LoopTime);
        }
        if (UiToSwitch == GameUI.Home && Offer.needshowpanel == 1 && GiftLimitEnable())
            HomeTabs.Refresh();
    });

    public void LoopTime()
    {
        var left = Offer.cutdownTime - ServerTime;
        timeOut = left <= TimeSpan.Zero;
        timeLoop?.Invoke(ShopSystem.RemainText(left), timeOut ? 0 : (int)left.TotalSeconds);
    }

    public void PlayerBuyItem(IapProductConfig_Data iapdata) => net.PlayerBuy(iapdata);

    public bool GiftIceBreakEnable() =>
        !hadShowIceBreak && OperationPoint.LoginsToday > 1
        && DataManager.IapData.GetNoviceProductData() is { } pack && !DataManager.ShopData.IsItemPurchased(pack.ProductID);

    public bool GiftLimitEnable() => Offer.inited && !Offer.AllGiftBuyed() && Offer.LevelEnough() && !timeOut;
}
