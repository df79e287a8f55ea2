/*
 * Reads the tiers from remote config once the mediation has started, and gives the rewarded and
 * interstitial slots a SimpleWaterfallRuntime with the groups of the player's tier.
 * InitWaterfallConfig resolves the tier from the ad history and hands it to ApplyTier, which
 * either arranges the slot and loads or leaves it to its default unit through DisableWaterfall.
 * Loaded stands before the shared handling and stops repeated notices. Banners have no tier.
 */
namespace Tovel.Game;

/// <summary>What the latest ads have paid puts the player into a tier, whose groups of units are asked one after another.</summary>
public sealed class MaxSDKAdapterV2 : HistoryAdapter
{
    private WaterfallMasterConfig? waterfallConfig;

    public int DeadAfterNoFill => waterfallConfig?.DeadAfterNoFill ?? 10;

    protected override int MaxHistory => waterfallConfig?.MaxHistory ?? base.MaxHistory;

    /// <summary>
    /// The switch is asked again for each line, not kept.
    /// </summary>
    private static bool Traces => FireBaseSDK.GetRemoteConfigSwitch(Framework.ConfigMgr.AdRequestInfoLogEnable);

    public static void WFLog(string line)
    {
        if (Traces)
            Log.Info($"[WaterfallV2] {line}");
    }

    public static void WFLogWarn(string line)
    {
        if (Traces)
            Log.Warning($"[WaterfallV2] {line}");
    }

    /// <summary>
    /// Without a config the tier is the off tier, which ApplyTier turns into the single unit.
    /// </summary>
    public string ResolveTierName(AdType adType) =>
        waterfallConfig?.ResolveTierName(adType, HistoryOf(adType)) ?? WaterfallMasterConfig.OffTier;

    /// <summary>Arranges the slot's units as that tier has them, and begins to load.</summary>
    public void ApplyTier(MaxAd slot, string name)
    {
        if (name == WaterfallMasterConfig.OffTier)
        {
            DisableWaterfall(slot, "tier off");
            return;
        }
        // A tier that is unknown, null or not enabled fails this one pattern.
        if (waterfallConfig?.Tiers.GetValueOrDefault(name) is not { Enabled: true } tier)
        {
            DisableWaterfall(slot, $"tier {name} unavailable");
            return;
        }
        if (tier.GroupsOf(slot.Type) is not { Length: > 0 } groups)
        {
            DisableWaterfall(slot, $"tier {name} empty groups");
            return;
        }
        var runtime = new SimpleWaterfallRuntime(this, slot, name, groups);
        // The runtime is built before this check because its own Groups tell how many of the
        // configured ones can be used; the slot is not touched until one is left.
        if (runtime.Groups.Count == 0)
        {
            DisableWaterfall(slot, $"tier {name} invalid units");
            return;
        }
        (slot.Waterfall, slot.Status, slot.RetryCount) = (runtime, AdStatus.NotFill, 0);
        // The slot has its waterfall by now, which DisableB2B needs to see before it sends the
        // list. A null group adds nothing.
        DisableB2B(groups.SelectMany(group => group ?? []));
        Log.Info($"[Waterfall] apply {slot.Type} tier={name} groups={runtime.Groups.Count}");
        LoadAd(slot.Type);
    }

    /// <summary>Until the next start the type's own unit serves alone.</summary>
    public void DisableWaterfall(MaxAd slot, string reason)
    {
        // No load is started here. At the start FirstLoad follows and asks the default unit; any
        // other caller has to see to the load itself.
        slot.FallBack();
        Log.Warning($"[Waterfall] fallback {slot.Type}: {reason} -> {slot.DefaultAdUnitId}");
    }

    /// <summary>
    /// The tier is reported as its rank, and a missing or negative version as 0.
    /// </summary>
    public void TryBQAdRequestInfo(MaxAd slot, string unitId, int status, string tier, double ecpm) =>
        BQReport.AdRequestInfo(slot.Type.ToString(), unitId, status, WaterfallMasterConfig.RankOf(tier), ecpm,
            Math.Max(0, waterfallConfig?.Version ?? 0));

    protected override void InitWaterfallConfig()
    {
        waterfallConfig = WaterfallMasterConfig.Read(FireBaseSDK.GetString("AdWaterfallConfigV2"));
        Log.Info($"[Waterfall] init reason=sdk_init config={waterfallConfig?.ToString() ?? "null"}");
        foreach (var adType in new[] { AdType.Reward, AdType.Inter })
        {
            if (waterfallConfig is { Enabled: true })
                ApplyTier(maxAds[adType], ResolveTierName(adType));
            else
                DisableWaterfall(maxAds[adType], waterfallConfig == null ? "config missing" : "config disabled");
        }
    }

    protected override void Loaded(AdInfo ad)
    {
        // A second notice for an ad already held would raise OnAdLoaded again and repeat the work
        // on the slot. A banner passes unchecked, since it changes its ad while its slot stays
        // filled.
        if (ad.Type == AdType.Banner || !IsHeldAlready(maxAds[ad.Type], ad.AdUnitId))
            base.Loaded(ad);
    }

    private static bool IsHeldAlready(MaxAd slot, string unitId)
    {
        // In a waterfall each unit holds its own ad, so the unit is looked up; an unknown one
        // counts as not held. A single unit goes by the slot's id and status.
        bool held = slot.Waterfall is SimpleWaterfallRuntime runtime
            ? runtime.Lookup.GetValueOrDefault(unitId)?.CachedAdInfo != null
            : slot.AdUnitId == unitId && slot.Status == AdStatus.Filled;
        string rules = slot.Waterfall != null ? "Waterfall" : "Legacy";
        if (held)
            Log.Warning($"[{rules}] Duplicate load callback for {slot.Type} {unitId} (already Filled)");
        return held;
    }
}
