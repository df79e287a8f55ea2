namespace Tovel.Game;

/// <summary>The floors of a tile level, the bar below them, and the rules for both. Knows neither screen nor store.</summary>
public class TileBoard
{
    /// <summary>The floors, bottom first.</summary>
    public List<FloorInfo> showList = [];

    /// <summary>The bar, a group for each picture in the order in which it came.</summary>
    public List<SelectedData> selectedCountList = [];

    /// <summary>The bar, tile by tile.</summary>
    public List<SelectedItem> selectedList = [];

    /// <summary>The picks since the last three that cleared, oldest first.</summary>
    public List<LastData> lastDataList = [];

    public int maxFloor, selectedCount;

    public bool IsEmpty => !AllTiles.Any();

    public bool IsBarFull => selectedCount >= TileGameDefine.SelectedItemMaxCount;

    /// <summary>From the top floor down, in each by rows.</summary>
    protected IEnumerable<FloorData> TilesFromTop => Enumerable.Reverse(showList).SelectMany(floor => floor.floorDatas).Where(cell => cell.HasTile);

    private IEnumerable<FloorData> AllTiles => showList.SelectMany(floor => floor.floorDatas).Where(cell => cell.HasTile);

    /// <summary>Takes up a board: fresh floors with an empty bar, or one that was left.</summary>
    public void Lay(List<FloorInfo> floors, List<SelectedData> bar, List<LastData> history)
    {
        (showList, selectedCountList, lastDataList) = (floors, bar, history);
        maxFloor = floors.Count;
        selectedCount = bar.Sum(group => group.itemCount);
        FixBug();
        RefreshSelectedList();
    }

    /// <summary>Whether a cell cannot be picked: it has no tile, or one above covers it.</summary>
    public bool WhetherFreeze(FloorData cell)
    {
        if (!cell.HasTile)
            return true;
        // Every second floor stands half a tile further right and up.
        int shift = cell.floor % 2 == 1 ? 0 : 1;
        int row = cell.Row - shift, column = cell.Column - 1 + shift;
        for (int above = cell.floor; above < showList.Count; above += 2)
        {
            if (HasTile(above, row, column) || HasTile(above, row, column + 1)
                || HasTile(above, row + 1, column) || HasTile(above, row + 1, column + 1)
                || HasTile(above + 1, cell.Row, cell.Column))
                return true;
        }
        return false;
    }

    /// <summary>Moves a tile into the bar, where the third of a picture clears all three.</summary>
    /// <returns>Whether it did; null if the cell is empty or the bar full.</returns>
    public bool? Pick(FloorData cell)
    {
        if (!cell.HasTile || IsBarFull)
            return null;

        var step = new LastData
        {
            floorData = cell,
            floor = cell.floor,
            dataIndex = cell.dataIndex,
            iconIndex = cell.iconIndex,
            selectedCount = selectedCount,
            lastSelectedList = CopyOf(selectedCountList),
        };
        int joined = selectedCountList.FindIndex(group => group.iconIndex == cell.iconIndex);
        step.insertIndex = joined < 0 ? selectedCount + 1 : selectedCountList.Take(joined + 1).Sum(group => group.itemCount);
        bool isClear = joined >= 0 && selectedCountList[joined].itemCount == 2;
        if (isClear)
        {
            selectedCountList.RemoveAt(joined);
            lastDataList.Clear();
            selectedCount -= 2;
        }
        else
        {
            if (joined < 0)
                selectedCountList.Add(new() { iconIndex = cell.iconIndex, itemCount = 1 });
            else
                selectedCountList[joined].itemCount++;
            selectedCount++;
            lastDataList.Add(step);
            if (lastDataList.Count > TileGameDefine.SaveOperateMaxNum)
                lastDataList.RemoveAt(0);
        }
        cell.iconIndex = -1;
        RefreshSelectedList();
        return isClear;
    }

    public void RefreshSelectedList() =>
        selectedList = [.. selectedCountList.SelectMany(group => Enumerable.Repeat(group.iconIndex, group.itemCount)).Select(icon => new SelectedItem { iconIndex = icon })];

    protected static List<SelectedData> CopyOf(List<SelectedData> bar) =>
        [.. bar.Select(group => new SelectedData { iconIndex = group.iconIndex, itemCount = group.itemCount })];

    private bool HasTile(int floorIndex, int row, int column) =>
        floorIndex < showList.Count && row is >= 0 and < TileGameDefine.Rows && column is >= 0 and < TileGameDefine.Columns
        && showList[floorIndex].floorDatas[row * TileGameDefine.Columns + column].HasTile;

    /// <summary>Moves the tiles of the outer columns into the first gaps of their floor; one without a gap stays.</summary>
    private void FixBug()
    {
        foreach (var cells in showList.Select(floor => floor.floorDatas))
        {
            foreach (var cell in cells.Where(cell => cell.iconIndex < 0))
                cell.iconIndex = -1;
            foreach (var outer in cells.Where(cell => cell.iconIndex != -1 && !IsPlayed(cell)))
            {
                if (cells.Find(cell => cell.iconIndex < 0 && IsPlayed(cell)) is { } gap)
                    (gap.iconIndex, outer.iconIndex) = (outer.iconIndex, -1);
            }
        }
    }

    protected static bool IsPlayed(FloorData cell) =>
        cell.Column is >= TileGameDefine.FirstColumn and < TileGameDefine.FirstColumn + TileGameDefine.PlayedColumns;
}
