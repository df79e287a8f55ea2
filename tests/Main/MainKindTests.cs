/*
 * Checks what each level mode changes in play, mostly on made-up boards whose rows can be read
 * from the test itself. OpenMadeUp numbers the clues from 1 in the order given, which is what
 * LinkIDs and the text Clue 5 refer to, while TapSquare, Cell and Board.Words count from 0. In the
 * texts from Rows a dot is an empty square and a space parts the rows. Where a test has two
 * lambdas, the second starts after a kill and sees only what was saved.
 */
using static Tovel.Game.UpgradeLevelMode;
using static Tovel.Tests.Boards;
using static Tovel.Tests.MainLevels;

namespace Tovel.Tests;

/// <summary>The rule of each kind of main level.</summary>
public class MainKindTests
{
    /// <summary>
    /// The text after the first comma goes into the clue's JSON as it stands. CAKE runs down the
    /// first column, through the first letters of CAMEL, ARM, KITE and EGG.
    /// </summary>
    const string Down = """CAKE, "VPos": [1, 1]""";

    [Fact]
    public void A_second_tap_selects_the_vertical_word_which_gives_its_letters_but_no_win() => Play.Game(game =>
    {
        game.OpenMadeUp(vertical, LateLevel, "CAMEL", "ARM", "KITE", "EGG", Down);
        // The square belongs to both ARM and CAKE: the first tap takes the row, and each further
        // tap changes over to the other word.
        foreach (string selected in new[] { "ARM", "CAKE", "ARM", "CAKE" })
        {
            game.TapSquare(1, 0);
            Assert.Equal(selected, Board.CurWord!.Answer);
        }
        game.Expect("Clue 5");

        game.Type("A");
        game.Key("Backspace");
        Assert.Equal("..... ... .... ...", Rows);
        // Clears the sounds heard so far, so that the check below counts only those of the four
        // letters that follow.
        game.Hear();
        // Typing starts at the tapped square in the second row, so A, K and E go down the column
        // and C wraps round to the top.
        game.Type("AKEC");
        game.Run(1);
        Assert.Equal("C.... A.. K... E..", Rows);
        Assert.Single(game.Hear(), sound => sound.Contains("WordRight"));
        // The finished vertical word does not count as a completed row, and the selection moves on
        // to the first open one.
        Assert.Equal(("CAMEL", 0), (Board.CurWord!.Answer, Board.CompletedWordsCount));
        game.Kill();
    }, game =>
    {
        game.OpenLevel(LateLevel);
        Assert.True(Main.Board.VerticalWords[0].IsComplete);
    });

    [Fact]
    public void A_hint_on_the_vertical_word_completes_the_rows_that_it_fills_up() => Play.Game(game =>
    {
        game.OpenMadeUp(vertical, LateLevel, "CAMEL", "ARM", "KITE", "EGG", Down);
        game.TapSquare(1, 1);
        // Leaves ARM without its A, the letter it shares with CAKE.
        game.Type("RM");
        game.TapSquare(2, 0);
        // The second tap on the same square changes from KITE to CAKE, so the hint fills the whole
        // column. Its A completes ARM, while the other rows gain one letter each.
        game.TapSquare(2, 0);
        game.Drag("Hint4", At(2, 0));
        game.Run(1);
        game.Turn();
        Assert.Equal("C.... ARM K... E..", Rows);
        Assert.Equal("CAMEL KITE EGG", OpenWords);
    });

    [Fact]
    public void Linked_rows_are_blue_only_while_their_clue_is_selected() => Play.Game(game =>
    {
        // GRASS is clue 3 and links to clue 1 and to itself. Selecting it turns the three squares
        // of COW blue but none of its own, hence 300.
        game.OpenMadeUp(relational, LateLevel, "COW", "LEMON", """GRASS, "LinkIDs": [1, 3]""");
        string Blue() => string.Concat(Board.Words.Select(word => word.ValidCells.Count(cell => cell.bgImage.Look == "square-linked")));
        Assert.Equal("000", Blue());
        game.TapSquare(2, 0);
        Assert.Equal("300", Blue());
        game.TapSquare(1, 0);
        Assert.Equal("000", Blue());
    });

    [Fact]
    public void The_rainbow_row_wins_at_once_and_pays_the_bee_coins_that_are_left() => Play.Game(game =>
    {
        game.OpenMadeUp(bomb, LateLevel, "CIRCUS", "TENT", "DRUM", "CLOWN");
        // The top row is left out of the open words while several rows below it are unsolved.
        Assert.Equal("TENT DRUM CLOWN", OpenWords);
        Assert.Equal(ClassicUpgradeCell.BombOffset, Cell(0, 0).TouchBox.Middle.Y - Cell(0, 0).Node.LayoutPosition.Y, 0.1f);
        // Two coins lie on TENT and one on CLOWN. Neither row gets solved, yet the win pays all
        // three.
        foreach (var cell in new[] { Cell(1, 0), Cell(1, 1), Cell(3, 2) })
            cell.SetBeeCoin(true);
        int coins = Player.Coin.Value;

        game.Type("CIRCUS");
        game.Until(() => Board.GameFinished);
        Assert.Equal("CIRCUS .... .... .....", Rows);
        Assert.Equal((LateLevel + 1, coins + 3), (Player.ClassicLevel.Value, Player.Coin.Value));
    });

    [Fact]
    public void The_last_open_row_of_a_rainbow_level_is_given_letters_and_a_solved_top_row_outlives_a_kill() => Play.Game(game =>
    {
        game.OpenMadeUp(bomb, LateLevel, "CLOWN", "TENT", "DRUM");
        game.Solve(1);
        game.Turn();
        // With a single lower row left, the top row joins the open words.
        Assert.Equal("CLOWN DRUM", OpenWords);
        game.Solve(1);
        game.Turn();
        // Only CLOWN is open now, and two of its letters are there although nobody typed them.
        Assert.Equal(2, Board.Words[0].GetCellFilled());

        game.OpenMadeUp(bomb, LateLevel + 5, "CLOWN", "TENT", "DRUM");
        Cell(1, 0).SetBeeCoin(true);
        game.Keep("coins", Player.Coin.Value);
        game.Type("CLOWN");
        Store.Flush();
        game.Kill();
    }, game =>
    {
        // EnterBoard is used instead of OpenLevel, which would set the level itself. Nothing is
        // typed: the saved top row alone has to finish the board and pay the coin on TENT.
        game.EnterBoard();
        game.Until(() => Board.GameFinished);
        Assert.Equal((LateLevel + 6, game.Kept<int>("coins") + 1), (Player.ClassicLevel.Value, Player.Coin.Value));
    });

    [Theory, InlineData(themed, "FOGHORN"), InlineData(vertical, """KG, "VPos": [1, 1]"""), InlineData(relational, """TEA, "LinkIDs": [1]""")]
    public void Numbered_rows_line_up_and_stay_in_view(UpgradeLevelMode mode, string clue) => Play.Game((mode, clue), (game, test) =>
    {
        game.OpenMadeUp(test.mode, LateLevel, "KICKBALL", "GUM", test.clue);
        // A single distinct left edge means that the first squares of the three rows stand exactly
        // below one another.
        var first = Assert.Single(Main.Board.Rows.Select(row => row.Squares.First()).DistinctBy(square => MathF.Round(square.TouchBox.Left)));
        Assert.InRange(first.NumText.Node.Parent!.LayoutBox.Left, -500, 0);
        Assert.InRange(Board.Cells.Max(cell => cell.TouchBox.Right), 0, 500);
    });

    [Fact]
    public void A_chain_opens_one_row_at_a_time() => Play.Game(game =>
    {
        game.OpenLevel(22);
        string Locks() => string.Concat(Main.Board.Rows.Select(row => row.isLocking ? 'x' : 'o'));
        // COLD is given, GOLD is the one row to solve, and the four rows after it are locked.
        Assert.Equal(("COLD .... .... .... .... ....", "ooxxxx", "GOLD"), (Rows, Locks(), OpenWords));

        // Neither a tap on a locked row followed by Next nor a hint dropped there may have an
        // effect: the selection returns to GOLD, and no coin is spent and no letter given.
        game.TapSquare(3, 0);
        game.Tap("Btn_Next");
        Assert.Equal("GOLD", Board.CurWord!.Answer);
        int coins = Player.Coin.Value;
        game.Drag("Hint1", At(3, 0));
        game.Turn();
        Assert.Equal((coins, 0), (Player.Coin.Value, Board.Words[3].GetCellFilled()));

        game.TypeAndWait("GOLD");
        game.Run(1.5);
        Assert.Equal(("oooxxx", "GOLF"), (Locks(), Board.CurWord!.Answer));
        game.Kill();
    }, game =>
    {
        game.OpenLevel(22);
        Assert.Equal(3, Main.Board.Rows.Count(row => !row.isLocking));
    });

    [Theory]
    [InlineData(22, "Add/Remove/Change a letter")]
    [InlineData(15, "Solve the top answer")]
    [InlineData(28, "All the answers relate")]
    public void A_tap_on_the_keyword_or_the_title_explains_it_for_two_seconds(int level, string text) => Play.Game((level, text), (game, test) =>
    {
        game.OpenLevel(test.level);
        var clue = Clue.questionText!;
        // The last but one character is ordinary clue text, which must not bring up the notice.
        // The third character lies in the keyword; a themeNew level has a title to tap instead.
        game.Tap(Point(clue.Node.ToLayout(clue.CharacterBox(clue.PlainText.Length - 2).Middle)));
        game.Run(0.6);
        Assert.False(game.Shows("ThemeNotice"));

        game.Tap(Board.LevelMode == themeNew ? "ThemeTitle" : Point(clue.Node.ToLayout(clue.CharacterBox(2).Middle)));
        game.Run(1);
        game.Expect(test.text);
        game.WaitGone("ThemeNotice", 2.5);
    });

    [Fact]
    public void Pictures_and_videos_open_one_at_a_time_under_their_row_and_give_the_room_back() => Play.Game(game =>
    {
        const string picture = """, "SpriteName": "items/bee" """;
        game.OpenMadeUp(classical, LateLevel, "CAT", "DOG", "OWL", "EEL", "ANT", $"""FILM{picture}, "VideoName": "bee.film" """, "BEE" + picture);
        float plain = Board.scrollContent.Height;

        // Up from the first row wraps round to the last one, BEE, which has only a picture.
        game.Key("Up");
        game.Run(0.6);
        Assert.True(Clue.picBox.IsShown(Board.Words[6]));
        Assert.Equal(plain + Clue.picBox.maxHeight - 20, Board.scrollContent.Height);
        // Layout heights grow upwards, so the row's bottom edge lying above the box's top means
        // that the picture hangs under its row.
        Assert.True(Cell(6, 0).TouchBox.Bottom >= Clue.picBox.Node.LayoutBox.Top);
        Assert.Equal(Cell(6, 0).TouchBox.Middle.Y, Board.focusWordFlag.Node.LayoutPosition.Y, 0.5f);

        game.Key("Up");
        game.Run(1);
        // FILM has both a picture and a video. The video is the one shown, and the game's sound
        // pauses while it plays.
        Assert.Equal((false, true, true), (Clue.picBox.Node.Active, Clue.videoBox.vp.Playing, AppEngine.SSoundManager.IsPuase));
        Assert.True(Board.scrollContent.Height > plain);

        game.Key("4");
        game.Run(0.4);
        Assert.Equal((false, false), (Clue.videoBox.isVisible, Clue.videoBox.vp.Playing));
        game.Key("Escape");
        game.Turn();
        game.Tap("ImageContent");
        game.Run(0.5);
        Assert.Equal((false, false, plain), (Clue.videoBox.Node.Active, AppEngine.SSoundManager.IsPuase, Board.scrollContent.Height));
    });
}
