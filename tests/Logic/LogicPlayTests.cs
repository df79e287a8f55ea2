/*
 * Plays logic pages through keys, taps and windows, then compares the board with coins, lives and
 * stored progress. The helpers in Pages open or resume a page and wait until it stands;
 * Pages.Board and Pages.Entries read the page that is open at that moment, so they are of use only
 * after that. Tests given as two functions end the first with a kill and let the second resume
 * from the stored state. Fail and Serve prepare the two recurring situations, a failed page and a
 * level file on the content server.
 */
using Zumbrile;
using Zumbrile.Guide;
using Zumbrile.Model;

namespace Tovel.Tests;

/// <summary>A logic page as the player meets it.</summary>
public class LogicPlayTests
{
    const int Largest = 30;

    [Fact]
    public void A_page_comes_back_after_a_kill_with_all_that_was_solved_and_a_hint_that_was_still_flying() => Play.Game(
        game =>
        {
            game.OpenPage(5);
            Player.Coin.Value = 70;
            // Sorted by position because that is the order in which a hint picks its square: the
            // first entry is typed, so the hint has to take order[1].
            var order = Pages.Entries.Where(entry => !entry.solved).OrderBy(entry => entry.position).Select(entry => entry.title).ToList();
            game.Answer(order[0], "QX");
            game.Answer(order[0]);
            Assert.Equal((1, true), (GameMgr.wrongCount, Pages.Board.IsSolved(order[0])));

            // The hint costs all but twenty coins; a second one leads to the shop.
            game.Tap("Hint");
            game.Run(0.3);
            // After 0.3 seconds the hint is paid for but has not yet reached its square, so the
            // kill falls between payment and result.
            Assert.False(Pages.Board.IsSolved(order[1]));
            // The expected text already counts the flying hint as solved. It keeps the order of
            // Entries, as Pages.Solved does, so that the two strings can be compared after the
            // restart.
            game.Keep("solved", string.Join(' ', Pages.Entries.Where(entry => entry.solved || order[..2].Contains(entry.title)).Select(entry => entry.title)));
            game.Kill();
        },
        game =>
        {
            game.ResumePage();
            // Of 70 coins 50 went for the hint, once. The 20 left are too few for another, which
            // is why the next tap opens the shop.
            Assert.Equal((game.Kept<string>("solved"), 1, 20), (Pages.Solved, GameMgr.wrongCount, Player.Coin.Value));
            game.Tap("Hint");
            game.Wait("ShopDialog");
            UIManager.CloseAll();

            foreach (var entry in Pages.Entries.Where(entry => !Pages.Board.IsSolved(entry.title)).ToList())
                game.Answer(entry.title);
            game.Wait("GameCompletedPopup");
            game.Tap("Quit");
            game.Until(() => MainSceneDirector.Instance!.IsInHome());
            // Finishing page 5 moves the player on to 6 and clears the stored squares, so the next
            // page starts empty.
            Assert.Equal((6, 0), (Player.LogicCurLevel.Value, GameMgr.LogicProcessData.Value.cellState.Count));
        });

    [Fact]
    public void Whoever_leaves_while_the_last_hint_flies_has_won_and_can_take_hints_on_the_next_page() => Play.Game(game =>
    {
        game.OpenPage(2);
        Player.Coin.Value = 100;
        // The last open square by position is left for the hint, which makes the hint the winning
        // answer.
        foreach (var entry in Pages.Entries.Where(entry => !entry.solved).OrderBy(entry => entry.position).SkipLast(1).ToList())
            game.Answer(entry.title);
        game.Tap("Hint");
        // Leaves before the hint has landed; the level must still count as won.
        game.Key("Escape");
        game.Until(() => Player.LogicCurLevel.Value == 3);

        game.Wait("GameCompletedPopup");
        game.ResumePage();
        // A longer string means another solved title. A hint still held to be under way from the
        // closed page would block this one and leave the length unchanged.
        int before = Pages.Solved.Length;
        game.Tap("Hint");
        game.Run(1);
        Assert.True(Pages.Solved.Length > before);
    });

    [Fact]
    public void The_chosen_square_is_in_sight_wherever_it_is_and_in_both_sizes() => Play.Game(game =>
    {
        game.OpenPage(Largest);
        // The flag is what the test expects, not what it sets: a page opens in the small size, and
        // the tap on Scale at the end of the round switches to the large one.
        foreach (bool large in (bool[])[false, true])
        {
            Assert.Equal(large, Zumbrile.Board.IsLarge);
            foreach (var entry in Pages.Entries.Where(entry => !entry.solved).Reverse())
            {
                var cell = Pages.Board.Find(entry.title)!;
                Pages.Board.SelectCell(cell);
                // The view needs this time to scroll to the chosen square before the boxes are
                // compared.
                game.Run(0.7);
                var (box, view) = (cell.Node.LayoutBox, Pages.Board.viewPort.LayoutBox);
                // The whole square has to be inside the view, not just its middle; top is the
                // greater value because heights grow upwards.
                Assert.True(box.Left >= view.Left && box.Right <= view.Right && box.Bottom >= view.Bottom && box.Top <= view.Top, $"{entry.title}, large: {large}");
            }
            game.Tap("Scale");
            game.Run(0.7);
        }
    });

    [Fact]
    public void Keys_write_only_what_an_answer_can_hold_and_find_their_square_themselves() => Play.Game(game =>
    {
        game.OpenPage(3);
        game.Type("A");
        // No square was tapped: typing the letter chose one, and the board must be aimed at it.
        var cell = Pages.Board.curCell!;
        Assert.True(Pages.Board.IsAimedAt(cell.position));
        game.Key("Backspace");
        // The second Backspace, the Space and the Enter all meet an empty square. None of them may
        // write anything, and an empty answer is not counted as wrong.
        game.Key("Backspace");
        game.Key("Space");
        game.Key("Enter");
        Assert.Equal(("", 0), (cell.input, GameMgr.wrongCount));

        game.Run(1);
        game.Tap("Key_E");
        game.Key("Space");
        game.Key("Space");
        game.Type(new string('X', 30));
        // Two spaces in a row become one, and the square holds 25 characters: E, one space and 23
        // of the 30 letters typed.
        Assert.Equal("E " + new string('X', 23), cell.input);
        game.Key("Right");
        // Moving on drops what was typed but not entered.
        Assert.Equal("", cell.input);
        Assert.NotEqual(cell, Pages.Board.curCell);
    });

    [Fact]
    public void A_hint_is_free_on_the_first_page_then_costs_a_video_and_coins_when_these_are_used_up() => Play
        .Before(() => Outside.Set("ads", "fill")).Game(game =>
    {
        GuideMgr.logicGuideStep.Value = 6;
        game.Until(AdManager.HasRewardAd);
        game.OpenPage(1);
        // Tells which price the hint button shows, video first and coins second; two times False
        // means that the hint is free.
        string Price() => $"{game.Shows("Hint/Ads")} {game.Shows("Hint/Coin")}";
        Assert.Equal("False False", Price());
        GameMgr.EnterGame(2);
        // The old page still stands for a moment, and UntilPage could take it for the new one.
        game.Run(2);
        game.UntilPage();
        Assert.Equal("True False", Price());
        // One video below the limit, so the next one watched is the last and the button changes to
        // coins.
        ZumbrileADMgr.LogicPuzzleIngameRewardCount.Value = GameMgr.Config.LogicPuzzleIngameRewardCount - 1;
        int solved = Pages.Solved.Length;
        game.Tap("Hint");
        game.WatchAd();
        game.Run(2);
        Assert.True(Pages.Solved.Length > solved);
        Assert.Equal("False True", Price());
    });

    [Fact]
    public void Three_wrong_answers_cost_coins_or_a_life_and_without_lives_nobody_enters() => Play.Game(game =>
    {
        game.OpenPage(4);
        Player.Coin.Value = 100;
        string label = Pages.Entries.First(entry => !entry.solved).title;
        Fail(game, label);
        game.Tap("Revive");
        game.Until(() => UIManager.isEmpty());
        // Going on cost 50 of the 100 coins and no life.
        Assert.Equal((0, 50, 5), (GameMgr.wrongCount, Player.Coin.Value, GameMgr.lifeMgr.CurrentLives));

        game.Answer(label);
        // With a single life left, giving up takes the player to zero, which the attempt to enter
        // below depends on.
        GameMgr.lifeMgr.CurrentLives = 1;
        Fail(game, Pages.Entries.First(entry => !Pages.Board.IsSolved(entry.title)).title);
        game.Tap("Quit");
        game.Until(() => MainSceneDirector.Instance!.IsInHome() && HomeScreen.Machine.IsIdle());
        Assert.Equal((4, 0, 0), (Player.LogicCurLevel.Value, GameMgr.lifeMgr.CurrentLives, GameMgr.LogicProcessData.Value.cellState.Count));

        game.Open("GameEntryPopup");
        game.Tap("Enter");
        game.Wait("GetLifePopup");
        // The window underneath has a button called Enter too, so the full path is needed to reach
        // this one.
        game.Tap("GetLifePopup.prefab/Content/Enter");
        game.Until(() => GameMgr.lifeMgr.CurrentLives == 1 && UIManager.GetUI("GetLifePopup.prefab") == null);
        game.Tap("Enter");
        game.UntilPage();
        // The life took the 50 coins that were left after the revival.
        Assert.Equal(0, Player.Coin.Value);
    });

    [Fact]
    public void The_lesson_goes_on_with_the_next_step_after_a_kill() => Play.Game(
        game =>
        {
            game.OpenPage(1);
            game.Tap("OK");
            game.Tap("GotBtn");
            game.Tap("GotBtn");
            game.Wait("TapOnTheCell");
            // Writes out the step just reached, so that the kill cannot take it back.
            Store.Flush();
            game.Kill();
        },
        game =>
        {
            game.ResumePage();
            game.Wait("FirstAnswer");
            game.Run(1);
            // Only the key that the finger points at can be struck.
            game.Type("XN");
            // The X before was ignored and the N was taken, so the square now reads NORTH.
            game.Type("ORTH");
            game.Key("Enter");
            game.Wait("UseHint");
            game.Run(1);
            Assert.Equal("A1 B2", Pages.Solved);
            game.Tap("Hint");
            game.Wait("UseHintFinish");
            game.Run(1);
            game.Tap("A2");
            game.Until(() => UIManager.isEmpty());
            Assert.Equal(("A1 A2 B2", 200), (Pages.Solved, Player.Coin.Value));
        });

    [Fact]
    public void An_answer_that_is_no_level_never_takes_the_place_of_a_good_one() => Play.Game(game =>
    {
        const int id = 10000241;
        // Loaded before any bad answer is served, as the yardstick for each round.
        string good = Json.Write(game.Await(LevelMgr.LoadActivityLevel(id))!);
        // In turn: no JSON, an empty object, no entries, no columns, a label used twice, and a
        // width that does not fit the entries. If a Replace found nothing to change, the answer
        // would be valid and the expected error would be missing.
        string[] answers =
        [
            "<html>", "{}", """{ "columns": 3, "entries": [] }""", good.Replace("\"columns\":3", "\"columns\":0"),
            good.Replace("\"B1\"", "\"A1\""), good.Replace("\"columns\":3", "\"columns\":4"),
        ];
        foreach (var (i, answer) in answers.Index())
        {
            // Each round has a version of its own, from 100 to 105, so that the game asks the
            // server again. The broken answer must be reported once and the good level returned
            // all the same.
            Serve(id, i + 100, answer);
            game.Publish("ActivityLogicLevelVersionNew", $$"""{ "{{id}}": {{i + 100}} }""");
            Assert.Equal(good, Json.Write(game.Await(LevelMgr.LoadActivityLevel(id))!));
            Assert.Single(game.Errors());
        }
    });

    [Fact]
    public void The_third_wrong_answer_is_settled_on_the_page_and_never_by_the_Enter_of_the_next_word() => Play.Game(game =>
    {
        game.OpenPage(4);
        Player.Coin.Value = 100;
        string label = Pages.Entries.First(entry => !entry.solved).title;
        for (int i = 0; i < 3; i++)
            game.Answer(label, "X");
        // Leaves at once after the third wrong answer, before its window is up; at home the window
        // must not follow.
        game.Key("Escape");
        game.Until(() => MainSceneDirector.Instance!.IsInHome());
        game.Run(2);
        Assert.Null(UIManager.GetUI("GameFailedPopup.prefab"));

        game.ResumePage();
        game.Wait("GameFailedPopup");
        game.Run(1);
        // Had Enter pressed the button to go on, the wrong answers would be back at 0 and 50 coins
        // gone.
        game.Key("Enter");
        game.Run(1);
        Assert.Equal((3, 100), (GameMgr.wrongCount, Player.Coin.Value));
    });

    static void Fail(Driver game, string label)
    {
        // Takes a page without wrong answers so far and a square still unsolved; otherwise the
        // window would come early or the typing would not count.
        for (int i = 0; i < 3; i++)
            game.Answer(label, "WRONG");
        game.Wait("GameFailedPopup");
    }

    /// <summary>
    /// Writes only the file; the caller has to publish the version that leads to it.
    /// </summary>
    static void Serve(int id, int version, string text)
    {
        var file = Path.Combine(Store.Folder, "content" + LevelMgr.GetLevelUrl(id, version, LogicGameMode.Activity)[AppSettings.ContentServer.Length..]);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
