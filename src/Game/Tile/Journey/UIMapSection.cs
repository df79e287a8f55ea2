namespace Tovel.Game;

/// <summary>Ten levels of the map, and the land around them.</summary>
public sealed class UIMapSection : Component
{
    public const int Levels = 10;
    public const float Height = 2560;

    public Node mapItemsRoot = null!;

    /// <summary>Where the levels stand, from the first one on.</summary>
    public Node[] mapItemPositions = [];

    public Template normalItem = null!, hardItem = null!, checkItem = null!;

    /// <summary>The road as far as it has been walked.</summary>
    public Picture walkedRoad = null!;

    /// <summary>What stands beside the road. Each section has other pictures there.</summary>
    public Picture[] sights = [];
    public Art[] sightArts = [];

    private int levels;

    public int SectionId { get; private set; }

    public int SectionBeginLevelId => TileGameManager.BeginLevelId + Levels * SectionId;

    public int SectionEndLevelId => Math.Min(TileGameManager.EndLevelId, SectionBeginLevelId + Levels - 1);

    public List<UIMapItem> items { get; } = [];

    /// <summary>All its levels are there.</summary>
    public bool IsWhole => items.Count >= levels;

    public void Init(int sectionId)
    {
        SectionId = sectionId;
        // The land before the first level and after the last has none.
        levels = sectionId < 0 ? 0 : SectionEndLevelId - SectionBeginLevelId + 1;
        Node.Name = $"{sectionId}";
        Node.LocalPosition = new(0, sectionId * Height);
        foreach (var (i, sight) in sights.Index())
            sight.Art = sightArts[(i + (sectionId + 1) * sights.Length) % sightArts.Length];
        Walk(PlaceOf(TileGameManager.CurLevel).Y);
    }

    /// <summary>Puts the next level on the land.</summary>
    public void MakeItem()
    {
        int level = SectionBeginLevelId + items.Count;
        var row = TileGameManager.GetLevelConfig(level);
        var item = (row.Checkpoint == 1 ? checkItem : row.HardMark == 1 ? hardItem : normalItem).Make<UIMapItem>(mapItemsRoot);
        item.Node.ToBack();
        item.Node.LocalPosition = mapItemPositions[items.Count].LocalPosition;
        item.Init(level);
        item.RefreshItemState();
        items.Add(item);
    }

    public void RefreshItemState()
    {
        items.ForEach(item => item.RefreshItemState());
        Walk(PlaceOf(TileGameManager.CurLevel).Y);
    }

    /// <summary>Where a level stands on the map; it need not be one of this section.</summary>
    public Vector2 PlaceOf(int level)
    {
        var (section, place) = Math.DivRem(level - TileGameManager.BeginLevelId, Levels);
        return mapItemPositions[place].LocalPosition + new Vector2(0, section * Height);
    }

    /// <summary>Colours the road up to a height of the map.</summary>
    public void Walk(float height) => walkedRoad.Amount = Math.Clamp(height / Height - SectionId, 0, 1);
}
