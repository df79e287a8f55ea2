/*
 * Reads the price floors from remote config at the start and gives the rewarded and interstitial
 * slots a PriceWaterfallRuntime, which then decides what to ask and show. If the config is
 * missing, unreadable or disabled, both slots stay with their default unit.
 */
namespace Tovel.Game;

/// <summary>Beside the type's own unit it asks units with a price floor: the one just shown, and the next dearer.</summary>
public sealed class MaxSDKAdapterV3 : HistoryAdapter
{
    private int version;

    public void TryBQAdRequestInfo(MaxAd slot, string unitId, int status, double ecpm) =>
        BQReport.AdRequestInfo(slot.Type.ToString(), unitId, status, tier: 0, ecpm, version);

    protected override void InitWaterfallConfig()
    {
        var config = Read();
        version = config?.Version ?? 0;
        Arrange(maxAds[AdType.Reward], config?.Reward);
        Arrange(maxAds[AdType.Inter], config?.Inter);

        void Arrange(MaxAd slot, List<WaterfallV3Item?>? items)
        {
            // The slot is reset first, so leaving early below means the single unit serves.
            slot.FallBack();
            if (config is not { Enabled: true })
            {
                string reason = config == null ? "config missing" : "config disabled";
                Log.Warning($"[WaterfallV3] fallback {slot.Type}: {reason} -> {slot.DefaultAdUnitId}");
                return;
            }
            // Null entries, floors of zero or less and empty ids are dropped, so the runtime can
            // take each id as present.
            var priced = (items ?? []).OfType<WaterfallV3Item>().Where(item => item is { Ecpm: > 0, Id.Length: > 0 }).ToList();
            // An empty list still gets a runtime; it then asks for the default unit alone.
            slot.Waterfall = new PriceWaterfallRuntime(this, slot, priced);
            DisableB2B(priced.Select(item => item.Id!));
        }
    }

    private static WaterfallV3MasterConfig? Read()
    {
        const string key = "AdWaterfallConfigV3";
        string text = FireBaseSDK.GetString(key);
        if (text == "")
            Log.Warning($"[WaterfallV3] {key} empty");
        try
        {
            return Json.Read<WaterfallV3MasterConfig>(text, anyCase: true);
        }
        catch (Exception e)
        {
            Log.Error($"[WaterfallV3] Failed to parse {key}: {e.Message}");
            // Arrange treats null as a missing config, so a text that cannot be parsed ends with
            // the default units.
            return null;
        }
    }
}
