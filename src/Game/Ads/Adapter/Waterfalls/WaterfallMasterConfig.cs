namespace Tovel.Game;

/// <summary>The remote value "AdWaterfallConfigV2": the tiers, and what ads must have paid for each.</summary>
public sealed class WaterfallMasterConfig
{
    public const string High = "High", Mid = "Mid", Low = "Low", OffTier = "OffTier";

    public int Version;
    public bool Enabled = true;
    public int MaxHistory = 20;

    /// <summary>1 compares the average of the history, anything else its maximum.</summary>
    public int HistoryMetric;

    public int MinHistory = 3;
    public int DeadAfterNoFill = 10;
    public WaterfallTierThresholds? Thresholds;
    public Dictionary<string, WaterfallTierConfig> Tiers = [];

    public static int RankOf(string tier) => tier.ToLowerInvariant() switch { "high" => 3, "mid" => 2, "low" => 1, _ => 0 };

    public static WaterfallMasterConfig? Read(string text)
    {
        if (text == "")
        {
            Log.Warning("[Waterfall] AdWaterfallConfigV2 empty");
            return null;
        }
        try
        {
            var config = Json.Read<WaterfallMasterConfig>(text, anyCase: true);
            if (config == null)
                return null;
            var tiers = new Dictionary<string, WaterfallTierConfig>(StringComparer.OrdinalIgnoreCase);
            foreach (var (name, tier) in config.Tiers ?? [])
            {
                if (name != "" && tier != null)
                    tiers[name] = tier;
            }
            config.Tiers = tiers;
            return config;
        }
        catch (Exception e)
        {
            Log.Error($"[Waterfall] Failed to parse AdWaterfallConfigV2: {e.Message}");
            return null;
        }
    }

    /// <summary>A player with little history is in the middle.</summary>
    public string ResolveTierName(AdType adType, EcpmHistory history)
    {
        if ((adType == AdType.Reward ? Thresholds?.Rewarded : Thresholds?.Interstitial) is not [var high, var low, ..] thresholds)
            return OffTier;
        float off = thresholds.ElementAtOrDefault(2);
        int window = Math.Max(MaxHistory, 1);
        var (max, average) = (history.Max(window), history.Average(window));
        float used = HistoryMetric == 1 ? average : max;
        MaxSDKAdapterV2.WFLog($"{adType} tier decision metric={(HistoryMetric == 1 ? "avg" : "max")} max={max:F2} avg={average:F2} "
            + $"used={used:F2} count={history.Count}/{window}");
        if (history.Count == 0 || history.Count < MinHistory)
            return Mid;
        return used < off ? OffTier : used >= high ? High : used < low ? Low : Mid;
    }

    public override string ToString() => $"tiers={Tiers.Count} enabled={Enabled} maxHistory={MaxHistory} deadAfterNoFill={DeadAfterNoFill}";
}

/// <summary>For each type the least eCPM of the high tier, below which one is low, and below which there is no waterfall.</summary>
public sealed class WaterfallTierThresholds
{
    public float[]? Rewarded;
    public float[]? Interstitial;
}

/// <summary>The groups of units of one tier, in the order in which they are asked.</summary>
public sealed class WaterfallTierConfig
{
    public bool Enabled = true;
    public string[]?[]? RewardedGroups;
    public string[]?[]? InterstitialGroups;

    public string[]?[]? GroupsOf(AdType adType) => adType == AdType.Reward ? RewardedGroups : InterstitialGroups;
}
