/*
 * Types answers at speed into rows that already hold some letters, and checks that the row is
 * solved, that no mistake is counted and that surplus letters stay out of the next row. The first
 * test calls Strike on the words themselves, without keys or passing time, to get through 2000
 * cases. The others drive a game and compare Rows, where a small letter is typed, a capital is
 * fixed and a dot is open. Fill prepares the first row and needs an opened board.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>Players who know the answer type it in their own way, and the next one right after it.</summary>
public class QuickTypingTests
{
    /// <summary>200 answers of the bank, each ten times with other letters filled already.</summary>
    [Theory, InlineData("whole"), InlineData("from the cursor on"), InlineData("missing letters")]
    public void Every_way_of_typing_a_word_ends_right(string way) => Play.Game(way, (game, way) =>
    {
        // The fixed seed gives the same words and the same filled squares on each run, so a
        // failure can be repeated.
        var chance = new Random(1);
        // The files are sorted because a folder lists them in no promised order, which would undo
        // the fixed seed. The answer is the text before the first tab, and answers with anything
        // but A to Z, such as a hyphen, are left out.
        string[] bank = [.. Directory.EnumerateFiles(Path.Combine(Assets.Folder, "words/answers")).Order()
            .SelectMany(File.ReadLines).Select(line => line.Split('\t')[0]).Where(word => word.All(char.IsAsciiLetterUpper)).Distinct()];
        // GetItems may draw the same answer twice, so 210 are drawn to have 200 left after
        // Distinct. The count at the end of the test fails if too few remain.
        game.OpenBoard(string.Join(' ', chance.GetItems(bank, 210).Distinct().Take(200)));

        var wrong = new List<string>();
        foreach (var word in Board.Words.SelectMany(word => Enumerable.Repeat(word, 10)).ToList())
        {
            var squares = word.ValidCells;
            // This one square is never filled in advance, so there is always a letter left to
            // type. Each other square is filled with an even chance.
            int open = chance.Next(squares.Count);
            // The cursor is taken off before the squares change, and Select puts it back once they
            // are ready. IsComplete must be reset because the round before solved the same word.
            Board.SetCurCell(null);
            word.IsComplete = false;
            foreach (var (index, square) in squares.Index())
            {
                square.State = CellState.normal;
                if (index != open && chance.Next(2) == 0)
                    square.SetFilled();
            }
            word.Select();

            string before = Standing(word);
            // The last way takes the cursor's column as an index into the answer: in CAKE with the
            // cursor at column 2, "KE" is typed.
            string letters = way switch
            {
                "whole" => word.Answer,
                "missing letters" => string.Concat(squares.Where(square => square.IsOpen).Select(square => square.Answer)),
                _ => word.Answer[Board.CurCell!.ColIndex..],
            };
            foreach (char letter in letters)
            {
                // The row may be solved before the letters run out. From then on each further
                // letter must be recognised as a leftover, or it would be written into the next
                // row.
                if (!word.IsComplete)
                    word.Strike($"{letter}");
                else if (!word.Typing.IsLeftover(letter))
                    wrong.Add($"{word.Answer} over {before} spills {letter}");
            }
            // Failures are collected and not thrown, so one run lists every word that goes wrong
            // together with the letters it began with.
            if (!word.IsComplete || Manager.GameTempData.WrongCount > 0)
                wrong.Add($"{word.Answer} over {before} ends as {Standing(word)}");
            // Cleared so that one mistake is not charged to the words after it.
            Manager.GameTempData.WrongCount = 0;
        }
        Assert.Empty(wrong);
        Assert.Equal(2000, Board.Words.Count * 10);

        static string Standing(BaseWord word) => string.Concat(word.ValidCells.Select(cell => cell.Letter == "" ? "_" : cell.Letter));
    });

    /// <summary>Fixed letters are capitals. A digit lets a letter fly into the first row, to the square with that number.</summary>
    [Theory]
    [InlineData("___CAKE", "PANCAKEZO", "PANCAKE zo.")]
    [InlineData("PAN____", "CAKEZO", "PANCAKE zo.")]
    [InlineData("__NCAKE", "PAZO", "PANCAKE zo.")]
    [InlineData("__NCAKE", "PANZOO", "PANCAKE ZOO")]
    [InlineData("_______", "PA3NCAKEZO", "PANCAKE zo.")]
    [InlineData("_______", "PA3CAKEZO", "PANCAKE zo.")]
    [InlineData("_______", "PAN2CAKEZO", "PANCAKE zo.")]
    [InlineData("_AN_A__", "PC6KEZO", "PANCAKE zo.")]
    [InlineData("_AN_AK_", "P7CEZO", "PANCAKE zo.")]
    [InlineData("_______", "PANCAK7EZO", "PANCAKE zo.")]
    public void The_rest_of_a_solved_word_stays_out_of_the_next_row(string filled, string letters, string rows)
    {
        // Both paces must end alike. Over "__NCAKE", the letters P and A solve the row. In "PAZO"
        // the next row then gets z and o, while in "PANZOO" the N is a leftover and is dropped
        // before ZOO solves the second row.
        foreach (double pause in new[] { 0.15, 0.45 })
            Play.Game((filled, letters, rows, pause), (game, given) =>
            {
                game.OpenBoard("PANCAKE ZOO HAT");
                Fill(given.filled);
                foreach (char letter in given.letters)
                {
                    if (char.IsAsciiLetter(letter))
                    {
                        Input.PressKey(new KeyPress(Key.Character, letter));
                    }
                    else
                    {
                        // '3' - '1' is 2, the third square. Filling and checking are two calls,
                        // and the check matters when the flown letter is the last one missing: in
                        // "PANCAK7EZO" the 7 solves the row, and the E after it is a leftover.
                        Cell(0, letter - '1').AutoHintFill();
                        Cell(0, letter - '1').AutoHintFillCheckAnswer();
                    }
                    game.Run(given.pause);
                }
                game.Turn();
                Assert.Equal($"{given.rows} ...", Rows);
                Assert.Equal(0, Manager.GameTempData.WrongCount);
            });
    }

    [Fact]
    public void A_next_row_that_begins_like_the_rest_of_the_last_is_solved_too() => Play.Game(game =>
    {
        game.OpenBoard("PANCAKE NIGHT ZOO");
        Fill("P_NCAKE");
        // A solves the first row. The N could continue PANCAKE or begin NIGHT, and the letters
        // after it must settle that for NIGHT without losing the N.
        game.Type("ANIGHTZ");
        game.Turn();
        Assert.Equal("PANCAKE NIGHT z..", Rows);
    });

    [Fact]
    public void A_struck_letter_can_be_taken_back_and_a_wrong_word_is_judged_once() => Play.Game(game =>
    {
        game.OpenBoard("START ZOO");
        Fill("_TA__");
        // S is written, T and A match the fixed letters, and X takes the fourth square, from which
        // Backspace removes it again.
        game.Type("STAX");
        game.Key("Backspace");
        Assert.Equal("sTA.. ...", Rows);
        game.Type("XX");
        Assert.Equal(1, Manager.GameTempData.WrongCount);
        game.Turn();
        // S is struck over a square that already had its right letter, and R and T must still land
        // in the last two squares.
        game.Type("SRT");
        game.Turn();
        Assert.Equal("START ...", Rows);
    });

    [Theory, InlineData(true, "sWw."), InlineData(false, "sW..")]
    public void A_tapped_letter_goes_to_the_cursor_which_passes_over_filled_squares_or_not(bool skips, string row) => Play.Game((skips, row), (game, given) =>
    {
        Settings.SkipFilledSquares.Value = given.skips;
        game.OpenBoard("SWAN ZOO");
        Cell(0, 1).SetFilled();
        // S takes square 0. If filled squares are skipped, the cursor goes on to square 2 and the
        // tapped W is written there. Otherwise it stands on the fixed W, and the tap changes
        // nothing.
        game.Tap("Key_S");
        game.Tap("Key_W");
        Assert.Equal($"{given.row} ...", Rows);
    });

    [Fact]
    public void A_letter_that_changed_nothing_can_be_struck_again() => Play.Game(game =>
    {
        game.OpenBoard("DOORBELL ZOO");
        Fill("_O___E__");
        // The first O meets the fixed one and changes nothing, so the second must be written into
        // the third square and not be taken for a repeat. The E is left out because it is fixed
        // too.
        game.Type("DOORBLL");
        game.Turn();
        Assert.Equal("DOORBELL ...", Rows);
    });

    [Fact]
    public void A_letter_leads_from_a_solved_row_to_the_next_open_one_and_is_written_there() => Play.Game(game =>
    {
        game.OpenBoard("SWAN HONEY ZOO");
        game.TypeAndWait("SWAN");
        // The tap puts the focus on the solved row, which asks about its clue. The H must then
        // both move to HONEY and be written there as its first letter.
        game.TapSquare(0, 1);
        game.Expect("How was this clue?");
        game.Type("HONEY");
        game.Turn();
        Assert.Equal("SWAN HONEY ...", Rows);
    });

    [Theory, InlineData("KOO"), InlineData("CUCKOO")]
    public void A_row_left_half_typed_goes_on_at_its_first_empty_square(string letters) => Play.Game(letters, (game, letters) =>
    {
        game.OpenBoard("CUCKOO ZOO");
        game.Type("CUC");
        // With two rows, two Tabs lead back to the first. KOO goes on from there, while CUCKOO
        // repeats the three letters that already stand.
        game.Keystrokes("Tab Tab");
        Assert.Equal((0, 3), Cursor);
        game.Type(letters);
        game.Turn();
        Assert.Equal("CUCKOO ...", Rows);
    });

    [Theory]
    [InlineData(22, 4)]
    [InlineData(302, 10)]
    [InlineData(1000, 9)]
    public void A_level_takes_no_longer_than_its_letters(int level, double most) => Play.Game((level, most), (game, given) =>
    {
        game.OpenLevel(given.level);
        double start = Clock.RealTime;
        while (!Board.CheckIsFull())
        {
            Assert.True(Clock.RealTime - start < given.most, Rows);
            // A key is pressed only if the current word still lacks a right letter. With one press
            // in each sixth of a second, a limit of 4 s has room for about 24 letters, waits
            // included.
            if (Board.CurWord is { IsComplete: false } word && word.GetNotFillCells().Find(square => !square.IsRight) is { } missing)
                Input.PressKey(new KeyPress(Key.Character, missing.AnswerLetter));
            game.Run(1 / 6.0);
        }
        Assert.Equal(0, Manager.GameTempData.WrongCount);
    });

    /// <summary>
    /// An underscore leaves a square open. Any other character fills the square with its own
    /// answer, so the letters given here only help the reader.
    /// </summary>
    static void Fill(string letters)
    {
        foreach (var (column, letter) in letters.Index())
            if (letter != '_')
                Cell(0, column).SetFilled();
    }
}
