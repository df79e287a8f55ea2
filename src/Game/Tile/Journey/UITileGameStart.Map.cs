/*
 * Builds the scrolling map and moves the airplane and the view along it. ShowMap comes first: it
 * makes the section in view at once, and WhenSteppedLate then adds levels and land outward from
 * there, with bottomSection and topSection as the limits reached. shownLevel is where the airplane
 * stands; after a won level Fly carries it on to the current one, and Settle brings shownLevel up
 * to date. A guide is tried once the map is at rest.
 */
namespace Tovel.Game;

// The land is made as the player comes to it, ten levels at a time.
public sealed partial class UITileGameStart
{
    // Above the last level; and from the lower edge of the window to the level that the map is brought to.
    private const float SkyHeight = 1100, LevelInView = 930;
    private const float Margin = 900, BerthDistance = 150;
    private const float FlightDelay = 1, FlightSeconds = 0.5f, GuideDelay = 0.5f;
    private const string FlightSound = "Tile_Plane_Advance.mp3";

    public ScrollView scroll = null!;
    public Node MapSectionRoot = null!;
    public Node airplane = null!;
    public Template sectionTemplate = null!;

    private readonly List<UIMapSection> sections = [];
    private int shownLevel, bottomSection, topSection;
    private bool flying;

    private static int LastSection => (TileGameManager.EndLevelId - TileGameManager.BeginLevelId) / UIMapSection.Levels;

    /// <summary>
    /// Counts from 0: if the line begins at level 1, level 10 gives 0 and level 11 gives 1.
    /// </summary>
    private static int SectionOf(int level) => (level - TileGameManager.BeginLevelId) / UIMapSection.Levels;

    /// <summary>The height of the map at the lower edge of the window.</summary>
    private float LowestInView => scroll.Range - scroll.Position - MapSectionRoot.Offset.Y;

    protected override void WhenSteppedLate()
    {
        if (sections.Count == 0)
            return;
        // One thing a frame, so that the map never halts under the player's finger.
        if (sections.Find(section => !section.IsWhole) is { } unfinished)
            unfinished.MakeItem();
        // Land without levels lies before the first one and after the last.
        else if ((topSection + 1) * UIMapSection.Height < LowestInView + scroll.ViewLength + Margin && topSection <= LastSection)
            MakeSection(++topSection);
        else if (bottomSection >= 0 && bottomSection * UIMapSection.Height > LowestInView - Margin)
            MakeSection(--bottomSection);
    }

    // Hidden, its flight ends; the touches must not stay blocked.
    protected override void WhenDisabled()
    {
        // EndFlight also lifts the block on touches, so it is called only when a flight has set
        // one.
        if (flying)
            EndFlight();
    }

    private void ShowMap(OpenReason reason)
    {
        int current = TileGameManager.CurLevel;
        // After a win the airplane starts one level back, so that it has a way to fly: with 11 as
        // the current level it starts at 10. The first level has none before it.
        shownLevel = reason == OpenReason.LevelPass && current > TileGameManager.BeginLevelId ? current - 1 : current;
        bottomSection = topSection = SectionOf(shownLevel);
        MakeWholeSection(topSection);
        // Set before Bring, which works out the view from scroll.Range.
        scroll.Content.Height = MapSectionRoot.Offset.Y + PlaceOf(TileGameManager.EndLevelId).Y + SkyHeight;
        Bring(BerthAt(shownLevel));
        // If the flight crosses into the next section, as from the tenth level to the eleventh,
        // that section must be whole now, or ItemOf would find no item to unlock.
        if (SectionOf(current) > topSection)
            MakeWholeSection(++topSection);

        if (shownLevel < current)
            StartRoutine(Fly(current));
        else
            After(GuideDelay, () => TryShowGuide(reason));
    }

    private void MakeWholeSection(int id)
    {
        var section = MakeSection(id);
        // Ends at once for land without levels, which counts as whole with no items.
        while (!section.IsWhole)
            section.MakeItem();
    }

    private UIMapSection MakeSection(int id)
    {
        var section = sectionTemplate.Make<UIMapSection>(MapSectionRoot);
        section.Init(id);
        // The lower land lies before the upper.
        if (id == topSection)
            section.Node.ToBack();
        sections.Add(section);
        return section;
    }

    /// <summary>
    /// A section can place levels outside itself, so the first one made serves for the whole map;
    /// there must be at least one.
    /// </summary>
    private Vector2 PlaceOf(int level) => sections[0].PlaceOf(level);

    /// <summary>
    /// Null while the level's item has not been made yet.
    /// </summary>
    private UIMapItem? ItemOf(int level) => sections.SelectMany(section => section.items).FirstOrDefault(item => item.LevelId == level);

    /// <summary>Beside a level, on the side to which the road doesn't lead.</summary>
    private Vector2 BerthAt(int level)
    {
        var place = PlaceOf(level);
        // A level at X 200 with the next at X 300 gets its berth at 50. For the last level the
        // place after it is still worked out, though no item stands there.
        return place with { X = place.X + (PlaceOf(level + 1).X > place.X ? -BerthDistance : BerthDistance) };
    }

    /// <summary>Puts the airplane somewhere on the map, and that place into view.</summary>
    private void Bring(Vector2 place)
    {
        airplane.LocalPosition = place;
        // The position is counted from the top and map heights from the bottom, hence the
        // subtraction: with no offset, a range of 5000 and a place at 2000, the height is 1070 and
        // the position 3930.
        scroll.Position = scroll.Range - Math.Clamp(MapSectionRoot.Offset.Y + place.Y - LevelInView, 0, scroll.Range);
        sections.ForEach(section => section.Walk(place.Y));
    }

    private IEnumerator Fly(int current)
    {
        flying = true;
        UIManager.BlockUI(true);
        ItemOf(current)?.RefreshItemState();
        yield return Wait.Seconds(FlightDelay);
        PlaySound(FlightSound);
        var (from, to) = (BerthAt(shownLevel), BerthAt(current));
        yield return Tween.Value(this, 0, 1, FlightSeconds, way => Bring(Vector2.Lerp(from, to, way))).Ease(Curve.InOutSine);
        ItemOf(current)?.Unlock();
        yield return Wait.Seconds(GuideDelay);
        // The block must be lifted before the guide appears, since the guide waits for a tap.
        EndFlight();
        Settle();
        TryShowGuide(OpenReason.LevelPass);
    }

    private void EndFlight()
    {
        flying = false;
        AppEngine.SSoundManager.StopSFX(FlightSound);
        UIManager.BlockUI(false);
    }

    private void Settle()
    {
        sections.ForEach(section => section.RefreshItemState());
        // If the level is unchanged, the items are refreshed but the view stays where the player
        // left it.
        if (shownLevel == TileGameManager.CurLevel)
            return;
        shownLevel = TileGameManager.CurLevel;
        Bring(BerthAt(shownLevel));
    }

    private void TryShowGuide(OpenReason reason)
    {
        if (reason == OpenReason.LevelPass && TileGameManager.isPlayingCheckLevel)
        {
            int checkpoint = TileGameManager.CurCheckLevel;
            // Leaving here keeps the flag set, so a checkpoint whose item is not made yet doesn't
            // use up the guide.
            if (!TileGameManager.CanGuideCheckPointGift || TileGameManager.BeginLevelId >= checkpoint || ItemOf(checkpoint) is not UIMapItemCheck item)
                return;
            TileGameManager.CanGuideCheckPointGift = false;
            Guide("UITileGameGuideCheckPoint.prefab", "Awesome!\r\nA <color=#dd30f7>Checkpoint Reward</color> was unlocked!", item.MaskImage, item.OpenGift);
        }
        else if (reason is OpenReason.LevelPass or OpenReason.Normal or OpenReason.LevelFail
            && TileGameManager.CanGuideQuickEnterLevel && TileGameManager.BeginLevelId < TileGameManager.CurLevel)
        {
            TileGameManager.CanGuideQuickEnterLevel = false;
            Guide("UITileGameGuideStartGame.prefab", "Tap here to start <color=#dd30f7>immediately!</color>", startBtn, ClickStart);
        }
    }

    private void Guide(string template, string words, Node spot, Action action)
    {
        var guide = UITileGameGuide.Over(Node, template);
        // Background taps are left off, so only a tap on the spot itself runs the action.
        guide.AddGuideStep(new(words, spot, spot.Size, action) { IsNeedArrow = true });
        guide.StartGuide();
    }
}
