/*
 * Keeps one PriceWaterfallUnit for each id of a slot and decides which to ask and which to show.
 * Showing picks the ready unit of the highest value and sets two pending ids, the unit shown and a
 * dearer one. Consumed asks for them once the ad is closed, and Load asks again on later calls
 * while they are pending. Loaded and Failed fill or empty the unit and end its wait, while the
 * default unit is asked throughout. The adapter reads the choice from the shared slot's AdUnitId.
 */
namespace Tovel.Game;

/// <summary>Holds ads of several price floors, shows the one worth most, and then tries for more than that has paid.</summary>
public sealed class PriceWaterfallRuntime : IWaterfall
{
    /// <summary>
    /// A floor must exceed the price paid by more than this to count as dearer, so that rounding
    /// does not make an equal floor look higher.
    /// </summary>
    private const double Margin = 0.01;

    private readonly MaxSDKAdapterV3 adapter;
    private readonly MaxAd slot;

    public PriceWaterfallRuntime(MaxSDKAdapterV3 adapter, MaxAd slot, IEnumerable<WaterfallV3Item> items)
    {
        (this.adapter, this.slot) = (adapter, slot);
        // An empty default id gets no unit, and requests for it then end at the lookup in Request.
        if (slot.DefaultAdUnitId != "")
            Lookup[slot.DefaultAdUnitId] = new PriceWaterfallUnit(slot.DefaultAdUnitId);
        foreach (var (floor, id) in items)
        {
            if (!Lookup.TryGetValue(id!, out var unit))
                Lookup[id!] = unit = new PriceWaterfallUnit(id!);
            // An id listed twice keeps its highest floor: 5 and 8 give 8. The default unit can get
            // a floor this way too, but stays out of PricedUnitsDesc and so is never the dearer
            // target.
            unit.FloorEcpm = Math.Max(unit.FloorEcpm, floor);
        }
        PricedUnitsDesc = [.. Lookup.Values.Where(unit => unit.AdUnitId != slot.DefaultAdUnitId).OrderByDescending(unit => unit.FloorEcpm)];
    }

    /// <summary>All units by name, the slot's own first.</summary>
    public OrderedDictionary<string, PriceWaterfallUnit> Lookup { get; } = [];

    /// <summary>All but the slot's own, the dearest first.</summary>
    public List<PriceWaterfallUnit> PricedUnitsDesc { get; }

    /// <summary>The unit just shown, until it has answered again.</summary>
    public string? PendingCurrentTierAdUnitId { get; private set; }

    /// <summary>The next dearer unit, until it has answered.</summary>
    public string? PendingHigherTierAdUnitId { get; private set; }

    /// <summary>
    /// A unit can be ready in the mediation without a held ad here; its floor then stands in for
    /// the price, or the slot's last price if it has no floor.
    /// </summary>
    public double Ecpm => ReadyUnit switch
    {
        null => slot.LastLoadedEcpm,
        { CachedAdInfo: { } ad } => ad.Ecpm,
        { FloorEcpm: > 0 } unit => unit.FloorEcpm,
        _ => slot.LastLoadedEcpm,
    };

    /// <summary>Among equals the earlier one, so the slot's own before all others.</summary>
    private PriceWaterfallUnit? ReadyUnit => ReadyUnits.MaxBy(unit => unit.Value);

    /// <summary>
    /// Readiness comes from the mediation, not from Status, and is asked anew each time this is
    /// read. Callers that need one consistent answer keep the result in a local.
    /// </summary>
    private IEnumerable<PriceWaterfallUnit> ReadyUnits => Lookup.Values.Where(unit => MediatedAdapter.Mediation.IsReady(unit.AdUnitId));

    private string Pending => $"pendingCurrent={PendingCurrentTierAdUnitId ?? "none"} pendingHigher={PendingHigherTierAdUnitId ?? "none"}";

    /// <summary>
    /// Until a first show has set the pending ids only the default unit is asked, as Request passes
    /// over null.
    /// </summary>
    public void Load()
    {
        Request(slot.DefaultAdUnitId);
        Request(PendingHigherTierAdUnitId);
        Request(PendingCurrentTierAdUnitId);
    }

    public bool IsReady()
    {
        var ready = ReadyUnit;
        // The slot takes over the chosen unit, or is marked empty, so the question changes the
        // slot's state.
        slot.Serve(ready);
        if (ready != null)
            return true;
        // While any unit is loading its answer is awaited. Otherwise the adapter's LoadAd leads
        // back to Load above.
        if (!Lookup.Values.Any(unit => unit.Status == AdStatus.Loading))
            adapter.LoadAd(slot.Type);
        return false;
    }

    public void Showing()
    {
        var shown = ReadyUnit;
        // The adapter reads this id right after and shows it, so with nothing ready the default
        // unit is still tried.
        slot.AdUnitId = shown?.AdUnitId ?? slot.DefaultAdUnitId;
        if (shown == null)
        {
            Tell($"[SHOW AD] {slot.Type} fallback to default id={slot.AdUnitId}");
        }
        else
        {
            Tell($"[SHOW AD] {slot.Type} {shown.Paid} network={shown.CachedAdInfo?.NetworkName ?? "unknown"}");
            var ready = ReadyUnits.ToList();
            foreach (var unit in ready)
                Tell($"[SHOW AD] {slot.Type} ready option: {unit.Paid} selected={unit == shown}");
            if (ready.Count > 1)
                Tell($"[SHOW AD] {slot.Type} chose highest ECPM from {ready.Count} ready ads");
        }
        // Only the targets are set here, after AdUnitId, which they are compared with. The
        // requests normally follow in Consumed, when the ad has closed.
        PrepareNextTierTargets(shown);
    }

    public void Loaded(AdInfo ad)
    {
        if (!Lookup.TryGetValue(ad.AdUnitId, out var unit))
        {
            Warn($"{slot.Type} loaded unknown id={ad.AdUnitId} ecpm={ad.Ecpm:F2}");
            return;
        }
        // The ad is held and the stamp and retry count go back to zero, so once it is used the
        // unit can be asked again without a wait.
        unit.Hold(ad);
        (unit.LoadTimeStamp, unit.RetryCount, unit.LastLoadedEcpm) = (0, 0, ad.Ecpm);
        slot.Status = AdStatus.Filled;
        StopWaitingFor(ad.AdUnitId, afterFailure: false);
        Tell($"[LOAD SUCCESS] {slot.Type} {unit.Paid} network={ad.NetworkName} creative={ad.CreativeId} {Pending}");
        // The reported status is 0 for a request, 1 for a loaded ad and -1 for a failure. Only a
        // loaded ad has a real price; the others report the floor.
        adapter.TryBQAdRequestInfo(slot, ad.AdUnitId, 1, ad.Ecpm);
    }

    /// <summary>A priced unit that has failed waits until a later show names it again.</summary>
    public void Failed(string unitId, AdError error)
    {
        if (Lookup.TryGetValue(unitId, out var unit))
        {
            // The retry count stays, so each further failure lengthens the wait for this unit.
            unit.Drop();
            Warn($"{slot.Type} loadFailed id={unitId} floor={unit.FloorEcpm} err={error.Message}");
            adapter.TryBQAdRequestInfo(slot, unitId, -1, unit.FloorEcpm);
        }
        else
        {
            Warn($"{slot.Type} loadFailed unknown id={unitId} err={error.Message}");
        }
        StopWaitingFor(unitId, afterFailure: true);
        // A failure of any unit gives the default one another chance; if it is loading, filled or
        // not yet rested, Request does nothing.
        Request(slot.DefaultAdUnitId);
    }

    public void Consumed(AdInfo ad)
    {
        Tell($"[CONSUMED] {slot.Type} id={ad.AdUnitId} ecpm={ad.Ecpm:F2}¢");
        adapter.RecordEcpm(slot.Type, ad.Ecpm);
        if (Lookup.TryGetValue(ad.AdUnitId, out var unit))
        {
            // Emptied before the requests below, because Request would pass over a unit that is
            // still marked filled.
            unit.Drop();
            Tell($"[CONSUMED] Cleared unit: {unit}");
        }
        Tell($"[LOAD PENDING] {slot.Type} {Pending}");
        // The dearer unit is asked first, then the one just shown, then the default. The adapter's
        // LoadAd that follows finds those already asked in Loading and does not ask twice.
        Ask("Higher", PendingHigherTierAdUnitId);
        Ask("Current", PendingCurrentTierAdUnitId);
        Tell("[REQUESTING] Ensuring default is loaded");
        Request(slot.DefaultAdUnitId);

        void Ask(string tier, string? id)
        {
            if (id == null)
                return;
            // Pending ids are taken from units in Lookup, so the index finds them.
            Tell($"[REQUESTING] {tier} tier: floor={Lookup[id].FloorEcpm}¢ id={id}");
            Request(id);
        }
    }

    private static void Tell(string line) => Log.Info($"[WaterfallV3] {line}");

    private static void Warn(string line) => Log.Warning($"[WaterfallV3] {line}");

    /// <summary>Next time the unit just shown is asked again, and the cheapest whose floor lies above what it has paid.</summary>
    private void PrepareNextTierTargets(PriceWaterfallUnit? shown)
    {
        // With nothing ready the price is 0, which makes the cheapest priced unit the next target.
        double ecpm = shown?.Value ?? 0;
        Tell($"[PREPARE NEXT] {slot.Type} shownId={slot.AdUnitId} shownEcpm={ecpm:F2}¢");
        bool own = slot.AdUnitId == slot.DefaultAdUnitId;
        // The default unit needs no pending id, since it is asked on every occasion anyway.
        PendingCurrentTierAdUnitId = own ? null : slot.AdUnitId;
        Tell(own ? "[TIER] Default unit shown, will not request current tier" : $"[TIER] Current tier: {shown}");

        // With floors of 50, 20 and 10, an ad that paid 12 leads to 20. One that paid 60 finds
        // none above it, and the dearest, 50, is taken instead.
        var higher = PricedUnitsDesc.Where(unit => unit.FloorEcpm > ecpm + Margin).MinBy(unit => unit.FloorEcpm);
        if (higher != null)
            Tell($"[TIER] Higher tier for ecpm={ecpm:F2}¢: floor={higher.FloorEcpm}¢ id={higher.AdUnitId}");
        else if ((higher = PricedUnitsDesc.FirstOrDefault()) != null)
            Tell($"[TIER] No higher tier for ecpm={ecpm:F2}¢, using max tier floor={higher.FloorEcpm}¢ id={higher.AdUnitId}");
        // If the unit with floor 50 itself was shown and paid 60, it would be both targets; it
        // stays only as the current one.
        if (higher != null && higher == shown)
        {
            Tell("[TIER] Higher tier same as current tier, clearing higher to avoid duplicate");
            higher = null;
        }
        PendingHigherTierAdUnitId = higher?.AdUnitId;
        Tell($"[PENDING SET] {slot.Type} {Pending}");
    }

    /// <summary>
    /// Without this, each later Load would ask for the answered unit again. Only clearing after a
    /// failure is logged.
    /// </summary>
    private void StopWaitingFor(string unitId, bool afterFailure)
    {
        if (PendingHigherTierAdUnitId == unitId)
        {
            PendingHigherTierAdUnitId = null;
            TellCleared(nameof(PendingHigherTierAdUnitId));
        }
        if (PendingCurrentTierAdUnitId == unitId)
        {
            PendingCurrentTierAdUnitId = null;
            TellCleared(nameof(PendingCurrentTierAdUnitId));
        }

        void TellCleared(string tier)
        {
            if (afterFailure)
                Tell($"[CLEAR PENDING] {slot.Type} cleared {tier} after failure: id={unitId}");
        }
    }

    private void Request(string? unitId)
    {
        if (unitId == null || !Lookup.TryGetValue(unitId, out var unit))
            return;
        // The mediation is asked first: an ad it already has makes a request needless, whatever
        // Status says.
        if (MediatedAdapter.Mediation.IsReady(unitId))
        {
            unit.Status = AdStatus.Filled;
            return;
        }
        // One request at a time for each unit: time alone does not end Loading, an answer or a
        // ready ad does.
        if (unit.Status == AdStatus.Loading)
            return;
        float waited = MediatedAdapter.Now - unit.LoadTimeStamp;
        if (waited > MediatedAdapter.StaleSeconds)
            unit.Status = AdStatus.NotFill;
        if (unit.Status == AdStatus.Filled || !MediatedAdapter.HasRested(waited, unit.RetryCount))
            return;

        unit.RetryCount++;
        unit.LoadTimeStamp = MediatedAdapter.Now;
        // Set before the request goes out, so that calls made while a bid is fetched stop at the
        // Loading check above.
        unit.Status = AdStatus.Loading;
        Tell($"[LOAD START] {slot.Type} {unit} retry={unit.RetryCount} interval={waited:F1}s lastEcpm={unit.LastLoadedEcpm:F2}¢");
        Log.Guard(() => adapter.Request(slot, unitId));
        adapter.TryBQAdRequestInfo(slot, unitId, 0, unit.FloorEcpm);
    }
}

/// <summary>A unit that is sold for its floor or more; the slot's own has none.</summary>
public sealed class PriceWaterfallUnit(string adUnitId) : AdUnit(adUnitId)
{
    /// <summary>
    /// Zero means no floor; the default unit has one only if the config lists its id.
    /// </summary>
    public int FloorEcpm { get; set; }
    public int RetryCount { get; set; }
    public float LoadTimeStamp { get; set; }
    /// <summary>
    /// Kept when the ad is dropped, so Value can still judge a unit that holds none.
    /// </summary>
    public double LastLoadedEcpm { get; set; }

    /// <summary>What the held ad pays, else what the last one did, else the floor.</summary>
    public double Value => CachedAdInfo?.Ecpm ?? (LastLoadedEcpm > 0.01 ? LastLoadedEcpm : FloorEcpm);

    /// <summary>
    /// Unlike Value this does not fall back to the floor, so a unit that has never loaded shows a
    /// price of 0.00.
    /// </summary>
    public string Paid => $"id={AdUnitId} floor={FloorEcpm}¢ actualEcpm={CachedAdInfo?.Ecpm ?? LastLoadedEcpm:F2}¢";

    public override string ToString() => $"id={AdUnitId} floor={FloorEcpm}¢";
}
