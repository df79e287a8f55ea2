using Framework;

namespace Tovel.Game;

/// <summary>The way from the home tab to the running event on the Events tab, with the time that is left.</summary>
public sealed class EventEntrance : BaseEntranceBtn
{
    public Picture Icon = null!;
    public Label timeText = null!;
    public Node Dot = null!;

    private Entrances All => root.GetHomeUi<Entrances>()!;

    public override void OnEnter()
    {
        base.OnEnter();
        Refresh();
    }

    public override void Refresh()
    {
        Node.Active = MarketingActivityControl.Running != null && root.GetHomeUi<ActivityThemeRoot>()!.IsOpen;
        Icon.Art = Art.Named("event-coin");
    }

    public void OnClick()
    {
        HomeRootFsmManager.SendTrigger(BaseThemeFsmManager.Event_GuideClose);
        root.SelectTab(HomeRootTab.activity);
    }

    protected override void WhenStepped(float seconds)
    {
        Node.Active = MarketingActivityControl.Running != null;
        timeText.Text = EventsPage.Left(MarketingActivityControl.CurrentConfig.EndTime - DateMgr.Now);
        Dot.Active = All.SeasonIsMarked;
    }
}
