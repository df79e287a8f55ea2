using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class PassBarTests
{
    private static BattlePass Bar => Root.GetHomeUi<BattlePass>()!;

    private static void ShowBar(Tovel.Drive.Driver game, int level)
    {
        Pretend(BattlePass.Window);
        Player.GuideBattlePass.Value = true;
        game.Until(() => AppEngine.GetSystem<BattlePassSystem>().isInit);
        Arrive(game, level);
    }

    [Fact]
    public void The_bar_comes_at_level_19_fills_towards_the_next_reward_and_marks_one_that_waits() => Play.Game(game =>
    {
        ShowBar(game, 18);
        Assert.False(Bar.Node.Active);

        Player.BattlePass.Value = AppEngine.GetSystem<BattlePassSystem>().GetCurTarget(0) / 2;
        ShowBar(game, 19);
        Assert.Equal((true, BP_Stage.Opening, false), (Bar.Node.Active, Bar.stage, Bar.getRewardObj.Active));
        Assert.Equal(0.5f, Bar.progressSlidler.Value, 0.01f);

        Player.BattlePass.Value *= 2;
        EventDispatcher.TriggerEvent("BattlePassState");
        Assert.Equal((BP_Stage.CanGetReward, true, 1f), (Bar.stage, Bar.getRewardObj.Active, Bar.progressSlidler.Value));
    });

    [Fact]
    public void A_season_that_runs_out_is_asked_for_once_while_the_server_is_slow() => Play.Game(game =>
    {
        ShowBar(game, 19);
        int answers = 0;
        EventDispatcher.AddEventListener("BattlePassState", () => answers++);
        game.Do("service server slow 5");
        AppEngine.GetSystem<BattlePassSystem>().config!.data!.init!.showTime = (int)AppEngine.STimeHeart.CurTimeStamp - 1;

        game.Run(2);
        Assert.Equal("FINISHED", Bar.progressText.Text);
        game.Until(() => answers > 0);
        game.Run(0.5);
        int first = answers;
        game.Run(8);
        Assert.Equal(first, answers);
    });
}
