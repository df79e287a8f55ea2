/*
 * Checks two rewards tied to videos: coins graded by what a video pays, and a letter offered on a
 * hard square. The first test spans two runs, because an active top tier and the daily counts must
 * outlive a restart. The second follows one offer from its appearance to the letter on the board.
 */
using Framework;
using Game;
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

public class IncentiveTests
{
    static EcpmIncentiveSystem Incentive => AppEngine.GetSystem<EcpmIncentiveSystem>();

    [Fact]
    public void A_video_that_pays_well_brings_coins_a_few_times_a_day() => Play.Game(
        game =>
        {
            HomeScreen.Arrive(game);
            game.Publish("EcpmIncentiveConfig", """{"IsOpen":true,"T1DailyCap":1,"T2DailyCap":1}""");
            game.Until(() => Incentive.IsFeatureAvailable());
            // The limits belong to the higher tier: 30 is still T1 and 15 still T2.
            Assert.Equal(
                [IncentiveTier.T1_HighValue, IncentiveTier.T2_MidValue, IncentiveTier.T2_MidValue, IncentiveTier.T3_StatusQuo],
                new[] { 30, 29.9f, 15, 14.9f }.Select(Incentive.DetermineIncentiveTier));
            Incentive.ActivateTier(IncentiveTier.T1_HighValue, 30);
            Clock.Shift(TimeSpan.FromSeconds(200));
        },
        game =>
        {
            Assert.True(Incentive.TryRestoreT1State(out int left));
            // 200 seconds have gone and 60 to 100 are left, the range allowing for the time the
            // runs take.
            Assert.InRange(left, 60, 100);
            Clock.Shift(TimeSpan.FromSeconds(100));
            Assert.False(Incentive.TryRestoreT1State(out _));
            // Activating T1 used up its cap of 1, so even 50 falls to T2, and to T3 once T2 is
            // consumed. A new day restores both.
            Assert.Equal(IncentiveTier.T2_MidValue, Incentive.DetermineIncentiveTier(50));
            Incentive.RecordTierConsumed(IncentiveTier.T2_MidValue);
            Assert.Equal(IncentiveTier.T3_StatusQuo, Incentive.DetermineIncentiveTier(50));
            Clock.Shift(TimeSpan.FromDays(1));
            Assert.Equal(IncentiveTier.T1_HighValue, Incentive.DetermineIncentiveTier(50));
        });

    [Fact]
    public void A_hard_square_offers_its_letter_for_a_video_once_a_level() => Play.Before(() => Outside.Set("ads", "fill")).Game(game =>
    {
        Prepare("TEARS HONEY");
        game.EnterBoard(online: true);
        game.Until(() => AdManager.HasRewardAd());
        ConfigMgr.configDic[typeof(GridFingerConfig)] = new GridFingerConfig { IsOpen = true };
        // No offer after 25 seconds; within the next 10 it has to come.
        game.Run(25);
        Assert.False(game.Shows("Btn_Watch"));
        game.Run(10);
        game.Tap("Btn_Watch");
        game.Wait("PlaceholderAd/Btn_Continue");
        game.Tap("PlaceholderAd/Btn_Continue");
        game.Run(2);
        Assert.Equal("T.... .....", Rows);
        // Longer than the first wait, so a second offer would have shown by now.
        game.Run(40);
        Assert.False(game.Shows("Btn_Watch"));
    });
}
