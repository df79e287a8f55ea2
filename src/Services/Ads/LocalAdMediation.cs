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
        public AdInfo? Held { get; set; }

        /// <summary>Counts the requests, so that only the newest is answered.</summary>
        public int Request { get; set; }

        public AdConduct Told => AdConduct.Of(type, id);
    }

    // The unit of each type that the game asked for last.
    private readonly Dictionary<AdType, Unit> units = [];
    private PlaceholderAd? screen;
    private PlaceholderBanner? strip;
    private AdInfo? paidBanner;
    private bool bannerShown;
    private double refreshAt;
    private int creatives;

    public event Action? Initialized;
    public event Action<AdInfo>? Loaded, Shown, ShowFailed, Clicked, Dismissed, RewardReceived, RevenuePaid;
    public event Action<AdType, AdError>? LoadFailed;

    public static void Open()
    {
        MaxSDKAdapter.Mediation = new LocalAdMediation();
        MaxSDKAdapter.Bidding = new LocalBiddingNetwork();
    }

    public void Start(string key, bool verbose)
    {
        Clock.After(StartSeconds, () => Initialized?.Invoke());
        Stage.FrameEnded += RefreshBanner;
        // What it is told holds at once, also for the ads that it has fetched before.
        Outside.Changed += name =>
        {
            if (name is Service or Outside.Network)
                units.Values.Where(unit => unit.Id != screen?.Ad.AdUnitId).ToList().ForEach(Fetch);
        };
    }

    // No network is there to hear of these.
    public void SetConsent(bool given) { }

    public void SetExtraParameter(string name, string value) { }

    public void SetLocalExtraParameter(string unit, string name, object value) { }

    public void Load(AdType type, string unit)
    {
        if (units.GetValueOrDefault(type)?.Id != unit)
            units[type] = new Unit(type, unit);
        Fetch(units[type]);
    }

    public bool IsReady(string unit) => units.Values.Any(known => known.Id == unit && known.Held != null);

    public void Show(AdType type, string unit)
    {
        var told = AdConduct.Of(type, unit);
        var ad = IsReady(unit) ? units[type].Held : null;
        if (ad != null)
            units[type].Held = null;
        if (ad == null || told.FailsToShow || screen != null)
        {
            Clock.After(ShowSeconds, () => Tell(ShowFailed, ad ?? new AdInfo(type, unit), "failed to show"));
            return;
        }

        screen = Make<PlaceholderAd>();
        screen.Begin(ad, creatives, () => Tell(RewardReceived, ad, "watched"), () =>
        {
            screen = null;
            Tell(Dismissed, ad, "closed");
        });
        Clock.After(ShowSeconds, () =>
        {
            ReportLog.Write(Service, "shown", new { unit });
            Shown?.Invoke(ad);
            RevenuePaid?.Invoke(ad);
        });

        void Tell(Action<AdInfo>? notice, AdInfo about, string what)
        {
            ReportLog.Write(Service, what, new { unit });
            Log.Guard(() => notice?.Invoke(about));
            if (told.Conduct.Twice)
                Log.Guard(() => notice?.Invoke(about));
        }
    }

    public void CreateBanner(string unit, int width, Colour background) => Load(AdType.Banner, unit);

    public void SetBannerShown(bool shown)
    {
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

    private void Fetch(Unit unit)
    {
        var told = unit.Told;
        int request = ++unit.Request;
        unit.Held = null;
        ReportLog.Write(Service, "request", new { unit = unit.Id });
        if (unit.Type == AdType.Banner)
            refreshAt = double.MaxValue;
        Clock.After(told.Seconds(LoadSeconds), () =>
        {
            if (request != unit.Request || units[unit.Type] != unit)
                return;
            if (unit.Type == AdType.Banner)
                refreshAt = Clock.RealTime + RefreshSeconds;
            if (told.Failure is { } error)
                LoadFailed?.Invoke(unit.Type, error);
            else
                Fill(unit, new AdInfo(unit.Type, unit.Id, told.Network, $"placeholder-{++creatives}", unit.Type.ToString(), told.Ecpm / 1000));
        });
    }

    private void Fill(Unit unit, AdInfo ad)
    {
        unit.Held = ad;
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
        if (!bannerShown || !units.TryGetValue(AdType.Banner, out var unit))
            return;
        if (unit.Held is { } ad && !ReferenceEquals(ad, paidBanner))
        {
            paidBanner = ad;
            RevenuePaid?.Invoke(ad);
        }
        if (Clock.RealTime >= refreshAt)
            Fetch(unit);
    }
}
