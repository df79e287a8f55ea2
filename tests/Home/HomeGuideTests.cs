/*
 * Follows the home tab's guides at level 45, from the first to the last. One test closes each
 * guide by a trigger and checks what can be touched meanwhile; the other goes through each guide
 * to the window it leads to. The order of preparation matters: Arrive marks the guides as known,
 * ForgetGuides then makes them due, and SwitchUi starts the visit that shows them.
 */
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class HomeGuideTests
{
    [Fact]
    public void Due_guides_come_one_after_another_and_once_only() => Play.Game(game =>
    {
        game.Until(() => AppEngine.GetSystem<BattlePassSystem>().isInit);
        Arrive(game, 45);
        Pretend(NewDailyEnter.Window, RankEnter.Window, "InformationCardDialog.prefab");
        ForgetGuides();
        Player.Bee.Value = 2;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);

        (string Guide, string Target)[] guides =
            [("DailyPuzzleGui", "Left/DailyCrossword"), ("DailyEnterGuideDialog", "Left/DailyTheme"), ("HomeWisdomkGui", "HomePage/Trophies"),
             ("HomeProfileGui", "Header/Btn_Profile"), ("HomeBattlePassGui", "HomePage/PassBar")];
        foreach (var (guide, target) in guides)
        {
            game.Wait(guide);
            game.Run(0.5);
            Assert.Single(UIManager.UIStackManager.ListGuideUiWindow);
            Assert.True(Input.CanReach(game.Find(target)), target);
            // The target is reachable above the guide while the play button is not, so a player
            // can't start a level in the middle of it.
            Assert.False(Input.CanReach(game.Find("HomePage/Btn_Play")));
            HomeRootFsmManager.SendTrigger("GuideClose");
            game.WaitGone(guide);
            // A raised target carries a draw order; null shows that it is back in its old place.
            Assert.Null(game.Find(target).Order);
        }

        Assert.True(Machine.IsIdle() && Player.GuideBeeReward.Value);
        game.Wait("HomePage/Btn_Play");
        // Return waits for the idle state, which a guide coming a second time would hold up.
        Return(game);
    });

    /// <summary>
    /// The lambda's own gotIt hides the method's, so the body captures nothing and can run in the
    /// other process.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Each_guide_leads_to_its_window_and_the_next_waits_for_that(bool gotIt) => Play.Game(gotIt, (game, gotIt) =>
    {
        (string Guide, string Target, string Window)[] guides =
        [
            ("DailyPuzzleGui", "Left/DailyCrossword", NewDailyEnter.Window),
            ("DailyEnterGuideDialog", "Left/DailyTheme", DailyChallengeWindow.Template),
            ("HomeWisdomkGui", "HomePage/Trophies", RankEnter.Window),
            ("HomeProfileGui", "Header/Btn_Profile", "InformationCardDialog.prefab"),
            ("HomeBattlePassGui", "HomePage/PassBar", BattlePass.Window),
        ];
        game.Until(() => AppEngine.GetSystem<BattlePassSystem>().isInit);
        Arrive(game, 45);
        Pretend([.. guides.Select(guide => guide.Window)]);
        ForgetGuides();
        Player.GuideTitle.Value = true;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);

        foreach (var (guide, target, window) in guides)
        {
            game.Wait(guide + "/GotBtn");
            game.Run(0.5);
            game.Tap(gotIt ? guide + "/GotBtn" : target);
            game.Run(2);
            var opened = UIManager.GetUI(window);
            Assert.True(opened is { Node.Shown: true }, window);
            Assert.Empty(UIManager.UIStackManager.ListGuideUiWindow);

            // The calendar ends its guide through the action it is given.
            var done = opened.objs.OfType<Action>().SingleOrDefault();
            game.Key("Escape");
            game.Until(() => UIManager.GetUI(window) == null);
            // Called only after the window has gone. Windows that were given no action leave this
            // null, and more than one action would already have thrown above.
            done?.Invoke();
        }

        game.Until(() => Machine.IsIdle());
        game.Tap("HomePage/Btn_Play");
        game.Until(() => MainSceneDirector.Instance.IsInGame());
    });
}
