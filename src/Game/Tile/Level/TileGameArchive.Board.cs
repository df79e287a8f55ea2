/*
 * Keeps a board in the preferences through PrefUtil: its floors, its bar and the undo history. The
 * keys of floors and bar end in OfLine, while the history has one plain key. Each getter passes an
 * empty list as the default.
 */
namespace Tovel.Game;

public static partial class TileGameArchive
{
    public static List<FloorInfo> GetShowItemList() => PrefUtil.GetObject(Floors + OfLine, new List<FloorInfo>());

    public static void SetShowItemList(List<FloorInfo> floors) => PrefUtil.SetObject(Floors + OfLine, floors);

    public static List<SelectedData> GetSelectedList() => PrefUtil.GetObject(Bar + OfLine, new List<SelectedData>());

    public static void SetSelectedList(List<SelectedData> bar) => PrefUtil.SetObject(Bar + OfLine, bar);

    /// <summary>The picks that undo can take back; both lines share them.</summary>
    public static List<LastData> GetHistroy() => PrefUtil.GetObject(History, new List<LastData>());

    public static void SetHistroy(List<LastData> history) => PrefUtil.SetObject(History, history);
}
