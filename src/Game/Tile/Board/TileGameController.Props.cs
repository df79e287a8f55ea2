namespace Tovel.Game;

public sealed partial class TileGameController
{
    // What a search accepts.
    private const int Covered = 1, Free = 2, Any = 3;

    public bool shuffleRandomSungular;

    /// <summary>Takes back the last pick; null, with a word or an offer to the player, if that can't be.</summary>
    public LastData? RevocationItemProp()
    {
        if (!Owns(TilePropManager.Undo, 0) || lastDataList is not [.., var step] || IsOver)
            return Refuse<LastData>("Recall is not available");

        showList[step.floor - 1].floorDatas[step.dataIndex].iconIndex = step.iconIndex;
        selectedCount = step.selectedCount;
        selectedCountList = CopyOf(step.lastSelectedList);
        lastDataList.Remove(step);
        RefreshSelectedList();
        Save();
        TilePropManager.Instance.UseProp(TilePropManager.Undo, 1);
        return step;
    }

    /// <summary>The tiles that complete three of a picture, covered or not, in the order in which to pick them.</summary>
    public List<FloorData>? HintSelectedProp()
    {
        if (!Owns(TilePropManager.Magnet, 1))
            return null;
        var found = IsBarFull || IsOver ? null
            : selectedCountList.Count == 0 ? GetSelectItemByID(-1, 3, Any)
            : selectedCountList.Where(group => selectedCount - group.itemCount + 3 <= TileGameDefine.SelectedItemMaxCount)
                .Select(group => GetSelectItemByID(group.iconIndex, 3 - group.itemCount, Any)).FirstOrDefault(cells => cells != null);
        if (found == null)
            return Refuse<List<FloorData>>("Magnet is not available");

        TilePropManager.Instance.UseProp(TilePropManager.Magnet, 1);
        lastDataList.Clear();
        return found;
    }

    /// <summary>Brings tiles that the bar needs to the top, and stirs each floor that has a free one. Gives the places of those floors.</summary>
    public List<int>? ShuffleItem()
    {
        if (!Owns(TilePropManager.Shuffle, 2))
            return null;
        if (IsOver || !TilesFromTop.Any(WhetherFreeze))
            return Refuse<List<int>>("Shuffle is not available");

        var floors = Enumerable.Range(0, showList.Count).Reverse().Where(floor => showList[floor].floorDatas.Exists(cell => !WhetherFreeze(cell))).ToList();
        lastDataList.Clear();
        bool moved = false;
        foreach (var (icon, count) in NeededByBar())
        {
            foreach (var source in GetSelectItemByID(icon, count, Any) ?? [])
            {
                if (FirstGap() is not { } gap)
                    continue;
                (gap.iconIndex, source.iconIndex) = (source.iconIndex, -1);
                moved = true;
            }
        }
        if (moved && !floors.Contains(showList.Count - 1))
            floors.Add(showList.Count - 1);
        floors.ForEach(RandomItemIndex);
        Save();
        TilePropManager.Instance.UseProp(TilePropManager.Shuffle, 1);
        return floors;
    }

    /// <summary>So many cells with a picture, from the top; with -1, that of the first tile. Null if there are fewer.</summary>
    public List<FloorData>? GetSelectItemByID(int iconIndex, int count, int iconType)
    {
        if (iconIndex == -1)
            iconIndex = TilesFromTop.FirstOrDefault()?.iconIndex ?? -1;
        var found = TilesFromTop.Where(cell => cell.iconIndex == iconIndex
            && iconType switch { Covered => WhetherFreeze(cell), Free => !WhetherFreeze(cell), _ => true }).Take(count).ToList();
        return found.Count == count ? found : null;
    }

    /// <summary>Swaps the tiles of a floor about. Every second time it leaves out the first cell.</summary>
    public void RandomItemIndex(int floor)
    {
        shuffleRandomSungular = !shuffleRandomSungular;
        var cells = showList[floor].floorDatas;
        foreach (var cell in cells.Skip(shuffleRandomSungular ? 1 : 0).Where(cell => cell.iconIndex != -1))
        {
            var (row, column) = Math.DivRem(Dice.Next(0, TileGameDefine.Rows * TileGameDefine.PlayedColumns), TileGameDefine.PlayedColumns);
            var other = cells[row * TileGameDefine.Columns + column + TileGameDefine.FirstColumn];
            (cell.iconIndex, other.iconIndex) = (other.iconIndex, cell.iconIndex);
        }
    }

    /// <summary>First what completes a pair, then, if that is little, what completes a single tile.</summary>
    private List<(int Icon, int Count)> NeededByBar()
    {
        List<(int, int)> needs = [.. selectedCountList.Where(group => group.itemCount == 2).Select(group => (group.iconIndex, 1))];
        if (needs.Count > 1)
            return needs;
        foreach (var group in selectedCountList.Where(group => group.itemCount == 1))
        {
            needs.Add((group.iconIndex, 2));
            if (needs.Count > 2)
                break;
        }
        return needs;
    }

    private FloorData? FirstGap() =>
        Enumerable.Reverse(showList).SelectMany(floor => floor.floorDatas).FirstOrDefault(cell => !cell.HasTile && IsPlayed(cell));

    /// <summary>Without the prop, its offer opens.</summary>
    private static bool Owns(int propId, int offer)
    {
        bool owns = TilePropManager.Instance.GetPropCount(propId) > 0;
        if (!owns)
            UIManager.OpenUIAsync("UITilePropPack.prefab", null, offer);
        return owns;
    }

    private static T? Refuse<T>(string why) where T : class
    {
        UIManager.ShowMessage(why);
        return null;
    }
}
