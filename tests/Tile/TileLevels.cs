namespace Tovel.Tests;

/// <summary>Tile levels drawn in a test: floors from the bottom up, rows of the nine played columns, A for picture 1.</summary>
static class TileLevels
{
    public static TileGameLevelData Draw(params string[] floors) => new()
    {
        Layers = [.. floors.Select(floor => new TileGameLevelLayerData
        {
            cells = [.. Enumerable.Range(0, TileGameDefine.Rows).Select(row => Row(floor.Split(' ').ElementAtOrDefault(row) ?? ""))],
        })],
    };

    static string Folder => Path.Combine(Store.Folder, "tiles");

    /// <summary>Puts a level of the test's own in place of the shipped one.</summary>
    public static void Write(int level, string file)
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllText(Path.Combine(Folder, $"TileLevel_{level}.txt"), file);
        Catalog.LayOver(Folder);
    }

    /// <summary>Enters a level of the test's own.</summary>
    public static void OpenTiles(this Driver game, int level, params string[] floors)
    {
        Write(level, Json.Write(Draw(floors)));
        TileGameManager.CanGuideRules = TileGameManager.CanGuideProps = TileGameManager.CanGuideLevelPass = false;
        game.EnterTiles(level);
    }

    /// <summary>Enters a level, in a later life, too.</summary>
    public static void EnterTiles(this Driver game, int level)
    {
        Catalog.LayOver(Directory.CreateDirectory(Folder).FullName);
        game.Do($"call tile {level}");
        game.Wait("goBackBtn", 20);
        game.Idle();
    }

    /// <summary>Taps a free tile of each of these pictures in turn, without waiting for it to land.</summary>
    public static void Pick(this Driver game, string pictures)
    {
        foreach (char picture in pictures)
            game.Tap(Stage.FindAll<UITileGameItem>().First(tile => tile is { iconFreeze: false, floorData: not null } && tile.IconIndex == picture - 'A' + 1).Node);
    }

    /// <summary>The bar as it is seen, from the left.</summary>
    public static string SeenBar() => string.Concat(Stage.FindAll<UITileGameItem>().Where(tile => tile.floorData == null)
        .OrderBy(tile => tile.Node.LayoutPosition.X).Select(tile => (char)('A' + tile.IconIndex - 1)));

    /// <summary>The tiles on the board as they are seen, by floor and cell; those that are covered in lower case.</summary>
    public static string SeenBoard() => string.Join(' ', Stage.FindAll<UITileGameItem>().Where(tile => tile.floorData != null)
        .OrderBy(tile => (tile.floorData!.floor, tile.floorData.dataIndex))
        .Select(tile => $"{tile.floorData!.floor}:{tile.floorData.dataIndex}{(char)((tile.iconFreeze ? 'a' : 'A') + tile.IconIndex - 1)}"));

    static List<int> Row(string tiles) =>
        [-1, .. tiles.PadRight(TileGameDefine.PlayedColumns, '.').Select(tile => tile == '.' ? -1 : TileGameLevelData.PictureOffset + tile - 'A' + 1), -1, -1];
}
