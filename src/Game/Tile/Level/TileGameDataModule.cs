using System.Text.Json;

namespace Tovel.Game;

/// <summary>Reads the level files of the line that is played.</summary>
public sealed class TileGameDataModule
{
    /// <summary>The pictures of a set.</summary>
    public const int Pictures = 20;

    public static TileGameDataModule Instance { get; } = new();

    /// <summary>Whether a board that was kept can be played on.</summary>
    public static bool IsSound(List<FloorInfo> floors) => floors.Count > 0 && floors.TrueForAll(floor =>
        floor.floorDatas is { Count: TileGameDefine.ShowItemMaxCount } cells && cells.TrueForAll(cell => cell.iconIndex <= Pictures));

    /// <summary>New floors at every call; null, with a word in the log, for a level that is missing or can't be played.</summary>
    public List<FloorInfo>? GetLevelData(int levelIndex)
    {
        var name = $"{(TileGameManager.TileMode == TileGameMode.Activity ? "ActivityTileLevel" : "TileLevel")}_{levelIndex}.txt";
        try
        {
            if (Catalog.Text(name) is not { } text)
                throw new JsonException("it is missing");
            var floors = Json.Read<TileGameLevelData>(text)?.MakeFloors() ?? [];
            if (floors.Exists(floor => floor.floorDatas.Count != TileGameDefine.ShowItemMaxCount))
                throw new JsonException($"a floor needs {TileGameDefine.Rows} rows of {TileGameDefine.Columns}");
            var tiles = floors.SelectMany(floor => floor.floorDatas).Where(cell => cell.HasTile).ToList();
            if (tiles.Count == 0 || tiles.Exists(cell => cell.iconIndex > Pictures))
                throw new JsonException($"it needs tiles with pictures from 1 to {Pictures}");
            return floors;
        }
        catch (JsonException error)
        {
            Log.Error($"The tile level {name} can't be played: {error.Message}");
            return null;
        }
    }
}
