namespace Tovel.Game;

/// <summary>The list of all entrances. Home keeps what matters today; the others are cards on the Events tab, once that is open.</summary>
public sealed class Entrances : BaseHomeUI
{
    private static bool showsAll;

    /// <summary>How many of those that are on for a while stand at home.</summary>
    public int liveRoom;

    /// <summary>Holds those that have no place today.</summary>
    public Node Drawer = null!;

    private List<(EntrancePlace Place, Node Column)> places = [];

    /// <summary>Whether something new waits in a part of the seasonal event.</summary>
    public bool SeasonIsMarked => places.Exists(one => one.Place is { belongs: Belongs.Season, IsMarked: true });

    private ActivityThemeRoot Events => root.GetHomeUi<ActivityThemeRoot>()!;

    /// <summary>Shows every entrance, as if its feature were built and on: is there room for all?</summary>
    [DevCommand("entrances")]
    public static void ShowAll()
    {
        showsAll = true;
        Stage.Find<Entrances>()?.OnEnter();
    }

    public override void Init(HomeRoot root)
    {
        places = Node.AllBelow<EntrancePlace>().ConvertAll(place => (place, place.Node.Parent!));
        base.Init(root);
    }

    // The mark on the tab bar must be right before anybody has been on that tab.
    public override void OnShow()
    {
        base.OnShow();
        OnEnter();
    }

    /// <summary>The home tab or the Events tab comes to the front.</summary>
    public override void OnEnter()
    {
        base.OnEnter();
        Arrange();
    }

    protected override void WhenStepped(float seconds) =>
        root.bottomBar.Mark(HomeRootTab.activity, places.Exists(one => one.Place.IsCard && one.Place.IsMarked));

    // A locked entrance tells its level: at home only the next to open, on the Events tab each.
    private void Arrange()
    {
        places.ForEach(one => one.Place.ShowIfDue(showsAll));
        var next = places.Select(one => one.Place).Where(place => place is { Locked: true, Node.Active: true })
            .MinBy(place => place.opensAtLevel);
        int live = 0;
        foreach (var (place, column) in places.OrderBy(one => one.Place.Locked ? one.Place.opensAtLevel : 0))
        {
            bool atHome = place switch
            {
                { belongs: Belongs.Season } => false,
                { Locked: true } => place == next && next.opensAtLevel < Events.Closed.opensAtLevel,
                { belongs: Belongs.Live, Node.Active: true } => !Events.IsOpen || live++ < liveRoom,
                { belongs: Belongs.Events } => !Events.IsOpen || place.GuideWaits,
                _ => true,
            };
            var cards = place.belongs == Belongs.Season ? Events.Season : Events.scrollContent;
            place.Stand(atHome ? column : Events.IsOpen ? cards : Drawer, isCard: !atHome);
        }
    }
}
