/*
 * Fills the Events tab from the event that runs now, or else from the next one, or else with the
 * usual look. Show takes a snapshot of both events and of the shop's state and redraws everything
 * from it. WhenStepped compares that snapshot with the present state: a difference brings a full
 * redraw, otherwise only the time text is renewed.
 */
using Framework;
using Scripts_Game.Managers;
using TaskSystem;

namespace Tovel.Game;

/// <summary>The open Events tab: the seasonal event with its parts, or the one to come, above the cards of the side modes.</summary>
public sealed class EventsPage : TabPage
{
    /// <summary>Where there is no event, neither now nor soon.</summary>
    public Art usualScene = null!;
    /// <summary>
    /// A hue without its shade: Show appends ".deep" for the rim of the heading and gives the
    /// stripes the plain name.
    /// </summary>
    public string usualHue = "";

    public Backdrop Scenery = null!;
    public Label Heading = null!, TimeText = null!, NextText = null!, NextAbout = null!;
    public Picture NextFrame = null!;
    public Node Clock = null!, EventCoins = null!, Season = null!, Next = null!, PlayCoin = null!, Btn_Remind = null!, Reminded = null!;
    public Panel[] stripes = [];
    public CelebrationSprintProgress Sprint = null!;

    /// <summary>
    /// What Show last drew, not necessarily what holds now; WhenStepped relies on that difference.
    /// </summary>
    private MarketingActivityConfig? runs, comes;
    private bool shopWasOpen;

    public override void OnEnter()
    {
        base.OnEnter();
        Show();
    }

    /// <summary>Asking for one reminder switches them on.</summary>
    public void Remind()
    {
        if (comes == null)
            return;
        Reminders.TellOf(EventLooks.Of(comes.EventName)!.Name, comes.StartTime);
        Show();
    }

    // An event may begin or end while its tab is in front.
    protected override void WhenStepped(float seconds)
    {
        MarketingActivityControl.NoticeBeginning();
        if (runs != MarketingActivityControl.Running || shopWasOpen != SummerShopManager.IsShopOpen)
        {
            // Comes before Show, which reads from the cards whether the season's part is to be
            // seen.
            root.GetHomeUi<Entrances>()!.OnEnter();
            Show();
        }
        else if ((runs ?? comes) is { } shown)
        {
            TimeText.Text = TimeOf(shown);
        }
    }

    private static NotificationSystem Reminders => AppEngine.GetSystem<NotificationSystem>();

    private void Show()
    {
        (runs, comes, shopWasOpen) = (MarketingActivityControl.Running, MarketingActivityControl.NextConfig, SummerShopManager.IsShopOpen);
        var look = runs != null ? EventLooks.Current : comes != null ? EventLooks.Of(comes.EventName) : null;
        Scenery.Art = look == null ? usualScene : Art.Named(look.Scene);
        Heading.Text = look?.Name ?? "Events";
        Heading.Rim = Colour.Parse((look?.Hue ?? usualHue) + ".deep");
        foreach (var stripe in stripes)
            stripe.Hue = look?.Hue ?? usualHue;

        Clock.Active = look != null;
        // A look exists only if one of the two events does, so comes can't be null here when runs
        // is.
        TimeText.Text = look == null ? "" : TimeOf(runs ?? comes!);
        Season.Active = Season.Children.Any(card => card.Active);
        EventCoins.Active = Season.Active;
        Sprint.Refresh();
        foreach (var coin in EventCoins.AllBelow<Picture>().Concat(PlayCoin.AllBelow<Picture>()))
            coin.Art = Art.Named("event-coin");
        PlayCoin.Active = runs != null;
        // A running event hides the announcement of the next, and Announce may count on comes
        // being set.
        Next.Active = runs == null && comes != null;
        if (Next.Active)
            Announce(look!);
    }

    private void Announce(EventLooks_Data look)
    {
        var frame = AppEngine.GetSystem<HeadSystem>().GetHeadFrame($"{look.Frame}");
        NextFrame.Art = ResourceManager.LoadSprite(frame?.Resource ?? "");
        NextText.Text = frame?.DisplayName ?? "";
        NextAbout.Text = $"A frame to win for {look.Coins.ToLowerInvariant()} at the {look.Shop.ToLowerInvariant()}";
        bool reminds = Reminders.WillTellOf(comes!.StartTime);
        // With reminders closed and none set, neither the button nor the confirmation is shown.
        Btn_Remind.Active = !reminds && Reminders.IsOpen;
        Reminded.Active = reminds;
    }

    private static string TimeOf(MarketingActivityConfig config) => config.StartTime > DateMgr.Now
        ? $"Opens in {Left(config.StartTime - DateMgr.Now)}"
        : $"{Left(config.EndTime - DateMgr.Now)} left";

    /// <summary>
    /// The first matching arm wins. 50 hours give "2 days", while 47 hours 5 minutes give "47 h 5
    /// min", which is why TotalHours is used and not Hours. Below an hour the started minute
    /// counts, so 20 seconds read "1 min" and never 0.
    /// </summary>
    internal static string Left(TimeSpan time) => time switch
    {
        { TotalDays: >= 2 } => $"{time.Days} days",
        { TotalHours: >= 1 } => $"{(int)time.TotalHours} h {time.Minutes} min",
        _ => $"{time.Minutes + 1} min",
    };
}
