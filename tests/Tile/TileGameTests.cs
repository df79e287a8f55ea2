/*
 * Plays small drawn levels through the real screens and compares what is seen on the stage with
 * what the managers hold. OpenTiles lays a drawn level over the shipped one and enters it, Pick
 * taps tiles by letter, and SeenBoard and SeenBar read the result back as text. Where Play.Game
 * gets several bodies, each ends its life of the game with Kill and the next goes on from what was
 * saved; Keep and Kept carry values across. Picks don't wait for tiles to land, so Idle comes
 * before the stage is read.
 */
using static Tovel.Tests.TileLevels;

namespace Tovel.Tests;

/// <summary>Plays tile levels with taps and keys.</summary>
public class TileGameTests
{
    /// <summary>
    /// Three of each picture, so the row can be cleared completely, and it fills all nine played
    /// columns.
    /// </summary>
    const string Row = "AAABBBCCC";

    [Fact]
    public void A_board_outlives_a_kill_and_a_win_in_the_moment_before_its_result_is_paid_once() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 70);
        // The Ds on the upper floor cover the third to seventh tile of the row, which leaves two
        // As free from the start.
        game.OpenTiles(3, Row, "..D.DD");
        // The picks don't wait for each other.
        game.Pick("DAD");
        game.Idle();
        // The second D joins the first ahead of the A, and 3 of the 12 tiles have left the board.
        Assert.Equal(("DDA", TilesLeft()), (SeenBar(), 9));
        game.Keep("board", SeenBoard());
        game.Kill();
    }, game =>
    {
        game.EnterTiles(3);
        Assert.Equal((game.Kept<string>("board"), "DDA"), (SeenBoard(), SeenBar()));
        // The first D completes the three Ds begun in the life before; the other picks then clear
        // the rest and win.
        game.Pick("DAABBBCCC");
        game.Keep("coins", Player.Coin.Value);
        game.Run(0.5);
        game.Kill();
    }, game =>
    {
        // The win was not yet booked when the game was killed: level and coins stand as before,
        // and no life is lost.
        Assert.Equal((3, 5, game.Kept<int>("coins")), (TileGameManager.CurLevel, HeartManager.Instance.Count, Player.Coin.Value));
        game.EnterTiles(3);
        // Entering the level again leads straight to the result, without another pick.
        game.Wait("UITileGameSuccess");
        // The old value is read before the key is overwritten, so from here on "coins" holds the
        // gain, not the balance.
        game.Keep("coins", Player.Coin.Value - game.Kept<int>("coins"));
        game.Kill();
    }, game =>
    {
        Assert.Equal(10, game.Kept<int>("coins"));
        Assert.Equal((4, 4, 5), (TileGameManager.CurLevel, TileGameManager.MaxReachLevel, HeartManager.Instance.Count));
    });

    [Fact]
    public void A_full_bar_costs_a_life_and_leads_back_to_the_checkpoint_and_a_paid_restart_undoes_both() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 70);
        TileGameManager.CurCheckLevel = 5;
        Player.Coin.Value = 500;
        game.OpenTiles(8, "ABCDEFG", "", "AABBCCDD. EEFFGG");
        game.Pick("ABCDEFG");
        // This is checked before the dialog is waited for: the seventh different picture takes the
        // level and the life at once.
        Assert.Equal((5, 8, 4), (TileGameManager.CurLevel, TileGameManager.MaxReachLevel, HeartManager.Instance.Count));
        game.Wait("UITileSlotfull");
        game.Idle();
        game.Tap("restart");
        game.WaitGone("UITileSlotfull");
        game.Idle();
        // All 21 tiles are back, 7 below and 14 above, so the restart lays the board anew.
        Assert.Equal((8, 5, "", 21), (TileGameManager.CurLevel, HeartManager.Instance.Count, SeenBar(), TilesLeft()));
        Assert.True(Player.Coin.Value < 500);
        game.Pick("AAABBB");
        game.Idle();
        Assert.Equal("", SeenBar());

        // The life that is lost again comes back by itself.
        game.Do("call tile 8");
        game.Wait("goBackBtn", 20);
        TilePropManager.Instance.AddProp(TilePropManager.Life, -3);
        TilePropManager.Instance.AddProp(TilePropManager.Life, -3);
        Assert.Equal(3, HeartManager.Instance.Count);
        // A life takes 30 minutes to come back, so 1810 seconds bring one, from 3 to 4. The whole
        // day further down stops at 5, the most there can be.
        game.Do("clock +1810");
        game.Run(3);
        Assert.Equal(4, HeartManager.Instance.Count);
        game.Do("clock +86400");
        game.Run(3);
        Assert.Equal(5, HeartManager.Instance.Count);

        // It doesn't wait for a day that a clock had been turned to.
        TilePropManager.Instance.AddProp(TilePropManager.Life, -1);
        game.Do("clock -86400");
        // The game has to run once with the clock set back, so that it meets the earlier time
        // before the half hour passes.
        game.Run(2);
        game.Do("clock +1810");
        game.Run(3);
        Assert.Equal(5, HeartManager.Instance.Count);
    });

    [Fact]
    public void A_kept_board_that_is_damaged_is_laid_anew() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 70);
        TileGameArchive.SetLevelInfo(3);
        // This board has one cell on its first floor and none on the second. If it were taken up,
        // fewer than the six drawn tiles would show.
        TileGameArchive.SetShowItemList([new() { floor = 1, floorDatas = [new() { floor = 1, iconIndex = 1 }] }, new() { floor = 2 }]);
        game.OpenTiles(3, "AAABBB");
        Assert.Equal(6, TilesLeft());
    });

    [Fact]
    public void Undo_magnet_and_shuffle_change_the_board_and_cost_one_each_unless_they_are_refused() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 70);
        game.OpenTiles(3, "AAABBBCCC DDDEEEFFF", ".B....G..");
        string before = SeenBoard();
        game.Do("call give Tile_Undo 2");
        game.Do("call give Tile_Magnet 2");
        game.Do("call give Tile_Shuffle 2");
        EventDispatcher.TriggerEvent(GlobalEvents.RewardDialogClamBtnClick);

        // Nothing has been picked yet, so undo is refused and costs nothing.
        Use("19002");
        Assert.Equal((2, 2, 2), Props());
        game.Pick("B");
        game.Idle();
        Assert.NotEqual(before, SeenBoard());
        Use("19002");
        // The text must match exactly, including which tiles are covered, so undo has to restore
        // the freezing as well.
        Assert.Equal((before, "", (1, 2, 2)), (SeenBoard(), SeenBar(), Props()));

        // The covered tiles are pulled, too.
        game.Pick("A");
        Use("19003");
        // The magnet adds the two As that lie under the upper B to the one in the bar; the three
        // clear, and 17 of 20 tiles remain.
        Assert.Equal(("", 17, (1, 1, 2)), (SeenBar(), TilesLeft(), Props()));
        // What the magnet cleared can't be taken back, so this undo is refused as well.
        Use("19002");
        Assert.Equal((1, 1, 2), Props());

        game.Pick("E");
        game.Idle();
        Use("19004");
        Assert.Equal((1, 1, 1), Props());
        Assert.Equal((16, "E"), (TilesLeft(), SeenBar()));
        game.Keep("board", SeenBoard());
        game.Kill();

        void Use(string prop)
        {
            game.Tap(prop);
            game.Idle();
        }
    }, game =>
    {
        game.EnterTiles(3);
        Assert.Equal((game.Kept<string>("board"), "E", (1, 1, 1)), (SeenBoard(), SeenBar(), Props()));
    });

    [Fact]
    public void Keys_go_from_tile_to_tile_pick_and_use_the_props() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 70);
        game.OpenTiles(3, "A.B.C.... ......... A.B.C.... ......... A.B.C....");
        TilePropManager.Instance.AddProp(TilePropManager.Undo, 1);
        foreach (string key in (string[])["Right", "Left", "Left", "Up", "Enter"])
            game.Key(key);
        game.Idle();
        Assert.Equal("A", SeenBar());
        // The first tile left is B in cell 3, so the A that was picked stood in cell 1, at the top
        // left.
        Assert.StartsWith("1:3B", SeenBoard());
        game.Type("1");
        game.Idle();
        Assert.Equal("", SeenBar());
        game.Key("Escape");
        game.Wait("UITileExit");
    });

    [Theory]
    [InlineData("")]
    [InlineData("{\"Layers\":[{\"cells\":[[1,2]]}]}")]
    [InlineData("{\"Layers\":[{\"cells\":")]
    public void A_level_that_cannot_be_played_leads_home(string file) => Play.Game(file, (game, file) =>
    {
        HomeScreen.Arrive(game, 70);
        // The text is written as it stands, and the level is entered by command, because OpenTiles
        // would write a proper level and wait for a board that never comes.
        TileLevels.Write(4, file);
        game.Do("call tile 4");
        game.Wait("Btn_Play", 20);
        game.Idle();
        Assert.Contains("TileLevel_4.txt", Assert.Single(game.Errors()));
        Assert.Equal(5, HeartManager.Instance.Count);
        // The tap shows that home still answers after the failure.
        game.Tap("Btn_Play");
    });

    [Fact]
    public void The_last_level_can_be_played_until_it_is_won_and_more_levels_open_the_line_again() => Play.Game(game =>
    {
        TileGameManager.CurLevel = TileGameManager.MaxReachLevel = TileGameManager.EndLevelId;
        game.Kill();
    }, game =>
    {
        HomeScreen.Arrive(game, 70);
        Assert.False(TileGameManager.AllLevelFinished);
        game.OpenTiles(TileGameManager.EndLevelId, "AAA");
        game.Pick("AAA");
        game.Wait("UITileGameSuccess");
        Assert.True(TileGameManager.AllLevelFinished);
        game.Kill();
    }, _ =>
    {
        Assert.True(TileGameManager.AllLevelFinished);
        // EndLevelId is read before the level is added. The list must be the live one, or the
        // addition would not reopen the line.
        TileGameManager.GetAllLevelConfigs().Add(new() { Id = TileGameManager.EndLevelId + 1 });
        Assert.False(TileGameManager.AllLevelFinished);
    });

    /// <summary>
    /// A tile keeps its floorData while it lies on the board; one in the bar has none.
    /// </summary>
    static int TilesLeft() => Stage.FindAll<UITileGameItem>().Count(tile => tile.floorData != null);

    static (int, int, int) Props() => (TilePropManager.UNDO_COUNT, TilePropManager.MAGNETITE_COUNT, TilePropManager.SHUFFLE_COUNT);
}
