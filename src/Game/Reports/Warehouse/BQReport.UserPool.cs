/*
 * Posts the install's attribution row and remembers that it was accepted. UserPool starts the work
 * and returns at once; PostUserPool then notes the player's level, waits for both attribution
 * answers and the login, builds the row and repeats it until the answer is Ok. Two stored
 * preferences carry the state: the level first noted and whether the row is done.
 */
namespace Tovel.Game;

// The one row of an install that ties it to its attribution, and the only one that is posted until it is accepted.
public static partial class BQReport
{
    /// <summary>
    /// The pause after each refused attempt, in seconds.
    /// </summary>
    private const float UserPoolRetrySeconds = 10;

    /// <summary>
    /// Below 0 means that no level has been noted yet.
    /// </summary>
    private static IntPrefData userPoolLevel => field ??= new("userPoolLevel", -1);

    private static BoolPrefData logUserPool => field ??= new("logUserPool", false);

    public static void UserPool() => PostUserPool().Forget();

    private static async Task PostUserPool()
    {
        if (logUserPool.Value)
            return;
        // Noted before the wait and only once, so levels played meanwhile don't count. A player
        // noted at level 1 who is at level 5 when the row goes out is still reported with is_new
        // 1.
        if (userPoolLevel.Value < 0)
            userPoolLevel.Value = Player.ClassicLevel.Value;
        // Checks again after each delay, with no limit on the waiting. UserPoolRow reads both
        // answers, so it can't run earlier.
        while (AFConversionEntity.instance == null || SDKManager.adjustAttribution == null || !PlayerLoginSystem.Current.PlayerLogin)
            await Clock.Delay(1);

        // Built once, so install_time and the screen values stay those of the first attempt
        // through all repeats.
        var row = UserPoolRow(AFConversionEntity.instance, SDKManager.adjustAttribution);
        // The row names its own table, hence addTable is false. report_time is 0 on the first
        // attempt, then 1, 2 and so on, the number of refusals so far.
        for (var failures = 1; !(await PostTable("UserPool", row, addTable: false)).Ok; failures++)
        {
            row["report_time"] = failures;
            await Clock.Delay(UserPoolRetrySeconds);
        }
        // Reached only after an accepted row. If posting throws instead, the flag stays false and
        // a later call of UserPool starts over.
        logUserPool.Value = true;
    }

    /// <summary>
    /// Each chain of names takes the first that isn't null. An empty text counts as found and ends
    /// the search.
    /// </summary>
    private static WarehouseRow UserPoolRow(AFConversionEntity install, AttributionAnswer answer) => new()
    {
        "user_id",
        { "channel_id", install.media_source ?? install.af_channel },
        { "campaign_id", install.campaign_id ?? install.CAMPAIGN_ID ?? install.CAMPAIGN_EXTERNAL_ID ?? install.uuid },
        { "campaign_name", install.campaign_name ?? install.CAMPAIGN_NAME ?? install.offer_name ?? install.campaign },
        {
            "ad_id",
            install.ad_id ?? install.AD_ID ?? install.af_ad_id ?? install.creative_pack_id ?? install.creative_id ?? install.CREATIVE_EXTERNAL_ID
        },
        { "adset_id", install.adset_id ?? install.af_adset_id ?? install.creative_id },
        { "adgroup_id", install.adgroup_id },
        { "site_id", install.site_id ?? install.af_siteid ?? install.source_app_id ?? install.affiliate_id ?? install.APP_ID },
        { "install_time", UtcTime },
        { "country_id", PlatformUtil.GetNativeCountry() },
        "app_version", Handset, "package_id", "is_test",
        { "is_new", userPoolLevel.Value < 2 ? 1 : 0 },
        Ids,
        { "platform_ad_id", PlatformUtil.GetAdId() },
        { "af_id", PlayerLoginSystem.Current.AFID.Value },
        { "report_time", 0 },
        { "scene_name", $"{AppEngine.currentGameScene}" },
        { "resolution_w", Screen.PixelWidth },
        { "resolution_h", Screen.PixelHeight },
        { "adid", answer.Adgroup },
        { "network", answer.Network },
        { "adgroup", answer.Adgroup },
        { "campaign", answer.Campaign },
        { "creative", answer.Creative },
        { "clickLabel", answer.ClickLabel },
        { "trackerName", answer.TrackerName },
        { "trackerToken", answer.TrackerToken },
        { "costType", answer.CostType },
        { "costAmount", answer.CostAmount },
        { "costCurrency", answer.CostCurrency },
        { "fbInstallReferrer", answer.FbInstallReferrer },
        { "adgroup_name", install.adgroup_name },
        { "ad_name", install.ad_name },
        { "gamer_id", install.gamer_id },
        { "table", "UserPool" },
    };
}
