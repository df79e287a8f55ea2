namespace Scripts_Game.Managers;

/// <summary>The chain of gift offers that the game server runs apart from the seasonal events.</summary>
public sealed class ChainGiftSystem : ISystem
{
    /// <summary>Hears the time left, once a second.</summary>
    public Action<string>? timerLoop { get; set; }

    /// <summary>The offer for this player's layer, if there is one.</summary>
    public ChainGiftConfigDetailData? data => WebConfigMgr.Get<ChainGiftConfig>().data.GetLayerData();

    /// <summary>How often each product was bought. Read anew each time, since a sync may replace the record.</summary>
    public Dictionary<string, int> PurchasedItems => Json.TryRead(ChainBuyData.Value, out Dictionary<string, int>? counts) ? counts : [];

    private static StringSyncField ChainBuyData => Player.ChainBuyData;

    public override void InitSystem()
    {
        base.InitSystem();
        WebConfigMgr.Get<ChainGiftConfig>().loadCompleteCallback += StartCountdown;
    }

    public void LoopTime()
    {
        if (data is { } offer)
            timerLoop?.Invoke(CommUtil.CountDownTime(offer.endDateTime > ServerTime ? offer.endDateTime - ServerTime : TimeSpan.Zero));
    }

    public bool ISChainValid() => PlayModeMgr.IsNormalMode && data is { switchs: 1 } offer && offer.startDateTime <= ServerTime && ServerTime <= offer.endDateTime;

    public bool IsProductPurchased(string? productId) => !string.IsNullOrEmpty(productId) && PurchasedItems.GetValueOrDefault(productId) > 0;

    public bool HasProductNotBuyed() => data?.shopItemId.Split('|').Any(group => !IsProductPurchased(group.Split(',')[0])) == true;

    public bool CanPopPoster() => ISChainValid() && HasProductNotBuyed() && data?.posterAutoPop == 1;

    public void PurchaserSucceed(string productId)
    {
        DataManager.ProcessData.chainGiftBuyId = productId;
        var counts = PurchasedItems;
        counts[productId] = counts.GetValueOrDefault(productId) + 1;
        ChainBuyData.Value = Json.Write(counts);
    }

    private void StartCountdown()
    {
        TimersManager.ClearTimer(LoopTime);
        if (ISChainValid())
            TimersManager.SetLoopableTimer(1, LoopTime);
    }
}
