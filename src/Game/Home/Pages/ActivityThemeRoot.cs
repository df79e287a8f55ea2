namespace Tovel.Game;

/// <summary>The tab of the side modes and events.</summary>
public sealed class ActivityThemeRoot : BaseThemeRoot
{
    /// <summary>The cards of the side modes, and the frame in which they scroll.</summary>
    public Node scrollContent = null!;
    public Node viewPort = null!;

    /// <summary>The cards of the seasonal event's parts.</summary>
    public Node Season = null!;

    public ClosedTabPage Closed = null!;
    public EventsPage Fair = null!;

    public ActivityFsmManager FsmManager => (ActivityFsmManager)fsmManager;

    public bool IsOpen => Player.ClassicLevel.Value >= Closed.opensAtLevel;

    public override void Init(HomeRoot root)
    {
        fsmManager = Node.Ensure<ActivityFsmManager>();
        base.Init(root);
    }

    public override void OnEnter()
    {
        root.GetHomeUi<Entrances>()!.OnEnter();
        base.OnEnter();
        Fair.Node.Active = scrollContent.Children.Concat(Season.Children).Any(card => card.Active);
        Closed.Node.Active = !Fair.Node.Active;
    }

    public override void OnLeave()
    {
        base.OnLeave();
        root.GetHomeUi<Entrances>()!.OnLeave();
    }
}
