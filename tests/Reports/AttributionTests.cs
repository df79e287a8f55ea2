/*
 * Covers how an attribution answer is taken apart, mapped to an advertising source and channel,
 * and uploaded, and how older conversion answers set the player's channel. The outside services
 * are set to be late, repeated, absent or failing, mostly before the game starts, so the order in
 * which answers and remote values arrive is under control. Uploads are counted through the report
 * log, where Assert.Single proves that repeated triggers gave just one.
 */
using Framework;
using VideZozadazor;

namespace Tovel.Tests;

public class AttributionTests
{
    const string Uploaded = "UA_UserProperties_Uploaded";

    [Fact]
    public void Campaign_texts_are_split_into_names_and_ids() => Play.Game(game =>
    {
        const string Referrer = """
            {"fb_install_referrer_campaign_group_id":"1","fb_install_referrer_campaign_group_name":"top",
             "fb_install_referrer_campaign_id":"2","fb_install_referrer_campaign_name":"middle","fb_install_referrer_adgroup_id":"3"}
            """;
        // Drops the reports of the start, so the empty check at the end concerns these three
        // answers alone.
        game.Quiet();
        (AttributionAnswer, string, ChannelSource)[] cases =
        [
            (new() { Campaign = "Logic QUIZ (17)", Adgroup = "plain", Creative = "a(b)(9)", ClickLabel = "adnet_42" }, "17|Logic QUIZ |plain||9|42", ChannelSource.Quiz),
            (new() { Campaign = "logic) (17", Adgroup = "g)(", Creative = "(9)", ClickLabel = "other_42" }, "||g)(|||", ChannelSource.Logic),
            (new() { Campaign = "ignored (5)", FbInstallReferrer = Referrer }, "1|top|2|middle|3|", ChannelSource.Logic),
        ];
        foreach (var (answer, parts, source) in cases)
        {
            SDKManager.attributionChangedDelegate(answer);
            game.Run(0.1);
            var read = AFConversionEntity.instance!;
            Assert.Equal(parts, $"{read.campaign_id}|{read.campaign_name}|{read.adgroup_id}|{read.adgroup_name}|{read.ad_id}|{read.gamer_id}");
            Assert.Equal((int)source, SDKManager.Channel.Value);
        }
        Assert.Empty(game.Reports(Uploaded));
    });

    [Fact]
    public void An_early_answer_is_mapped_once_when_the_remote_values_arrive() => Play
        .Before(() =>
        {
            Outside.Set("remote", "slow 6");
            Outside.Set("attribution", "twice");
            Outside.Set("campaign", """{"Network":"LogicAds","Campaign":"quiz d28_adroas (17)","CostAmount":2}""");
        })
        .Game(game =>
        {
            // Two seconds in, the remote values are still on their way: the source is already
            // known from the campaign text, but the upload has to wait for the keywords.
            game.Run(2);
            Assert.Equal((int)ChannelSource.Quiz, SDKManager.Channel.Value);
            Assert.Empty(game.Reports(Uploaded));
            game.Run(20);
            // The channel is written as the keyword list spells it, not as in the campaign, and
            // fields_missing names the three texts absent from the answer set above.
            Assert.Equal("\"logic\" \"D28_AdRoas\" \"17\" 2.0 1 \"adgroup|creative|clickLabel|\"", Assert.Single(game.Reports(Uploaded)).Values()
                .Pick("ua_ad_source ua_channel campaign_id cost_amount ua_meaningful fields_missing"));
            Assert.Equal("D28_AdRoas", DataMgr.localData.UAChannel.Value);
        });

    [Fact]
    public void A_broken_keyword_list_puts_the_mapping_off_until_it_is_mended() => Play
        .Before(() => Outside.Set("attribution", "offline"))
        .Game(game =>
        {
            // Attribution is offline until this is published, so the answer meets an object where
            // a list belongs.
            game.Do("""call publish ChannelKeywordConfig {"AdSourceList":{"broken":1}}""");
            game.Quiet();
            game.Do("service attribution normal");
            game.Run(2);
            Assert.Empty(game.Reports(Uploaded));
            // Every text contains the empty string, so blank and null keywords must be passed
            // over; otherwise they would match instead of giving "default".
            game.Do("""call publish ChannelKeywordConfig {"AdSourceList":[""],"ChannelList":["",null]}""");
            game.Run(3);
            Assert.Equal("\"default\" \"default\" 0", Assert.Single(game.Reports(Uploaded)).Values().Pick("ua_ad_source ua_channel ua_meaningful"));
        });

    [Theory]
    [InlineData("US ROAS + Pch install", AFChannel.VO), InlineData("install retention", AFChannel.RETENTION)]
    [InlineData("spring", AFChannel.Normal)]
    public void The_first_conversion_answer_gives_the_channel_and_is_replayed_at_each_start(string campaign, AFChannel channel) => Play
        .Before(() => Outside.Set("attribution", "never"))
        .Game((campaign, channel),
            (game, expected) =>
            {
                // A null campaign does not count as the first answer, so the next one still sets
                // the channel and the "pch" after it changes nothing.
                AFBack.onAttributionChanged("""{"attribution":{"campaign":null}}""");
                AFBack.onAttributionChanged(Json.Write(new { media_source = "net", attribution = new { expected.campaign } }));
                AFBack.onAttributionChanged("""{"attribution":{"campaign":"pch"}}""");
                game.Run(0.2);
                Assert.Equal(expected, (Player.Campaign.Value, DataManager.BusinessData.PlayerAFChannel));
            },
            (game, expected) =>
            {
                AFBack.onAttributionChanged("""{"attribution":{"campaign":"pch"}}""");
                game.Run(0.2);
                Assert.Equal(expected, (BusinessData.Campaign, DataManager.BusinessData.PlayerAFChannel));
                // Only the answer of the first run carried "net", so finding it here shows that
                // the stored answer was used and not the new one.
                Assert.Equal("net", AFConversionEntity.instance!.media_source);
            });

    [Fact]
    public void The_host_gets_an_event_without_empty_keys_or_values_and_may_fail() => Play.Game(game =>
    {
        // The empty key is dropped with its value, while the empty value under "page" is sent as
        // the text "null".
        GameAnalytics.LogPartEvent("faq", new Dictionary<string, string?> { [""] = "lost", ["page"] = "" });
        game.Do("service phone refuse");
        // The refusing host must not make this call throw, and the event leaves no report.
        GameAnalytics.LogEvent("unheard");
        Assert.Equal("""{"services":4353,"name":"faq","values":{"page":"null"}}""", Assert.Single(game.Reports("phone logEvent")).Parameters);
    });
}
