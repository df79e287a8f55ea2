/*
 * Checks which ad units are asked for a video and which unit's ad is shown, under three ways of
 * ordering them. Publish stores the variant and its list before the game starts, and Outside sets
 * what each unit pays or whether it fills. The tests then alternate between Asked, which reads the
 * requests made since its last call, and Watch, which plays one video and names its unit. Since
 * both move the game or its reports on, their order is part of each test.
 */
using static Tovel.Game.AdManager;
using static Tovel.Tests.Advertising;

namespace Tovel.Tests;

/// <summary>The three adapters, each with several units for a video: who is asked, and whose ad is shown.</summary>
public class WaterfallTests
{
    const string SideBySide = """{ "enabled": true, "protectionSeconds": 15, "rewarded": ["reward-a", "reward-b", "reward-c"] }""";

    /// <summary>
    /// Holds an empty group, an id with spaces around it and a tier name in small letters, which
    /// must not upset the order.
    /// </summary>
    const string Tiered = """
        { "enabled": true, "deadAfterNoFill": 3, "thresholds": { "rewarded": [60, 15], "interstitial": [60] }, "tiers": {
          "high": { "rewardedGroups": [["reward-high"]] },
          "Mid": { "rewardedGroups": [["reward-a"], [], [" reward-b ", "reward-c"]] },
          "Low": { "rewardedGroups": [["reward-low"]] } } }
        """;

    /// <summary>
    /// The prices are out of order, one unit stands twice and one costs 0, so the list cannot be
    /// taken as it comes.
    /// </summary>
    const string Priced = """
        { "enabled": true, "version": 3, "reward": [
          { "ecpm": 20, "id": "reward-a" }, { "ecpm": 60, "id": "reward-c" }, { "ecpm": 30, "id": "reward-b" }, { "ecpm": 40, "id": "reward-b" },
          { "ecpm": 0, "id": "reward-free" } ] }
        """;

    /// <summary>
    /// An array where a truth value belongs, so the reading fails.
    /// </summary>
    const string Broken = """{ "enabled": [] }""";

    /// <summary>
    /// Indexed by the variant, 0 to 2.
    /// </summary>
    static readonly string[] keys = ["AdWaterfallConfig", "AdWaterfallConfigV2", "AdWaterfallConfigV3"];

    /// <summary>The variant is chosen as the game starts, so it has to be known from the last time.</summary>
    static void Publish(int variant, string config)
    {
        LocalRemoteConfig.Publish("MaxAdAdapterVariant", $"{variant}");
        LocalRemoteConfig.Publish(keys[variant], config);
        // Holds only the variant; the list itself comes with the usual publishing.
        File.WriteAllText(Path.Combine(Store.Folder, "remote-active.json"), $$"""{ "MaxAdAdapterVariant": "{{variant}}" }""");
    }

    /// <summary>The units of which the service was asked for a video since the last time, in that order.</summary>
    static string Asked(Driver game) =>
        string.Join(' ', game.Reports("ads request {\"unit\":\"reward-").Select(report => report.Parameters.Split('"')[3]["reward-".Length..]));

    static string Watch(Driver game)
    {
        game.Run(1);
        ShowRewardVideo(RewardVideoCallPlace.SubWorld, null);
        game.Run(1);
        // Read while the ad is open, since closing it takes the place-holder away.
        string shown = Stage.Find<PlaceholderAd>()!.Ad.AdUnitId["reward-".Length..];
        game.WatchAd();
        return shown;
    }

    [Fact]
    public void Units_side_by_side_are_all_asked_and_the_best_is_shown_by_order_among_equals() => Play
        .Before(() =>
        {
            Publish(0, SideBySide);
            Outside.Set("ads", "pay 20 reward-a slow 4 pay 20 reward-c never");
        })
        .Game(game =>
        {
            game.Run(10);
            // Sorted, because units asked side by side have no fixed order.
            Assert.Equal("a b c", string.Join(' ', Asked(game).Split(' ').Order()));
            // Units a and b both pay 20, so the list decides, although a took 4 seconds to load.
            Assert.Equal("a", Watch(game));
            game.Run(1);
            string again = Asked(game);
            Assert.True(again.Contains('a') && !again.Contains('b'), again);
            // Two seconds after the close, a is still loading its next ad, so b has its turn.
            Assert.Equal("b", Watch(game));

            // Empty units are asked again after each round, without anybody's call.
            game.Serve("nofill");
            // Drops the earlier requests. The 15.5 seconds then span one round of
            // protectionSeconds.
            game.Reports();
            game.Run(15.5);
            Assert.Equal("a b c", Asked(game));
        });

    [Fact]
    public void Groups_are_asked_in_turn_and_a_unit_that_never_has_an_ad_no_more() => Play
        .Before(() =>
        {
            Publish(1, Tiered);
            Outside.Set("ads", "nofill reward-b pay 20 slow 1 reward-c pay 20");
        })
        .Game(game =>
        {
            game.Run(10);
            // The first group has no ad, so the next is asked, with both its units, and the type's
            // own unit comes last.
            Assert.Equal("a b c start", Asked(game));
            Assert.Equal("b", Watch(game));
            Assert.Equal("c", Watch(game));
            game.Run(2);
            // A new round begins once the ads of b and c are used up.
            Assert.Equal("a b c start", Asked(game));
            Watch(game);
            Watch(game);
            game.Run(2);
            Assert.Equal("a b c start", Asked(game));
            Watch(game);
            Watch(game);
            game.Run(2);
            // Units a and start have come back empty three times, which is deadAfterNoFill, and
            // are left out.
            Assert.Equal("b c", Asked(game));
        });

    [Fact]
    public void The_tier_only_rises_while_the_game_runs_and_is_chosen_anew_at_each_start() => Play
        .Before(() =>
        {
            Publish(1, Tiered);
            Outside.Set("ads", "pay 5");
        })
        .Game(
            game =>
            {
                game.Run(10);
                // A pay of 5 is below the limit of 15, but the tier must not fall during the run.
                // The next start picks the low one.
                for (int i = 0; i < 4; i++)
                    Assert.Equal("a", Watch(game));
            },
            game =>
            {
                game.Run(10);
                Assert.Equal("low", Watch(game));
                game.Do("service ads pay 70");
                // Only the last of the five counts, as the history needs some dear videos before
                // the tier rises.
                string[] shown = [.. Enumerable.Range(0, 5).Select(_ => Watch(game))];
                Assert.Equal("high", shown[^1]);
            });

    [Fact]
    public void What_ads_have_paid_picks_the_tier() => Play.Game(_ =>
    {
        (float[] Limits, int Metric, float[] Paid, string Tier)[] cases =
        [
            ([60, 15, 0], 0, [], "Mid"), ([60, 15, 0], 0, [80], "Mid"), ([60, 15, 0], 0, [10, 20, 70], "High"),
            ([60, 15, 0], 1, [10, 20, 70], "Mid"), ([60, 15, 0], 0, [5, 8, 12], "Low"), ([60, 15, 0], 0, [15, 15, 15, 0.01f], "Mid"),
            ([60, 15, 20], 0, [18, 18, 18], "OffTier"), ([60], 0, [70, 70, 70], "OffTier"), ([60, 15], 0, [90, 5, 5, 5], "Low"),
        ];
        foreach (var (i, test) in cases.Index())
        {
            var config = new WaterfallMasterConfig { HistoryMetric = test.Metric, MaxHistory = 3, Thresholds = new() { Rewarded = test.Limits } };
            // A name for each case keeps the histories apart.
            var history = new EcpmHistory($"history {i}");
            foreach (float ecpm in test.Paid)
                history.Record(ecpm, config.MaxHistory);
            Assert.Equal((i, test.Tier), (i, config.ResolveTierName(AdType.Reward, history)));
        }
    });

    [Fact]
    public void After_each_video_the_next_dearer_unit_has_its_chance() => Play
        .Before(() =>
        {
            Publish(2, Priced);
            Outside.Set("ads", "reward-start pay 25 reward-b pay 45 reward-c nofill");
        })
        .Game(game =>
        {
            game.Run(10);
            Assert.Equal("start", Asked(game));
            Assert.Equal("start", Watch(game));
            game.Run(1);
            // The first video paid 25, so b is the next dearer in the list; it stands there twice
            // but is asked once.
            Assert.Equal("b start", Asked(game));
            Assert.Equal("b", Watch(game));
            game.Run(1);
            // After b with 45, only c at 60 is dearer.
            Assert.Equal("c b", Asked(game));

            // The dearest had none, and waits for the next video to name it.
            game.Run(20);
            HasRewardAd();
            Assert.Equal("", Asked(game));
            Assert.Equal(45, GetEcpm(AdType.Reward), 3);

            // Among equals the type's own unit is shown.
            game.Serve("reward pay 30");
            Assert.Equal("start", Watch(game));
        });

    [Theory, InlineData(0, Broken), InlineData(1, Broken), InlineData(2, Broken), InlineData(1, """{ "enabled": false }"""), InlineData(2, "{}"),
     InlineData(1, """{ "enabled": true, "thresholds": { "rewarded": [60, 15] }, "tiers": { "Mid": { "enabled": false } } }""")]
    public void Without_a_usable_list_each_type_has_its_single_unit_and_every_ad_is_counted(int variant, string config) => Play
        .Before<(int Variant, string Config)>(test =>
        {
            Publish(test.Variant, test.Config);
            Outside.Set("ads", "fill");
        })
        .Game((Variant: variant, Config: config), (game, test) =>
        {
            game.Run(14);
            // A list that cannot be read is reported once; one that is switched off or empty is no
            // error.
            Assert.Equal(test.Config == Broken ? 1 : 0, game.Errors().Count);
            Assert.Equal("start", Watch(game));
            game.Run(1);
            Assert.True(HasRewardAd());
            // One request at the start and one to replace the watched ad.
            Assert.Equal("start start", Asked(game));
            ShowInter(InterstitialCallPlace.TrivialDaily);
            game.WatchToEnd();
            Assert.Equal(1, DataManager.UserGenAdData.InterstitialShowTimesOfDay.Value);
            Assert.True(HasInterAd());
        });
}
