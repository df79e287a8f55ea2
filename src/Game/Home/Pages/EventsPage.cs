using Framework;

namespace Tovel.Game;

/// <summary>The open Events tab: the seasonal event with its parts, or the one to come, above the cards of the side modes.</summary>
public sealed class EventsPage : TabPage
{
    /// <summary>Where there is no event, neither now nor soon.</summary>
    public Art usualScene = null!;
    public string usualHue = "";

    public Backdrop Scenery = null!;
    public Label Heading = null!, TimeText = null!, CoinText = null!, NextText = null!;
    public Picture CoinIcon = null!, PlayCoinIcon = null!, NextFrame = null!;
    public Node Time = null!, EventCoins = null!, Season = null!, Next = null!, PlayCoin = null!;
    public Panel[] stripes = [];

    private MarketingActivityConfig? runs, comes;

    public override void OnEnter()
    {
        base.OnEnter();
        Show();
    }

    // An event may begin or end while its tab is in front.
    protected override void WhenStepped(float seconds)
    {
        if (runs != Running || (runs ?? comes) is { } shown && TimeText.Text != TimeOf(shown))
            Show();
    }

    private static MarketingActivityConfig? Running => MarketingActivityControl.IsOpen() ? MarketingActivityControl.CurrentConfig : null;

    private void Show()
    {
        (runs, comes) = (Running, MarketingActivityControl.NextConfig);
        var look = runs != null ? EventLooks.Current : comes != null ? EventLooks.Of(comes.EventName) : null;
        Scenery.Art = look == null ? usualScene : Art.Named(look.Scene);
        Heading.Text = look?.Name ?? "Events";
        Heading.Rim = Colour.Parse((look?.Hue ?? usualHue) + ".deep");
        foreach (var stripe in stripes)
            stripe.Hue = look?.Hue ?? usualHue;

        Time.Active = look != null;
        TimeText.Text = look == null ? "" : TimeOf(runs ?? comes!);
        Season.Active = Season.Children.Any(card => card.Active);
        EventCoins.Active = Season.Active;
        CoinIcon.Art = PlayCoinIcon.Art = Art.Named("event-coin");
        PlayCoin.Active = runs != null;
        CoinText.Text = $"{SummerTaskManager.GetSummerCoin():N0}";
        Next.Active = runs == null && comes != null;
    }

    private static string TimeOf(MarketingActivityConfig config) => config.StartTime > DateMgr.Now
        ? $"Opens in {Left(config.StartTime - DateMgr.Now)}"
        : $"{Left(config.EndTime - DateMgr.Now)} left";

    internal static string Left(TimeSpan time) => time switch
    {
        { TotalDays: >= 2 } => $"{time.TotalDays:0} days",
        { TotalHours: >= 1 } => $"{(int)time.TotalHours} h {time.Minutes} min",
        _ => $"{time.Minutes + 1} min",
    };
}
