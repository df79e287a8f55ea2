/*
 * Checks the chain of states that the home tab runs through at each visit, and what may come into
 * it: a new level number, a chest, a new world, or a second tap. A StateTrail notes the states
 * from its creation on, so it is made after Arrive and just before the visit under test. Tests
 * with several bodies run them as separate lives, which pass values on through Keep and Kept or
 * through what the game has saved.
 */
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class StartSequenceTests
{
    /// <summary>
    /// Compared as a whole, so a state added to the chain, dropped or moved has to be changed here
    /// too.
    /// </summary>
    static readonly string[] AfterStart =
    [
        "HomeSubWorldBoxState", "HomeFansBoxState", "HomeGotBlogCardState", "HomeTriviaTicketState", "HomeUnlockWorldState",
        "HomeFREffectState", "HomeRefreshUIState", "HomeSpringBoxState", "HomeChampionBoxState", "HomeIdleState",
    ];

    [Fact]
    public void Every_return_runs_the_whole_chain_and_a_won_level_turns_the_number_over_once() => Play.Game(game =>
    {
        Arrive(game);
        // Arrive left both the level and its last value at 14, so this one step is what the label
        // turns over.
        Player.ClassicLevel.Value = 15;
        Player.TriviaTicket.Value++;
        var trail = new StateTrail();
        game.Hear();

        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        var label = Root.GetHomeUi<LevelPlayButton>()!.ClassicButtonText;
        // Right after the switch the old number still stands and clicks are refused; both change
        // by the time the tab is idle.
        Assert.Equal(("LEVEL 14", false), (label.Text, Root.TakesClicks));
        game.Until(() => Machine.IsIdle());
        Assert.Equal(("LEVEL 15", true), (label.Text, Root.TakesClicks));
        Assert.Equal(AfterStart, trail.States);

        trail.States.Clear();
        MainSceneDirector.Instance.SwitchUi(GameUI.Home);
        Assert.Equal("LEVEL 15", label.Text);
        // Until returns the time it waited. With no new number to turn over, the visit is short.
        Assert.InRange(game.Until(() => Machine.IsIdle()), 0.25, 0.4);
        Assert.Equal(AfterStart, trail.States);
    });

    [Fact]
    public void After_a_win_taps_are_refused_only_while_the_screen_settles_and_the_number_turns_over() => Play.Game(game =>
    {
        Arrive(game);
        Player.ClassicLevel.Value++;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        // A visit without a new level takes 0.25 to 0.4, so settling and turning the number over
        // add about 1.5.
        Assert.InRange(game.Until(() => Machine.IsIdle() && Root.TakesClicks), 1.75, 1.85);
    });

    /// <summary>
    /// A good note looks like "v3.0v5". Here the number is missing, zero, negative or otherwise
    /// unfit, and the tab must become idle all the same.
    /// </summary>
    [Theory, InlineData("v3.0v"), InlineData("v3.0v0"), InlineData("v3.0v-4"), InlineData("v3.0v7"), InlineData("v3.0v999999")]
    public void A_spoilt_note_of_a_chest_does_not_hold_the_home_screen_up(string note) => Play.Game(note, (game, note) =>
    {
        Arrive(game);
        DataManager.PlayerData.playerGetSubWorldReward.Value = note;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        game.Run(4);
        // A chest may or may not come of such a note; if it does, it has to be closed before the
        // tab can go on.
        if (game.Shows("ChestScreen"))
            game.Key("Enter");
        game.Until(() => Machine.IsIdle());
        Return(game);
    });

    [Fact]
    public void From_the_start_by_play_through_two_levels_and_back_home() => Play.Game(
        game =>
        {
            Arrive(game, 6);
            Ways.SkipGuides();
        },
        game =>
        {
            game.Wait("HomePage/Btn_Play");
            game.Key("Enter");
            game.Until(() => Stage.Find<BaseGameManager>()?.fsmManager != null);
            game.Turn();
            // The current cell is read anew each round, because typing moves it on; the short run
            // lets the board take the letter in.
            while (Boards.Board.Words.Any(word => !word.IsComplete))
            {
                game.Turn();
                game.Type(Boards.Board.CurCell!.Answer);
                game.Run(0.1);
            }

            game.Wait("ClassicWinOptDialog/levelBtn", 20);
            game.Tap("ClassicWinOptDialog/levelBtn");
            game.WaitGone("ClassicWinOptDialog");
            game.Wait("Btn_Back");
            game.Turn();

            // Made only now, so the trail holds the way home and not the states from the start of
            // this life.
            var trail = new StateTrail();
            game.Tap("Btn_Back");
            game.Until(() => trail.States.Contains(nameof(HomeIdleState)));
            game.Wait("HomePage/Btn_Play");
            game.Expect("LEVEL 7");
            game.Expect($"Trophies: {Player.Cup.Value}");
            Assert.True(Player.Cup.Value > 0);
            Assert.Equal(AfterStart, trail.States);
        });

    [Fact]
    public void A_chest_left_unopened_comes_before_all_else_and_is_paid_once() => Play.Game(
        game =>
        {
            Arrive(game, 6);
            DataManager.PlayerData.playerGetSubWorldReward.Value = "v3.0v5";
            game.Keep("before", XUtils.GetCurrentProperty());
        },
        game =>
        {
            game.Wait("ChestScreen/NextLevelBtn");
            game.Run(6);
            Assert.IsType<HomeSubWorldBoxState>(Machine.currentState);
            // The chest has paid before its button is tapped, while the tab is still in the
            // chest's state.
            Assert.True(XUtils.GetCurrentProperty() > game.Kept<int>("before"));
            game.Keep("paid", XUtils.GetCurrentProperty());
            game.Tap("ChestScreen/NextLevelBtn");
            game.Wait("HomePage/Btn_Play");
            // Ends the life abruptly after the payment. The next one must find the same amount:
            // neither lost nor paid a second time.
            game.Kill();
        },
        game =>
        {
            game.Until(() => Machine.IsIdle());
            Assert.Equal(game.Kept<int>("paid"), XUtils.GetCurrentProperty());
        });

    [Fact]
    public void A_second_tap_on_play_does_nothing() => Play.Game(game =>
    {
        Arrive(game);
        var trail = new StateTrail();
        var play = Root.GetHomeUi<LevelPlayButton>()!;
        game.Tap("HomePage/Btn_Play");
        // Called directly, past the touch handling, so the button's own method has to refuse the
        // second start.
        play.ClickLevelButton();
        Assert.Equal(1, Machine.popup.count);

        game.Until(() => MainSceneDirector.Instance!.IsInGame());
        game.WaitGone("GameLoadingWindow");
        game.Run(2);
        Assert.Single(trail.Lines, "ClickLevelButton level==14");
        Assert.Single(trail.Lines, "SwitchUi to Game");

        Return(game);
        // Refusing must not outlast the visit: after coming home, play works again.
        game.Tap("HomePage/Btn_Play");
        game.Until(() => MainSceneDirector.Instance!.IsInGame());
    });

    [Fact]
    public void After_the_last_level_home_keeps_its_world_and_play_says_that_more_is_coming() => Play.Game(
        game => Arrive(game, Const.TotalLevelCount + 1),
        game =>
        {
            game.Expect("LEVEL 13166");
            Assert.NotNull(Root.GetHomeUi<HomeThemeRoot>()!._bgcontroller.bg2.Art);
            game.Until(() => Machine.IsIdle());
            game.Tap("HomePage/Btn_Play");
            game.Wait("WorldComingSoon");
            // The tap must neither start a level nor leave the tab busy behind the notice.
            Assert.True(MainSceneDirector.Instance!.IsInHome() && Machine.IsIdle());
        });

    [Fact]
    public void A_new_world_is_celebrated_once_and_its_picture_follows_the_celebration() => Play.Game(game =>
    {
        Arrive(game, 20);
        var backdrop = Root.GetHomeUi<HomeThemeRoot>()!._bgcontroller;
        string? first = backdrop.currentBGName;
        Player.ClassicLevel.Value = 21;

        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        game.Wait("EpisodeUnlockDialog");
        game.Run(3);
        // Three seconds with the dialog open would let a picture that changes too early be seen;
        // it may change only after the dialog has closed.
        Assert.Equal(first, backdrop.currentBGName);
        UIManager.CloseUIByName("EpisodeUnlockDialog.prefab");
        game.Until(() => Machine.IsIdle());
        Assert.NotEqual(first, backdrop.currentBGName);
        game.Expect("Episode 2");

        // The visit has to become idle by itself, which a second celebration would prevent.
        Return(game);
    });
}
