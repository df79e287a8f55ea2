namespace Tovel.Game;

/// <summary>The periods in which the tile game is open.</summary>
public sealed class TileOpenConfig : BaseSheet<TileOpenConfig_Data>;

/// <summary>A period, its times written as "2024/04/08 00:00:00".</summary>
public sealed class TileOpenConfig_Data : BaseExcelData
{
    public int Id;
    public string OpenTime = "";
    public string EndTime = "";
}
