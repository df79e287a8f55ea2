namespace Tovel.Game;

/// <summary>The tab of the side modes and events.</summary>
public sealed class ActivityThemeRoot : BaseThemeRoot
{
    /// <summary>The list of entrances, and the frame in which it scrolls.</summary>
    public Node scrollContent = null!;
    public Node viewPort = null!;

    public ClosedTabPage Closed = null!;
    public TabPage Fair = null!;

    public ActivityFsmManager FsmManager => (ActivityFsmManager)fsmManager;

    public bool IsOpen => Player.ClassicLevel.Value >= Closed.opensAtLevel;

    public override void Init(HomeRoot root)
    {
        fsmManager = Node.Ensure<ActivityFsmManager>();
        base.Init(root);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        root.GetHomeUi<Entrances>()!.OnEnter();
        Fair.Node.Active = scrollContent.Children.Any(card => card.Active);
        Closed.Node.Active = !Fair.Node.Active;
    }

    public override void OnLeave()
    {
        base.OnLeave();
        root.GetHomeUi<Entrances>()!.OnLeave();
    }
}
