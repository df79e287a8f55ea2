namespace Tovel.Game;

/// <summary>What the two later adapters share: they remember what ads have paid, and leave a failed show at that.</summary>
public abstract class HistoryAdapter : MediatedAdapter
{
    private const int UsualHistory = 20;

    private readonly Dictionary<AdType, EcpmHistory> histories = new()
    {
        [AdType.Reward] = new("LocalData.Ads.RewardedEcpmList_V2"),
        [AdType.Inter] = new("LocalData.Ads.InterstitialEcpmList_V2"),
    };

    private bool isFirstLoad = true;

    protected virtual int MaxHistory => UsualHistory;

    /// <summary>The mediation takes its key from its own settings here.</summary>
    public override void Init() => Start(develops: !PlatformUtil.GetAppIsRelease(ignoreForce: false), key: "", verbose: false);

    public void RecordEcpm(AdType adType, double ecpm) => histories.GetValueOrDefault(adType)?.Record(ecpm, MaxHistory);

    protected EcpmHistory HistoryOf(AdType adType) => histories[adType];

    protected override void Loaded(AdInfo ad)
    {
        RecordEcpm(ad.Type, ad.Ecpm);
        base.Loaded(ad);
        if (ad.Type != AdType.Banner || !isFirstLoad)
            return;
        isFirstLoad = false;
        OnBannerCreated?.Invoke();
    }

    protected override void ShowFailed(AdInfo ad, AdError error)
    {
        if (ad.Type == AdType.Reward)
            Log.Warning($"OnRewardedAdFailedToDisplayEvent errorInfo=={error.Message}");
        base.ShowFailed(ad, error);
    }
}
