/*
 * Drives the win windows through waiting, skipping, killing, covering and ads, and checks that
 * coins, trophies and chests are paid once. Most tests begin with WinLevel, which returns as soon
 * as the window exists, so the holdings read next are those before the chest. Tests that kill the
 * game continue in a further function given to Play.Game and hand their expectations over through
 * Keep and Kept. Expected holdings come from Owned and WithChest, while ShownCoins reads only the
 * counter on screen, which may lag behind.
 */
using static Tovel.Tests.Boards;
using static Tovel.Tests.Wins;

namespace Tovel.Tests;

public class WinWindowTests
{
    [Fact]
    public void A_win_grants_at_once_then_counts_up_and_next_pressed_twice_loads_once() => Play.Game(game =>
    {
        int squares = game.WinLevel(7);
        // The player's total is complete in the frame the window opens, while the text below still
        // has to count up to it.
        Assert.Equal(squares, Player.Cup.Value);
        Assert.False(game.Shows("levelBtn"));
        // Pressed before the button is there. The text is still short of the total afterwards, so
        // the key has not cut the counting.
        game.Key("Escape");

        game.Wait("levelBtn");
        Assert.InRange(int.Parse(Window!.cupText.Text), 0, squares - 1);
        game.Run(3.1);
        Assert.Equal($"{squares}", Window.cupText.Text);
        // Chests come every five levels, so this bar covers 6 to 10: levels 6 and 7 are done, 8 is
        // next, and three levels remain to 10.
        Assert.Equal("Complete Complete Pending NotUnlocked NotUnlocked", Stops(Window.level_box.HomeProgress));
        game.Expect("3 levels to the chest");
        game.Expect("LEVEL 8");

        int switches = 0;
        // Listening starts only now, so the switch that led to level 7 is not counted.
        EventDispatcher.AddEventListener(GlobalEvents.SceneChanged, () => switches++);
        // Window is looked up anew at each use; the local keeps the same object for the second
        // press, even if it has closed by then.
        var window = Window;
        game.Key("Enter");
        game.Run(0.9);
        window.ClickNextBtn();
        game.Run(5);
        Assert.Equal((1, 8, squares), (switches, Player.ClassicLevel.Value, Player.Cup.Value));
        Assert.True(Manager.fsmManager!.IsInPlayingState);
    });

    /// <summary>
    /// Level 5 ignores the tap that would skip, level 15 obeys it; both must end with the same
    /// single chest.
    /// </summary>
    [Theory, InlineData(5, false), InlineData(15, true)]
    public void Skipping_opens_the_chest_at_once_and_loses_nothing(int level, bool canSkip) => Play.Game((level, canSkip), (game, test) =>
    {
        int squares = game.WinLevel(test.level) + (Levels.IsHardLevel(test.level) ? 20 : 0);
        Player.GuideClassicWinShowShop.Value = false;
        var owned = Owned;
        game.Until(() => Window!.level_box.Node.Active);
        // The button refuses to be pressed while the chest box is in view, so nobody can move on
        // past an unpaid chest.
        Assert.False(Window!.levelBtn.Press());

        // A bare point instead of a button. At level 15 this tap pays the chest and finishes the
        // trophy count in the same moment.
        game.Tap("0,-100");
        Assert.Equal(test.canSkip ? owned.WithChest(test.level) : owned, Owned);
        Assert.Equal(test.canSkip, Window.cupText.Text == $"{squares}");
        game.Run(6);
        Assert.Equal(owned.WithChest(test.level), Owned);
        // The chest is already in the holdings, but the counter keeps the old coins until the
        // player moves on.
        Assert.Equal(owned[0], ShownCoins);

        game.Tap("NextLevelBtn");
        game.Run(1.4);
        // Caught in mid-count: both ends are excluded, so the counter must have started and not
        // yet arrived.
        Assert.InRange(ShownCoins, owned[0] + 1, Owned[0] - 1);
    });

    /// <summary>
    /// PlayAndCount answers false when the level led home, hence the negation; it also checks the
    /// holdings and counters along the way.
    /// </summary>
    [Theory, InlineData(5, false), InlineData(10, true), InlineData(15, false)]
    public void The_second_chest_leads_home_long_before_a_world_ends(int level, bool home) => Play.Game((level, home), (game, test) =>
    {
        game.OpenLevel(test.level);
        Assert.Equal(!test.home, game.PlayAndCount());
    });

    /// <summary>
    /// The chest is paid a little over four seconds after the win. Kills at 0.0 and 3.0 come before
    /// that and the next start shows the chest screen; kills at 4.4 and 6.0 come after it and the
    /// next start does not. The holdings must be the same in all four cases.
    /// </summary>
    [Theory, InlineData(0.0), InlineData(3.0), InlineData(4.4), InlineData(6.0)]
    public void Killed_at_any_moment_the_chest_is_granted_exactly_once(double seconds) => Play.Game(seconds,
        (game, seconds) =>
        {
            game.WinLevel(10);
            game.Keep("owned", Owned);
            game.Keep("cups", Player.Cup.Value);
            game.Run(seconds);
            game.Kill();
        },
        (game, seconds) =>
        {
            game.Run(4);
            Assert.Equal(seconds < 4.2, game.Shows("ChestScreen"));
            Assert.Equal(game.Kept<int[]>("owned").WithChest(10), Owned);
            // The second kill shows that the payment was stored: the third start must neither show
            // nor pay the chest again.
            game.Kill();
        },
        (game, _) =>
        {
            game.Run(4);
            Assert.False(game.Shows("ChestScreen"));
            Assert.Equal(game.Kept<int[]>("owned").WithChest(10), Owned);
            Assert.Equal((11, game.Kept<int>("cups")), (Player.ClassicLevel.Value, Player.Cup.Value));
        });

    /// <summary>
    /// The kill falls between the finished board and its window, so the next start has to show the
    /// win as fully booked: level 28 and the same trophies in all three counters.
    /// </summary>
    [Theory, InlineData(0.0), InlineData(0.4), InlineData(0.7)]
    public void Killed_between_the_last_word_and_the_win_window_the_trophies_are_granted_exactly_once(double seconds) => Play.Game(seconds,
        (game, seconds) =>
        {
            game.OpenLevel(27);
            // Noted before solving, while the board is sure to be there. Level 27 is a hard one
            // and brings 20 on top of its squares.
            game.Keep("cups", Board.ValidCellCount + 20);
            game.Solve();
            game.Until(() => Board.GameFinished);
            game.Run(seconds);
            game.Kill();
        },
        (game, _) =>
        {
            game.Run(4);
            int cups = game.Kept<int>("cups");
            Assert.Equal((28, cups, cups, cups), (Player.ClassicLevel.Value, Player.Cup.Value, Player.fansNumber.Value, Player.BattlePass.Value));
        });

    /// <summary>
    /// The first two cases are killed while the counter still shows the old coins, the third after
    /// it has gone up by 20. What the next start finds must not depend on that.
    /// </summary>
    [Theory, InlineData("DailyWinDialog", 0.0), InlineData("NewDailyWinDialog", 0.0), InlineData("NewDailyWinDialog", 2.5)]
    public void Killed_on_a_daily_win_window_its_coins_are_granted_exactly_once(string window, double seconds) => Play.Game((window, seconds),
        (game, test) =>
        {
            game.OpenLevel(7);
            int coins = Player.Coin.Value;
            game.Keep("coins", coins);
            UIManager.OpenUIAsync(test.window + ".prefab", null, 30);
            game.Until(() => UIManager.GetUI(test.window + ".prefab") != null);
            game.Run(test.seconds);
            Assert.Equal(test.seconds < 2 ? coins : coins + 20, ShownCoins);
            game.Kill();
        },
        (game, _) => Assert.Equal((game.Kept<int>("coins") + 20, 30), (Player.Coin.Value, Player.Cup.Value)));

    /// <summary>
    /// A chest is planted as unopened and its table row given a type the game does not know. One
    /// error is reported, yet the chest must still open and pay.
    /// </summary>
    [Fact]
    public void A_chest_that_was_not_opened_opens_at_home_even_with_a_wrong_row() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 11);
        var owned = Owned;
        DataManager.PlayerData.playerGetSubWorldReward.Value = "v3.0v10";
        // Type 1 leads home in PlayAndCount; 7 stands for no known way on.
        Levels.GetSubWorldRewardData(10)!.NextLevelType = 7;
        // Entering home again is what makes the game look at the planted chest.
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);

        game.Wait("NextLevelBtn");
        Assert.Contains("类型ID为7", Assert.Single(game.Errors()));
        game.Run(2);
        game.Tap("NextLevelBtn");
        game.Until(() => HomeScreen.Machine.IsIdle());
        game.Run(2);
        Assert.Equal(owned.WithChest(10), Owned);
        // Once opened, the note of the pending chest is empty, so a later visit home cannot open
        // it again.
        Assert.Equal(("", Player.Coin.Value), (PendingChest, ShownCoins));
        // Level 11 is the first of a new five, so no stop is complete, which agrees with 0/5 and
        // the chest at level 15 below.
        Assert.Equal("Pending NotUnlocked NotUnlocked NotUnlocked NotUnlocked", Stops(Stage.Find<HomeProgress>()!));

        game.Tap("LevelBox");
        game.Wait("Btn_Ok");
        game.Expect("0/5");
        game.Expect("LEVEL 15");
    });

    [Fact]
    public void The_very_last_chest_opens_at_home_too_and_no_further_one_is_promised() => Play.Game(game =>
    {
        game.WinLevel(Const.TotalLevelCount);
        game.Keep("owned", Owned);
        game.Kill();
    }, game =>
    {
        // Other windows may open first at the start, so each check closes the one on top until the
        // chest's button appears, for at most 30 seconds.
        game.Until(() =>
        {
            UIManager.GetTopUI()?.Close();
            return game.Shows("NextChapterBtn");
        }, 30);
        Assert.Equal(game.Kept<int[]>("owned").WithChest(Const.TotalLevelCount), Owned);
        Assert.False(Stage.Find<HomeThemeRoot>()!.homeProgress.Node.Shown);

        UIManager.OpenUIAsync("LevelRewardDialog.prefab");
        game.Wait("Btn_Ok");
        Assert.Equal(0, Stage.Find<LevelRewardDialog>()!.progressImage.Value);
    });

    /// <summary>
    /// The other window arrives either early or late in the win animation. The chest must be paid
    /// once, and the win counted once for the logic puzzles, although the window is shown twice.
    /// </summary>
    [Theory, InlineData(1.0), InlineData(3.0)]
    public void Covered_by_another_window_it_comes_back_with_its_chest(double seconds) => Play.Game(seconds, (game, seconds) =>
    {
        game.WinLevel(5);
        // Read after the win but before moving on; the count rises only when the player leaves the
        // window.
        var (owned, counted) = (Owned, Player.LogicCurCountingLevel.Value);
        game.Run(seconds);
        UIManager.OpenUIAsync("HintRewardDialog.prefab");
        game.Run(5);
        game.Tap("Btn_Ok");
        game.Wait("NextLevelBtn");
        game.Tap("NextLevelBtn");
        game.Onward();
        Assert.Equal(owned.WithChest(5), Owned);
        Assert.Equal(counted + 1, Player.LogicCurCountingLevel.Value);
    });

    /// <summary>
    /// With position "0" the ad comes before the chest, so the holdings must not change while the
    /// ad is open. The chest's own video then adds a third item, and the coins end 50 above the
    /// plain chest.
    /// </summary>
    [Fact]
    public void The_chest_waits_for_the_interstitial_and_its_video_adds_an_item() => Play.Before(() => Outside.Set("ads", "fill")).Game(game =>
    {
        game.OpenLevel(20);
        game.Do("service network normal");
        game.Publish(("ClassicWinInterPos", "0"), Advertising.AfterWins);
        game.Run(120);
        game.Win();
        var owned = Owned;
        game.Wait("PlaceholderAd/Btn_Continue", 30);
        Assert.Equal(owned, Owned);
        game.WatchAd();

        game.Wait("AdBtn");
        game.Tap("AdBtn");
        game.WatchAd();
        game.Run(1.5);
        Assert.True(game.Shows("ThirdRewardItem"));
        Assert.False(game.Shows("AdBtn"));
        game.Tap("NextChapterBtn");
        game.Onward();
        Assert.Equal(owned.WithChest(20)[0] + 50, Player.Coin.Value);
        Assert.True(MainSceneDirector.Instance!.IsInHome());
    });

    /// <summary>
    /// Position 1 shows the interstitial while the window is open, position 2 only after the button
    /// for the next level. The bonus video has to work in both orders.
    /// </summary>
    [Theory, InlineData(1), InlineData(2)]
    public void A_later_interstitial_leaves_room_for_the_bonus_video_which_pays_once(int moment) => Play
        .Before(() => Outside.Set("ads", "fill"))
        .Game(moment, (game, moment) =>
        {
            game.OpenLevel(23);
            game.Do("service network normal");
            game.Publish(("ClassicWinInterPos", $"{moment}"), Advertising.AfterWins);
            game.Run(120);
            game.Win();
            game.Wait("levelBtn");
            game.Run(1);
            if (moment == 1)
                game.WatchAd();

            // All kinds are summed because the video may pay any of them, so the test needs only
            // the number on the label.
            int owned = Owned.Sum(), offered = int.Parse(game.Wait("levelVideoRewardCount").Get<Label>()!.Text);
            game.Tap("levelVideoBtn");
            game.WatchAd();
            game.Wait("CLAIM");
            game.Tap("CLAIM");
            game.WaitGone("CommonRewardDialog");
            Assert.Equal((owned + offered, false), (Owned.Sum(), game.Shows("videoOffer")));

            game.Run(200);
            game.Tap("levelBtn");
            if (moment == 2)
                game.WatchAd();
            game.Onward();
            // Level 23 was won, so the board now loaded must be 24, not 25.
            Assert.Equal(24, ((ClassicUpgradeGameCollectData)Manager.GameTempData).levelSeq);
        });

    /// <summary>
    /// Level 4 is on the published list and is won twice; only the first win may open the rating
    /// window.
    /// </summary>
    [Fact]
    public void The_rating_is_asked_for_once_and_a_missing_level_leads_home() => Play.Game(game =>
    {
        game.Call("publish", "IsAllowedRate", "true");
        game.Call("publish", "RateBeginLevel", "4,9,16");
        game.Run(5);
        game.WinLevel(4);
        game.Wait("OldRateDialog");
        game.Key("Escape");
        game.WinLevel(4);
        game.Run(10);
        Assert.False(game.Shows("OldRateDialog"));

        // One past the last level, so there is nothing to load when the button is pressed.
        Player.ClassicLevel.Value = Const.TotalLevelCount + 1;
        game.Tap("levelBtn");
        game.Onward();
        Assert.True(MainSceneDirector.Instance!.IsInHome());
    });

    /// <summary>
    /// Every case passes 30 trophies to the window, but the type decides what is paid: DailyCross
    /// adds none to this counter, Summer adds trophies without coins.
    /// </summary>
    [Theory]
    [InlineData("ClassicWinOptDialog", WinType.DailyTheme, 30, 20)]
    [InlineData("ClassicWinOptDialog", WinType.DailyCross, 0, 0)]
    [InlineData("ClassicWinOptDialog", WinType.Summer, 30, 0)]
    [InlineData("DailyWinDialog", WinType.MainLevel, 30, 20)]
    public void The_other_modes_pay_once_and_continue_home(string window, WinType type, int cups, int coins) =>
        Play.Game((window, type, cups, coins), (game, test) =>
        {
            game.OpenLevel(7);
            int before = Player.Coin.Value;
            UIManager.OpenUIAsync(test.window + ".prefab", null, 30, test.type);
            game.Wait("CONTINUE");
            game.Tap("CONTINUE");
            // A second press straight after the first, which must not pay again.
            game.Key("Enter");
            game.Run(5);
            Assert.Equal((test.cups, before + test.coins), (Player.Cup.Value, Player.Coin.Value));
            Assert.True(MainSceneDirector.Instance!.IsInHome());
            Assert.False(game.Shows(test.window));
        });

    /// <summary>
    /// Starts the pass 5 below its step and wins 12, so it ends 7 above. With a step of 50 the bar
    /// would go from "45/50" to "57/50".
    /// </summary>
    [Fact]
    public void Trophies_count_for_the_pass_whose_bar_runs_from_its_last_value() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 22);
        var pass = AppEngine.GetSystem<BattlePassSystem>();
        int step = pass.GetCurTarget(0);
        Player.BattlePass.Value = step - 5;
        // Brings the last value level with the new one, so that only the 12 trophies lie between
        // them later.
        Player.BattlePass.ResetLastValue();
        UIManager.OpenUIAsync(ClassicWinOptDialog.Template, null, 12, WinType.DailyCross);
        game.Run(1);
        UIManager.CloseAll();
        Assert.Equal(step + 7, Player.BattlePass.Value);

        // The pass already holds its new value here; the bar still starts from the last value, and
        // catches that up once the trophies have landed.
        var bar = Template.Find("CupBar.prefab")!.Make<CupCollectProgressBar>();
        bar.Show();
        bar.startBar.Show(12);
        Assert.Equal(($"{step - 5}/{step}", false), (bar.progressText.Text, bar.newBoxFlag.Active));
        bool landed = false;
        bar.Fly(() => landed = true);
        game.Until(() => landed);
        game.Run(1.5);
        Assert.Equal(($"{step + 7}/{step}", true, false), (bar.progressText.Text, bar.newBoxFlag.Active, bar.startBar.Node.Active));
        Assert.Equal(step + 7, Player.BattlePass.LastValue);
    });

    /// <summary>The stops from left to right, as the player sees them.</summary>
    static string Stops(HomeProgress bar) => string.Join(' ', bar.loadProgressItemLst.OrderBy(stop => stop.Node.LayoutBox.Right)
        .Select(stop => stop.completeNode!.Active ? "Complete" : stop.pendingNode!.Active ? "Pending" : "NotUnlocked"));
}
