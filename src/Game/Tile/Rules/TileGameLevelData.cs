namespace Tovel.Game;

/// <summary>A level file of the tile game: its floors from the bottom up, each of 5 rows of 12 values.</summary>
public sealed class TileGameLevelData
{
    /// <summary>A tile of picture 7 is written 1007.</summary>
    public const int PictureOffset = 1000;

    public List<TileGameLevelLayerData> Layers = [];

    /// <summary>New floors at every call.</summary>
    public List<FloorInfo> MakeFloors() => [.. Layers.Select((layer, below) => new FloorInfo
    {
        floor = below + 1,
        floorDatas = [.. layer.cells.SelectMany((row, r) => row.Select((value, column) => new FloorData
        {
            floor = below + 1,
            dataIndex = r * TileGameDefine.Columns + column,
            iconIndex = value < 1 ? value : value - PictureOffset,
        }))],
    })];
}

/// <summary>A floor of a level file.</summary>
public sealed class TileGameLevelLayerData
{
    public List<List<int>> cells = [];
}
