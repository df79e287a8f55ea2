namespace Tovel.Game;

/// <summary>The tab of skins, pets, avatars, frames and titles.</summary>
public sealed class DecorationThemeRoot : BaseThemeRoot
{
    public ClosedTabPage Closed = null!;
    public DecorationPanels Styles = null!;

    public DecorationFsmManager FsmManager => (DecorationFsmManager)fsmManager;

    private bool IsOpen => Player.ClassicLevel.Value >= Closed.opensAtLevel;

    public override void Init(HomeRoot root)
    {
        fsmManager = Node.Ensure<DecorationFsmManager>();
        base.Init(root);
    }

    public override void OnShow()
    {
        base.OnShow();
        AppEngine.GetSystem<RedDotSystem>().SetRedPointNodeCallBack(RedDotConst.Decoration,
            badge => root.bottomBar.Mark(HomeRootTab.decoration, IsOpen && badge.pointNum > 0));
        AppEngine.GetSystem<DecorationSystem>().CountNews();
    }

    public override void OnEnter()
    {
        base.OnEnter();
        Closed.Node.Active = !IsOpen;
        Styles.Node.Active = IsOpen;
        // Each time, since the window of the same grids empties the lists that the showcases page through.
        if (IsOpen)
            Styles.Fill(Styles.Current);
    }

    public override void OnLeave()
    {
        base.OnLeave();
        Styles.Node.Active = false;
    }

    public override bool IsIdle() => !Showcase.isBrowsing && base.IsIdle();
}
