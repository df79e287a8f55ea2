/*
 * Checks the rules behind logic levels by calling GameMgr directly and reading back Player and
 * GameMgr state, mostly without a drawn page. BeginNormalLevel serves a small level, passes the
 * entry check and sets the modes; Answer then raises the event that a checked square raises, so
 * each test decides what was right. Where several functions go to one Play.Game, each later one
 * starts from what the one before it stored. Serve has to run before a level is entered, because
 * it supplies both the file and its version.
 */
using Zumbrile;
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>How logic levels are unlocked, offered, entered and booked.</summary>
public class LogicFlowTests
{
    const int EventLevel = 10000241, MissingEventLevel = 10000281;

    [Fact]
    public void Main_wins_unlock_logic_levels_from_the_first_level_of_the_mode() => Play.Game(game =>
    {
        // An empty config leaves the defaults in force: one level open, three wins to the next
        // key, and nothing to play.
        game.Publish("LogicPuzzleConfig", "{}");
        Assert.Equal((1, 3, false), (Player.LogicCurOpenLevel.Value, GameMgr.GetDifferenceToNextKey(), GameMgr.CanPlay()));
        (int Main, int Wins, int Open, int WinsAfter, int OpenAfter)[] cases =
        [
            (105, 9, 1, 9, 1), (106, 1, 1, 0, 2), (106, 0, 5, 0, 6), (106, 9, 1, 0, 3), (107, 1, 3, 1, 3), (108, 2, 3, 0, 5), (108, 2, -1, 0, 2),
        ];
        foreach (var row in cases)
        {
            (Player.ClassicLevel.Value, Player.LogicCurCountingLevel.Value, Player.LogicCurOpenLevel.Value) = (row.Main, row.Wins, row.Open);
            // Below main level 106 nothing changes. On 106 itself one level opens even with 0 wins
            // (5 becomes 6), and nine wins open two. On 108 two wins are spent for two levels (3
            // becomes 5), while one win on 107 is kept. A negative open count is taken as zero, so
            // -1 ends at 2 and not at 1.
            GameMgr.CheckUnlock();
            // Comparing whole rows puts the inputs into the failure message; only the two values
            // after the call can differ.
            Assert.Equal(row, row with { WinsAfter = Player.LogicCurCountingLevel.Value, OpenAfter = Player.LogicCurOpenLevel.Value });
        }

        (Player.LogicCurLevel.Value, Player.LogicCurCountingLevel.Value) = (3, 1);
        // The last row left two levels open, so level 3 is out of reach. The win on main level 121
        // opens two more, which gives the 4 below.
        Assert.False(GameMgr.CanPlay());
        game.OpenLevel(121);
        game.Solve();
        game.Until(GameMgr.CanPlay, 30);
        Assert.Equal(4, Player.LogicCurOpenLevel.Value);
    });

    /// <summary>
    /// On this main level CheckUnlock grants a level even without wins, so a repeated grant after a
    /// restart would show as 3 or 4 here. Two restarts are checked for that reason.
    /// </summary>
    [Fact]
    public void Restarts_on_the_first_level_of_the_mode_open_one_level_in_all() => Play.Game(
        game => game.Do($"call level {GameMgr.Config.BeginLevel}"),
        _ => Assert.Equal(2, Player.LogicCurOpenLevel.Value),
        _ => Assert.Equal(2, Player.LogicCurOpenLevel.Value));

    [Fact]
    public void A_level_is_offered_once_and_again_only_to_a_beginner_who_does_not_keep_skipping() => Play.Game(game =>
    {
        game.Publish("LogicPuzzleConfig", """{ "BeginLevel": 10 }""");
        // Without IsOpen there is no offer, however far the player is past BeginLevel.
        Assert.False(Offered(500));
        game.Publish("LogicPuzzleConfig", """{ "IsOpen": true, "BeginLevel": 10 }""");
        // The calls run from left to right and each builds on the one before. Level 9 is too
        // early, 500 takes the first offer, and 26 is then refused as no longer a beginner's
        // level. Level 12 is offered again but not twice on the same level, and a counted win
        // stops the offer on 13.
        Assert.Equal([false, true, false, true, false, false],
            [Offered(9), Offered(500), Offered(26), Offered(12), Offered(12), Offered(13, wins: 1)]);
        // Two refusals in a row also silence the offer on an early level.
        GameMgr.ZumbrileLastTwoChoice.Value = [false, false];
        Assert.False(Offered(14));

        static bool Offered(int mainLevel, int wins = 0)
        {
            (Player.ClassicLevel.Value, Player.LogicCurCountingLevel.Value) = (mainLevel, wins);
            return GameMgr.CheckPopup();
        }
    });

    [Theory, InlineData(false), InlineData(true)]
    public void A_win_is_booked_once_for_its_line_even_if_the_player_leaves_at_once(bool leaves) => Play.Game(leaves,
        (game, _) =>
        {
            BeginNormalLevel(game);
            Answer("A1", true);
            Answer("B1", false);
            game.Run(1.5);
            game.Kill();
        },
        (game, leaves) =>
        {
            BeginNormalLevel(game);
            // The wrong answer survived the kill, and so did A1: the two answers below are enough
            // to finish a level of three.
            Assert.Equal((1, 1), (GameMgr.currentLevel, GameMgr.wrongCount));
            game.Quiet();
            Answer("B1", true);
            Answer("C1", true);
            if (leaves)
            {
                GameMgr.QuitGame();
                game.Until(() => GameMgr.currentGameMode == LogicGameMode.None);
                // The mode is already None while the level still reads 1, so the win is booked
                // only during the wait that follows. Leaving must not cancel it.
                Assert.Equal(1, GameMgr.currentLevel);
            }
            game.Run(1.5);
            // The row must name the normal line even when the player has left and the current mode
            // no longer tells which line was played.
            Assert.Equal("1 4 \"LogicLevel\"", Assert.Single(game.Rows("LogicPuzzleLevelpass")).Pick("level_id level_status logic_level_type2"));
            game.Kill();
        },
        (game, _) => Assert.Equal((2, 0, 0), (GameMgr.currentLevel, GameMgr.wrongCount, GameMgr.LogicProcessData.Value.cellState.Count)));

    [Fact]
    public void The_third_wrong_answer_fails_a_level_and_only_giving_up_loses_its_cells() => Play.Game(game =>
    {
        BeginNormalLevel(game);
        int failures = 0;
        EventDispatcher.AddEventListener<string>("OpenUI", name => failures += name == "GameFailedPopup.prefab" ? 1 : 0);
        // The check at the top of each round proves that two wrong answers are not yet a failure.
        // The right answer between them does not reset the count, so the last of the four is the
        // third wrong one.
        foreach (bool right in (bool[])[false, true, false, false])
        {
            Assert.Equal(0, failures);
            Answer("A1", right);
            game.Run(1.2);
        }
        Assert.Equal(1, failures);

        // Clearing the wrong answers keeps the solved A1; GameFailed below empties the cells but
        // leaves the player on level 1.
        GameMgr.RefreshWrongCount(2);
        Assert.Equal((0, 1), (GameMgr.wrongCount, GameMgr.GetCurrentLevel()!.processData.cellState.Count));
        GameMgr.GameFailed();
        Assert.Equal((1, 0), (GameMgr.currentLevel, GameMgr.GetCurrentLevel()!.processData.cellState.Count));
    });

    [Fact]
    public void An_event_level_has_books_of_its_own() => Play.Game(game =>
    {
        BeginNormalLevel(game);
        Answer("A1", true);
        Serve(game, LogicGameMode.Activity, EventLevel, LevelText(EventLevel));
        Assert.True(game.Await(GameMgr.EnterActivityGame(EventLevel)));
        game.UntilPage();
        foreach (var cell in (string[])["A1", "B1", "C1"])
            Answer(cell, true);
        game.Run(1.2);
        Assert.Equal(ActivityLogicLevelStatus.CompletedNotClaimed, SystemManager.ActivityLogicSystem.GetLevelStatus(EventLevel));
        // Both levels use the same labels, so a shared store would now hold three cells. Only A1
        // from the normal level may be there.
        game.Await(GameMgr.LoadCurrentLevel());
        Assert.Equal((1, "A1"), (GameMgr.currentLevel, Assert.Single(GameMgr.LogicProcessData.Value.cellState).Key));
    });

    [Fact]
    public void A_broken_event_level_is_told_of_once() => Play.Game(game =>
    {
        game.PublishEvent("Summer2026");
        HomeScreen.Arrive(game, 40);
        Serve(game, LogicGameMode.Activity, MissingEventLevel, "<html>");
        var level = game.Open("ActivityLogicLevelDialog").Node.Below<ActivityLogicLevelItem>()!;
        level.Init(MissingEventLevel - 1, 1, WordLevelMode.Mode0);
        game.Idle();
        level.EnterLevelAsync();
        game.Wait("CommonFailedDialog");
        Assert.Single(game.Errors());
        // Gives a second message time to appear before its absence is checked.
        game.Run(1);
        Assert.Null(UIManager.GetUI("NetConnectFailDialog.prefab"));
        game.Key("Escape");
        game.Idle();
        // Another level can still be entered, so the failed attempt has left nothing locked.
        game.Tap("ActivityLogicLevelItem#2");
        game.UntilPage();
    });

    [Fact]
    public void A_missing_or_broken_level_leaves_the_screen_usable() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        Assert.False(game.Await(GameMgr.EnterActivityGame(MissingEventLevel)));
        Serve(game, LogicGameMode.Activity, MissingEventLevel, "<html>");
        Assert.False(game.Await(GameMgr.EnterActivityGame(MissingEventLevel)));
        // The two failed attempts, one without a file and one with a broken one, report a single
        // error between them.
        Assert.Single(game.Errors());
        Assert.False(UIManager.UILayerManager.BlockUI.Active);

        UIManager.CloseAll();
        Player.LogicCurLevel.Value = 31;
        GameMgr.EnterGame();
        game.Wait("WorldComingSoon.prefab");
    });

    [Fact]
    public void Lost_lives_come_back_together_half_an_hour_after_the_first() => Play.Game(
        game =>
        {
            // The first life goes at 0 seconds and the second at 1200. After 600 more, 1800 have
            // passed since the first loss, and both return although the second is only ten minutes
            // old.
            GameMgr.lifeMgr.DecreaseLife();
            game.Do("clock +1200");
            GameMgr.lifeMgr.DecreaseLife();
        },
        game =>
        {
            Assert.Equal(3, GameMgr.lifeMgr.CurrentLives);
            game.Do("clock +600");
            game.Run(1.5);
            Assert.Equal(5, GameMgr.lifeMgr.CurrentLives);
            GameMgr.lifeMgr.DecreaseLife();
            // A countdown taken straight from the clock would now read about 88200 seconds, a day
            // more than the half hour allowed.
            game.Do("clock -86400");
        },
        // A clock that was turned back puts them no further away.
        _ => Assert.InRange(GameMgr.lifeMgr.countDownTime, 1, 1800));

    /// <summary>
    /// One row of three squares; the level is won when A1, B1 and C1 are all answered.
    /// </summary>
    static string LevelText(int id) => $$"""{ "id": {{id}}, "columns": 3, "version": 1, "entries": [{ "title": "A1" }, { "title": "B1" }, { "title": "C1" }] }""";

    static void Serve(Driver game, LogicGameMode line, int id, string text)
    {
        // The address without its server part becomes a path below the content folder, so the file
        // lies where the game will ask for it.
        var file = Path.Combine(Store.Folder, "content" + LevelMgr.GetLevelUrl(id, 1, line)[AppSettings.ContentServer.Length..]);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        // The version has to match the 1 used in the address above, and normal and event levels
        // are listed in different tables.
        game.Publish(line == LogicGameMode.Normal ? "LogicLevelVersion" : "ActivityLogicLevelVersionNew", $$"""{ "{{id}}": 1 }""");
    }

    /// <summary>Leaves the rules as an entry does, without a board: the test gives the answers.</summary>
    static void BeginNormalLevel(Driver game)
    {
        HomeScreen.Arrive(game);
        Serve(game, LogicGameMode.Normal, 1, LevelText(1));
        game.Await(LevelMgr.DownLoadLevel(1, LogicGameMode.Normal));
        // The question is put in the negative: false means that the player may enter. The modes
        // are set by hand afterwards because no page opens here.
        Assert.False(game.Await(GameMgr.CheckCanNotEnter()));
        GameMgr.currentGameMode = LogicGameMode.Normal;
        DataManager.ProcessData._GameMode = GameMode.Logic;
    }

    static void Answer(string label, bool right)
    {
        // A bare square with only a position is enough, since the verdict travels with the event
        // and no text is compared.
        var cell = new Node(label).Add<Zumbrile.Cell>();
        cell.position = label;
        EventDispatcher.TriggerEvent(GlobalEvents.OnZumbrileCheck, cell, right);
    }
}
