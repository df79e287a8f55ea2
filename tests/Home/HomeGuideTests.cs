using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class HomeGuideTests
{
    [Fact]
    public void Due_guides_come_one_after_another_and_once_only() => Play.Game(game =>
    {
        Arrive(game, 45);
        Pretend(NewDailyEnter.Window, RankEnter.Window, "InformationCardDialog.prefab");
        Player.Bee.Value = 2;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);

        (string Guide, string Target)[] guides =
            [("DailyPuzzleGui", "Left/DailyCrossword"), ("HomeWisdomkGui", "HomePage/Trophies"), ("HomeProfileGui", "Header/Btn_Profile")];
        foreach (var (guide, target) in guides)
        {
            game.Wait(guide);
            game.Run(0.5);
            Assert.Single(UIManager.UIStackManager.ListGuideUiWindow);
            Assert.True(Input.CanReach(game.Find(target)), target);
            Assert.False(Input.CanReach(game.Find("HomePage/Btn_Play")));
            HomeRootFsmManager.SendTrigger("GuideClose");
            game.WaitGone(guide);
            Assert.Null(game.Find(target).Order);
        }

        Assert.True(Machine.IsIdle() && Player.GuideBeeReward.Value);
        game.Wait("HomePage/Btn_Play");
        Return(game);
    });
}
