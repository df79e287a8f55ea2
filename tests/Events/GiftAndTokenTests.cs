/*
 * Covers the price tier that is fixed for an event, the conditions under which gift chains are
 * offered, the older chain offer and the token track. Most tests feed a configuration through
 * PublishEvent or DeserializeResponse and then ask the system what it allows. State such as the
 * chain step, the purchase flag and the claimed tokens is set directly to reach a case quickly.
 * Offers that end on their own take their times from the server clock read by Now.
 */
using Scripts_Game.Managers;
using static Tovel.Game.MarketingRelativeSystem;
using static Tovel.Tests.Boards;
using static Tovel.Tests.Seasons;

namespace Tovel.Tests;

/// <summary>The gift chains with their price tiers, and the token event.</summary>
public class GiftAndTokenTests
{
    static long Now => AppEngine.STimeHeart.CurTimeStamp;

    /// <summary>
    /// Pairs around a bound show that it is inclusive: 4.98 is tier 1 and 4.99 tier 2, 49.98 is 7
    /// and 49.99 is 8. Zero and negative amounts give 0, and 8 is the tier for large sums as well.
    /// </summary>
    [Theory]
    [InlineData(-1, 0), InlineData(0, 0), InlineData(4.98f, 1), InlineData(4.99f, 2), InlineData(19.99f, 5), InlineData(49.98f, 7)]
    [InlineData(49.99f, 8), InlineData(120, 8)]
    public void A_price_on_a_bound_belongs_to_the_higher_tier(float paid, int tier) => Assert.Equal(tier, PriceTier.Of(paid));

    [Fact]
    public void The_tier_holds_for_an_event_and_a_buyer_keeps_the_chain_a_week_longer() => Play.Game(game =>
    {
        Player.ClassicLevel.Value = 30;
        Assert.False(Events.CanShowGift(ChainGift));
        game.PublishEvent("Anniv5thActivity");
        // The middle entry is no number; it must not spoil the tier that the other two lead to.
        foreach (var price in (string[])["9.99", "abc", "1.99"])
            Player.CommonUserSyncData.Value.AddPrice(price);
        Assert.Equal(3, PriceTier.Of(Events.FixPurchasePower()));
        // A larger payment during the event leaves the fixed tier at 3. It shows up as tier 6 once
        // the next event is published, at the end of this test.
        Player.CommonUserSyncData.Value.AddPrice("29.99");
        Assert.Equal(3, PriceTier.Of(Events.FixPurchasePower()));

        // A step equal to the number of links means the chain is used up. The tile chain has its
        // own progress and stays on offer.
        Events.ChainGiftStep = Events.CommonChainedGiftPackConfigs.Count;
        Assert.Equal((false, true), (Events.CanShowGift(ChainGift), Events.CanShowGift(TileGift)));
        Events.ChainGiftStep--;
        // This flag is what keeps the chain after the event's end; the tile chain and the sign-in
        // close there without regard to it.
        Events.GeneralData.Value.IsPurchasedGift = true;
        game.PublishEvent("Anniv5thActivity", to: "2026/3/05");
        Assert.Equal((true, false, false), (Events.CanShowGift(ChainGift), Events.CanShowGift(TileGift), Events.IsCommonSignOpen));
        // Signing a day opens the sign-in again even though the event is over, and touches neither
        // gift.
        Events.SetChristmasSignInRewardDic(Clock.Now, true);
        Assert.Equal((true, false, true), (Events.CanShowGift(ChainGift), Events.CanShowGift(TileGift), Events.IsCommonSignOpen));
        // Ending one day earlier puts the buyer's extra week in the past, too.
        game.PublishEvent("Anniv5thActivity", to: "2026/3/04");
        Assert.False(Events.CanShowGift(ChainGift));

        game.PublishEvent("Summer2026");
        Assert.Equal(6, PriceTier.Of(Events.FixPurchasePower()));
    });

    [Fact]
    public void The_older_offer_counts_down_once_and_its_poster_ends_with_the_last_purchase() => Play.Game(game =>
    {
        var chain = AppEngine.GetSystem<ChainGiftSystem>();
        Assert.Equal((false, false), (chain.ISChainValid(), chain.HasProductNotBuyed()));
        var ticks = new List<string>();
        chain.timerLoop += ticks.Add;
        // The same offer arrives twice, but the countdown may tick just once a second: two ticks
        // in 2.5 s, where a doubled timer would give four.
        for (int load = 0; load < 2; load++)
        {
            // The start is given in seconds and the end in milliseconds, and both must be
            // understood. 99,000 s is 1 day and 3.5 hours, hence 1d:3h.
            WebConfigMgr.Get<ChainGiftConfig>().DeserializeResponse(local: false, $$"""
                { "data": { "time": { "startTime": {{Now - 10}}, "endTime": {{(Now + 99_000) * 1000}} }, "layerData": [
                  { "layerID": "{{new string('9', UserLayerSystem.GetUserTag().Length)}}",
                    "switchs": 1, "posterAutoPop": 1, "shopItemId": "5,1|6,2" } ] } }
                """);
        }
        game.Run(2.5);
        Assert.Equal(["1d:3h", "1d:3h"], ticks);

        chain.PurchaserSucceed("5");
        Assert.True(chain.CanPopPoster());
        Player.ChainBuyData.Value = """{"5":2}""";
        // Buying the last pack ends the poster. The count already stored for the other pack must
        // survive when the new one is added.
        chain.PurchaserSucceed("6");
        Assert.Equal((false, """{"5":2,"6":1}"""), (chain.CanPopPoster(), Player.ChainBuyData.Value));
    });

    [Fact]
    public void Tokens_fill_the_track_until_collecting_ends_and_a_new_run_starts_from_nothing() => Play.Game(game =>
    {
        // The steps are out of order on purpose, and one has no reward. The reward of step 50
        // mixes valid entries with two broken ones.
        const string Track = """{ "count": 100, "reward": "10,5" }, { "count": 50, "reward": "10,50|28,7,1|10|x,1" }, { "count": 80 }""";
        var tokens = AppEngine.GetSystem<PassLevelActivitySystem>();
        game.Until(() => AppEngine.STimeHeart.IsTimeReal);
        DataManager.ProcessData._GameMode = GameMode.Classic;
        Assert.False(tokens.OnPassLevel());
        Send(1, "");
        Assert.False(tokens.OnPassLevel());

        Send(1, Track);
        // Index 0 is step 50, so the steps get sorted. Two fields are read as type and count,
        // three as type, sub-id and count; the lone 10 and x,1 are dropped.
        var items = tokens.ProgressRewards[0].rewards;
        Assert.Equal("10::50 28:7:1", string.Join(' ', items.Select(item => $"{(int)item.type}:{item.subId}:{item.count}")));
        // Two levels at 45 tokens make 90. With 50 claimed, step 80 is ready, and 100 comes next.
        Assert.True(tokens.OnPassLevel() && tokens.OnPassLevel());
        Player.PassLevelActivityClaimedToken.Value = 50;
        Assert.Equal((80, 100, false), (tokens.GetCanClaimNode()?.tokenCount, tokens.GetNextClaimNode(90)?.tokenCount, tokens.IsCompleted()));

        var ticks = new List<(bool, int)>();
        Action<bool, int> listener = (running, left) => ticks.Add((running, left));
        // Collecting ends after 5 s and the activity after 100, so now no tokens are added but
        // those already earned can still be claimed.
        game.Run(6.5);
        tokens.OnTimeUpdate += listener;
        // Subscribing calls the listener at once with the current state, which is why two entries
        // exist without any time passing.
        tokens.OnTimeUpdate += listener;
        Assert.Equal([(true, 0), (true, 0)], ticks);
        Assert.Equal((false, true, 90), (tokens.OnPassLevel(), tokens.IsReachClaimNode(), Player.PassLevelActivityToken.Value));

        // The new activity id resets both counters; the track itself is the same.
        Send(2, Track);
        Assert.Equal((0, 0), (Player.PassLevelActivityToken.Value, Player.PassLevelActivityClaimedToken.Value));

        static void Send(int id, string rewards) => WebConfigMgr.Get<PassLevelActivityConfig>().DeserializeResponse(local: false, $$"""
            { "data": { "activitySwitch": 1, "activityId": {{id}}, "startTime": {{Now - 10}}, "collectEndTime": {{Now + 5}},
              "endTime": {{Now + 100}}, "classicToken": 45, "rewards": [{{rewards}}] } }
            """);
    });
}
