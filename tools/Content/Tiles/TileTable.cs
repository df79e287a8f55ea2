using Tovel.Game;

namespace Tovel.Content;

/// <summary>Which tiles of a level lie on which. A set of tiles is a number with a bit for each.</summary>
sealed class TileTable
{
    public const int MostTiles = 128;

    readonly TileGameLevelData data;

    /// <summary>All tiles that lie on a tile, and on those, up to the top.</summary>
    public readonly UInt128[] Above;

    public readonly UInt128[] Below;

    /// <summary>For each quarter of a tile, the tiles that hide it.</summary>
    public readonly UInt128[][] Hiding;

    public readonly int[] Pictures;

    public readonly List<(int Picture, UInt128 Tiles)> Alike;

    public TileTable(TileLevel level)
    {
        data = level.ToData();
        var tiles = TilesOf(Lay());
        (int X, int Y)[] corners = [.. tiles.Select(Corner)];
        Pictures = [.. tiles.Select(tile => tile.iconIndex)];
        Alike = [.. Pictures.Index().GroupBy(tile => tile.Item)
            .Select(same => (same.Key, same.Aggregate(UInt128.Zero, (set, tile) => set | UInt128.One << tile.Index)))];
        Above = new UInt128[tiles.Length];
        Below = new UInt128[tiles.Length];
        Hiding = [.. tiles.Select(_ => new UInt128[4])];
        for (int low = tiles.Length - 1; low >= 0; low--)
        {
            for (int high = low + 1; high < tiles.Length; high++)
            {
                if (tiles[high].floor == tiles[low].floor) continue;
                for (int quarter = 0; quarter < 4; quarter++)
                {
                    int x = corners[low].X + quarter % 2 - corners[high].X, y = corners[low].Y + quarter / 2 - corners[high].Y;
                    if (x is < 0 or > 1 || y is < 0 or > 1) continue;
                    Hiding[low][quarter] |= UInt128.One << high;
                    Above[low] |= Above[high] | UInt128.One << high;
                    Below[high] |= UInt128.One << low;
                }
            }
        }
    }

    public int Count => Pictures.Length;

    public TileBoard Lay()
    {
        var board = new TileBoard();
        board.Lay(data.MakeFloors(), [], []);
        return board;
    }

    public static FloorData[] TilesOf(TileBoard board) =>
        [.. board.showList.SelectMany(floor => floor.floorDatas).Where(cell => cell.HasTile)];

    /// <summary>In halves of a tile: every second floor stands half a tile further right and up.</summary>
    static (int, int) Corner(FloorData tile)
    {
        int shift = 1 - tile.floor % 2;
        return (2 * (tile.dataIndex % TileGameDefine.Columns) + shift, 2 * (tile.dataIndex / TileGameDefine.Columns) - shift);
    }
}
