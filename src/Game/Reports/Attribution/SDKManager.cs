/*
 * Joins two things that may arrive in either order: the attribution service's answer and the
 * activation of remote values. Init starts the settings and services and subscribes to the
 * activation; Shut ends that subscription. attributionChangedDelegate keeps the answer and passes
 * it to Take on the main thread, which stores conversion and channel at once but runs
 * MapToKeywords only when remote values are ready. If the answer came first,
 * OnRemoteConfigActivated sends the kept one down the same path again. The static uaMapped stops
 * this after one finished mapping per run.
 */
using Framework;

namespace Tovel.Game;

/// <summary>Starts the app's settings and its outside services, and tells the analytics service how the player was acquired.</summary>
public sealed class SDKManager : IModule
{
    /// <summary>The campaign of an install that came through the social network.</summary>
    public sealed class FBInstallReferrer
    {
        public string? fb_install_referrer_campaign_group_id, fb_install_referrer_campaign_group_name;
        public string? fb_install_referrer_adgroup_id, fb_install_referrer_adgroup_name;
        public string? fb_install_referrer_campaign_id, fb_install_referrer_campaign_name;
    }

    public readonly FaceBookSDK facebookSdk = new();

    /// <summary>
    /// Both are touched on the main thread by Take. They live only in memory, so each run of the
    /// app maps the acquisition anew.
    /// </summary>
    private static bool remoteConfigReady, uaMapped;

    /// <summary>A <see cref="ChannelSource"/>.</summary>
    public static IntPrefData Channel => field ??= new IntPrefData("LocalData.Channel", 0);

    /// <summary>The attribution service's last answer.</summary>
    public static AttributionAnswer? adjustAttribution { get; private set; }

    public SDKManager()
    {
        EventDispatcher.AddEventListener(GlobalEvents.FirstOpened, AOEReport.FirstOpen);
        EventDispatcher.AddEventListener(GlobalEvents.Paid, AOEReport.UpdateConversation);
        EventDispatcher.AddEventListener<string>(GlobalEvents.LoggedIn, id =>
        {
            GameAnalyze.LogusersActive();
            Analytics.SetUserId(id);
        });
    }

    public override void Init()
    {
        GameSetting.Init();
        PlatformUtil.Init();
        facebookSdk.Init();
        facebookSdk.Start();
        var testing = !PlatformUtil.GetAppIsRelease(true);
        AttributionSdk.Start(new(AppSettings.AttributionToken, Sandbox: testing, Verbose: testing, attributionChangedDelegate));
        ConfigMgr.onRemoteConfigActivated += OnRemoteConfigActivated;
    }

    public override void Shut()
    {
        facebookSdk.OnDestroy();
        ConfigMgr.onRemoteConfigActivated -= OnRemoteConfigActivated;
    }

    /// <summary>May be called on the service's own thread.</summary>
    public static void attributionChangedDelegate(AttributionAnswer attribution)
    {
        // Kept before queueing, because an activation that comes before Take has mapped it reads
        // the answer from here.
        adjustAttribution = attribution;
        Loom.QueueOnMainThread(() => Take(attribution));
    }

    public static void LogUAPropertiesUpload(string adSource, string channel, AttributionAnswer attribution, string? campaignId,
        string? campaignName, string adText, string channelText, bool meaningful)
    {
        (string Name, string? Text)[] wanted =
        [
            ("network", attribution.Network), ("campaign", attribution.Campaign), ("adgroup", attribution.Adgroup),
            ("creative", attribution.Creative), ("clickLabel", attribution.ClickLabel),
        ];
        // Missing fields are listed by name, each followed by a bar: an answer with only network,
        // creative and click label gives "campaign|adgroup|", and a complete one gives an empty
        // text.
        Analytics.Send("UA_UserProperties_Uploaded",
            ("ua_ad_source", adSource), ("ua_channel", channel), ("network", attribution.Network),
            ("tracker_name", attribution.TrackerName), ("tracker_token", attribution.TrackerToken),
            ("campaign", attribution.Campaign), ("campaign_name", campaignName), ("campaign_id", campaignId),
            ("adgroup", attribution.Adgroup), ("creative", attribution.Creative), ("click_label", attribution.ClickLabel),
            ("cost_type", attribution.CostType), ("cost_currency", attribution.CostCurrency), ("cost_amount", attribution.CostAmount ?? 0),
            ("fb_ir", string.IsNullOrEmpty(attribution.FbInstallReferrer) ? "none" : "present"),
            ("ad_text", adText), ("channel_text", channelText), ("ua_meaningful", meaningful ? 1 : 0),
            ("fields_missing", string.Concat(wanted.Where(one => string.IsNullOrEmpty(one.Text)).Select(one => one.Name + "|"))));
    }

    private static void OnRemoteConfigActivated()
    {
        remoteConfigReady = true;
        if (!uaMapped && adjustAttribution != null)
            attributionChangedDelegate(adjustAttribution);
    }

    private static void Take(AttributionAnswer answer)
    {
        var acquisition = new Acquisition(answer);
        AFConversionEntity.instance = acquisition.Conversion;
        // Without a recognised source the stored channel stays as it was, so a later answer that
        // says nothing does not wipe an earlier find.
        if (acquisition.Source is { } source)
            Channel.Value = (int)source;
        // After a failure, the next activation of remote values tries again.
        if (remoteConfigReady && !uaMapped)
            Analytics.Try("acquisition", () => MapToKeywords(acquisition, answer));
    }

    private static void MapToKeywords(Acquisition acquisition, AttributionAnswer answer)
    {
        var keywords = Json.Read<ChannelKeywordConfig>(FireBaseSDK.GetString(ConfigMgr.ChannelKeywordConfig), anyCase: true);
        // The keywords may be null here; both lookups then receive null lists, and the upload
        // below sends blank texts instead of the searched ones.
        var adSource = DataMgr.localData.UAAdSource.Value = acquisition.AdSourceAmong(keywords?.AdSourceList);
        var channel = DataMgr.localData.UAChannel.Value = acquisition.ChannelAmong(keywords?.ChannelList);
        FireBaseSDK.Cloud.SetUserProperty("ua_ad_source", adSource);
        FireBaseSDK.Cloud.SetUserProperty("ua_channel", channel);

        // An empty network and "Organic" in any casing both count as not advertised; such an
        // install is still meaningful if a keyword gave it an ad source or a channel.
        var advertised = answer.Network is { Length: > 0 } network && !network.Equals("organic", StringComparison.OrdinalIgnoreCase);
        LogUAPropertiesUpload(adSource, channel, answer, acquisition.Conversion.campaign_id, acquisition.Conversion.campaign_name,
            keywords == null ? "" : acquisition.AdText, keywords == null ? "" : acquisition.ChannelText,
            meaningful: advertised || adSource != Acquisition.Unknown || channel != Acquisition.Unknown);
        // Set only after the upload, so an exception above leaves it false and the mapping open.
        // It must precede the refresh, whose activation would otherwise start the mapping again.
        uaMapped = true;
        ConfigMgr.ForceRefreshAndActivateWithCheck("after UA mapping");
    }
}
