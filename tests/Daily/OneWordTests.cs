/*
 * Drives the running game through its one-word puzzle: getting in from home, finding the word, the
 * passing of time, extra words and the timetable that the server sends. A test hands Play.Game one
 * lambda, or several where the game is killed in between and started again; numbers cross such a
 * kill only through Keep and Kept. Enter goes from home to the board and ends in Begin, after
 * which Find, PassToNext and UntilNewBoard act on the open board. UntilNewBoard needs the id of
 * the old board, so a test has to read OnBoard before it solves or moves the clock.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

public class OneWordTests
{
    /// <summary>
    /// Looked up at each use, so that after a kill no test goes on with the system of the game
    /// before.
    /// </summary>
    static DailyOneWordSystem OneWord => AppEngine.GetSystem<DailyOneWordSystem>();

    /// <summary>
    /// Fails when no board is on the stage, so wait for the board first, as Begin and UntilNewBoard
    /// do.
    /// </summary>
    static string OnBoard => Stage.Find<OneVuvuRevuManager>()!.GetLevelID();

    [Fact]
    public void A_found_word_pays_once_whenever_the_game_ends_and_stays_on_its_board() => Play.Game(
        game =>
        {
            Enter(game);
            game.Type("Q");
            game.Kill();
        },
        game =>
        {
            Enter(game);
            // The typed letter comes back in lower case with an open square behind it; the letters
            // of a found word are read in upper case further down.
            Assert.StartsWith("q.", Rows);
            // Both numbers are taken before the word is solved, because the run after the kill has
            // only them to compare with.
            game.Keep("coins", Player.Coin.Value);
            game.Keep("letters", Board.ValidCellCount);
            game.Solve();
            // The kill comes as soon as the board is finished, without waiting for the reward
            // window, so the pay must not depend on that window.
            game.Until(() => Board.GameFinished);
            game.Kill();
        },
        game =>
        {
            Assert.Equal((game.Kept<int>("coins") + 10, game.Kept<int>("letters")), (Player.Coin.Value, Player.Cup.Value));
            game.Until(() => OneWord.IsReady);
            // Another answer of twenty letters is put in before the board is opened. The finished
            // board must then show it whole, which proves that it is filled from the level and not
            // from letters saved earlier.
            OneWord.curLevel!.Answer = "uncharacteristically";
            HomeScreen.Arrive(game, 24);
            game.Expect("05h:");
            game.Tap("OneWord");
            game.Wait("completeTitle", 10);
            game.Run(1);
            // Typing and the back key must do nothing to a finished board: the word stays, and
            // neither keyboard, focus nor reward window appears.
            game.Type("Q");
            game.Key("Escape");
            Assert.Equal("UNCHARACTERISTICALLY", Rows);
            Assert.False(game.Shows("Keyboard") || game.Shows("OneWordRewardDialog") || game.Shows("FocusBox"));
            game.Tap("Btn_Back");
            game.Until(() => HomeScreen.Machine.IsIdle());
            // Having looked at the finished board again, the player still has only the first 10
            // coins.
            Assert.Equal(game.Kept<int>("coins") + 10, Player.Coin.Value);
        });

    [Fact]
    public void A_word_that_is_found_late_is_paid_and_the_next_ones_come_by_themselves() => Play.Game(game =>
    {
        Enter(game);
        string first = OnBoard;
        PassToNext(game);
        // The time of the first word is over, so the system has moved on while the open board
        // still holds the first one.
        Assert.Equal((first, false), (OnBoard, OneWord.curLevel!.QuestionId == first));
        int coins = Player.Coin.Value;
        Find(game);
        UntilNewBoard(game, first);
        string second = OnBoard;
        Assert.Equal((OneWord.curLevel.QuestionId, coins + 10), (second, Player.Coin.Value));

        // No next word is due yet, so leaving the reward by the back key keeps the second board,
        // now paid as well: 10 + 10 = 20 coins.
        Find(game, key: "Escape");
        game.Run(3);
        game.Expect($"{coins + 20}");
        Assert.Equal(second, OnBoard);
        PassToNext(game);
        UntilNewBoard(game, second);

        // A clock that is turned back brings no word again.
        Clock.Shift(TimeSpan.FromHours(-16));
        // Two words of eight hours each have gone by, so 16 hours back lies in the time of the
        // first. Load picks the level for that time, and it must still count as completed.
        OneWord.Load();
        game.Until(() => OneWord.GetCurrentGameLevel()?.QuestionId == first);
        Assert.True(OneWord.IsAllCompleted);
    });

    [Theory, InlineData(false), InlineData(true)]
    public void An_extra_word_costs_a_video_unless_ads_are_bought_away(bool bought) => Play.Game(bought, (game, bought) =>
    {
        game.AtHome(24);
        Player.IsRemoveAd.Value = bought;
        game.Tap("OneWord");
        Begin(game);
        string word = OnBoard;
        Find(game);
        game.Wait("Btn_Extra");
        // The film sign marks the price, so it shows only for a player who has not bought the ads
        // away.
        Assert.Equal(!bought, game.Shows("Btn_Extra/Face/Film"));
        game.Run(0.5);
        game.Tap("Btn_Extra");
        if (!bought)
            game.WatchToEnd();
        UntilNewBoard(game, word);
        Assert.True(OneWord.IsExLevel(OnBoard));
        int coins = Player.Coin.Value;
        Find(game);
        // An extra word pays 10 coins like the daily one, and a further extra can be asked for
        // afterwards.
        Assert.Equal((coins + 10, true, true), (Player.Coin.Value, OneWord.IsAllCompleted, OneWord.CanRefreshExLevel));
    });

    /// <summary>
    /// Level 14 meets the lock, 24 the plain button and 60 the bubble that announces a new word.
    /// With the server offline at level 24 the notice comes first, and once the server is back its
    /// retry button must lead to the board.
    /// </summary>
    [Theory]
    [InlineData(14, "", "CommonNotice")]
    [InlineData(24, "offline", "NetConnectFailed")]
    [InlineData(24, "", "FlashGame")]
    [InlineData(60, "", "FlashGame")]
    public void The_way_in_is_open_locked_or_waits_for_the_network(int level, string server, string leadsTo) => Play
        .Before<(int, string Server, string)>(test => Outside.Set("server", test.Server == "" ? "normal" : test.Server))
        .Game((level, server, leadsTo), (game, test) =>
        {
            HomeScreen.Arrive(game, test.level);
            Assert.Equal(test.level == 60, game.Shows("A new word!"));
            game.Tap(test.level switch { 14 => "OneWord/Lock", 60 => "WordBubble", _ => "OneWord" });
            game.Wait(test.leadsTo, 10);
            if (test.server == "")
                return;
            Outside.Set("server", "normal");
            game.Tap("Btn_Retry");
            game.Wait("FlashGame", 10);
        });

    [Fact]
    public void Extras_are_offered_after_the_word_and_a_timetable_that_has_run_out_is_fetched_anew() => Play.Game(game =>
    {
        // Without a timetable curLevel is null, so it may be read only after IsReady.
        game.Until(() => OneWord.IsReady);
        string first = OneWord.curLevel!.QuestionId;
        Assert.False(OneWord.IsEnable || OneWord.CanRefreshExLevel);
        Player.ClassicLevel.Value = 20;
        OneWord.CompleteCurLevel(first);
        Assert.True(OneWord.IsEnable && OneWord.IsAllCompleted && OneWord.CanRefreshExLevel);

        // Takes the id of the word just completed and makes an extra one current.
        OneWord.SetExLevelEnable(first);
        var extra = OneWord.GetCurrentGameLevel()!;
        Assert.True(OneWord.IsExLevel(extra.QuestionId) && !OneWord.IsAllCompleted);
        OneWord.CompleteCurLevel(extra.QuestionId);
        // The finished extra is noted with a comma before its id, and the current level falls back
        // to the daily word. Asking again with the id of that extra then gives the next in order.
        Assert.Equal(("," + extra.QuestionId, first), (Player.OneWordLastCompleteExID.Value, OneWord.GetCurrentGameLevel()!.QuestionId));
        OneWord.SetExLevelEnable(extra.QuestionId);
        Assert.Equal(extra.Order + 1, OneWord.GetCurrentGameLevel()!.Order);

        // The next puzzle ends the extra one that is still open.
        List<int> ticks = [];
        OneWord.OnTimeUpdate += ticks.Add;
        // Lands exactly on the change of words. The first update therefore reports 0 seconds left,
        // and the second already counts the full 8 * 3600 of the next word.
        Clock.Shift(OneWord.nextLevelTime - AppEngine.STimeHeart.ServerTime);
        OneWord.UpdateTime();
        OneWord.UpdateTime();
        Assert.Equal([0, 8 * 3600], ticks);
        Assert.False(OneWord.IsCompleted || OneWord.IsExLevelEnable || OneWord.curLevel.QuestionId == first);

        Clock.Shift(TimeSpan.FromDays(10));
        game.Until(() => !OneWord.IsReady);
        game.Until(() => OneWord.IsReady);

        // Without the server there is no word, until the server is heard again.
        Outside.Set("server", "offline");
        Clock.Shift(TimeSpan.FromDays(10));
        game.Run(3);
        Assert.Null(OneWord.curLevel);
        Outside.Set("server", "normal");
        // Asks for the server's time at once instead of waiting until the game does so itself.
        AppEngine.STimeHeart.AyncTime();
        game.Until(() => OneWord.IsReady);
    });

    [Fact]
    public void For_more_than_a_year_each_word_is_a_new_one() => Play.Game(game =>
    {
        long today = AppEngine.STimeHeart.CurTimeStamp / 86400;
        Dictionary<string, string> words = [];
        for (long day = today; day < today + 372; day += 4)
        {
            var plan = game.Await(Web.PostJson(Const.ServerUrl, Json.Write(new OneWordTimeRequest { sTime = day * 86400 }))).Accepted<OneWordResponseData>()!.data!;
            // The loop asks for every fourth day, so each plan has to reach the start of the next
            // one or days would go unchecked.
            Assert.True(plan.Levels[^1].StartTimeStamp >= (day + 4) * 86400);
            Assert.All(plan.Levels, word => Assert.True(word.Answer.Length > 8));
            foreach (var word in plan.Levels.Concat(plan.ExLevels))
            {
                // Plans may overlap, so a word may turn up twice, but only under the same id. The
                // count after the loop checks the reverse, that no id stands for two words.
                if (!words.TryAdd(word.Answer, word.QuestionId))
                    Assert.Equal(words[word.Answer], word.QuestionId);
            }
        }
        Assert.Equal(words.Count, words.Values.Distinct().Count());
    });

    static void Enter(Driver game)
    {
        HomeScreen.Arrive(game, 24);
        game.Tap("OneWord");
        Begin(game);
    }

    /// <summary>
    /// The board can be on the stage before its state machine exists, so both are awaited before
    /// the player's turn.
    /// </summary>
    static void Begin(Driver game)
    {
        game.Until(() => Stage.Find<OneVuvuRevuManager>()?.fsmManager != null);
        game.Turn();
    }

    /// <summary>
    /// Solves the open board and leaves the reward by the button, or by the given key. It returns
    /// only when the window is gone, so the caller can act on what lies behind it.
    /// </summary>
    static void Find(Driver game, string? key = null)
    {
        game.Solve();
        game.Wait("continueBtn", 20);
        game.Run(1);
        if (key == null)
            game.Tap("continueBtn");
        else
            game.Key(key);
        game.WaitGone("OneWordRewardDialog");
    }

    /// <summary>
    /// Shifts the clock by just the time that is left, then lets the game run on so that it can
    /// notice the change.
    /// </summary>
    static void PassToNext(Driver game)
    {
        Clock.Shift(OneWord.nextLevelTime - AppEngine.STimeHeart.ServerTime);
        game.Run(2.5);
    }

    static void UntilNewBoard(Driver game, string before)
    {
        // The test for the state machine stands first because OnBoard fails while one board is
        // gone and the next has not come.
        game.Until(() => Stage.Find<OneVuvuRevuManager>() is { fsmManager: not null } && OnBoard != before, 15);
        game.Turn();
    }
}
