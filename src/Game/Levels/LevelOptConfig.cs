/*
 * Holds the remote settings of the main line and adapts the flying letters to the player's pace.
 * RecordLevelTimeRatio stores the time of a won level; with dynamic tiers on, GetKValue compares
 * recent times with older ones and UpdateTierByK moves the stored tier. Evaluate then picks a pool
 * from that tier's list by progress. The settings are parsed on first use and dropped by Refresh
 * when new ones are activated.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>How generously letters fly, by the player's recent pace.</summary>
public enum FlyTier
{
    /// <summary>
    /// The tiers are stored and stepped as numbers, 0 to 2, and Clamped takes Low and High as the
    /// bounds, so their order must stay.
    /// </summary>
    Low,
    Mid,
    High,
}

/// <summary>Remote tuning of the main line: which set of levels is played, and how many letters fly.</summary>
public class LevelOptConfig
{
    private const string RatiosKey = "ClassicUpgradeLevelTimeRatios";
    private const string TierKey = "ClassicUpgradeFlyTier";
    private const int FallbackPool = 7;

    private static LevelOptConfig? config;

    public bool OpenNewLevel;
    public bool EnableDynamicFlyTier;
    public List<float>? FlyThresholds = [0.2f, 0.6f];
    public List<int>? FlyIds = [7, 8, 9];
    /// <summary>
    /// Should not be smaller than RatioMedianLong, or the long median sees fewer levels than it
    /// asks for.
    /// </summary>
    public int RatioMaxCount = 10;
    public int RatioMedianShort = 3;
    public int RatioMedianLong = 10;
    public float TierLowK = 0.8f;
    public float TierHighK = 1.2f;
    public List<int>? FlyIdsLow = [4, 5, 6];
    public List<int>? FlyIdsMid = [5, 6, 7];
    public List<int>? FlyIdsHigh = [6, 7, 8];
    public int TVTriggerCount = 3;
    public int InterCD = 70;
    public int InterBeginLevel = 7;
    public int RewardToInterCD = 30;

    static LevelOptConfig() => FireBaseSDK.onRemoteConfigActivated += Refresh;

    public static LevelOptConfig Config => config ??= ReadOrNew<LevelOptConfig>(FireBaseSDK.GetString("LevelOptConfig"));

    /// <summary>The pool that letters are drawn from when a share of the board, 0 to 1, is solved.</summary>
    public static int Evaluate(float progress) => EvaluateByProgress(progress, Config.FlyThresholds, Config.GetFlyIdsForCurrentTier());

    /// <summary>
    /// Returns the id beside the first threshold above the progress, or else the last id. With
    /// thresholds 0.2 and 0.6 and ids 7, 8, 9, a progress of 0.1 gives 7, 0.2 gives 8 and 0.6 gives
    /// 9.
    /// </summary>
    public static int EvaluateByProgress(float progress, List<float>? thresholds, List<int>? flyIds)
    {
        if (flyIds is null or []) return FallbackPool;
        foreach (var (threshold, id) in (thresholds ?? []).Zip(flyIds))
            if (progress < threshold) return id;
        return flyIds[^1];
    }

    public List<int>? GetFlyIdsForCurrentTier()
    {
        if (!EnableDynamicFlyTier) return FlyIds;
        var ids = GetStoredTier() switch { FlyTier.Low => FlyIdsLow, FlyTier.High => FlyIdsHigh, _ => FlyIdsMid };
        // A tier without a list of its own falls back on the common one.
        return ids is null or [] ? FlyIds : ids;
    }

    /// <summary>Remembers how long a won level took, as a share of the expected time.</summary>
    public static void RecordLevelTimeRatio(float ratio)
    {
        // Not a number, infinity, zero and negative values would spoil the medians and are
        // ignored.
        if (!float.IsFinite(ratio) || ratio <= 0) return;
        Store.SetText(RatiosKey, Json.Write(Newest([.. StoredRatios(), ratio], Config.RatioMaxCount)));
        if (Config.EnableDynamicFlyTier) UpdateTierByK(GetKValue());
    }

    /// <summary>The player's recent pace against the usual one; above 1 means slower.</summary>
    public static float GetKValue()
    {
        var ratios = StoredRatios();
        float usual = Median(Newest(ratios, Config.RatioMedianLong));
        // If the last ten ratios are seven times 1.0 and then three times 1.5, the medians are 1.5
        // and 1.0, so the result is 1.5. Without any ratios both medians are 1, and so is the
        // result.
        return usual > 0 ? Median(Newest(ratios, Config.RatioMedianShort)) / usual : 1;
    }

    public static float Median(IEnumerable<float> values)
    {
        var sorted = values.Order().ToList();
        // The two indexes meet for an odd count and are neighbours for an even one: 1, 2, 3, 4
        // gives (2 + 3) / 2 = 2.5.
        return sorted.Count == 0 ? 1 : (sorted[(sorted.Count - 1) / 2] + sorted[sorted.Count / 2]) / 2;
    }

    public static FlyTier GetStoredTier() => Clamped(Store.GetInt(TierKey, (int)FlyTier.Mid));

    public static FlyTier UpdateTierByK(float k)
    {
        // Moves one tier at most per call. By default 1.5 raises Mid to High, 0.7 lowers it to
        // Low, and 0.8 to 1.2 leaves it.
        int step = k < Config.TierLowK ? -1 : k > Config.TierHighK ? 1 : 0;
        var tier = Clamped((int)GetStoredTier() + step);
        SaveTier(tier);
        return tier;
    }

    public static void SaveTier(FlyTier tier) => Store.SetInt(TierKey, (int)tier);

    private static FlyTier Clamped(int tier) => (FlyTier)Math.Clamp(tier, (int)FlyTier.Low, (int)FlyTier.High);

    private static List<float> StoredRatios() => ReadOrNew<List<float>>(Store.GetText(RatiosKey));

    /// <summary>
    /// Keeps at least one ratio, even if the settings ask for none.
    /// </summary>
    private static List<float> Newest(List<float> ratios, int count) => [.. ratios.TakeLast(Math.Max(count, 1))];

    private static T ReadOrNew<T>(string? text) where T : new() => Json.TryRead(text, out T? value, anyCase: true) ? value : new();

    private static void Refresh()
    {
        // Must come before the fetch, which reads Config to choose the set of levels. Both level
        // caches are emptied because they may hold the other set.
        config = null;
        AppEngine.SSystemManager.GetSystem<ClassicUpgradeLevelSystem>()?.classicLevelCache.Clear();
        LevelFetcher.cachedLevels.Clear();
        LevelFetcher.Fetch5Levels();
    }
}
