namespace Tovel.Game;

/// <summary>One floor of a tile board; a cell's place in the list is its <see cref="FloorData.dataIndex"/>.</summary>
public sealed class FloorInfo
{
    /// <summary>1 is the bottom.</summary>
    public int floor;

    public List<FloorData> floorDatas = [];
}

/// <summary>A cell of a floor: its picture, or -1 without a tile.</summary>
public sealed class FloorData
{
    public int floor, dataIndex, iconIndex = -1;

    internal bool HasTile => iconIndex > 0;

    internal int Row => dataIndex / TileGameDefine.Columns;

    internal int Column => dataIndex % TileGameDefine.Columns;
}
