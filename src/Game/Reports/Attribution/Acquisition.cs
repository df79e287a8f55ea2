/*
 * Reads an attribution answer into ids and names for Conversion, once at construction, and
 * searches its texts by word whenever Source, AdSourceAmong or ChannelAmong is asked. Split takes
 * the texts apart, Mentions compares without regard to case, and Keyword takes the first match in
 * the list's order, so callers rank keywords by position.
 */
namespace Tovel.Game;

/// <summary>What the texts of an attribution answer say about the campaign that brought the player.</summary>
public sealed class Acquisition(AttributionAnswer answer)
{
    public const string Unknown = "default";

    public AFConversionEntity Conversion { get; } = ConversionOf(answer);

    /// <summary>
    /// Goes by enum value and leaves out the lowest. The cast to nullable makes "no match" come out
    /// as null; without it FirstOrDefault would return the zero value.
    /// </summary>
    public ChannelSource? Source =>
        Enum.GetValues<ChannelSource>().Skip(1).Cast<ChannelSource?>().FirstOrDefault(source => Mentions(answer.Campaign, $"{source}"));

    public string AdText => $"{answer.Campaign} {answer.Adgroup} {answer.Creative} {answer.ClickLabel}".ToLowerInvariant();

    public string ChannelText => $"{Conversion.campaign_name} {AdText}".ToLowerInvariant();

    /// <summary>
    /// The ad's own texts win over the network; the tracker name is tried only when Network is
    /// null, not when it is empty.
    /// </summary>
    public string AdSourceAmong(List<string>? keywords) =>
        Keyword(keywords, AdText) ?? Keyword(keywords, answer.Network ?? answer.TrackerName) ?? Unknown;

    public string ChannelAmong(List<string>? keywords) => Keyword(keywords, ChannelText) ?? Unknown;

    private static string? Keyword(List<string>? keywords, string? text) =>
        keywords?.Find(keyword => !string.IsNullOrEmpty(keyword) && Mentions(text, keyword));

    private static bool Mentions(string? text, string word) => text?.Contains(word, StringComparison.OrdinalIgnoreCase) == true;

    private static AFConversionEntity ConversionOf(AttributionAnswer answer)
    {
        var campaign = Split(answer.Campaign) ?? default;
        // Unlike campaign and creative, an ad group without "(id)" is kept whole as the id, with
        // no name.
        var group = Split(answer.Adgroup) ?? (answer.Adgroup, null);
        var creative = Split(answer.Creative) ?? default;
        // The social network names its levels one higher than we do.
        if (Json.TryRead(answer.FbInstallReferrer, out SDKManager.FBInstallReferrer? referrer))
        {
            campaign = (referrer.fb_install_referrer_campaign_group_id, referrer.fb_install_referrer_campaign_group_name);
            group = (referrer.fb_install_referrer_campaign_id, referrer.fb_install_referrer_campaign_name);
            creative = (referrer.fb_install_referrer_adgroup_id, referrer.fb_install_referrer_adgroup_name);
        }
        var prefix = AppSettings.ClickLabelPrefix;
        return new AFConversionEntity
        {
            media_source = answer.Network,
            campaign_id = campaign.Id,
            campaign_name = campaign.Name,
            adgroup_id = group.Id,
            adset_id = group.Id,
            site_id = group.Id,
            adgroup_name = group.Name,
            ad_id = creative.Id,
            ad_name = creative.Name,
            gamer_id = answer.ClickLabel?.StartsWith(prefix, StringComparison.Ordinal) == true ? answer.ClickLabel[prefix.Length..] : null,
        };
    }

    /// <summary>The parts of "name(id)"; null for a text of any other form.</summary>
    private static (string? Id, string? Name)? Split(string? text)
    {
        if (text == null)
            return null;
        // The last brackets count: "Sale (EU)(42)" gives id "42" and name "Sale (EU)". The name
        // may not be empty, so "(42)" gives null; text after the closing bracket is ignored.
        var (open, close) = (text.LastIndexOf('('), text.LastIndexOf(')'));
        return open >= 1 && close > open ? (text[(open + 1)..close], text[..open]) : null;
    }
}
