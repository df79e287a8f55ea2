/*
 * Spends the four hints on boards and checks their price, the letters they fix and the state they
 * leave behind. Use sends one hint to a square by tap, drag or keys. AssertAtRest then waits out
 * the turn and checks that windows, mask, lights and highlights are gone, so that later
 * comparisons see a settled board. Fixed counts the letters that stand on the whole board, which
 * also catches a letter that lands outside the word aimed at.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

public class HintTests
{
    const string Answers = "SWAN CUCKOO PICNICS";

    /// <summary>
    /// Letters of a solved row are in this state too: once SWAN is typed the count is 4 before a
    /// hint is used.
    /// </summary>
    static int Fixed => Board.Cells.Count(cell => cell.State == CellState.filled);

    /// <summary>
    /// Row and column count from 0. Whatever is neither "drag" nor "tap" goes by keys, and those
    /// steps are relative, so they reach the square only if the cursor stands at row 0, column 0.
    /// </summary>
    static void Use(Driver game, int hint, string way, int row, int column)
    {
        if (way == "drag")
        {
            game.Drag($"Hint{hint}", At(row, column));
        }
        else if (way == "tap")
        {
            game.Tap($"Hint{hint}");
            // Hint 3 takes no square: the tap on its button is the whole use, and a second tap
            // would only move the cursor.
            if (hint != 3)
                game.Tap(At(row, column));
        }
        else
        {
            game.Key($"{hint}");
            // Row 1 and column 2 give "Down Right Right Enter".
            if (hint != 3)
                game.Keystrokes(string.Concat(Enumerable.Repeat("Down ", row).Concat(Enumerable.Repeat("Right ", column))) + "Enter");
        }
    }

    static void AssertAtRest(Driver game)
    {
        // The turn has to end first. The further 0.6 s gives fades time to finish, because the
        // mask must stand at exactly 0 and not merely near it.
        game.Turn();
        game.Run(0.6);
        Assert.True(UIManager.isEmpty());
        Assert.Equal(0, Keys.mask!.Alpha);
        Assert.All(HintBar.Hints, hint => Assert.True(Input.CanReach(hint.Node) && !hint.lightFlag.Active));
        Assert.DoesNotContain(Board.Cells, cell => cell.bgImage.Look == cell.bg_sprite_hint_select);
    }

    [Theory]
    [InlineData(1, "tap", 60, 1), InlineData(1, "drag", 60, 1), InlineData(1, "keys", 60, 1)]
    [InlineData(2, "tap", 80, 2), InlineData(2, "drag", 80, 2)]
    [InlineData(3, "tap", 120, 10), InlineData(3, "keys", 120, 10)]
    [InlineData(4, "tap", 180, 6), InlineData(4, "drag", 180, 6), InlineData(4, "keys", 180, 6)]
    public void A_hint_does_its_work_for_its_price(int hint, string way, int price, int letters) =>
        Play.Game((hint, way, price, letters), (game, given) =>
        {
            // Enough for the dearest hint, which costs 180, so no case stops for lack of coins.
            Player.Coin.Value = 500;
            game.OpenBoard(Answers);
            Use(game, given.hint, given.way, 1, 2);
            // Read before the turn is waited for, so the price must be gone as soon as the hint is
            // used.
            Assert.Equal(500 - given.price, Player.Coin.Value);
            AssertAtRest(game);
            // Hint 3 scatters its letters over the board, so only the total can be checked. The
            // others must put theirs into CUCKOO, and the next line, with the same number, shows
            // that no other row got one.
            Assert.Equal(given.letters, given.hint == 3 ? Fixed : Board.Words[1].GetCellFilled());
            Assert.Equal(given.letters, Fixed);
            // Row 1, column 2 is the third letter of CUCKOO, so hint 1 must fix exactly the square
            // it was aimed at.
            if (given.hint == 1)
                Assert.Equal(".... ..C... .......", Rows);
        });

    [Fact]
    public void Free_uses_go_first_then_owned_hints_then_coins_and_then_nothing() => Play.Game(game =>
    {
        (Player.Coin.Value, Player.Hint1.Value) = (70, 2);
        game.OpenBoard(Answers);
        var hint = HintBar.specificCellHint;
        hint.FreeCount = 1;
        // Each entry holds the badge before a use, then the owned hints and coins after it. One
        // free use, two owned hints and 70 coins last for four uses, the fourth of which pays 60
        // and leaves 10. The index serves as column, so each use meets an open square of PICNICS.
        foreach (var (column, (shown, owned, coins)) in new[] { ("Free", 2, 70), ("2", 1, 70), ("1", 0, 70), ("60", 0, 10) }.Index())
        {
            Assert.Equal(shown, hint.Node.Below<Label>(hiddenToo: false)!.Text);
            Use(game, 1, "tap", 2, column);
            AssertAtRest(game);
            Assert.Equal((owned, coins), (Player.Hint1.Value, Player.Coin.Value));
        }
        // Ten coins do not cover the price of 60, so this tap must not even begin a use. The four
        // letters are those of the loop above.
        game.Tap("Hint1");
        Assert.False(HintBar.IsDuringUse);
        Assert.Equal((4, 10), (Fixed, Player.Coin.Value));
    });

    [Fact]
    public void A_hint_without_a_target_costs_nothing_and_leaves_no_mask() => Play.Game(game =>
    {
        Player.Coin.Value = 500;
        game.OpenBoard(Answers);
        game.TypeAndWait("SWAN");
        // Makes hint 2 on this row a miss, which the fourth action below relies on.
        Board.Words[1].IsKeyboardHintUsed = true;
        // The misses in order: a square of the solved SWAN, a square past the six letters of
        // CUCKOO, a solved row, a row whose keyboard hint is used, a point off the words, hint 3
        // dragged instead of tapped, a use ended by Escape, and a press that is cancelled before
        // its release. The four fixed letters are those of SWAN throughout.
        foreach (var miss in new Action[]
        {
            () => Use(game, 1, "drag", 0, 1),
            () => Use(game, 1, "tap", 1, 6),
            () => Use(game, 4, "tap", 0, 0),
            () => Use(game, 2, "drag", 1, 0),
            () => game.Drag("Hint4", "0,800"),
            () => game.Drag("Hint3", At(2, 0)),
            () => game.Keystrokes("1 Escape"),
            () =>
            {
                Input.PressPointer(HintBar.multiCellsHint.Node.LayoutPosition);
                game.Run(0.1);
                Input.CancelPointer();
            },
        })
        {
            miss();
            AssertAtRest(game);
            Assert.Equal((4, 500), (Fixed, Player.Coin.Value));
        }
    });

    [Fact]
    public void A_locked_hint_names_its_level_and_a_reward_counts_only_on_its_own_badge() => Play.Game(game =>
    {
        (Player.Hint1.Value, Player.Hint2.Value) = (5, 1);
        game.OpenBoard(Answers, level: 16);
        game.Tap("Hint3");
        game.Run(0.6);
        game.Expect("LEVEL 21");
        game.WaitGone("HintCommNotice", 3);

        // Names Hint1 alone with a count of 3: its badge goes from 5 to 5 - 3 = 2, while the badge
        // of Hint2 stays at 1.
        EventDispatcher.TriggerEvent("RecoverItems", InventoryType.Hint1, 3);
        Assert.Equal(["2", "1"], HintBar.Hints[..2].Select(hint => hint.countText.Node.Below<Label>()!.Text));
    });

    [Fact]
    public void The_eraser_keeps_a_words_keys_narrow_and_works_once() => Play.Game(game =>
    {
        game.OpenBoard(Answers);
        Use(game, 2, "drag", 2, 0);
        game.Turn();
        string before = Rows;
        // X, Q and Z do not occur in PICNICS, so neither real keys nor a tap may write them while
        // this row is selected.
        game.Type("XQ");
        game.Tap("Key_Z");
        Assert.Equal(before, Rows);
        // Tab wraps from the last row to the first, where X is allowed again, and Up returns to
        // PICNICS, whose narrowed keys must still be in force.
        game.Keystrokes("Tab X Up");
        Assert.StartsWith("x...", Rows);
        Assert.Equal("CINPS", string.Concat("ABCDEFGHIJKLMNOPQRSTUVWXYZ".Where(letter => !Keys.GetOneKey($"{letter}")!.IsBanned)));
    });

    [Theory, InlineData(1, 1), InlineData(2, 2), InlineData(3, 10), InlineData(4, 6)]
    public void A_kill_right_after_paying_keeps_the_letters(int hint, int letters) => Play.Game((hint, letters),
        (game, given) =>
        {
            game.OpenBoard(Answers);
            // Nothing is waited for between this use and the kill, so the payment and the letters
            // must both be kept by then.
            Use(game, given.hint, "tap", 1, 2);
            game.Kill();
        },
        (game, given) =>
        {
            game.EnterBoard();
            game.Turn();
            Assert.True(Player.Coin.Value < 200);
            Assert.Equal(given.letters, Fixed);
        });

    [Theory, InlineData(3), InlineData(4)]
    public void A_hint_that_solves_the_last_word_wins_the_level(int hint) => Play.Game(hint, (game, hint) =>
    {
        game.OpenBoard("SWAN HONEY");
        game.TypeAndWait("SWAN");
        // HONEY has five open letters. Hint 3 can fix ten and hint 4 fixes a whole row, so either
        // one completes the board without a typed letter.
        Use(game, hint, "tap", 1, 0);
        game.Until(() => Manager.StateMachine.currentState is BaseWinState, 6);
        Assert.Equal(LateLevel + 1, Player.ClassicLevel.Value);
    });

    [Fact]
    public void The_storm_spreads_its_letters_evenly() => Play.Engine(_ =>
    {
        // The two a's run out first, and the remaining eight picks are split four and four. The
        // picks are sorted because only their number per group matters.
        var chosen = MultiCellsHint.Spread([[.. "aa"], [.. "bbbbb"], [.. "cccccc"]], 10);
        Assert.Equal("aabbbbcccc", string.Concat(chosen.Order()));
        // Asking for more than there is gives all three items, and the empty group in between does
        // no harm.
        Assert.Equal(3, MultiCellsHint.Spread<char>([[.. "aa"], [], [.. "b"]], 10).Count);
    });
}
