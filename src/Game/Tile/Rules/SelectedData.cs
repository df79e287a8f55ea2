namespace Tovel.Game;

/// <summary>The tiles of one picture in the bar.</summary>
public sealed class SelectedData
{
    public int iconIndex = -1, itemCount;
}

/// <summary>A tile in the bar.</summary>
public sealed class SelectedItem
{
    public int iconIndex = -1;
}

/// <summary>A pick that undo can take back, with the bar as it was before.</summary>
public sealed class LastData
{
    public FloorData floorData = new();
    public int floor, dataIndex, iconIndex, selectedCount, insertIndex;
    public List<SelectedData> lastSelectedList = [];
}
