/*
 * Starts the ad services and decides which unit serves each slot. Where the remote lists are
 * enabled and name units, rewarded ads and interstitials get a WaterfallConfig, and the counting
 * below is passed over for them. Otherwise each loaded ad goes from Loaded to
 * CalculateWaterfallLayer, which gathers prices and networks in firstLoads until there are enough,
 * and then moves the slot to the matching row of the sheet. FirstLoad repeats that pick at each
 * start, before it loads.
 */
namespace Tovel.Game;

/// <summary>After the player's first ads it changes to the unit that fits what they paid, unless remote units run side by side.</summary>
public sealed class MaxSDKAdapter : MediatedAdapter
{
    private const double HighestEcpm = 4999;

    /// <summary>
    /// FirstLoad indexes both this and maxAds with the type it is given, so a new ad type needs an
    /// entry in each.
    /// </summary>
    private readonly Dictionary<AdType, FirstNLoads> firstLoads = new()
    {
        [AdType.Reward] = new("Reward"),
        [AdType.Inter] = new("Interstitial"),
        [AdType.Banner] = new("Banner"),
    };

    public override void Init()
    {
        bool develops = !PlatformUtil.GetAppIsRelease(ignoreForce: true);
        Start(develops, AppSettings.AdMediationKey, verbose: develops);
    }

    protected override void InitWaterfallConfig()
    {
        Mediation.SetConsent(true);
        // An exception leaves a slot that has no waterfall yet on its single unit; one arranged
        // before it keeps its waterfall.
        try
        {
            string text = FireBaseSDK.GetString("AdWaterfallConfig");
            Log.Info($"[Waterfall] Remote Config JSON: {text}");
            if (Json.Read<AdWaterfallConfigData>(text) is not { } config)
            {
                Log.Error("[Waterfall] Failed to parse AdWaterfall config");
                return;
            }
            Log.Info($"[Waterfall] Ad Waterfall Enabled: {config.enabled}");
            if (!config.enabled)
            {
                Log.Info("[Waterfall] Ad Waterfall disabled, using legacy mode");
                return;
            }
            Arrange(AdType.Reward, "Rewarded Video", config.rewarded);
            Arrange(AdType.Inter, "Interstitial", config.interstitial);

            void Arrange(AdType adType, string name, string[]? ids)
            {
                // Only this type stays with its single unit; the other is still arranged from its
                // own list.
                if (ids is not { Length: > 0 })
                {
                    Log.Warning($"[Waterfall] No {name} IDs configured in Remote Config");
                    return;
                }
                var waterfall = new WaterfallConfig(this, maxAds[adType], ids, config.protectionSeconds);
                // This comes before DisableB2B, which sends the list of units only if some slot
                // already has a waterfall.
                maxAds[adType].Waterfall = waterfall;
                DisableB2B(ids);
                waterfall.Describe(name);
            }
        }
        catch (Exception e)
        {
            Log.Error($"[Waterfall] Failed to initialize waterfall config: {e.Message}\n{e.StackTrace}");
        }
    }

    protected override void FirstLoad(AdType adType)
    {
        Log.Guard(() => CalculateWaterfallLayer(adType, force: true, null));
        LoadAd(adType);
    }

    protected override void BidFailed(AdType adType, AdError error)
    {
        string asker = adType == AdType.Reward ? "rewardedVideoAdRequest" : "interstitialAdRequest";
        if (adType != AdType.Banner)
            Log.Warning($"{asker}.onFailedWithError  adError=={error.Code}  {error.Message}");
    }

    protected override void Loaded(AdInfo ad)
    {
        base.Loaded(ad);
        CalculateWaterfallLayer(ad.Type, force: false, ad);
    }

    protected override void ShowFailed(AdInfo ad, AdError error)
    {
        base.ShowFailed(ad, error);
        // The ad that could not be shown is given up: the slot counts as empty and asks for
        // another.
        LoadCallback(ad.Type, false);
    }

    /// <summary>Counts the first ads; the last of them picks the unit, and every later start picks it again from the same counts.</summary>
    private void CalculateWaterfallLayer(AdType adType, bool force, AdInfo? ad)
    {
        var (slot, first) = (maxAds[adType], firstLoads[adType]);
        if (slot.Waterfall != null)
            return;
        var sheet = FireBaseSDK.GetWaterfallConfig(adType);
        // The key is built from the type's name, as in REWARD_FIRST_N for AdType.Reward.
        int firstN = FireBaseSDK.NumberOr($"{adType.ToString().ToUpperInvariant()}_FIRST_N", 20);
        if (ad != null && first.FirstNCount.Value < firstN)
        {
            // While ads are still being counted the slot stays on the sheet's start row, so that
            // the counts come from one common unit.
            UseUnitOf(Waterfall.StartId);
            double ecpm = Math.Min(SROptions.FakeECPM > 0 ? SROptions.FakeECPM : ad.Ecpm, HighestEcpm);
            var networks = PreLoadManager.GetPreLoadConfig<ADNetwork>("ADNetwork_Network.asset");
            first.Count(ecpm, Waterfall.PriceGroup(ecpm, adType == AdType.Banner), networks?.GroupOf(ad.NetworkName));
        }

        int count = first.FirstNCount.Value;
        // With a limit of 20, a count of 20 goes on to the pick and is then raised to 21, so later
        // loads stop here. A forced call at the next start passes with 21 and leaves 22.
        if (count < firstN || (count > firstN && !force))
            return;
        var (network, price, previous) = (first.BestNetworkGroup, first.UsualPriceGroup, slot.AdUnitId);
        UseUnitOf(sheet?.IdFor(network == "" ? null : network, price));
        first.FirstNCount.Value++;
        // The ad loaded for the previous unit no longer serves the slot, so it is marked empty and
        // the new unit is asked.
        if (slot.AdUnitId != previous)
            LoadCallback(adType, false);
        // count was read before the increment, so only the first pick is reported, not its repeats
        // at later starts.
        if (count == firstN)
            BQReport.AdGroup(network, price, previous, slot.AdUnitId, adType.ToString(), first.max_ecpm.Value, first.max_ecpm_seq.Value);

        void UseUnitOf(string? rowId)
        {
            // Without a sheet or a matching row the slot keeps the unit it has.
            if (sheet?.dataList.Find(row => row.ID == rowId) is not { } row)
                return;
            slot.AdUnitId = row.targetid;
            DisableB2B([row.targetid]);
        }
    }
}
