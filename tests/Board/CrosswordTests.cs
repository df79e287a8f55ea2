/*
 * Plays the sample crossword from its text file through typing, crossings, hints, a kill and a
 * win, then a board of rows made from the same scene. OpenCrossword lays the sample files over the
 * catalog, points the skin at them and enters the daily cross mode. The tests with two bodies kill
 * the game after the first, and the second opens the board again to see what was saved.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>Plays the crossword of the folder Crossword, which is made from the shared parts of the boards.</summary>
public class CrosswordTests
{
    /// <summary>
    /// The cast fails on the board of rows, whose test therefore uses Board.
    /// </summary>
    static SampleCrosswordGrid Grid => (SampleCrosswordGrid)Board;
    /// <summary>
    /// Follows the order of Board.Words, across before down, and not the order of solving.
    /// </summary>
    static string Solved => string.Join(' ', Board.Words.Where(word => word.IsComplete).Select(word => word.Answer));

    [Fact]
    public void A_crossword_from_a_text_file_is_played_to_its_win_and_outlives_a_kill() => Play.Game(game =>
    {
        OpenCrossword(game);
        Assert.Equal(("APE", 16, 36), (Board.CurWord!.Answer, Board.Words.Count, Board.ValidCellCount));
        game.Solve(3);
        game.Turn();
        // The third row has reached the last letter of a word that runs down.
        Assert.Equal("APE BUILD PIT", Solved);
        // Goes on in POSTURE after POST, whose T completed PIT. That is why the row comes back as
        // posTur. with a fixed T between typed letters.
        game.Type("UR");
        game.Kill();
    }, game =>
    {
        OpenCrossword(game);
        Assert.Equal("APE BUILD PIT", Solved);
        Assert.Contains(" posTur. ", Rows);
        game.Solve();
        game.Until(() => Board.GameFinished);
        game.Run(2);
        OpenCrossword(game);
        // A won board is not taken up again; it opens empty.
        Assert.Equal("", Solved);
    });

    [Fact]
    public void Taps_and_arrows_turn_at_a_crossing_and_the_frame_follows_the_word() => Play.Game(game =>
    {
        OpenCrossword(game);
        // Each move starts where the last one ended. At a crossing a second tap, or an arrow along
        // the other word, turns without leaving the square, as Left does at (3, 6); the next Left
        // then moves. From (3, 4), Left passes the block and lands in ANT.
        foreach (var (move, word, row, column) in new[]
        {
            ("tap", "POSTURE", 2, 3), ("tap", "PIT", 2, 3), ("tap", "EYE", 2, 6), ("Down", "EYE", 3, 6), ("Left", "SOY", 3, 6),
            ("Left Left", "SOY", 3, 4), ("Left", "ANT", 3, 2), ("Up", "AUSTRIA", 3, 2), ("Up Up Up", "AUSTRIA", 0, 2), ("Space", "APE", 0, 2),
        })
        {
            if (move == "tap")
                game.Tap(Grid.GetCellByPos(row, column)!.Node);
            else
                game.Keystrokes(move);
            Assert.Equal((word, (row, column)), (Board.CurWord!.Answer, Cursor));
            game.Run(0.4);
            var frame = Board.focusWordFlag.Node.Children[0].LayoutBox;
            // The frame must cover the squares of the current word and no others.
            Assert.Equal(Board.CurWord.ValidCells, Board.Cells.Where(cell => frame.Contains(cell.TouchBox.Middle)));
        }
    });

    [Fact]
    public void A_word_that_a_hint_spells_out_counts_and_a_solved_board_comes_back_whole() => Play.Game(game =>
    {
        OpenCrossword(game);
        game.Tap(Grid.GetCellByPos(0, 3)!.Node);
        game.Tap(Grid.GetCellByPos(0, 3)!.Node);
        game.Type("PI");
        game.Key("Left");
        game.Drag("Hint4", Point(Grid.GetCellByPos(2, 0)!.TouchBox.Middle));
        game.Run(1);
        game.Turn();
        Assert.Equal("POSTURE PIT", Solved);

        int coins = Player.Coin.Value;
        Grid.GetCellByPos(6, 2)!.SetBeeCoin(true);
        Grid.OnlyDisplay();
        // Showing the solved board fills all 36 squares but pays nothing, not even for the coin
        // just laid.
        Assert.Equal((36, coins), (Board.Cells.Count(cell => cell.State == CellState.filled), Player.Coin.Value));
        game.Keystrokes("Shift+Tab");
        Assert.Equal("BEG", Board.CurWord!.Answer);
        game.Kill();
    }, game =>
    {
        OpenCrossword(game);
        // The full display was not saved, so only the two words that were really solved return.
        Assert.Equal("POSTURE PIT", Solved);
    });

    [Fact]
    public void A_board_of_rows_needs_its_clues_and_no_more() => Play.Game(game =>
    {
        // Makes the scene of rows out of the crossword's own by exchanging the grid class and
        // removing the setting that keeps rows from being centred.
        string scene = File.ReadAllText(Path.Combine(Samples, "SampleCrossword.xml"))
            .Replace(nameof(SampleCrosswordGrid), nameof(SampleRows)).Replace("Grid.centreRows=\"false\"", "");
        string folder = Directory.CreateDirectory(Path.Combine(Store.Folder, "rows")).FullName;
        File.WriteAllText(Path.Combine(folder, "SampleCrossword.xml"), scene);
        OpenCrossword(game, folder);
        Assert.Equal(".... ..... ...", Rows);
        // The first and last squares of a centred row lie equally far from the middle at 0, so
        // their X values add up to 0.
        Assert.All(Board.Words, row => Assert.Equal(0, row.Cells[0].TouchBox.Middle.X + row.LastCell!.TouchBox.Middle.X, 0.1f));
        game.TypeAndWait("SWAN");
        game.Kill();
    }, game =>
    {
        OpenCrossword(game, Path.Combine(Store.Folder, "rows"));
        Assert.Equal("SWAN ..... ...", Rows);
        game.Solve();
        game.Until(() => Board.GameFinished);
    });

    static string Samples => Path.Combine(Assets.Folder, "../tests/Board/Crossword");

    static void OpenCrossword(Driver game, string? changes = null)
    {
        Catalog.LayOver(Samples);
        // Laid over last, so that a changed scene of the same name covers the sample's.
        if (changes != null)
            Catalog.LayOver(changes);
        AppEngine.GetSystem<Scripts_Game.Managers.GameSkinSystem>().CurSkin.DailyCrossGame = "SampleCrossword.prefab";
        AppEngine.GetSystem<Scripts_Game.Managers.GameSkinSystem>().CurSkin.DailyCrossCell = "SampleSquare.prefab";
        Player.ClassicLevel.Value = LateLevel;
        Ways.SkipGuides();
        game.EnterBoard(GameMode.DailyCross);
        game.Turn();
    }
}
