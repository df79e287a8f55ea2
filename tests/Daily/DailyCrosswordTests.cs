/*
 * Plays the board of a single day and checks what typing, hints, winning and a kill do to it.
 * OpenDay builds the level from a text file and brings the board up; the tests then read its words
 * and cells directly. Tests with two steps compare the state before a kill with the state that the
 * next run restores, passing values across with Keep and Kept. The coordinates and words in the
 * tests belong to the small sample grid.
 */
using static Tovel.Tests.Boards;
using static Tovel.Tests.Days;

namespace Tovel.Tests;

public class DailyCrosswordTests
{
    const string Today = "20260311";

    /// <summary>
    /// Lists the words in the order of the board, not in the order in which they were solved.
    /// </summary>
    static string Solved => string.Join(' ', Board.Words.Where(word => word.IsComplete).Select(word => word.Answer));

    [Fact]
    public void One_letter_that_finishes_two_words_is_celebrated_once() => Play.Game(game =>
    {
        game.OpenDay(Today);
        // PIT runs down to the T of POSTURE; only that T is missing in both.
        for (int column = 0; column < 7; column++)
            if (column != 3)
                Crossword.GetCellByPos(2, column)!.SetFilled();
        Crossword.GetCellByPos(0, 3)!.SetFilled();
        Crossword.GetCellByPos(1, 3)!.SetFilled();
        game.Tap(Crossword.GetCellByPos(2, 3)!.Node);
        // Comes just before the letter, so that the sounds counted below are those the T sets off.
        game.Do("hear");
        game.Type("T");
        game.Run(0.3);
        Assert.Equal("POSTURE PIT", Solved);
        Assert.Equal(1, game.Hear().Count(sound => sound.Contains("WordRight")));
        game.Turn();
    });

    [Fact]
    public void Letters_marks_hints_and_coins_outlive_a_kill() => Play.Game(
        game =>
        {
            game.OpenDay(Today);
            Player.Coin.Value = 1000;
            game.TypeAndWait("APE");
            // BUILD starts on this square, so B is right and X stands where U belongs.
            game.Tap(Crossword.GetCellByPos(1, 1)!.Node);
            game.Type("BX");
            Crossword.GetCellByPos(4, 3)!.SetBeeCoin(true);
            Board.Words[2].HintCount = 2;
            // Without a free use the hint has to be bought, which takes 100 of the 1000 coins.
            Bar.seeWrongHint.FreeCount = 0;
            game.Hold("seeWrongHint", 0.1);
            game.Tap("Btn_Yes");
            game.Turn();
            Assert.Equal(900, Player.Coin.Value);
            // Typed after the hint was bought: the marks that are kept must also cover a wrong
            // letter that came later.
            game.Type("Z");
            Keep(game);
            game.Kill();
        },
        game =>
        {
            game.OpenDay(Today);
            Assert.Equal(game.Kept<string>("rows"), Rows);
            Assert.Equal((true, true, 900), (Crossword.SeeWrong, Cells.Any(cell => cell.IsWrong), Player.Coin.Value));
            Assert.Equal(game.Kept<string>("wrong"), Wrong);
            Assert.True(Crossword.GetCellByPos(4, 3)!.BeeCoin);
            Assert.Equal(2, Board.Words[2].HintCount);
            // The free use that was spent must not come back with the restart.
            Assert.False(Bar.seeWrongHint.FreeCount > 0);
        });

    [Fact]
    public void A_win_brings_its_star_and_prize_once_whenever_the_game_ends() => Play.Game(
        game =>
        {
            game.OpenDay(Today);
            game.Keep("coins", Player.Coin.Value);
            game.Solve();
            // The kill comes as soon as the board counts as finished, without waiting for the end
            // of the celebration. Star and prize must be stored by then.
            game.Until(() => Board.GameFinished);
            game.Kill();
        },
        game =>
        {
            // Checked before the home screen is reached: the rewards do not depend on the player
            // returning to the calendar.
            Assert.Equal((DayItemState.Complete, 1), (Calendar.GetDayState(Today), Calendar.monthStarsCount["202603"]));
            Assert.Equal((game.Kept<int>("coins") + 20, 36), (Player.Coin.Value, Player.Cup.Value));

            // Shown again, it is solved, keeps nothing, pays nothing, and the way back leads to the calendar.
            Ways.SkipGuides();
            HomeScreen.Arrive(game, LateLevel);
            // EnterDay rather than OpenDay, because a solved day comes up in its display state and
            // no turn is awaited.
            game.EnterDay(Today);
            game.Until(() => Board.GameManager.StateMachine is DailyCrossFsmManager { IsInDisplayState: true });
            Assert.All(Cells, cell => Assert.Equal(CellState.filled, cell.State));
            game.Key("Escape");
            game.Wait("NewDailyDialog", 10);
            Assert.Equal(1, Calendar.monthStarsCount["202603"]);
        });

    [Fact]
    public void A_board_that_is_left_open_over_midnight_keeps_its_day() => Play
        .Before(() => Clock.SetDate(new(2026, 3, 31, 23, 50, 0, DateTimeKind.Utc)))
        .Game(game =>
        {
            game.OpenDay("20260331");
            game.TypeAndWait("APE");
            // Takes the clock from 23:50 on the last of March into April while the board is open.
            // The star must still go to the day and month under which the board was opened.
            game.Do("clock +1200");
            game.Run(2);
            game.Solve();
            game.Until(() => Board.GameFinished);
            Assert.Equal((DayItemState.Complete, 1), (Calendar.GetDayState("20260331"), Calendar.monthStarsCount["202603"]));
            // April may have no entry at all, which counts as no star.
            Assert.Equal(0, Calendar.monthStarsCount.GetValueOrDefault("202604"));
        });

    [Fact]
    public void The_delete_key_walks_back_through_the_words_and_tab_goes_on_to_the_next_open_one() => Play.Game(game =>
    {
        game.OpenDay(Today);
        game.TypeAndWait("APE");
        game.Type("BU");
        // BUILD is left unfinished, so there is something behind POSTURE for the delete key to
        // return to.
        game.Keystrokes("Tab");
        Assert.Equal("POSTURE", Board.CurWord!.Answer);
        game.Type("P");
        // Two presses take away the P and lead back into BUILD, onto its second square.
        game.Keystrokes("Backspace Backspace");
        Assert.Equal(("BUILD", (1, 2)), (Board.CurWord!.Answer, Cursor));
        // After two more presses no typed letter is left. The letters of the solved APE are not in
        // the state inputted and are not touched.
        game.Keystrokes("Backspace Backspace");
        Assert.DoesNotContain(Cells, cell => cell.State == CellState.inputted);
        // BUILD runs across; the space bar turns to the word that runs down through the same
        // square.
        game.Keystrokes("Space");
        Assert.False(Board.CurWord!.IsHorizontal);
    });

    [Fact]
    public void Letters_never_fly_to_the_last_open_square_of_a_word() => Play.Game(game =>
    {
        game.OpenDay(Today, Large);
        // The choice is random, so one round would prove little.
        for (int round = 0; round < 50; round++)
        {
            // Asks for 60 squares, more than the rule allows to be chosen: each word must keep at
            // least one valid cell that is no target. The list may therefore be shorter than the
            // request, but must not repeat a square.
            var targets = new FlyCellHelper(Board.Cells).RandomCells(60);
            Assert.Equal(targets.Count, targets.Distinct().Count());
            Assert.True(targets.Count > 10);
            Assert.All(Board.Words, word => Assert.Contains(word.ValidCells, cell => !targets.Contains(cell)));
        }
        Assert.Equal(3, new FlyCellHelper(Board.Cells).RandomCells(3).Count);
    });

    /// <summary>
    /// Leaves out the squares in state none, which could not meet a check such as "all are filled".
    /// </summary>
    static IEnumerable<ClassicCrossCell> Cells => Board.Cells.Cast<ClassicCrossCell>().Where(cell => cell.State != CellState.none);

    static ClassicCrossSkillManager Bar => (ClassicCrossSkillManager)HintBar;

    static string Wrong => string.Join(' ', Board.Words.Cast<ClassicCrossNormalWord>().Select(word => word.WrongStateInfo));

    /// <summary>
    /// Must be called before the kill, since the next run can compare only with what was put aside
    /// here.
    /// </summary>
    static void Keep(Driver game)
    {
        game.Keep("rows", Rows);
        game.Keep("wrong", Wrong);
    }
}
