namespace Tovel.Game;

/// <summary>Lets scripts and tests play the tile game.</summary>
public static class TileCommands
{
    private static UITileGame Board => Stage.Find<UITileGame>() ?? throw new InvalidOperationException("No tile board is being played.");

    /// <summary>Enters a level, whatever the player has reached.</summary>
    [DevCommand("tile")]
    public static void Enter(int level, TileGameMode line = TileGameMode.Normal)
    {
        TileGameManager.Init();
        TileGameManager.TileMode = line;
        TileGameManager.CurLevel = level;
        TileGameManager.MaxReachLevel = Math.Max(TileGameManager.MaxReachLevel, level);
        TileGameManager.EnterLevel();
    }

    /// <summary>The board's tiles that can be picked, by their nodes, and the bar.</summary>
    [DevCommand("tiles")]
    public static object Tiles()
    {
        var rules = Board.tileGameController;
        return new
        {
            free = rules.showList.SelectMany(floor => floor.floorDatas).Where(cell => !rules.WhetherFreeze(cell))
                .Select(cell => $"floor{cell.floor}_Index{cell.dataIndex}_icon{cell.iconIndex}").ToList(),
            left = rules.showList.Sum(floor => floor.floorDatas.Count(cell => cell.HasTile)),
            bar = rules.selectedList.ConvertAll(tile => tile.iconIndex),
        };
    }

    /// <summary>Taps so many free tiles, those first that bring three together.</summary>
    [DevCommand("pick")]
    public static Routine Pick(int count = 1000) => AppThreadController.instance.StartRoutine(PickTiles(count));

    private static IEnumerator PickTiles(int count)
    {
        var board = Board;
        var rules = board.tileGameController;
        while (board.Exists() && !rules.IsOver && count-- > 0)
        {
            var free = rules.showList.SelectMany(floor => floor.floorDatas).Where(cell => !rules.WhetherFreeze(cell)).ToList();
            int InBar(FloorData cell) => rules.selectedList.Count(tile => tile.iconIndex == cell.iconIndex);
            board.OnClickShowItem(free.MaxBy(cell => (2 * InBar(cell) + free.Count(other => other.iconIndex == cell.iconIndex), cell.floor))!);
            yield return Wait.Seconds(0.3f);
        }
    }
}
