using Framework;

namespace Tovel.Game;

/// <summary>Keeps one ad of each type loaded, and after the player's first ads changes to the unit that fits what they paid.</summary>
public sealed class MaxSDKAdapter : AdAdapter
{
    private const float StaleSeconds = 60, SecondsBetweenTypes = 5;
    private const int LongestBackOff = 6, BannerWidth = 320;
    private const double HighestEcpm = 4999;

    private readonly Dictionary<AdType, MaxAd> maxAds = new()
    {
        [AdType.Reward] = new("Reward", AppSettings.RewardAdUnit, new(AdType.Reward, AppSettings.RewardBidSlot, 320, 480)),
        [AdType.Inter] = new("Interstitial", AppSettings.InterAdUnit, new(AdType.Inter, AppSettings.InterBidSlot)),
        [AdType.Banner] = new("Banner", AppSettings.BannerAdUnit, new(AdType.Banner, AppSettings.BannerBidSlot, BannerWidth, 50)),
    };

    private readonly HashSet<string> disabledB2BUnitIds = [];
    private bool _inited;

    public static IAdMediation Mediation { get; set; } = null!;

    public static IBiddingNetwork Bidding { get; set; } = null!;

    public override void Init()
    {
        bool develops = !PlatformUtil.GetAppIsRelease(ignoreForce: true);
        Bidding.Start(new BiddingSettings(AppSettings.BiddingAppKey, TestMode: develops, Logging: develops, UseGeoLocation: true,
            ThroughMediation: true, ["1.0", "2.0", "3.0"], CustomMraidPolicy: true));
        Mediation.SetExtraParameter("disable_auto_retry_ad_formats", "INTER,REWARDED");
        Mediation.Initialized += () => InitCallback().Forget();
        Mediation.Start(AppSettings.AdMediationKey, verbose: develops);
    }

    public override bool IsReady(AdType adType) => adType == AdType.Banner
        ? maxAds[adType].Status == AdStatus.Filled
        : GetAdUnitId(adType) is { Length: > 0 } unit && Mediation.IsReady(unit);

    /// <summary>No timer retries: an attempt that comes too early is left to a later call.</summary>
    public override void LoadAd(AdType adType)
    {
        if (!_inited)
            return;
        var slot = maxAds[adType];
        float waited = (float)Clock.RealTime - slot.LoadTimeStamp;
        if (waited > StaleSeconds)
            slot.Status = AdStatus.NotFill;
        if (slot.Status != AdStatus.NotFill || waited < 1 << Math.Min(slot.RetryCount, LongestBackOff))
            return;

        slot.RetryCount++;
        slot.LoadTimeStamp = (float)Clock.RealTime;
        slot.Status = AdStatus.Loading;
        Log.Guard(() => BidAndLoad(adType, slot));
    }

    public override void ShowAd(AdType adType)
    {
        if (adType == AdType.Banner)
            Mediation.SetBannerShown(true);
        else
            Mediation.Show(adType, GetAdUnitId(adType));
    }

    public override int GetBannerHeight() => (int)Mediation.GetAdaptiveBannerHeight(-1);

    public override void HideBanner() => Mediation.SetBannerShown(false);

    public override void ShowTestTool() => Mediation.ShowTestTool();

    public override double GetEcpm(AdType adType) => maxAds[adType].LastLoadedEcpm;

    public override string GetAdUnitId(AdType adType) => maxAds[adType].AdUnitId;

    public void LoadCallback(AdType adType, bool success)
    {
        var slot = maxAds[adType];
        slot.Status = success ? AdStatus.Filled : AdStatus.NotFill;
        if (success)
            (slot.RetryCount, slot.LoadTimeStamp) = (0, 0);
        else
            LoadAd(adType);
    }

    /// <summary>The mediation is kept from loading these units back to back only where several run side by side; here none do.</summary>
    public void RegisterB2BDisabledUnit(string id)
    {
        if (id != "" && disabledB2BUnitIds.Add(id))
            Mediation.SetExtraParameter("disable_b2b_ad_unit_ids", "");
    }

    private static void BidAndLoad(AdType adType, MaxAd slot)
    {
        string unit = slot.AdUnitId;
        if (slot.Bid is not { } request || !Bidding.IsInitialized)
        {
            Load(adType, unit);
            return;
        }
        if (adType != AdType.Banner)
            slot.Bid = null;
        Bidding.RequestBid(request, bid => LoadWith("bidding_response", bid), error =>
        {
            string asker = adType == AdType.Reward ? "rewardedVideoAdRequest" : "interstitialAdRequest";
            if (adType != AdType.Banner)
                Log.Warning($"{asker}.onFailedWithError  adError=={error.Code}  {error.Message}");
            LoadWith("bidding_error", error);
        });

        void LoadWith(string name, object answer)
        {
            Mediation.SetLocalExtraParameter(unit, name, answer);
            Load(adType, unit);
        }
    }

    private static void Load(AdType adType, string unit)
    {
        if (adType != AdType.Banner)
        {
            Mediation.Load(adType, unit);
            return;
        }
        Mediation.CreateBanner(unit, BannerWidth, Colour.Parse("#4D5C6900"));
        OnBannerCreated?.Invoke();
    }

    private static void NoteFirstEcpm(double ecpm)
    {
        var local = DataMgr.localData;
        if (!local.FirstLoadEcpmRecorded.Value && ecpm > 0.01)
        {
            local.FirstLoadEcpm.Value = (float)ecpm;
            local.FirstLoadEcpmRecorded.Value = true;
        }
        ReportMgr.ApplyUserSegmentFromLoadAndRefresh(ecpm);
    }

    private async Task InitCallback()
    {
        if (_inited)
            return;
        Mediation.SetConsent(true);
        Listen();
        _inited = true;
        foreach (var adType in Enum.GetValues<AdType>())
        {
            Log.Guard(() => CalculateWaterfallLayer(adType, force: true, null));
            LoadAd(adType);
            await Clock.Delay(SecondsBetweenTypes);
        }
    }

    private void Listen()
    {
        Mediation.Loaded += Loaded;
        Mediation.LoadFailed += (adType, error) =>
        {
            if (adType == AdType.Banner)
                return;
            OnAdFailedLoaded?.Invoke(adType, error.Message, error.Details);
            LoadCallback(adType, false);
        };
        Mediation.Shown += ad => OnAdDisplayed?.Invoke(ad.ToData());
        Mediation.ShowFailed += ad => UsedUp(ad, OnAdFailedToDisplay);
        Mediation.Dismissed += ad => UsedUp(ad, OnAdClosed);
        Mediation.RewardReceived += ad => OnUserEarnedReward?.Invoke(ad.ToData());
        Mediation.Clicked += ad =>
        {
            if (ad.Type != AdType.Inter)
                OnAdClicked?.Invoke(ad.ToData());
        };
        Mediation.RevenuePaid += ad =>
        {
            OnAdPaid?.Invoke(ad.ToData());
            AOEReport.OnAdImpression(ad.AdUnitId, new AdImpressionData(ad.NetworkName, ad.Placement, ad.Revenue));
        };
    }

    private void Loaded(AdInfo ad)
    {
        OnAdLoaded?.Invoke(ad.ToData());
        if (ad.Type == AdType.Inter)
            Log.Guard(() => NoteFirstEcpm(ad.Ecpm));
        if (ad.Type != AdType.Banner)
        {
            maxAds[ad.Type].LastLoadedEcpm = ad.Ecpm;
            LoadCallback(ad.Type, true);
        }
        CalculateWaterfallLayer(ad.Type, force: false, ad);
    }

    private void UsedUp(AdInfo ad, Action<AdData>? listener)
    {
        Log.Guard(() => listener?.Invoke(ad.ToData()));
        LoadCallback(ad.Type, false);
    }

    /// <summary>Counts the first ads; the last of them picks the unit, and every later start picks it again from the same counts.</summary>
    private void CalculateWaterfallLayer(AdType adType, bool force, AdInfo? ad)
    {
        var slot = maxAds[adType];
        var sheet = FireBaseSDK.GetWaterfallConfig(adType);
        int firstN = FireBaseSDK.NumberOr($"{adType.ToString().ToUpperInvariant()}_FIRST_N", 20);
        if (ad != null && slot.FirstNCount.Value < firstN)
        {
            UseUnitOf(Waterfall.StartId);
            double ecpm = Math.Min(SROptions.FakeECPM > 0 ? SROptions.FakeECPM : ad.Ecpm, HighestEcpm);
            var networks = PreLoadManager.GetPreLoadConfig<ADNetwork>("ADNetwork_Network.asset");
            slot.Count(ecpm, Waterfall.PriceGroup(ecpm, adType == AdType.Banner), networks?.GroupOf(ad.NetworkName));
        }

        int count = slot.FirstNCount.Value;
        if (count < firstN || (count > firstN && !force))
            return;
        var (network, price, previous) = (slot.BestNetworkGroup, slot.UsualPriceGroup, slot.AdUnitId);
        UseUnitOf(sheet?.IdFor(network == "" ? null : network, price));
        slot.FirstNCount.Value++;
        if (slot.AdUnitId != previous)
            LoadCallback(adType, false);
        if (count == firstN)
            BQReport.AdGroup(network, price, previous, slot.AdUnitId, adType.ToString(), slot.max_ecpm.Value, slot.max_ecpm_seq.Value);

        void UseUnitOf(string? rowId)
        {
            if (sheet?.dataList.Find(row => row.ID == rowId) is not { } row)
                return;
            slot.AdUnitId = row.targetid;
            RegisterB2BDisabledUnit(row.targetid);
        }
    }
}
