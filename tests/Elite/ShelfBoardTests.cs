/*
 * Plays crosswords of the shelf on an open board: crossing words, hints, the delete key, pictures,
 * flights of letters, and taking up or replaying a level. The extension methods in Shelves load a
 * level and enter it without going through the shelf's windows. OpenShelved then waits for the
 * player's turn, while EnterShelved leaves off earlier for tests that expect a window instead.
 * Many tests fill squares directly with SetFilled or SetInput and type just the letter that
 * matters, so the result comes from that one letter.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>Plays the crosswords of the shelf on their own board.</summary>
public class ShelfBoardTests
{
    static EliteSystem Shelf => AppEngine.GetSystem<EliteSystem>();

    /// <summary>
    /// The cast fails on the board of any other mode, so a crossword must be open.
    /// </summary>
    static CrossCellManager Crossword => (CrossCellManager)Board;

    static CrossQuestionDisplay Clue => Manager.GetEntity<CrossQuestionDisplay>()!;

    /// <summary>
    /// Leaves out the squares that belong to no word; the board's own list contains them too.
    /// </summary>
    static List<BaseCell> Letters => Board.Cells.FindAll(cell => cell.State != CellState.none);

    /// <summary>A square where two words cross, neither of which begins there.</summary>
    static BaseCell Crossing => Letters.Find(cell =>
        cell is { horizontalWord: not null, verticalWord: not null } && cell.horizontalWord.Cells[0] != cell && cell.verticalWord.Cells[0] != cell)!;

    [Fact]
    public void One_letter_finishes_both_words_that_it_belongs_to() => Play.Game(game =>
    {
        game.OpenShelved(2, 1);
        var crossing = Crossing;
        // Union names the shared square once, and the filter leaves it open. Both words now lack
        // just that letter.
        foreach (var cell in crossing.horizontalWord!.Cells.Union(crossing.verticalWord!.Cells).Where(cell => cell != crossing))
            cell.SetFilled();
        game.Tap(crossing.Node);
        game.Do("hear");
        game.Type(crossing.Answer);
        game.Run(0.3);
        Assert.Equal([crossing.horizontalWord, crossing.verticalWord], Board.Words.Where(word => word.IsComplete));
        // Two words are finished at once, yet the sound is heard a single time.
        Assert.Equal(1, game.Hear().Count(sound => sound.Contains("WordRight")));
        game.Turn();
    });

    [Fact]
    public void A_right_word_stays_when_the_one_that_it_completes_is_wrong_and_erased() => Play.Game(game =>
    {
        game.OpenShelved(2, 1);
        var crossing = Crossing;
        var (across, down) = (crossing.horizontalWord!, crossing.verticalWord!);
        foreach (var cell in across.Cells.Where(cell => cell != crossing))
            cell.SetFilled();
        // Q is wrong unless the answer is Q, and then X is taken, so no letter of this word is
        // right by chance.
        foreach (var cell in down.Cells.Where(cell => cell != crossing))
            cell.SetInput(cell.Answer == "Q" ? "X" : "Q");
        across.SetSelect(true);
        crossing.SetFocus(true);
        game.Type(crossing.Answer);
        game.Run(0.2);
        // Looked at after 0.2 seconds, while the wrong letters are marked but still there; by the
        // next turn they are erased.
        Assert.Contains(down.Cells, cell => cell is { IsMarkedWrong: true, Letter: "Q" });
        game.Turn();
        Assert.Equal((true, false), (across.IsComplete, down.IsComplete));
        // The shared square belongs to the right word as well, so it must survive the erasing.
        Assert.Equal(CellState.filled, crossing.State);
        Assert.DoesNotContain(down.Cells, cell => cell.State == CellState.inputted);
    });

    [Fact]
    public void A_hint_that_spells_out_the_last_word_finishes_those_that_cross_it_and_the_level() => Play.Game(game =>
    {
        game.OpenShelved(2, 1);
        var last = Crossing.horizontalWord!;
        // The squares of the last word stay open, and with them the words that cross it. One hint
        // therefore has to finish them all.
        foreach (var cell in Letters.Except(last.Cells))
            cell.SetFilled();
        // The bee's coin lies on the first square while the hint is dropped on the second, so the
        // coin shows that the hint reached the whole word.
        last.Cells[0].SetBeeCoin(true);
        int coins = Player.Coin.Value;
        Player.Hint4.Value = 1;
        game.Drag("Hint4", Point(last.Cells[1].TouchBox.Middle));
        game.Wait("CrossWinDialog", 20);
        Assert.Equal((0, coins + 1, 1), (Player.Hint4.Value, Player.Coin.Value, ((CrossNormalWord)last).BeeRewardCoin));
        Assert.True(Board.CheckIsFull());
    });

    [Fact]
    public void A_tap_on_the_clue_turns_to_the_word_that_crosses_at_the_cursor() => Play.Game(game =>
    {
        game.OpenShelved(2, 1);
        var crossing = Crossing;
        game.Tap(crossing.Node);
        // The tap on the square chose the word across, so the first tap on the clue turns to the
        // one down and the second turns back. The cursor stays on the crossing.
        foreach (var word in new[] { crossing.verticalWord, crossing.horizontalWord })
        {
            game.Tap("ClueCard");
            Assert.Equal((word, crossing), (Board.CurWord, Board.CurCell));
        }
    });

    [Fact]
    public void The_delete_key_steps_back_within_the_word() => Play.Game(game =>
    {
        game.OpenShelved(2, 1);
        // More than three letters, so that Q and Z cannot fill the word and have it judged.
        var word = Board.Words.Find(word => word.Answer.Length > 3)!;
        word.SetSelect(true);
        foreach (string letter in new[] { "Q", "Z" })
            game.Tap($"Key_{letter}");
        // After Q and Z the cursor stands on square 2. The first delete removes Z and leaves it on
        // 1, the second removes Q and leaves it on 0, and the third must stay there rather than
        // leave the word.
        foreach (var (cursor, letters) in new[] { (1, "Q"), (0, ""), (0, "") })
        {
            game.Tap("Key_Delete");
            Assert.Equal((word, cursor, letters),
                (Board.CurWord, word.Cells.IndexOf(Board.CurCell!), string.Concat(word.Cells.Select(cell => cell.Letter))));
        }
    });

    [Fact]
    public void A_crossword_is_taken_up_again_and_a_win_counts_however_the_game_ends() => Play.Game(
        game =>
        {
            game.OpenShelved(1, 2);
            game.Solve(2);
            game.Turn();
            Board.Words[^1].HintCount = 2;
            // Chooses a word across that is not solved yet, so that a letter merely typed, lower
            // case in the rows, is part of what must come back.
            Board.Words.FindLast(word => word.IsHorizontal)!.SetSelect(true);
            game.Type("Q");
            Assert.Contains("q", Rows);
            game.Keep("rows", Rows);
            game.Kill();
        },
        game =>
        {
            game.OpenShelved(1, 2);
            Assert.Equal((game.Kept<string>("rows"), 2), (Rows, Board.Words[^1].HintCount));
            game.Solve();
            game.Until(() => Board.GameFinished);
            // The win window, which books the win, is still to come.
            Assert.False(Shelf.IsReplayCurLevel());
            game.Kill();
        },
        game =>
        {
            // Read before entering, because the win is booked only when its window comes up in
            // this run.
            int trophies = Player.Cup.Value;
            Player.Bee.Value = 3;
            // Entered without waiting for a turn: the board is already finished and goes straight
            // to the win window.
            game.EnterShelved(1, 2);
            game.Wait("CrossWinDialog", 20);
            Assert.True(Shelf.IsReplayCurLevel());
            Assert.Equal(trophies + Board.ValidCellCount, Player.Cup.Value);
            game.Kill();
        },
        game =>
        {
            // The win is booked by now, so the same level asks about a replay instead of paying
            // again.
            game.EnterShelved(1, 2);
            game.Wait("CrossReplayDialog", 20);
        });

    [Fact]
    public void A_level_that_was_passed_asks_whether_to_play_it_again_or_to_look_at_it() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, LateLevel);
        // The second number counts from zero: this passes the level that is entered as 2 below.
        Player.Elitedata.Value.SetLevelPass(1, 1);
        game.EnterShelved(1, 2);
        game.Wait("CrossReplayDialog", 20);
        game.Tap("Btn_Look");
        game.Until(() => Manager.StateMachine is CrossFsmManager { IsInDisplayState: true });
        game.Run(1);
        Assert.All(Letters, cell => Assert.Equal(CellState.filled, cell.State));
        Assert.Equal(Board.Words[0], Board.CurWord);
        game.Tap("Btn_Prev");
        // Going back from the first word wraps round to the last.
        Assert.Equal(Board.Words[^1], Board.CurWord);
        game.Key("Escape");
        game.Wait("HappinessSelectDialog", 20);

        game.EnterShelved(1, 2);
        game.Wait("CrossReplayDialog", 20);
        game.Tap("Btn_Replay");
        game.Turn();
        // A replay starts empty, although the same level was just shown with its letters filled
        // in.
        Assert.All(Letters, cell => Assert.Equal(CellState.normal, cell.State));
    });

    [Fact]
    public void The_picture_of_a_clue_opens_follows_the_board_and_closes() => Play.Game(game =>
    {
        game.OpenShelved(1, 2);
        var word = Board.Words.Find(word => word.BaseQuestion is PicturedQuestion { HasPicture: true })!;
        word.SetSelect(true);
        game.Run(0.4);
        var box = Clue.picBox;
        Assert.True(box.IsShown(word));
        // The picture box carries its own copy of the word's squares, one for each letter, and
        // these must follow what is typed on the board.
        var copies = box.Node.AllBelow<ClueSquare>();
        Assert.Equal(word.Answer.Length, copies.Count);
        game.Type(word.Answer[..1]);
        Assert.Equal(word.Answer[..1], copies[0].Letter.Text);

        // Closed as soon as it has opened, it leaves no veil over the board.
        game.Tap("ImageContent");
        game.Tap("ImageContent");
        game.Tap("ImageContent");
        game.Run(0.5);
        Assert.False(box.IsShown());
        // The word must share no square with the pictured one, as a tap on a common square could
        // leave that word chosen and prove nothing.
        game.Tap(Board.Words.Find(other => other != word && !other.Cells.Intersect(word.Cells).Any())!.Cells[0].Node);
        Assert.NotEqual(word, Board.CurWord);

        word.SetSelect(true);
        game.Run(0.4);
        // The first letter is already on the board, so the rest completes the word, and this must
        // close the picture.
        game.Type(word.Answer[1..]);
        game.Run(0.6);
        Assert.False(box.IsShown());
    });

    [Fact]
    public void Planned_flights_lead_to_the_same_letter_of_a_word_apart_and_never_two_to_one_place() => Play.Game(game =>
    {
        // Added up over the volumes, because without any flight the checks in the loop would pass
        // on nothing.
        int flights = 0;
        foreach (int volume in new[] { 1, 9, 18, 27 })
        {
            game.OpenShelved(volume, 1);
            var senders = Letters.FindAll(cell => cell.FlyToCell != null);
            flights += senders.Count;
            Assert.All(senders, cell =>
            {
                Assert.Equal(cell.Answer, cell.FlyToCell!.Answer);
                Assert.False(cell.IsInSameWord(cell.FlyToCell));
            });
            foreach (var word in Board.Words)
            {
                // Two letters of the same word may not head for the same square.
                var targets = word.Cells.Where(cell => cell.FlyToCell != null).Select(cell => cell.FlyToCell).ToList();
                Assert.Equal(targets.Count, targets.Distinct().Count());
            }
            var map = ((CrossLevelProgressData)Manager.BaseProgressData!).flyMap;
            // The map has a row for each row of the board, even where nothing flies, and its
            // entries add up to the senders.
            Assert.Equal((Crossword.GetRowCount(), senders.Count), (map.Count, map.Values.Sum(row => row.Count)));
        }
        Assert.True(flights > 0);
    });
}

/// <summary>
/// Extension methods need a static class, hence this one beside the tests.
/// </summary>
static class Shelves
{
    /// <summary>Goes straight to a crossword of the shelf; without a network no offer comes between.</summary>
    public static void EnterShelved(this Driver game, int volume, int level)
    {
        Player.ClassicLevel.Value = LateLevel;
        Ways.SkipGuides();
        var shelf = AppEngine.GetSystem<EliteSystem>();
        (shelf.currentWordID, shelf.currentLevelID) = (volume, level);
        // Stays null until the load has answered. An answer of false does not end the wait either,
        // so a level that fails to load fails the test here.
        bool? loaded = null;
        shelf.LoadEliteLevel(answer => loaded = answer);
        game.Until(() => loaded == true);
        // Cut only after the level has loaded, so that the loading itself is not disturbed.
        game.Do("service network offline");
        game.EnterBoard(GameMode.Elite);
    }

    public static void OpenShelved(this Driver game, int volume, int level)
    {
        game.EnterShelved(volume, level);
        game.Turn();
    }
}
