namespace Tovel.Tests;

/// <summary>The rules of the tile game without the game.</summary>
public class TileBoardTests
{
    // Columns count from 1 here, as on the board.
    [Theory]
    [InlineData(1, 2, 5, 2, 2, 4, true)]
    [InlineData(1, 2, 5, 2, 2, 5, true)]
    [InlineData(1, 2, 5, 2, 3, 4, true)]
    [InlineData(1, 2, 5, 2, 3, 5, true)]
    [InlineData(1, 2, 5, 2, 1, 5, false)]
    [InlineData(1, 2, 5, 2, 2, 6, false)]
    [InlineData(1, 2, 5, 3, 2, 5, true)]
    [InlineData(1, 2, 5, 3, 2, 4, false)]
    [InlineData(1, 2, 5, 4, 3, 4, true)]
    [InlineData(1, 2, 5, 5, 2, 5, true)]
    [InlineData(2, 2, 5, 3, 1, 5, true)]
    [InlineData(2, 2, 5, 3, 2, 6, true)]
    [InlineData(2, 2, 5, 3, 3, 5, false)]
    [InlineData(2, 2, 5, 3, 2, 4, false)]
    [InlineData(2, 0, 9, 3, 0, 9, true)]
    [InlineData(2, 2, 5, 1, 2, 5, false)]
    public void A_tile_is_covered_by_those_that_overlap_it(int floor, int row, int column, int otherFloor, int otherRow, int otherColumn, bool covered)
    {
        var board = Lay("", "", "", "", "");
        var tile = board.showList[floor - 1].floorDatas[row * 12 + column];
        tile.iconIndex = board.showList[otherFloor - 1].floorDatas[otherRow * 12 + otherColumn].iconIndex = 1;
        Assert.Equal(covered, board.WhetherFreeze(tile));
    }

    [Theory]
    [InlineData("AAB A", "B", 0)]               // three alike go wherever they stand, and nothing can be taken back
    [InlineData("ABCAB", "AABBC", 5)]           // a known picture joins its group
    [InlineData("ABCDEFG", "ABCDEFG", 6)]       // full, with the last six picks to take back
    [InlineData("ABCDEFGA", "ABCDEFG", 6)]      // and nothing fits in any more
    [InlineData("AABCDEA F", "BCDEF", 1)]       // the seventh tile completes three, and play goes on
    public void The_bar_keeps_pictures_together_and_clears_three(string picks, string bar, int undoable)
    {
        var board = Lay("AAABBBCCC DDDEEEFFF GGG");
        foreach (char picture in picks.Replace(" ", ""))
            board.Pick(board.showList[0].floorDatas.Find(cell => cell.iconIndex == picture - 'A' + 1)!);
        Assert.Equal((bar, bar.Length, undoable),
            (string.Concat(board.selectedList.Select(tile => (char)('A' + tile.iconIndex - 1))), board.selectedCount, board.lastDataList.Count));
    }

    [Fact]
    public void A_level_file_becomes_floors_and_its_outer_columns_are_emptied_into_gaps()
    {
        var level = TileLevels.Draw("A.B");
        level.Layers[0].cells[0][0] = 1004;
        level.Layers[0].cells[0][11] = 1005;
        level.Layers[0].cells[1][3] = 1000;
        var board = new TileBoard();
        board.Lay(level.MakeFloors(), [], []);
        Assert.Equal([(1, 1), (2, 4), (3, 2), (4, 5)],
            board.showList[0].floorDatas.Where(cell => cell.iconIndex > 0).Select(cell => (cell.dataIndex, cell.iconIndex)));
        Assert.NotSame(level.MakeFloors()[0].floorDatas[0], level.MakeFloors()[0].floorDatas[0]);
    }

    static TileBoard Lay(params string[] floors)
    {
        var board = new TileBoard();
        board.Lay(TileLevels.Draw(floors).MakeFloors(), [], []);
        return board;
    }
}
