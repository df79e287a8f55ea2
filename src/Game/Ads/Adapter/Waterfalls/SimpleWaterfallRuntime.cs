/*
 * Leads one ad slot through ordered groups of units, asking a whole group together and moving on
 * when it brings nothing. Load starts a round and hands over to RequestGroup; answers come back
 * through Loaded and Failed, and a failure can lead through AdvanceIfExhausted to the next group
 * of the same round. Lookup holds one object per id, so groups that name the same unit share its
 * status, last round and failure count. Consumed only marks the ad as gone: it takes another Load
 * to begin again at the first group.
 */
using static Tovel.Game.MaxSDKAdapterV2;

namespace Tovel.Game;

/// <summary>Asks a whole group of units at once, and the next group only when all of the last have failed.</summary>
public sealed class SimpleWaterfallRuntime : IWaterfall
{
    private readonly MaxSDKAdapterV2 adapter;
    private readonly MaxAd slot;
    /// <summary>
    /// Set by a fill and cleared only by a restart. Once a round has brought an ad, a later failure
    /// in it no longer opens the next group, even if that ad has been shown meanwhile.
    /// </summary>
    private bool groupHasFill;
    /// <summary>
    /// Counts from 1, because Load raises it before the first request; a new unit carries 0 and so
    /// passes for not yet asked.
    /// </summary>
    private int requestRound;

    /// <summary>The slot's own unit closes the last group.</summary>
    public SimpleWaterfallRuntime(MaxSDKAdapterV2 adapter, MaxAd slot, string tierName, IEnumerable<string[]?> groups)
    {
        (this.adapter, this.slot, TierName) = (adapter, slot, tierName);
        foreach (var ids in groups)
        {
            // A null group counts as empty, and a group without usable ids is left out, so group
            // numbers count only what remains: [["a", " "], null, ["b"]] gives two groups of one
            // unit each.
            var units = (ids ?? []).Select(id => id.Trim()).Where(id => id != "").Select(UnitOf).ToList();
            if (units.Count > 0)
                Groups.Add(units);
        }
        if (slot.DefaultAdUnitId == "")
            return;
        var own = UnitOf(slot.DefaultAdUnitId);
        if (Groups.Count == 0)
            Groups.Add([]);
        // Only the last group is searched. If the slot's unit already stands in an earlier group
        // it is added here too, and RequestGroup keeps it from being asked twice in a round.
        if (!Groups[^1].Contains(own))
            Groups[^1].Add(own);
    }

    public string TierName { get; }

    /// <summary>A unit may stand in several groups.</summary>
    public List<List<SimpleWaterfallUnit>> Groups { get; } = [];

    /// <summary>All units by name, in order of their first group.</summary>
    public OrderedDictionary<string, SimpleWaterfallUnit> Lookup { get; } = [];

    public int ActiveGroupIndex { get; private set; }

    public double Ecpm => ReadyUnit?.CachedAdInfo?.Ecpm ?? 0;

    /// <summary>Among equals the earlier one, whichever has loaded first.</summary>
    private SimpleWaterfallUnit? ReadyUnit =>
        Lookup.Values.Where(unit => unit.CachedAdInfo != null).MaxBy(unit => unit.CachedAdInfo!.Revenue);

    private string Head => $"{slot.Type} tier={TierName}";

    /// <summary>Begins a new round at the first group, unless an ad is held or asked for.</summary>
    public void Load() => Load(restart: true);

    public bool IsReady()
    {
        var ready = ReadyUnit;
        if (ready != null && MediatedAdapter.Mediation.IsReady(ready.AdUnitId))
        {
            slot.Serve(ready);
            return true;
        }
        // One held ad is tried per call. If the mediation no longer has it, the answer is false
        // even when another unit holds an ad; Load serves that one when it runs next.
        if (ready != null)
        {
            Log.Warning($"[Waterfall] {slot.Type} cached unit {ready.AdUnitId} lost readiness, clearing cache.");
            ready.Drop();
            slot.Status = AdStatus.NotFill;
        }
        adapter.LoadAd(slot.Type);
        return false;
    }

    public void Loaded(AdInfo ad)
    {
        if (!Lookup.TryGetValue(ad.AdUnitId, out var unit))
        {
            Log.Warning($"[Waterfall] {slot.Type} load callback from unknown unit {ad.AdUnitId}");
            return;
        }
        unit.Hold(ad);
        unit.ConsecutiveNoFill = slot.RetryCount = 0;
        groupHasFill = true;
        slot.Serve(ReadyUnit);
        adapter.TryBQAdRequestInfo(slot, unit.AdUnitId, 1, TierName, ad.Ecpm);
        WFLog($"✓ {Head} loaded {unit.AdUnitId} group={ActiveGroupIndex + 1}/{Groups.Count} eCPM={ad.Ecpm:F2}");
    }

    public void Failed(string unitId, AdError error)
    {
        if (!Lookup.TryGetValue(unitId, out var unit))
        {
            Log.Warning($"[Waterfall] {slot.Type} fail callback from unknown unit {unitId}");
            return;
        }
        unit.Drop();
        unit.ConsecutiveNoFill++;
        // A limit of 0 or less means that no unit dies. With a limit of 10 the tenth failure in a
        // row kills, while a load in between sets the count back to 0. This must be settled before
        // AdvanceIfExhausted, which reads IsDead.
        int limit = Math.Max(0, adapter.DeadAfterNoFill);
        unit.IsDead |= limit > 0 && unit.ConsecutiveNoFill >= limit;
        WFLogWarn($"✗ {Head} failed {unitId} noFill={unit.ConsecutiveNoFill}/{limit} dead={unit.IsDead} msg={error.Message}");
        AdvanceIfExhausted(unit);
    }

    public void Consumed(AdInfo ad)
    {
        Lookup.GetValueOrDefault(ad.AdUnitId)?.Drop();
        // The slot is emptied even if another unit still holds an ad; the next Load finds that ad
        // and serves it before it thinks of asking.
        slot.Status = AdStatus.NotFill;
        if (Lookup.Values.All(unit => unit.Status == AdStatus.NotFill))
            WFLog($"{slot.Type} consumed {ad.AdUnitId} -> restart from group 1");
    }

    private SimpleWaterfallUnit UnitOf(string id)
    {
        if (!Lookup.TryGetValue(id, out var unit))
            Lookup[id] = unit = new SimpleWaterfallUnit(id);
        return unit;
    }

    private void Load(bool restart)
    {
        if (ReadyUnit is { } ready)
            slot.Serve(ready);
        // A single unit that is loading or filled ends the call here, so neither a new round nor a
        // change of tier can cut into requests under way.
        if (Lookup.Values.Any(unit => unit.Status != AdStatus.NotFill))
            return;
        if (restart)
        {
            (ActiveGroupIndex, groupHasFill) = (0, false);
            requestRound++;
        }

        // While the app runs the tier only rises, or ends.
        string tier = adapter.ResolveTierName(slot.Type);
        if (tier == WaterfallMasterConfig.OffTier)
        {
            adapter.DisableWaterfall(slot, "tier off");
            return;
        }
        // Ranks are High 3, Mid 2, Low 1 and anything else 0. A runtime of tier Low gives way to
        // Mid, while one of tier Mid that is now resolved as Low goes on with its own groups.
        if (WaterfallMasterConfig.RankOf(tier) > WaterfallMasterConfig.RankOf(TierName))
        {
            WFLog($"{slot.Type} tier upgrade {TierName} -> {tier} resetRuntime=true");
            slot.FallBack();
            adapter.ApplyTier(slot, tier);
            return;
        }
        RequestGroup();
    }

    private void RequestGroup()
    {
        var group = Groups[ActiveGroupIndex];
        // A unit is asked once a round, wherever it stands: if A failed in group 1 and group 2 is
        // [A, B], only B is asked. Distinct covers an id that is repeated within one group.
        var asked = group.Where(unit => !unit.IsDead && unit.LastRequestRound != requestRound).Distinct().ToList();
        if (asked.Count > 0)
        {
            WFLog($"{Head} start group={ActiveGroupIndex + 1}/{Groups.Count} request={asked.Count} "
                + $"skipDead={group.Count(unit => unit.IsDead)} ids={string.Join(", ", asked.Select(unit => unit.AdUnitId))}");
            asked.ForEach(Request);
            return;
        }
        ActiveGroupIndex++;
        if (ActiveGroupIndex == Groups.Count)
            return;
        WFLogWarn($"{Head} group {ActiveGroupIndex}/{Groups.Count} skipped (all dead/invalid), advance");
        Load(restart: false);
    }

    private void Request(SimpleWaterfallUnit unit)
    {
        // Status and round are marked before the call, because a throw leads straight to
        // AdvanceIfExhausted; without the round mark the failed unit would still count as a hope
        // and hold the group back.
        unit.Status = AdStatus.Loading;
        unit.LastRequestRound = requestRound;
        if (slot.Status != AdStatus.Filled)
            slot.Status = AdStatus.Loading;
        adapter.TryBQAdRequestInfo(slot, unit.AdUnitId, 0, TierName, 0);
        try
        {
            adapter.Request(slot, unit.AdUnitId);
        }
        catch (Exception e)
        {
            Log.Exception(e);
            unit.Drop();
            AdvanceIfExhausted(unit);
        }
    }

    /// <summary>Goes on to the next group when the last living unit of the present one has failed.</summary>
    private void AdvanceIfExhausted(SimpleWaterfallUnit failed)
    {
        // The index equals Groups.Count once the last group is done, so it is checked before it is
        // used. A late failure from a unit outside the active group changes nothing here.
        if (groupHasFill || ActiveGroupIndex >= Groups.Count || !Groups[ActiveGroupIndex].Contains(failed))
            return;
        // The round is compared because a request can throw while its group is still being asked:
        // if A throws before B's turn, B is NotFill but not yet asked, and the group must wait for
        // it.
        bool Hopes(SimpleWaterfallUnit unit) => !unit.IsDead && (unit.Status != AdStatus.NotFill || unit.LastRequestRound != requestRound);
        if (Groups[ActiveGroupIndex].Exists(Hopes))
            return;
        ActiveGroupIndex++;
        if (ActiveGroupIndex == Groups.Count)
        {
            WFLogWarn($"{Head} all groups exhausted (no fill)");
            slot.Status = AdStatus.NotFill;
            return;
        }
        WFLogWarn($"{Head} group exhausted -> advance to {ActiveGroupIndex + 1}/{Groups.Count}");
        Load(restart: false);
    }
}

/// <summary>A unit of this waterfall. Once dead it is not asked again before the next start.</summary>
public sealed class SimpleWaterfallUnit(string adUnitId) : AdUnit(adUnitId)
{
    public int LastRequestRound { get; set; }
    public int ConsecutiveNoFill { get; set; }
    public bool IsDead { get; set; }
}
