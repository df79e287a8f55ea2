namespace Tovel.Game;

/// <summary>The tab of the rank lists.</summary>
public sealed class RankThemeRoot : BaseThemeRoot
{
    public RankFsmManager FsmManager => (RankFsmManager)fsmManager;

    public override void Init(HomeRoot root)
    {
        fsmManager = Node.Ensure<RankFsmManager>();
        base.Init(root);
    }
}
