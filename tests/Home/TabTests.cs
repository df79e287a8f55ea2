/*
 * Drives the home screen's tabs through a simulated game: taps buttons by name, lets game time
 * run, then compares the tab in front with the state machine behind it. Each test starts with
 * Arrive, so Root and Machine describe a home screen that has been reached. Machine is read afresh
 * after each change of tab, because it then gives another machine. Some tests send popup triggers
 * and refreshes straight to HomeRootFsmManager, without opening a real window.
 */
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class TabTests
{
    [Fact]
    public void Every_tab_can_be_entered_and_tells_the_truth_about_when_it_opens() => Play.Game(game =>
    {
        // The distances below follow from level 16: 17 - 16 = 1, 37 - 16 = 21 and 45 - 16 = 29.
        // Another level here needs other texts in the table.
        Arrive(game, 16);
        (string Button, HomeRootTab Tab, string Heading, string Distance)[] pages =
        [
            ("Tab_Shop", HomeRootTab.shop, "Starter box", "No more ads"),
            ("Tab_Style", HomeRootTab.decoration, "at level 17", "1 level to go"),
            ("Tab_Events", HomeRootTab.activity, "at level 37", "21 levels to go"),
            ("Tab_Rank", HomeRootTab.rank, "at level 45", "29 levels to go"),
        ];
        foreach (var page in pages)
        {
            // The machine must be held before the tap, since Machine gives that of the new tab
            // afterwards. The one left behind has to be paused while the new one runs idle.
            var left = Machine;
            game.Tap(page.Button);
            game.Run(0.5);
            Assert.Equal(page.Tab, Root.currentTab);
            game.Expect(page.Heading);
            game.Expect(page.Distance);
            Assert.True(left.IsPaused);
            Assert.True(Machine.IsIdle() && !Machine.IsPaused);
        }

        game.Tap("Tab_Home");
        game.Wait("TrophyBox");
        Assert.DoesNotContain("at level", game.See());
    });

    /// <summary>
    /// Ranks open at level 45, so 44 is the last level at which the trophies still lead to the
    /// closed tab.
    /// </summary>
    [Theory, InlineData(44, true), InlineData(45, false)]
    public void The_trophies_lead_to_the_ranks_tab_until_the_ranks_open(int level, bool toTab) => Play.Game((level, toTab), (game, round) =>
    {
        Arrive(game, round.level);
        game.Tap("HomePage/Trophies");
        game.Run(0.5);
        Assert.Equal(round.toTab ? HomeRootTab.rank : HomeRootTab.home, Root.currentTab);
    });

    [Fact]
    public void A_level_started_from_a_closed_tab_ends_on_the_home_tab() => Play.Game(game =>
    {
        Arrive(game);
        game.Tap("Tab_Rank");
        game.Run(0.5);
        game.Tap("RankPage/Btn_Play");
        game.Until(() => MainSceneDirector.Instance!.IsInGame());
        game.WaitGone("GameLoadingWindow");

        // The trail has to exist before the return begins, or it would miss states that are passed
        // before the play button shows.
        var trail = new StateTrail();
        Return(game);
        game.Wait("HomePage/Btn_Play");
        Assert.Equal(HomeRootTab.home, Root.currentTab);
        Assert.Contains(nameof(HomeChampionBoxState), trail.States);
    });

    [Fact]
    public void Windows_of_others_keep_the_tab_busy_and_the_back_key_quiet_until_the_last_closes() => Play.Game(game =>
    {
        Arrive(game);
        // Two opened and one closed leaves one window, so a single close must not free the tab.
        HomeRootFsmManager.SendTrigger("Popup");
        HomeRootFsmManager.SendTrigger("Popup");
        HomeRootFsmManager.SendTrigger("PopupClose");
        Assert.False(Machine.IsIdle() || Root.TakesClicks);
        game.Key("Escape");
        game.Run(0.5);
        Assert.False(game.Shows("IsOverDialog"));

        // Clicks come back within 5.1 seconds although one window is still counted. The machine
        // stays busy until the last PopupClose.
        game.Until(() => Root.TakesClicks, 5.1);
        Assert.False(Machine.IsIdle());

        HomeRootFsmManager.SendTrigger("PopupClose");
        game.Key("Escape");
        game.Wait("IsOverDialog");
    });

    [Fact]
    public void An_event_for_another_tab_is_dropped_while_the_tab_in_front_is_busy() => Play.Game(game =>
    {
        Arrive(game);
        game.Tap("Tab_Events");
        game.Run(0.2);
        game.Tap("Tab_Home");
        game.Run(0.2);
        // The flag shows what became of the event: still true means that the refresh was dropped,
        // false that it was handled.
        bool Flag() => Root.rootFsmManager.GetData<VideZozadazor.Variable.VarBool>(HomeRootFsmManager.ShowElite, false);
        Root.rootFsmManager.SetData<VideZozadazor.Variable.VarBool>(HomeRootFsmManager.ShowElite, true);

        HomeRootFsmManager.SendTrigger("Popup");
        HomeRootFsmManager.CheckRefresh(HomeRootTab.activity, false);
        Assert.True(Flag());

        HomeRootFsmManager.SendTrigger("PopupClose");
        HomeRootFsmManager.CheckRefresh(HomeRootTab.activity, false);
        Assert.False(Flag());

        game.Tap("Tab_Events");
        game.Run(0.2);
        Assert.True(Machine.IsIdle() && Root.TakesClicks);
    });

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void A_restless_player_cannot_leave_the_home_screen_stuck(int seed) => Play.Game(seed, (game, seed) =>
    {
        Player.Cup.Value = 600;
        Arrive(game, 6);
        Ways.SkipGuides();
        var random = new Random(seed);
        // Tab_Home stands twice among nine names, so it is drawn in two of nine moves. The seed
        // makes a failing run repeatable.
        string[] names = ["Tab_Shop", "Tab_Home", "Tab_Home", "Tab_Events", "TrophyBox", "LevelBox", "Btn_Play", "Btn_Back", "ClamButton"];
        for (int move = 0; move < 400; move++)
        {
            string name = names[random.Next(names.Length)];
            foreach (var button in Stage.FindAll<Button>().Where(button => button.Node.Name == name))
                button.Press();
            if (random.Next(6) == 0)
                game.Key("Escape");
            // The product of two random numbers averages a quarter of a second and favours short
            // pauses, so many presses land in the middle of a transition.
            game.Run(random.NextDouble() * random.NextDouble());
        }

        // Gives the game up to ten rounds of ten seconds to come to rest, leaving windows and
        // levels by key. A screen that is stuck fails the assertions below.
        for (int tries = 0; tries < 10 && !(MainSceneDirector.Instance!.IsInHome() && UIManager.isEmpty() && Machine.IsIdle()); tries++)
        {
            game.Run(5);
            if (!UIManager.isEmpty() || MainSceneDirector.Instance.IsInGame())
                game.Key(game.Shows("ClamButton") ? "Enter" : "Escape");
            game.Run(5);
        }

        game.Run(1);
        Assert.True(Machine.IsIdle() && !Machine.IsPaused, game.See());
        game.Tap("Btn_Play");
        game.Wait("Btn_Back");
    });
}
