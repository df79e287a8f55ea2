/*
 * Plays the part of an ad service with timers and views of its own. Load leads to Fetch, which
 * waits as long as AdConduct says and then raises LoadFailed or passes a new ad to Fill. Show
 * takes the held ad out of its unit and reports its course through the events. Banners aren't
 * shown that way: CreateBanner picks the unit, Fill puts it on the strip, and RefreshBanner, run
 * at each frame's end after Start, reports its pay and fetches the next.
 */
namespace Tovel.Services;

/// <summary>Stands in for the ad mediation: it owns the units, loads them late, shows place-holders, and always answers.</summary>
public sealed class LocalAdMediation : IAdMediation
{
    public const string Service = "ads";

    private const float StartSeconds = 1, LoadSeconds = 0.4f, ShowSeconds = 0.05f, RefreshSeconds = 30, BannerHeight = 108;

    private sealed class Unit(AdType type, string id)
    {
        public AdType Type => type;
        public string Id => id;
        /// <summary>
        /// Null while a request runs, after a failure, and once Show has taken the ad.
        /// </summary>
        public AdInfo? Held { get; set; }

        /// <summary>Counts the requests, so that only the newest is answered.</summary>
        public int Request { get; set; }

        public AdConduct Told => AdConduct.Of(type, id);
    }

    private readonly Dictionary<string, Unit> units = [];
    private Unit? banner;
    private PlaceholderAd? screen;
    private PlaceholderBanner? strip;
    private AdInfo? paidBanner;
    private bool bannerShown;
    private double refreshAt;
    private int creatives;

    public event Action? Initialized;
    public event Action<AdInfo>? Loaded, Shown, Clicked, Dismissed, RewardReceived, RevenuePaid;
    public event Action<AdInfo, AdError>? LoadFailed, ShowFailed;

    public static void Open()
    {
        MediatedAdapter.Mediation = new LocalAdMediation();
        MediatedAdapter.Bidding = new LocalBiddingNetwork();
    }

    public void Start(string key, bool verbose)
    {
        Clock.After(StartSeconds, () => Initialized?.Invoke());
        Stage.FrameEnded += RefreshBanner;
        // What it is told holds at once, also for the ads that it has fetched before.
        Outside.Changed += name =>
        {
            // The unit whose ad is on screen is left alone; for the others Fetch drops what they
            // hold and asks again under the new words.
            if (name is Service or Outside.Network)
                units.Values.Where(unit => unit.Id != screen?.Ad.AdUnitId).ToList().ForEach(Fetch);
        };
    }

    // No network is there to hear of these.
    public void SetConsent(bool given) { }

    public void SetExtraParameter(string name, string value) { }

    public void SetLocalExtraParameter(string unit, string name, object value) { }

    /// <summary>
    /// A repeated call drops the ad already held and starts over. The type given at the first call
    /// stays.
    /// </summary>
    public void Load(AdType type, string unit)
    {
        if (!units.TryGetValue(unit, out var known))
            units[unit] = known = new Unit(type, unit);
        Fetch(known);
    }

    public bool IsReady(string unit) => units.GetValueOrDefault(unit)?.Held != null;

    public void Show(AdType type, string unit)
    {
        var told = AdConduct.Of(type, unit);
        var ad = units.GetValueOrDefault(unit)?.Held;
        string why = ad == null ? "" : WhyShown(units[unit], ad);
        // The ad is spent even if the show fails below, so the unit must be loaded again before
        // the next try.
        if (ad != null)
            units[unit].Held = null;
        if (ad == null || told.FailsToShow || screen != null)
        {
            var error = new AdError(-1, ad == null ? "No ad is loaded" : "The ad can't be shown");
            Clock.After(ShowSeconds, () => Tell(about => ShowFailed?.Invoke(about, error), ad ?? new AdInfo(type, unit), "failed to show"));
            return;
        }

        screen = Make<PlaceholderAd>();
        screen.Begin(ad, creatives, () => Tell(RewardReceived, ad, "watched"), () =>
        {
            // Cleared before the notice, so that a listener of Dismissed can show the next ad at
            // once instead of being refused for an open screen.
            screen = null;
            Tell(Dismissed, ad, "closed");
        });
        Clock.After(ShowSeconds, () =>
        {
            ReportLog.Write(Service, "shown", new { unit, ecpm = ad.Ecpm, why });
            Shown?.Invoke(ad);
            RevenuePaid?.Invoke(ad);
        });

        // Reward, dismissal and failure are told twice under Conduct.Twice, though logged once.
        // Shown and RevenuePaid don't pass through here.
        void Tell(Action<AdInfo>? notice, AdInfo about, string what)
        {
            ReportLog.Write(Service, what, new { unit });
            Log.Guard(() => notice?.Invoke(about));
            if (told.Conduct.Twice)
                Log.Guard(() => notice?.Invoke(about));
        }
    }

    public void CreateBanner(string unit, int width, Colour background)
    {
        // Once the old unit has lost its entry, the check in Fetch drops its pending answer.
        if (banner != null && banner.Id != unit)
            units.Remove(banner.Id);
        Load(AdType.Banner, unit);
        banner = units[unit];
    }

    public void SetBannerShown(bool shown)
    {
        // Remembered for a strip that Fill has yet to make. While it is false, RefreshBanner
        // neither pays nor refreshes.
        bannerShown = shown;
        strip?.Node.Active = shown;
    }

    public float GetAdaptiveBannerHeight(float width) => BannerHeight;

    public void ShowTestTool()
    {
        foreach (var unit in units.Values)
            ReportLog.Write(Service, "unit", new { unit = unit.Id, ready = unit.Held != null, ecpm = unit.Held?.Ecpm ?? 0 });
    }

    private static T Make<T>() where T : Component
    {
        var view = Template.Find(typeof(T).Name + ".prefab")!.Make<T>();
        view.Node.Lasting = true;
        return view;
    }

    /// <summary>How the ad compares with the others that the game could have shown.</summary>
    private string WhyShown(Unit unit, AdInfo ad)
    {
        var others = units.Values.Where(other => other != unit && other.Type == unit.Type && other.Held != null).ToList();
        if (others.MaxBy(other => other.Held!.Revenue) is not { } best)
            return "the only one loaded";
        // The count includes the ad itself: with two others loaded it says "most of 3".
        if (ad.Revenue > best.Held!.Revenue)
            return $"pays most of {others.Count + 1}, before {best.Id} with {best.Held.Ecpm:0.##}";
        return ad.Revenue < best.Held.Revenue
            ? $"chosen by the game, although {best.Id} pays {best.Held.Ecpm:0.##}"
            : $"pays as much as {best.Id}, and comes before it in the game's own order";
    }

    private void Fetch(Unit unit)
    {
        var told = unit.Told;
        // With the usual 0.4 seconds, take loads at 0 and 0.2: the timer at 0.4 carries request 1,
        // finds 2 and stops; the one at 0.6 answers.
        int request = ++unit.Request;
        unit.Held = null;
        ReportLog.Write(Service, "request", new { unit = unit.Id });
        // Holds the refresh back until the answer; otherwise each frame's end would fetch again
        // and outdate the request before it.
        if (unit.Type == AdType.Banner)
            refreshAt = double.MaxValue;
        Clock.After(told.Seconds(LoadSeconds), () =>
        {
            if (request != unit.Request || units.GetValueOrDefault(unit.Id) != unit)
                return;
            // Set before the outcome is looked at, so that a failed banner also gets its next try
            // after 30 seconds.
            if (unit.Type == AdType.Banner)
                refreshAt = Clock.RealTime + RefreshSeconds;
            // Ecpm is the pay for a thousand views, so 12 becomes 0.012 for this one ad.
            if (told.Failure is { } error)
            {
                ReportLog.Write(Service, "failed", new { unit = unit.Id, why = error.Message });
                LoadFailed?.Invoke(new AdInfo(unit.Type, unit.Id), error);
            }
            else
                Fill(unit, new AdInfo(unit.Type, unit.Id, told.Network, $"placeholder-{++creatives}", unit.Type.ToString(), told.Ecpm / 1000));
        });
    }

    private void Fill(Unit unit, AdInfo ad)
    {
        // Set before Loaded is raised, so that a listener can show the ad within the call.
        unit.Held = ad;
        ReportLog.Write(Service, "loaded", new { unit = unit.Id, ecpm = ad.Ecpm });
        if (unit.Type == AdType.Banner)
        {
            strip ??= Make<PlaceholderBanner>();
            strip.Show(() => Clicked?.Invoke(ad));
            strip.Node.Active = bannerShown;
        }
        Loaded?.Invoke(ad);
    }

    /// <summary>A banner pays when it is first seen, and gives way to the next after a while.</summary>
    private void RefreshBanner()
    {
        if (!bannerShown || banner is not { } unit)
            return;
        // Compared by reference: each fill makes a new AdInfo, so a refreshed banner pays again,
        // but the same one doesn't pay at every frame.
        if (unit.Held is { } ad && !ReferenceEquals(ad, paidBanner))
        {
            paidBanner = ad;
            RevenuePaid?.Invoke(ad);
        }
        if (Clock.RealTime >= refreshAt)
            Fetch(unit);
    }
}
