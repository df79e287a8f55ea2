/*
 * Shows the rank lists from the level set in Closed on, and the closed page below it; the level is
 * compared at each entry, and leaving hides the lists.
 */
namespace Tovel.Game;

/// <summary>The tab of the rank lists.</summary>
public sealed class RankThemeRoot : BaseThemeRoot
{
    public ClosedTabPage Closed = null!;
    public Node Ranks = null!;

    public RankFsmManager FsmManager => (RankFsmManager)fsmManager;

    public override void Init(HomeRoot root)
    {
        fsmManager = Node.Ensure<RankFsmManager>();
        base.Init(root);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        Ranks.Active = Player.ClassicLevel.Value >= Closed.opensAtLevel;
        Closed.Node.Active = !Ranks.Active;
    }

    public override void OnLeave()
    {
        base.OnLeave();
        Ranks.Active = false;
    }
}
