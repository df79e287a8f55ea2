/*
 * Keeps every unit of one slot filled at the same time, so that the best paying ad can be served
 * and the others stand by. Load asks the units that are empty or have been silent too long; Loaded
 * and Failed record each answer, and UpdateReadiness then carries the result over to the slot.
 * Load, Loaded and Failed also restart a single heartbeat, which calls the adapter's LoadAd after
 * a round without news while a unit is empty. Consumed stops that heartbeat, and the next of those
 * three calls sets it going again.
 */
using System.Threading;

namespace Tovel.Game;

/// <summary>Keeps all its units loaded side by side, and shows the ad that pays most.</summary>
public sealed class WaterfallConfig : IWaterfall
{
    private const float UsualRound = 30, LongestRound = 600;

    private readonly MaxSDKAdapter adapter;
    private readonly MaxAd slot;
    private readonly WaterfallStats stats;
    private CancellationTokenSource? heartbeat;

    public WaterfallConfig(MaxSDKAdapter adapter, MaxAd slot, IEnumerable<string> ids, float protectionSeconds)
    {
        (this.adapter, this.slot) = (adapter, slot);
        stats = new(slot.Type == AdType.Reward ? "Reward" : "Interstitial");
        // Priorities are given before repeats are removed, and the first of equal ids stays. The
        // ids a, b, a, c therefore get 1, 2 and 4, with a gap where the repeat stood.
        Units = [.. ids.Select((id, index) => new WaterfallAdUnit(id, index + 1)).DistinctBy(unit => unit.AdUnitId)];
        // Zero or less means the usual 30 seconds, and longer rounds are cut to 600: 0 gives 30,
        // 45 stays 45, 900 gives 600.
        RoundIntervalSeconds = protectionSeconds > 0 ? Math.Min(protectionSeconds, LongestRound) : UsualRound;
    }

    /// <summary>The preferred first.</summary>
    public List<WaterfallAdUnit> Units { get; }

    /// <summary>After so long a silent request is repeated, and so is the asking while some unit is empty.</summary>
    public float RoundIntervalSeconds { get; }

    public double Ecpm => BestReadyUnit?.CachedAdInfo?.Ecpm ?? 0;

    /// <summary>Among equals the preferred one, whichever has loaded first.</summary>
    private WaterfallAdUnit? BestReadyUnit => Units.Where(unit => unit.CachedAdInfo != null).MaxBy(unit => unit.CachedAdInfo!.Revenue);

    public void Describe(string name)
    {
        Log.Info($"[Waterfall] ========== {name} Waterfall Initialized ==========");
        Log.Info($"[Waterfall] Total Units: {Units.Count}");
        Log.Info($"[Waterfall] Round Interval: {RoundIntervalSeconds:F1}s");
        foreach (var unit in Units)
            Log.Info($"[Waterfall]   Priority {unit.Priority}: ID={unit.AdUnitId}");
        Log.Info("[Waterfall] =========================================================");
    }

    public void Load()
    {
        foreach (var unit in Units)
        {
            float age = MediatedAdapter.Now - unit.LastLoadTime;
            // With a round of 30 seconds, a unit asked at second 100 is left alone at 129 and
            // asked again at 130.
            bool hangs = unit.Status == AdStatus.Loading && age >= RoundIntervalSeconds;
            if (hangs)
                Log.Info($"[Waterfall] {slot.Type} timeout retry P{unit.Priority} ({unit.AdUnitId}) after {age:F2}s");
            if (hangs || unit.Status == AdStatus.NotFill)
                Request(unit);
        }
        // Needed after the loop, since Request sets the slot to Loading even while another unit
        // holds an ad; this serves the held ad again, or marks the slot empty if all requests
        // threw.
        UpdateReadiness();
        ScheduleHeartbeat();
    }

    public bool IsReady()
    {
        // Each pass drops a held ad that the mediation no longer has, so the next best gets its
        // turn, until one is ready or none is left.
        while (BestReadyUnit is { } best)
        {
            if (MediatedAdapter.Mediation.IsReady(best.AdUnitId))
                return true;
            Log.Warning($"[Waterfall] {slot.Type} cached unit {best.AdUnitId} reported not ready, discarding cache");
            best.Drop();
            UpdateReadiness();
        }
        adapter.LoadAd(slot.Type);
        return false;
    }

    public void Loaded(AdInfo ad)
    {
        if (Find(ad.AdUnitId) is not { } unit)
        {
            Log.Warning($"[Waterfall] {slot.Type} received load callback from unknown unit {ad.AdUnitId}");
            return;
        }
        // Taken before the new ad is held, to tell afterwards whether the best unit has changed.
        var before = BestReadyUnit;
        // Counts from the unit's latest request, so after a repeat the time spent on the silent
        // one is not included.
        float seconds = MediatedAdapter.Now - unit.LastLoadTime;
        unit.Hold(ad);
        Log.Info($"[Waterfall] ✓ {slot.Type} Priority {unit.Priority} loaded in {seconds:F2}s (unit {unit.AdUnitId})");
        Log.Info($"[Waterfall]     Network: {ad.NetworkName}  ECPM: ${ad.Ecpm:F2}");
        stats.CountLoad(unit.Priority, seconds);
        slot.RetryCount = 0;
        UpdateReadiness();
        if (BestReadyUnit != unit)
            Log.Info($"[Waterfall] {slot.Type} Cached fallback ready P{unit.Priority} ({unit.AdUnitId})");
        else if (before != unit)
            Log.Info($"[Waterfall] {slot.Type} Active unit switched to {unit.AdUnitId} (P{unit.Priority})");
        ScheduleHeartbeat();
    }

    public void Failed(string unitId, AdError error)
    {
        if (Find(unitId) is not { } unit)
        {
            Log.Warning($"[Waterfall] {slot.Type} received fail callback from unknown unit {unitId}");
            return;
        }
        // A failed unit is not asked again at once; it stays empty until the next Load, which
        // keeps a failing unit from being asked in a tight loop.
        unit.Drop();
        Log.Warning($"[Waterfall] ✗ {slot.Type} Priority {unit.Priority} failed: {error.Message}");
        stats.CountFailure();
        UpdateReadiness();
        ScheduleHeartbeat();
    }

    public void Consumed(AdInfo ad)
    {
        Find(ad.AdUnitId)?.Drop();
        // Other units may still hold ads; the slot gets the best of them when UpdateReadiness runs
        // next.
        slot.Status = AdStatus.NotFill;
        StopHeartbeat();
    }

    private WaterfallAdUnit? Find(string unitId) => Units.Find(unit => unit.AdUnitId == unitId);

    private void Request(WaterfallAdUnit unit)
    {
        unit.Status = slot.Status = AdStatus.Loading;
        unit.LastLoadTime = slot.LoadTimeStamp = MediatedAdapter.Now;
        stats.CountRequest();
        Log.Info($"[Waterfall] >>> {slot.Type} requesting P{unit.Priority} ({unit.AdUnitId})");
        try
        {
            adapter.Request(slot, unit.AdUnitId);
        }
        catch (Exception e)
        {
            // Dropping the unit makes it empty again, so the next Load retries it without waiting
            // for the round to run out. A throw is not counted as a failure in the statistics.
            unit.Drop();
            Log.Error($"[Waterfall] !!! {slot.Type} exception while loading {unit.AdUnitId}: {e.Message}");
            Log.Exception(e);
        }
    }

    /// <summary>
    /// Has a third case that does nothing: when no ad is held but some unit is still loading, the
    /// slot keeps the status it has.
    /// </summary>
    private void UpdateReadiness()
    {
        if (BestReadyUnit is { } best)
            slot.Serve(best);
        else if (Units.TrueForAll(unit => unit.Status == AdStatus.NotFill))
            slot.Status = AdStatus.NotFill;
    }

    /// <summary>Asks again one round after the latest news, for as long as some unit is empty.</summary>
    private void ScheduleHeartbeat()
    {
        // The old wait is cancelled first, so only one is pending and news pushes it back: with
        // rounds of 30 seconds, failures at seconds 10 and 25 put the next beat at 55.
        StopHeartbeat();
        if (Units.TrueForAll(unit => unit.CachedAdInfo != null))
            return;
        heartbeat = new CancellationTokenSource();
        Beat(heartbeat.Token).Forget();
    }

    private void StopHeartbeat()
    {
        heartbeat?.Cancel();
        heartbeat = null;
    }

    /// <summary>
    /// Asks once and ends; a further beat comes only from another ScheduleHeartbeat.
    /// </summary>
    private async Task Beat(CancellationToken cancel)
    {
        await Clock.Delay(RoundIntervalSeconds, cancel);
        adapter.LoadAd(slot.Type);
    }
}

/// <summary>A unit of this waterfall; the first has priority 1.</summary>
public sealed class WaterfallAdUnit(string adUnitId, int priority) : AdUnit(adUnitId)
{
    public int Priority => priority;
    public float LastLoadTime { get; set; }
}
