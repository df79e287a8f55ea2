namespace Tovel.Game;

/// <summary>The install's attribution, under every name that an ad network may give its parts.</summary>
public sealed class AFConversionEntity
{
    public string? install_time, media_source, af_status, af_tranid;
    public string? campaign, campaign_name, offer_name, CAMPAIGN_NAME;
    public string? campaign_id, uuid, CAMPAIGN_EXTERNAL_ID, CAMPAIGN_ID, af_c_id;
    public string? is_first_launch, af_message, af_channel;
    public string? adgroup_id, adset_id, af_adset_id, creative_id;
    public string? site_id, af_siteid, source_app_id, affiliate_id, APP_ID;
    public string? ad_id, af_ad_id, creative_pack_id, CREATIVE_EXTERNAL_ID, AD_ID;
    public string? adgroup_name, ad_name, gamer_id;

    /// <summary>Null until an answer has arrived.</summary>
    public static AFConversionEntity? instance { get; set; }
}
