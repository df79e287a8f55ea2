/*
 * Checks how ads are requested: the waits between failed loads, the choice of a reward unit from
 * the first ads' pay, and loading while the bidding network is silent. Each test plays the game
 * through Play and reads the outcome from the report log, the ad manager and the store. Where two
 * steps are given, the second is a new start on the same store.
 */
using static Tovel.Game.AdManager;

namespace Tovel.Tests;

public class AdLoadingTests
{
    [Fact]
    public void Loads_that_fail_are_tried_again_after_ever_longer_waits() => Play.Game(game =>
    {
        var asked = new List<double>();
        game.Until(() => game.Reports("ads request").Count > 0);
        asked.Add(Clock.RealTime);
        while (asked.Count < 5)
        {
            // Called for its effect, not its result: the game has to keep asking for an ad. The
            // loop relies on Reports giving only new entries, or each step would add a time.
            HasRewardAd();
            game.Step();
            if (game.Reports("ads request {\"unit\":\"reward-start\"}").Count > 0)
                asked.Add(Clock.RealTime);
        }
        // Five requests give four gaps; rounding to whole seconds absorbs the length of a frame.
        Assert.Equal([2, 4, 8, 16], asked.Zip(asked.Skip(1), (first, next) => (int)Math.Round(next - first)));
    });

    [Fact]
    public void The_first_ads_pick_the_unit_and_each_start_picks_it_again() => Play.Game(
        game =>
        {
            game.Publish(("REWARD_FIRST_N", "3"));
            game.AtHome(14, "reward pay 130 exchange");
            foreach (string conduct in new[] { "reward pay 5", "reward pay 45" })
            {
                // Checked after one ad and again after two, both short of the three that
                // REWARD_FIRST_N asks for.
                Assert.Equal("reward-start", GetAdUnitId(AdType.Reward));
                game.Serve(conduct);
            }

            // One ad in each of three price groups: the highest wins, with the network that paid most.
            Assert.Equal("reward-exchange-high", GetAdUnitId(AdType.Reward));
            game.Run(1);
            Assert.True(AppEngine.SAdManager.IsRewardVideoReady());
            Assert.Contains("reward-exchange-high", Assert.Single(game.Reports("AdGroup")).Parameters);
            Assert.Equal(12, Framework.DataMgr.localData.FirstLoadEcpm.Value, 3);
        },
        game =>
        {
            game.Serve();
            Assert.Equal("reward-exchange-high", GetAdUnitId(AdType.Reward));
            Assert.True(AppEngine.SAdManager.IsRewardVideoReady());
            // The count is kept in the store and is already past three, so the unit stands without
            // a new AdGroup report.
            Assert.Equal(5, Store.GetInt("Reward_FirstNCount"));
            Assert.Empty(game.Reports("AdGroup"));
        });

    [Fact]
    public void Ads_load_although_the_bidding_network_is_silent() => Play
        .Before(() => Outside.Set("bidding", "never"))
        .Game(game =>
        {
            game.Serve();
            Assert.True(HasRewardAd() && HasInterAd());
        });
}
