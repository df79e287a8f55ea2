/*
 * Picks the latest unannounced volume, books its tickets and makes it the current one, all while
 * opening. Closing and playing then share CloseAndReward, which only shows the tickets flying,
 * closes and tells the caller. With no such volume the window closes at once and the caller hears
 * false.
 */
namespace Tovel.Game;

/// <summary>Announces the latest volume, with tickets for it. Its argument hears whether there was one.</summary>
public sealed class CrossNewComingDialog : UIWindowBase
{
    private const int DefaultTickets = 5;
    private const float FlySeconds = 0.5f, CloseSeconds = 0.4f;

    /// <summary>Where the tickets start.</summary>
    public Node eliteTransform = null!;

    public TitleItem _TitleItem = null!;
    public Label rewardTicketCountText = null!, volume = null!;
    public Picture cover = null!;
    public Panel book = null!;

    private int rewardTicketCount;
    /// <summary>
    /// Keeps the caller from being told twice, since both buttons and the back press lead to the
    /// same method.
    /// </summary>
    private bool answered;

    private static EliteSystem Elite => AppEngine.GetSystem<EliteSystem>();

    private Action<bool>? act => Arg<Action<bool>>(0);

    public override void OnOpen()
    {
        base.OnOpen();
        rewardTicketCount = DrawTickets(Elite.currentConfig?.newTicketCount);
        rewardTicketCountText.Text = $"x{rewardTicketCount}";
        if (Elite.GetCanNewSubWorld() is not { } latest)
        {
            // Set before closing, so that a tap on the closing window can't report true as well.
            answered = true;
            CloseFromAnyPhase();
            act?.Invoke(false);
            return;
        }
        // A volume is announced once, so its tickets are stored with the mark, not when the player takes them.
        Player.EliteTicketReward.Value += $"{latest.id}.";
        DataManager.Inventory.RewardInventory("", InventoryType.EliteTicket, rewardTicketCount, RewardLocation.elitecoming, InventoryTrigger.none);
        Store.Flush();
        // Setting this also marks the volume as chosen, so GetVolumeInPlay prefers it while it has
        // a level left to play.
        Elite.currentWordID = latest.id;
        volume.Text = latest.name;
        book.Hue = latest.Hue;
        // If no picture arrives, the cover keeps the art it has.
        EngineCommUtil.LoadTitle(latest.img, art => cover.Art = art ?? cover.Art);
        _TitleItem.Show(latest.rewardTittle, -1);
    }

    public override void CloseByBackPress() => OnClickClose();

    public void OnClickClose() => CloseAndReward().Forget();

    public void OnClickPlay() => CloseAndReward().Forget();

    public async Task CloseAndReward()
    {
        if (answered || !ResponseClick)
            return;
        // Set before the wait, or a second tap within those 0.4 seconds would run all of this
        // again.
        answered = true;
        // Only the flight depends on the home entrance; without it the window still closes, and
        // the tickets are already booked.
        if (MainSceneDirector.Instance?.GetUIRoot(GameUI.Home)?.Node.Below<EliteEnter>()?.Node.Children is [var entrance, ..])
            FlyRewardView.instance?.FlyTicketExpose(eliteTransform.WorldPosition, entrance.WorldPosition, rewardTicketCount, FlySeconds);
        await Clock.Delay(CloseSeconds);
        Close();
        act?.Invoke(true);
    }

    /// <summary>
    /// Next leaves out its upper bound, hence the 1: "3,6" draws from 3 to 6. A missing range or
    /// one without a comma gives 5.
    /// </summary>
    private static int DrawTickets(string? range) =>
        range?.Split(',') is [var min, var max, ..] ? BoardShortcuts.Chance.Next(int.Parse(min), int.Parse(max) + 1) : DefaultTickets;
}
