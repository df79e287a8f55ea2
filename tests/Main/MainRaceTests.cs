/*
 * Follows the stars of the race and the trophies of the pass from the board to the win window.
 * Each test arrives at the home screen, sets the race or the pass to a known state, and then opens
 * a made-up board whose letters give the expected sums.
 */
using static Tovel.Tests.Boards;
using static Tovel.Tests.Wins;

namespace Tovel.Tests;

/// <summary>What a main level brings while the race and the pass are running.</summary>
public class MainRaceTests
{
    [Theory, InlineData(false, 1), InlineData(true, 2)]
    public void Each_row_of_a_rainbow_level_earns_its_stars_and_the_win_its_bonus(bool boost, int starsARow) => Play
        .Before(() =>
        {
            Clock.SetDate(new DateTime(2026, 3, 21, 10, 0, 0, DateTimeKind.Utc));
            Outside.Set("race", "open");
        })
        .Game((boost, starsARow), (game, test) =>
        {
            HomeScreen.Arrive(game, LateLevel);
            game.Until(() => AppEngine.GetSystem<FastRacePlaySystem>().activityEnable);
            // Both cases set the double star outright, so the result does not rest on what the day
            // began with.
            if (test.boost)
                DataManager.FastRaceData.StartTodayDoubleStar();
            else
                DataManager.FastRaceData.TodayDoubleStarEnd();
            game.OpenMadeUp(UpgradeLevelMode.bomb, LateLevel, "CLOWN", "TENT", "DRUM", "RING");
            var bar = game.Find("StarBar").Get<TournamentBar>()!;

            game.Solve(1);
            game.Until(() => Stage.FindAll<FRStar>().Count() == test.starsARow);
            var star = Stage.Find<FRStar>()!.Node;
            // The star has to come near the bar before it disappears; merely vanishing on the way
            // would not do.
            game.Until(() => (star.LayoutPosition - bar.Node.LayoutPosition).Length() < 150);
            game.Turn();
            game.Until(() => Stage.FindAll<FRStar>().Count == 0);
            Assert.Equal(test.starsARow, DataManager.FastRaceData.Score);

            game.TapSquare(0, 0);
            game.Type("CLOWN");
            game.Wait("levelBtn", 20);
            // The player solves just TENT and the top row, but all four rows earn stars: 4, or 8
            // with the boost. The trophies are the 5 + 4 + 4 + 4 letters of the board plus 6 from
            // the race.
            Assert.Equal((4 * test.starsARow, 17 + 6), (DataManager.FastRaceData.Score, Player.Cup.Value));
            game.Wait("Race +6");
        });

    [Theory, InlineData(false), InlineData(true)]
    public void Trophies_fly_to_the_pass_and_a_reward_that_waits_there_does_not_hold_the_win_window_up(bool rewardDue) =>
        Play.Game(rewardDue, (game, rewardDue) =>
        {
            HomeScreen.Arrive(game, 23);
            // One point below the target, the win is sure to make a reward due; from 1 the pass is
            // expected to stay below it.
            int before = Player.BattlePass.Value = rewardDue ? AppEngine.GetSystem<BattlePassSystem>().GetCurTarget(0) - 1 : 1;
            game.OpenBoard("CAT STAR", level: 23);
            game.Win();
            game.Until(() => Window!.Node.Children.Count(node => node.Get<DlayDestroy>() != null) == 5);
            Assert.Equal(rewardDue, Window!.mask.Active);
            if (rewardDue)
            {
                game.Wait("ClamButton", 10);
                game.Tap("ClamButton");
                game.Run(3);
                game.Tap("TriviaPassDialog/Btn_Close");
            }
            game.Until(() => Window.level_box.Node.Active);
            game.Tap("levelBtn");
            game.Onward();
            // CAT and STAR have 3 + 4 letters, and the reward on the way must not change that sum.
            Assert.Equal(before + 7, Player.BattlePass.Value);
        });
}
