/*
 * Tests where the birthday event lays its candles, when it lays none, and that they are kept. Each
 * test publishes the event, opens a board with chosen answers and reads the cells through Candles.
 * Manager.EventItems holds the same candles with a flag for being collected, so the tests compare
 * the two.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>The candles that the birthday lays on the boards.</summary>
public class BirthdayTests
{
    /// <summary>
    /// One group for each word, with "*" for a cell with a candle and "." for one without. The
    /// string therefore shows the places as well as the number.
    /// </summary>
    static string Candles => string.Join(' ', Board.Words.Select(word => string.Concat(word.ValidCells.Select(cell => cell.HasChristmas ? "*" : "."))));

    static int Collected => Manager.EventItems!.Values.Count(collected => collected);

    [Fact]
    public void Three_candles_lie_on_open_squares_outlast_a_kill_and_are_gathered_with_their_letters() => Play.Game(
        game =>
        {
            game.PublishEvent("ThreeYearActivity");
            game.OpenBoard("CAT HORSE DOG");
            Assert.Equal((3, 3, 0), (Candles.Count(mark => mark == '*'), Manager.EventItems!.Count, Collected));

            var word = Board.Words.Find(word => word.ValidCells.Exists(cell => cell.HasChristmas))!;
            // Counted before the word is typed, because gathering takes the marks off the cells.
            int onWord = word.ValidCells.Count(cell => cell.HasChristmas);
            word.SetSelect(true);
            game.TypeAndWait(word.Answer);
            Assert.Equal((onWord, 3 - onWord), (Collected, Candles.Count(mark => mark == '*')));
            game.Keep("candles", Candles);
            game.Kill();
        },
        game =>
        {
            game.UntilStarted();
            game.EnterBoard();
            game.Turn();
            // Places are compared, not just numbers, and EventItems still has three entries
            // because gathered candles stay in it.
            Assert.Equal((game.Kept<string>("candles"), 3), (Candles, Manager.EventItems!.Count));
        });

    /// <summary>
    /// The cases in order: two open squares hold two candles instead of three; level 29 gets none;
    /// a player who already has 975 gets none; another event lays none.
    /// </summary>
    [Theory]
    [InlineData("ThreeYearActivity", LateLevel, "AT", 0, 2)]
    [InlineData("ThreeYearActivity", 29, "CAT DOG", 0, 0)]
    [InlineData("ThreeYearActivity", LateLevel, "CAT DOG", 975, 0)]
    [InlineData("Summer2026", LateLevel, "CAT DOG", 0, 0)]
    public void A_board_has_no_more_candles_than_open_squares_and_none_that_the_sprint_has_no_use_for(
        string name, int level, string answers, int had, int laid) => Play.Game((name, level, answers, had, laid), (game, given) =>
    {
        game.PublishEvent(given.name);
        if (given.had > 0)
            game.Do($"call candles {given.had}");
        game.OpenBoard(given.answers, given.level);
        Assert.Equal(given.laid, Candles.Count(mark => mark == '*'));
    });

    [Fact]
    public void On_a_board_that_scrolls_the_candles_lie_where_the_player_looks() => Play.Game(game =>
    {
        // The last letter runs from A to V, giving 22 different answers from HORSA to HORSV,
        // enough rows to make the board scroll.
        game.OpenBoard(string.Join(' ', Enumerable.Repeat("HORSE", 22).Select((word, row) => word[..^1] + (char)('A' + row))));
        var view = Board.scrollViewport.LayoutBox;
        for (int end = 0; end < 2; end++)
        {
            // The first pass looks at the start of the scroll range, the second at its end.
            Board.scrollRect.View.ScrollTo(end * Board.scrollRect.View.Range, 0);
            game.Run(0.2);
            Assert.All(Board.GetTargetCells(3), cell => Assert.True(view.Contains(cell.TouchBox.Middle)));
        }
    });
}
