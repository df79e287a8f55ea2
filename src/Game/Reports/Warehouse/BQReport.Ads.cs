/*
 * Builds the warehouse rows for ad requests, impressions, reward steps and waterfall groups, and
 * hands each to Post under its table name. In a row, a pair gives a column and its value, a bare
 * string names a column whose value is not given here, and a whole row can be nested in another.
 * AdColumns and WaterfallColumns are such shared blocks, and ImpressionColumns joins them for
 * rewarded and interstitial ads. Banners differ: BannerAD collects their earnings in stored data
 * and posts them in groups.
 */
namespace Tovel.Game;

// What ads were asked for, shown and paid.
public static partial class BQReport
{
    private const int BannersInARow = 10;

    /// <summary>
    /// Not stored, so each start of the app begins with a banner that is left out.
    /// </summary>
    private static bool bannerLoaded;

    private static ObjectPrefData<List<float>> bannerDatas => field ??= new("bannerDatas", []);

    public static void RewardAD(AdData model, string location) => Post("RewardAD", () => new()
    {
        ImpressionColumns(model, location, AdLevelType()),
        { "ad_type", $"{model.adType}" },
    });

    /// <summary>
    /// In logic mode the level type comes from the logic game; when that gives null, the general
    /// one is used.
    /// </summary>
    public static void InterAD(AdData model, string location) => Post("InterAD", () =>
        ImpressionColumns(model, location, (CurrentMode == GameMode.Logic ? LogicLevelType(Zumbrile.GameMgr.currentGameMode) : null) ?? AdLevelType()));

    /// <summary>Gathers impressions, also across restarts, and posts ten as one row. The first of a run is not counted.</summary>
    public static void BannerAD(AdData model, string location)
    {
        if (!bannerLoaded)
        {
            bannerLoaded = true;
            return;
        }
        // Works on a new list, which still holds all ten values for the sum after the stored one
        // is emptied.
        List<float> gathered = [.. bannerDatas.Value, model.Ecpm];
        // Nine stored plus this one make ten, so an empty list is saved. Saving before the post
        // keeps these impressions from being counted in a second row.
        bannerDatas.Value = gathered.Count < BannersInARow ? gathered : [];
        if (gathered.Count < BannersInARow)
            return;
        // Platform, placement and video come from the tenth impression alone. The single ecpm is 0
        // because total_ecpm carries the sum, and each location but "tilelevel" is filed as
        // "classic".
        Post("BannerAD", () => new()
        {
            AdColumns(model, location, ecpm: 0), "is_test", Ids,
            { "ad_times", BannersInARow },
            "fb_id",
            { "total_ecpm", gathered.Sum() },
            WaterfallColumns(model),
            { "level_type", location == "tilelevel" ? location : "classic" },
            "tilelevel_id",
        });
    }

    /// <summary>One step on the way from a video's button to its reward.</summary>
    public static void RewardADFunnel(AdData model, string location, string status) => Post("RewardADFunnel", () => new()
    {
        AdColumns(model, location, model.Ecpm),
        { "entrance_status", status },
        { "user_id_new", PlatformUtil.GetAdId() },
        "is_test", "fb_id", Ids,
    });

    /// <summary>
    /// The install time is null while there is no conversion entity.
    /// </summary>
    public static void AdGroup(string? network, float group_number, string? befor_waterflow_id, string? later_waterflow_id, string ad_type,
        float max_ecpm, int max_ecpm_seq) => Post("AdGroup", () => new()
    {
        "user_id", PackageVersion, Handset, "is_test",
        { "install_time", AFConversionEntity.instance?.install_time },
        { "main_waterflow", network },
        { "adtest_ab", FireBaseSDK.WaterfallAB },
        { "group_number", group_number },
        { "befor_waterflow_id", befor_waterflow_id },
        { "later_waterflow_id", later_waterflow_id },
        { "ad_type", ad_type },
        { "max_ecpm", max_ecpm },
        { "max_ecpm_seq", max_ecpm_seq },
    });

    public static void AdRequestInfo(string adType, string? adUnitId, int status, int tier, double ecpm, int version) => Log.Guard(() =>
    {
        // The remote switch decides at each call, so turning it off stops these rows without a
        // restart.
        if (!FireBaseSDK.GetRemoteConfigSwitch(Framework.ConfigMgr.AdRequestInfoLogEnable))
            return;
        Post("AdRequestInfo", () => new()
        {
            { "ad_type", adType },
            { "ad_unit_id", adUnitId },
            { "status", status },
            { "tier", tier },
            { "ecpm", ecpm },
            { "version", version },
            "login_id", "user_id", "app_version", Handset, "classiclevel_position", "is_test",
        });
    });

    /// <summary>
    /// Two modes have names of their own here; the others are written as their enum name.
    /// </summary>
    private static string AdLevelType() => CurrentMode switch
    {
        GameMode.TileGame => TileLevelType,
        GameMode.Activity => EventWordLevel,
        var mode => $"{mode}",
    };

    private static WarehouseRow ImpressionColumns(AdData model, string location, string levelType) => new()
    {
        AdColumns(model, location, model.Ecpm), "is_test", "fb_id", Ids, WaterfallColumns(model),
        { "level_type", levelType },
        "tilelevel_id", "level_id",
    };

    /// <summary>
    /// Takes ecpm as an argument, because a banner row must not show the value of its last ad.
    /// </summary>
    private static WarehouseRow AdColumns(AdData model, string location, object ecpm)
    {
        // Empty text becomes null, so an unknown platform or id is not written as a blank name.
        static string? Known(string? text) => text == "" ? null : text;

        return new()
        {
            "user_id",
            { "ingame_position", location },
            { "ad_platform", Known(model.Platform) },
            { "placement_id", Known(model.PlacementId) },
            { "video_id", Known(model.VideoId) },
            { "ecpm", ecpm },
            "event_time", "app_version", Handset, "classiclevel_position",
        };
    }

    /// <summary>
    /// The id is looked up by ad type, not taken from the impression.
    /// </summary>
    private static WarehouseRow WaterfallColumns(AdData model) => new()
    {
        { "Waterfall_id", AdManager.GetAdUnitId(model.adType) },
        { "wftest_ab", FireBaseSDK.WaterfallAB },
    };
}
