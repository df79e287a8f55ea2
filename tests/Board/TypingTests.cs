/*
 * Checks typing on the board: where a letter lands, how the cursor moves, and what happens to keys
 * struck while a word is being judged or a window is open. The tests type through the driver, or
 * call Input.PressKey where a result must show with no frame in between. Turn waits until the
 * board can be played again, so an assertion before it sees the verdict under way and one after it
 * sees the result.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

public class TypingTests
{
    /// <summary>
    /// Twelve rows are too many to show at once, so the board has to scroll.
    /// </summary>
    const string Twelve = "SWAN CUCKOO HONEY KITE PICNIC ICE-CREAM ASTRONAUTS CAT TOWER BREAD PIRATE MUSIC";

    [Fact]
    public void A_letter_shows_at_once_from_finger_and_from_key_and_the_tones_climb() => Play.Game(game =>
    {
        game.OpenBoard("ASTRONAUTS SWAN");
        game.Hear();
        game.Tap("Key_Q");
        // No frame runs between this key and the checks, so the letter must be on its square by
        // the time the call returns.
        Input.PressKey(new KeyPress(Key.Character, 'W'));
        Assert.Equal("qw........ ....", Rows);
        Assert.Equal("W", Cell(0, 1).letterText.text);
        Assert.Equal((0, 2), Cursor);

        game.Type("ERTYUIO");
        // Nine letters have been struck, and the index counts from 0. A pause of 1.1 s brings it
        // back to the start.
        Assert.Equal(8, Keys.SoundIndex);
        game.Run(1.1);
        Assert.Equal(0, Keys.SoundIndex);
    });

    [Fact]
    public void Deleting_steps_back_over_fixed_letters_and_repeats_while_held() => Play.Game(game =>
    {
        game.OpenBoard("ASTRONAUTS SWAN");
        Cell(0, 7).SetFilled();
        game.Type("QWERTYUI");
        game.Keystrokes("Backspace Backspace");
        Assert.Equal("qwerty.U.. ....", Rows);

        // Four repeats in half a second, and none for letting go.
        game.Hold("Key_Delete", 1.52);
        Assert.Equal("qw.....U.. ....", Rows);
        // Two letters are left for three strokes, so the last one finds nothing to delete and must
        // leave the cursor on the first square.
        game.Keystrokes("Backspace Backspace Backspace");
        Assert.Equal((0, 0), Cursor);
    });

    [Fact]
    public void Keys_and_taps_move_the_focus_and_a_long_board_follows_it() => Play.Game(game =>
    {
        game.OpenBoard(Twelve);
        game.TypeAndWait("SWAN");
        // Each entry goes on from the square where the one before ended. SWAN is solved, so row 0
        // is passed over: Up from row 1 wraps to row 11, and Down from there leads to row 1.
        foreach (var (keys, row, column) in new[]
        {
            ("Right Right Left", 1, 1), ("Tab", 2, 0), ("Enter Down", 4, 0), ("Shift+Tab Up Up", 1, 0), ("Up", 11, 0), ("Down", 1, 0),
        })
        {
            game.Keystrokes(keys);
            // Gives the board time to scroll, since the square must be in view and the focus flag
            // must lie over its row.
            game.Run(0.4);
            Assert.Equal((row, column), Cursor);
            game.Expect($"Clue {row + 1}");
            Assert.True(Input.CanReach(Cell(row, column).Node), $"row {row} is out of view");
            Assert.True(Board.focusWordFlag.Node.LayoutBox.Contains(Cell(row, 0).TouchBox.Middle));
        }
        game.Tap(Cell(3, 2).Node);
        Assert.Equal((3, 2), Cursor);
        Assert.Single(Board.Cells, cell => cell.IsFocused);
    });

    [Fact]
    public void Real_keys_stop_where_a_finger_would() => Play.Game(game =>
    {
        game.OpenBoard("SWAN HONEY");
        game.Type("XXXX");
        // XXXX is still being judged, so the letter, the step to the next row and the start of
        // hint 1 must all be lost.
        game.Keystrokes("S Tab 1");
        game.Turn();
        Assert.Equal(".... .....", Rows);
        Assert.Equal((0, 0), Cursor);

        // An open window keeps letters and arrows from the board behind it.
        game.Open("SampleDialog");
        game.Keystrokes("S Down");
        Assert.Equal(".... .....", Rows);
        Assert.Equal((0, 0), Cursor);
    });

    [Theory]
    [InlineData("PXNCAXE", 0.6, "A K", "PANCAKE ...")]
    [InlineData("PXNCAXE", 0.6, "Q Backspace A", "PaNCA.E ...")]
    [InlineData("PXNCAXE", 0.6, "Tab Z", "P.NCA.E z..")]
    [InlineData("PXNCAXE", 0.6, "A K E Z", "PANCAKE z..")]
    [InlineData("XXXXXXX", 0.3, "P A", "pa..... ...")]
    [InlineData("XXXXXXX", 0.0, "P A", "....... ...")]
    [InlineData("PANCAKE", 0.0, "Z O", "PANCAKE zo.")]
    public void Keys_wait_for_a_verdict_but_those_that_run_over_a_wrong_words_end_are_lost(string first, double pause, string keys, string rows) =>
        Play.Game((first, pause, keys, rows), (game, given) =>
        {
            game.OpenBoard("PANCAKE ZOO");
            // PXNCAXE is wrong at squares 1 and 5 only. The verdict leaves "P.NCA.E", and the
            // waiting keys are then played in order: A and K fill the gaps, and E and Z run on
            // into the next row.
            game.Type(given.first);
            game.Run(given.pause);
            game.Keystrokes(given.keys);
            // Proves that the keys were struck during the verdict. Without this, a faster verdict
            // would let the cases pass without testing the wait.
            Assert.False(Manager.StateMachine.IsInPlayingState);
            game.Turn();
            Assert.Equal(given.rows, Rows);
        });

    [Fact]
    public void A_waiting_letter_shows_at_once_from_a_finger_too_and_a_window_forgets_it() => Play.Game(game =>
    {
        game.OpenBoard("PANCAKE ZOO");
        game.Type("PXNCAXE");
        game.Run(0.45);
        game.Tap(Point(Keys.GetOneKey("Q")!.Node.LayoutPosition));
        // The waiting Q is already drawn on its square, but Rows still reads the square as open.
        // It becomes a typed letter only when the turn is over.
        Assert.Equal(("P.NCA.E ...", "Q"), (Rows, Cell(0, 1).letterText.text));
        game.Turn();
        Assert.Equal("PqNCA.E ...", Rows);

        game.Type("X");
        game.Run(0.3);
        game.Key("A");
        // Opening the window during the verdict must drop the waiting A, so the square is blank
        // again after the turn.
        game.Open("SampleDialog");
        game.Escape();
        game.Turn();
        Assert.Equal(("P.NCA.E ...", " "), (Rows, Cell(0, 1).letterText.text));
    });

    [Theory, InlineData("eraser"), InlineData("bees")]
    public void An_answer_typed_while_helpers_fix_some_of_its_letters_is_still_right(string helper) => Play.Game(helper, (game, helper) =>
    {
        // Prepares the board without entering it, because the number of bees has to be set before
        // the board opens.
        Prepare("PICNICS HONEY ZOO");
        Player.Bee.Value = helper == "bees" ? 3 : 0;
        game.EnterBoard();
        game.Until(() => Board.CurCell != null);
        if (helper == "eraser")
        {
            // The eraser is dragged only once the board can be played. The word is then typed
            // straight after the drag, while its letters are being fixed.
            game.Turn();
            game.Drag("Hint2", At(0, 0));
        }
        game.Type("PICNICS");
        Assert.False(Manager.StateMachine.IsInPlayingState);
        game.Turn();
        Assert.StartsWith("PICNICS ", Rows);
        Assert.Equal(0, Manager.GameTempData.WrongCount);
    });

    [Theory, InlineData(1), InlineData(6), InlineData(15), InlineData(22)]
    public void No_letter_is_lost_while_a_cursor_shows(int level) => Play.Game(level, (game, level) =>
    {
        Player.ClassicLevel.Value = level;
        game.EnterBoard();
        // The step of the loop is an eighth of a second, so up to eight letters are typed per
        // second. The 120 s limit ends a game that has stopped moving on.
        for (double end = Clock.RealTime + 120; !Board.GameFinished; game.Run(0.125))
        {
            Assert.True(Clock.RealTime < end, Rows);
            if (Manager.StateMachine.IsInGuideState)
            {
                // The guide for the first word waits for its letter, and the other guides go on
                // with Enter.
                game.Key(game.Shows("FirstWordGuide") ? Board.CurCell!.Answer : "Enter");
            }
            else if (game.Shows("QuestionRate"))
            {
                game.Key("Tab");
            }
            else if (Board.CurCell is { cursor.Shown: true } cell)
            {
                Input.PressKey(new KeyPress(Key.Character, cell.AnswerLetter));
                // Checked with no frame in between and in whatever state the game is, as long as a
                // cursor shows: a visible cursor promises that a letter is taken.
                Assert.True(cell.letterText.text == cell.Answer, $"{Manager.StateMachine.CurState} lost a letter: {Rows} {game.See()}");
            }
        }
    });

    [Fact]
    public void The_wave_takes_a_tenth_of_a_second_a_letter_also_at_uneven_frames() => Play.Game(game =>
    {
        game.OpenBoard("ASTRONAUTS ZOO");
        game.Type("ASTRONAUT");
        // The last letter is pressed directly, so that the clock is read at the very moment the
        // wave begins.
        Input.PressKey(new KeyPress(Key.Character, 'S'));
        float start = Clock.Time;
        while (!Manager.StateMachine.IsInPlayingState)
            Stage.Frame(0.03f);
        // Ten letters take 1 s. Frames of 0.03 s do not divide that evenly, so the end is seen up
        // to about one frame late. A loss at each letter would add up to far more.
        Assert.InRange(Clock.Time - start, 0.99, 1.04);
    });

    [Fact]
    public void Every_letter_is_back_after_leaving_and_after_a_kill() => Play.Game(
        game =>
        {
            game.OpenBoard("SWAN CUCKOO HONEY");
            game.TypeAndWait("SWAN");
            game.Type("CUX");
            game.Key("Escape");
            // The first return is by way of the home screen within the same run, the second after
            // a kill. Both must bring back typed letters as small ones, so they are still open to
            // change.
            game.Until(() => MainSceneDirector.Instance!.IsInHome());
            game.Run(1);
            game.EnterBoard();
            game.Turn();
            Assert.Equal("SWAN cux... .....", Rows);
            game.Key("Tab");
            game.Run(1);
            game.Keystrokes("H O");
            Work.Finish();
            game.Kill();
        },
        game =>
        {
            game.EnterBoard();
            game.Turn();
            Assert.Equal("SWAN cux... ho...", Rows);
        });
}
