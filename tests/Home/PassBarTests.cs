/*
 * Checks the battle pass bar at home: the level it comes at, its filling, a win that reaches a
 * reward, and a season that runs out. ShowBar waits for the battle pass system before it arrives,
 * because the tests read targets and settings from it. The bar shows Player.BattlePass and is
 * brought up to date by a visit home or by the "BattlePassState" event.
 */
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class PassBarTests
{
    static BattlePass Bar => Root.GetHomeUi<BattlePass>()!;

    static void ShowBar(Tovel.Drive.Driver game, int level)
    {
        game.Until(() => AppEngine.GetSystem<BattlePassSystem>().isInit);
        Arrive(game, level);
    }

    [Fact]
    public void The_bar_comes_at_level_19_fills_towards_the_next_reward_and_marks_one_that_waits() => Play.Game(game =>
    {
        ShowBar(game, 18);
        Assert.False(Bar.Node.Active);

        // Half the first target puts the slider at 0.5. Doubling it below lands exactly on the
        // target only if that is an even number.
        Player.BattlePass.Value = AppEngine.GetSystem<BattlePassSystem>().GetCurTarget(0) / 2;
        ShowBar(game, 19);
        Assert.Equal((true, BP_Stage.Opening, false), (Bar.Node.Active, Bar.stage, Bar.getRewardObj.Active));
        Assert.Equal(0.5f, Bar.progressSlidler.Value, 0.01f);

        Player.BattlePass.Value *= 2;
        EventDispatcher.TriggerEvent("BattlePassState");
        Assert.Equal((BP_Stage.CanGetReward, true, 1f), (Bar.stage, Bar.getRewardObj.Active, Bar.progressSlidler.Value));
    });

    [Theory, InlineData(false), InlineData(true)]
    public void A_win_that_reaches_a_reward_opens_the_pass_before_the_chapter(bool reached) => Play.Game(reached, (game, reached) =>
    {
        ShowBar(game, 22);
        // One short of the target, so that a win worth a single point already reaches it.
        int before = Player.BattlePass.Value = reached ? AppEngine.GetSystem<BattlePassSystem>().GetCurTarget(0) - 1 : 1;
        int won = game.WinLevel(22);
        game.Run(2.6);
        Assert.True(Wins.Window!.battlePass.Node.Shown);
        Assert.Equal(before + won, Player.BattlePass.Value);
        // The pass opens by itself only if the reward was reached, and has to be closed before the
        // chapter box comes.
        if (reached)
        {
            game.Until(() => UIManager.GetUI(BattlePass.Window) is { ResponseClick: true });
            Assert.Equal([true], UIManager.GetUI(BattlePass.Window)!.objs);
            game.Key("Escape");
        }

        game.Until(() => Wins.Window.level_box.Node.Shown);
        game.Tap("levelBtn");
        game.Onward();
        Return(game);
        game.Run(1);
        Assert.Equal(reached ? BP_Stage.CanGetReward : BP_Stage.Opening, Bar.stage);
    });

    [Fact]
    public void A_season_that_runs_out_is_asked_for_once_while_the_server_is_slow() => Play.Game(game =>
    {
        ShowBar(game, 19);
        int answers = 0;
        EventDispatcher.AddEventListener("BattlePassState", () => answers++);
        game.Do("service server slow 5");
        // Puts the end of the season one second into the past.
        AppEngine.GetSystem<BattlePassSystem>().config!.data!.init!.showTime = (int)AppEngine.STimeHeart.CurTimeStamp - 1;

        game.Run(2);
        Assert.Equal("FINISHED", Bar.progressText.Text);
        game.Until(() => answers > 0);
        game.Run(0.5);
        int first = answers;
        game.Run(8);
        // Answers stand for requests: had the bar asked again while the server was slow, more
        // would have arrived in these eight seconds.
        Assert.Equal(first, answers);
    });
}
