namespace Tovel.Game;

/// <summary>The tab of the side modes and events.</summary>
public sealed class ActivityThemeRoot : BaseThemeRoot
{
    /// <summary>The list of entrances, and the frame in which it scrolls.</summary>
    public Node scrollContent = null!;
    public Node viewPort = null!;

    public ActivityFsmManager FsmManager => (ActivityFsmManager)fsmManager;

    public override void Init(HomeRoot root)
    {
        fsmManager = Node.Ensure<ActivityFsmManager>();
        base.Init(root);
    }
}
