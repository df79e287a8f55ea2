namespace Tovel.Game;

/// <summary>A conversion answer, as it is stored.</summary>
public sealed class AFConfig
{
    public string? channel = "", deviceid = "";
    public AFAttri? attribution = new();
}

/// <summary>The campaign of a conversion answer.</summary>
public sealed class AFAttri
{
    public string? campaign = "", media_source = "", campaign_id = "", adgroup = "", adgroup_id = "", af_channel = "";
    public string? af_status, af_message, agency, adset, adset_id, ad_id, af_siteid, install_time, click_time;
    public string? af_sub1, af_sub2, af_sub3, af_sub4, af_sub5;
    public bool is_first_launch, is_fb;
}
