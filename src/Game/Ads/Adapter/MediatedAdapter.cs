/*
 * Runs the life of every ad slot between the game and the mediation. Start sets up both services;
 * the Initialized notice leads to InitCallback, which subscribes, arranges the units and loads the
 * types one after another. LoadAd paces the attempts and passes them to Request, which may fetch a
 * bid first. The answers come back through Loaded, LoadFailed, ShowFailed and Dismissed, which
 * update the slot in maxAds or pass the news to its IWaterfall. Derived adapters choose the units
 * in InitWaterfallConfig.
 */
using Framework;

namespace Tovel.Game;

/// <summary>What all adapters share: a slot for each ad type, the bids before its loads and the waits between them.</summary>
public abstract class MediatedAdapter : AdAdapter
{
    public const float StaleSeconds = 60;
    private const float SecondsBetweenTypes = 5;
    /// <summary>
    /// The exponent stops at 6, so the longest wait is 1 &lt;&lt; 6, or 64 seconds.
    /// </summary>
    private const int LongestBackOff = 6, BannerWidth = 320;

    /// <summary>
    /// Ids are only ever added, since each call of DisableB2B sends the whole list anew.
    /// </summary>
    private readonly HashSet<string> disabledB2BUnitIds = [];
    private bool _inited;

    /// <summary>
    /// Both services have to be set before Start, which uses them at once.
    /// </summary>
    public static IAdMediation Mediation { get; set; } = null!;

    public static IBiddingNetwork Bidding { get; set; } = null!;

    public static float Now => (float)Clock.RealTime;

    protected Dictionary<AdType, MaxAd> maxAds { get; } = new()
    {
        [AdType.Reward] = new(AdType.Reward, AppSettings.RewardAdUnit, new(AdType.Reward, AppSettings.RewardBidSlot, 320, 480)),
        [AdType.Inter] = new(AdType.Inter, AppSettings.InterAdUnit, new(AdType.Inter, AppSettings.InterBidSlot)),
        [AdType.Banner] = new(AdType.Banner, AppSettings.BannerAdUnit, new(AdType.Banner, AppSettings.BannerBidSlot, BannerWidth, 50)),
    };

    /// <summary>Each attempt without success doubles the wait for the next, up to about a minute.</summary>
    public static bool HasRested(float waited, int retryCount) => waited >= 1 << Math.Min(retryCount, LongestBackOff);

    /// <summary>
    /// This is more than a question where there is a waterfall: it may change the slot's unit and
    /// start a load. A banner goes by the slot's status, the other types by what the mediation says
    /// of the unit.
    /// </summary>
    public override bool IsReady(AdType adType) => maxAds[adType] switch
    {
        { Waterfall: { } waterfall } => waterfall.IsReady(),
        { Type: AdType.Banner } banner => banner.Status == AdStatus.Filled,
        var slot => slot.AdUnitId != "" && Mediation.IsReady(slot.AdUnitId),
    };

    /// <summary>A single unit has no timer that retries: an attempt that comes too early is left to a later call.</summary>
    public override void LoadAd(AdType adType)
    {
        if (!_inited)
            return;
        var slot = maxAds[adType];
        if (slot.Waterfall is { } waterfall)
        {
            waterfall.Load();
            return;
        }

        float waited = Now - slot.LoadTimeStamp;
        // A load that has had no answer for more than 60 seconds is given up here, so the slot
        // cannot stay in Loading for good.
        if (waited > StaleSeconds)
            slot.Status = AdStatus.NotFill;
        // RetryCount already includes the last attempt: after the first the wait is 2 seconds,
        // after the second 4, and from the sixth on 64. It runs from the start of the attempt, not
        // from its failure.
        if (slot.Status != AdStatus.NotFill || !HasRested(waited, slot.RetryCount))
            return;
        slot.RetryCount++;
        slot.LoadTimeStamp = Now;
        // Set before the request goes out, so that further calls stop at the check above while a
        // bid or an ad is awaited.
        slot.Status = AdStatus.Loading;
        Log.Guard(() => Request(slot, slot.AdUnitId));
    }

    public override void ShowAd(AdType adType)
    {
        if (adType == AdType.Banner)
        {
            Mediation.SetBannerShown(true);
            return;
        }
        // Showing may change the slot's unit, so it has to run before GetAdUnitId reads it for the
        // mediation.
        maxAds[adType].Waterfall?.Showing();
        Mediation.Show(adType, GetAdUnitId(adType));
    }

    public override int GetBannerHeight() => (int)Mediation.GetAdaptiveBannerHeight(-1);

    public override void HideBanner() => Mediation.SetBannerShown(false);

    public override void ShowTestTool() => Mediation.ShowTestTool();

    public override double GetEcpm(AdType adType) => maxAds[adType].Waterfall?.Ecpm ?? maxAds[adType].LastLoadedEcpm;

    public override string GetAdUnitId(AdType adType) => maxAds[adType].AdUnitId;

    /// <summary>
    /// A false result stands for any loss of the ad, be it a failed load, a failed show or a closed
    /// ad: the slot is emptied and asks again.
    /// </summary>
    public void LoadCallback(AdType adType, bool success)
    {
        var slot = maxAds[adType];
        slot.Status = success ? AdStatus.Filled : AdStatus.NotFill;
        // With the stamp at zero the waited time is the whole running time, so the load after this
        // ad is used does not have to wait.
        if (success)
            (slot.RetryCount, slot.LoadTimeStamp) = (0, 0);
        else
            LoadAd(adType);
    }

    /// <summary>The mediation is kept from loading these units back to back only where several run side by side.</summary>
    public void DisableB2B(IEnumerable<string> unitIds)
    {
        disabledB2BUnitIds.UnionWith(unitIds.Select(id => id.Trim()).Where(id => id != ""));
        // A waterfall must be on its slot before this call; with none on any slot an empty list is
        // sent.
        bool sideBySide = maxAds.Values.Any(slot => slot.Waterfall != null);
        Mediation.SetExtraParameter("disable_b2b_ad_unit_ids", sideBySide ? string.Join(',', disabledB2BUnitIds) : "");
    }

    /// <summary>Asks for an ad of one unit; the first request of each type, and every one for a banner, brings a bid along.</summary>
    public void Request(MaxAd slot, string unit)
    {
        // If the bidding network is not ready yet, Bid is kept and a later request can still use
        // it.
        if (slot.Bid is not { } request || !Bidding.IsInitialized)
        {
            Load(slot.Type, unit);
            return;
        }
        // Cleared before the answer comes, so a request made meanwhile goes out without a bid. In
        // a waterfall the first unit asked takes it.
        if (slot.Type != AdType.Banner)
            slot.Bid = null;
        // Both outcomes lead to a load; after a failure the mediation is given the error in place
        // of the bid.
        Bidding.RequestBid(request, bid => LoadWith("bidding_response", bid), error =>
        {
            BidFailed(slot.Type, error);
            LoadWith("bidding_error", error);
        });

        void LoadWith(string name, object answer)
        {
            Mediation.SetLocalExtraParameter(unit, name, answer);
            Load(slot.Type, unit);
        }
    }

    protected void Start(bool develops, string key, bool verbose)
    {
        Bidding.Start(new BiddingSettings(AppSettings.BiddingAppKey, TestMode: develops, Logging: develops, UseGeoLocation: true,
            ThroughMediation: true, ["1.0", "2.0", "3.0"], CustomMraidPolicy: true));
        // The pace of retries for these formats is kept by LoadAd and the waterfalls, through
        // their retry counts.
        Mediation.SetExtraParameter("disable_auto_retry_ad_formats", "INTER,REWARDED");
        // Subscribed before the mediation starts, so that its notice finds a listener.
        Mediation.Initialized += () => InitCallback().Forget();
        Mediation.Start(key, verbose);
    }

    /// <summary>The mediation has started, and nothing is loaded yet: the time to read which units serve the slots.</summary>
    protected abstract void InitWaterfallConfig();

    protected virtual void FirstLoad(AdType adType) => LoadAd(adType);

    protected virtual void BidFailed(AdType adType, AdError error) { }

    protected virtual void Loaded(AdInfo ad)
    {
        // Listeners hear of every ad that gets here, even one from a unit the slot has left, which
        // is dropped further down.
        OnAdLoaded?.Invoke(ad.ToData());
        if (ad.Type == AdType.Inter)
            Log.Guard(() => NoteFirstEcpm(ad.Ecpm));
        var slot = maxAds[ad.Type];
        // A unit that the slot has left meanwhile says nothing about the present one.
        if (slot.Waterfall == null && slot.AdUnitId != ad.AdUnitId)
            return;
        slot.LastLoadedEcpm = ad.Ecpm;
        if (slot.Waterfall is { } waterfall)
            waterfall.Loaded(ad);
        else
            LoadCallback(ad.Type, true);
    }

    protected virtual void ShowFailed(AdInfo ad, AdError error) => Log.Guard(() => OnAdFailedToDisplay?.Invoke(ad.ToData()));

    private static void Load(AdType adType, string unit)
    {
        if (adType != AdType.Banner)
        {
            Mediation.Load(adType, unit);
            return;
        }
        // A banner has no separate load: making it also loads it, and each new load replaces the
        // last one.
        Mediation.CreateBanner(unit, BannerWidth, Colour.Parse("#4D5C6900"));
        OnBannerCreated?.Invoke();
    }

    private static void NoteFirstEcpm(double ecpm)
    {
        var local = DataMgr.localData;
        // Only the first interstitial price above 0.01 is stored, while the segment below is
        // refreshed with each one.
        if (!local.FirstLoadEcpmRecorded.Value && ecpm > 0.01)
        {
            local.FirstLoadEcpm.Value = (float)ecpm;
            local.FirstLoadEcpmRecorded.Value = true;
        }
        ReportMgr.ApplyUserSegmentFromLoadAndRefresh(ecpm);
    }

    private async Task InitCallback()
    {
        // A second Initialized notice would subscribe the handlers again, and each ad would then
        // be handled and reported twice.
        if (_inited)
            return;
        Listen();
        // Set before the units are arranged, because arranging may already call LoadAd, which does
        // nothing until this is true.
        _inited = true;
        Log.Guard(InitWaterfallConfig);
        foreach (var adType in Enum.GetValues<AdType>())
        {
            FirstLoad(adType);
            // The pause spreads the first requests: the second type starts 5 seconds after the
            // first, the third after 10.
            await Clock.Delay(SecondsBetweenTypes);
        }
    }

    private void Listen()
    {
        Mediation.Loaded += Loaded;
        Mediation.LoadFailed += LoadFailed;
        Mediation.Shown += ad => OnAdDisplayed?.Invoke(ad.ToData());
        Mediation.ShowFailed += ShowFailed;
        Mediation.Dismissed += Dismissed;
        Mediation.RewardReceived += ad => OnUserEarnedReward?.Invoke(ad.ToData());
        Mediation.Clicked += ad =>
        {
            // Clicks on interstitials are not passed on.
            if (ad.Type != AdType.Inter)
                OnAdClicked?.Invoke(ad.ToData());
        };
        Mediation.RevenuePaid += ad =>
        {
            OnAdPaid?.Invoke(ad.ToData());
            AOEReport.OnAdImpression(ad.AdUnitId, new AdImpressionData(ad.NetworkName, ad.Placement, ad.Revenue));
        };
    }

    private void LoadFailed(AdInfo ad, AdError error)
    {
        if (ad.Type != AdType.Banner)
            OnAdFailedLoaded?.Invoke(ad.Type, error.Message, error.Details);
        // In a waterfall any unit may fail and the rules decide what follows; otherwise only a
        // failure of the slot's present unit counts.
        var slot = maxAds[ad.Type];
        if (slot.Waterfall is { } waterfall)
            waterfall.Failed(ad.AdUnitId, error);
        else if (slot.AdUnitId == ad.AdUnitId)
            LoadCallback(ad.Type, false);
    }

    private void Dismissed(AdInfo ad)
    {
        Log.Guard(() => OnAdClosed?.Invoke(ad.ToData()));
        if (maxAds[ad.Type].Waterfall is not { } waterfall)
        {
            LoadCallback(ad.Type, false);
            return;
        }
        // The waterfall has to let go of the used ad before LoadAd, or its unit would still count
        // as filled and not be asked.
        waterfall.Consumed(ad);
        Log.Info($"[Waterfall] {ad.Type} Ad Dismissed, queuing reload");
        LoadAd(ad.Type);
    }
}
