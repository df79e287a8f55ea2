/*
 * Shows the entrance button of an event's gift chain and opens the chain's window on a click.
 * Refresh decides whether it shows, and runs on entering and on the events hooked in WhenCreated.
 * CurMode picks both the system that is checked and the chain that is opened.
 */
using Framework;

namespace Tovel.Game;

/// <summary>The entrance to the gift chain of an event that keeps it for its buyers when it is over.</summary>
public sealed class CommonChainGiftEntrance : BaseEntranceBtn
{
    /// <summary>ChainGift or TileGift.</summary>
    public MarketingRelativeSystem CurMode = MarketingRelativeSystem.ChainGift;

    private CountDownTimer countDown => Node.Get<CountDownTimer>()!;

    private static ChristmasSystem Events => SystemManager.ChristmasSystem;

    private SnakeChainGiftType Chain => CurMode == MarketingRelativeSystem.TileGift ? SnakeChainGiftType.Tile : SnakeChainGiftType.Normal;

    public override void OnEnter()
    {
        base.OnEnter();
        Refresh();
    }

    public override void Refresh()
    {
        // HasLinksLeft stays last: its first call on a device resets the player's group and price
        // tier, and the && puts that off until the other two conditions hold.
        Node.Active = MarketingActivityControl.Instance.IsSystemOpen(CurMode) && Events.CanShowGift(CurMode) && SnakeChainGiftPanel.HasLinksLeft(Chain);
        if (Node.Active && Events.CheckInCountDownTime(CurMode, out var end))
            countDown.SetTimer(MarketingActivityControl.StampOf(end), "{0}", End);
    }

    public void OnClick() => UIManager.OpenUIAsync(
        SnakeChainGiftPanel.OtherPath, OpenType.Over, null, Chain, SnakeChainGiftPanel.GetSnakeChainGiftConfigs(Chain));

    protected override void WhenCreated()
    {
        EventDispatcher.AddEventListener(GlobalEvents.RefreshChristmasChainGiftEntrance, Refresh);
        EventDispatcher.AddEventListener(GlobalEvents.OnSnakeChainOver, Refresh);
        MarketingActivityControl.OnHomeEvent += Refresh;
        MarketingActivityControl.OnConfigChangeEvent += Change;
    }

    /// <summary>
    /// The MarketingActivityControl events are static, so a handler left on them would keep a
    /// destroyed entrance referenced and refreshed.
    /// </summary>
    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener(GlobalEvents.RefreshChristmasChainGiftEntrance, Refresh);
        EventDispatcher.RemoveEventListener(GlobalEvents.OnSnakeChainOver, Refresh);
        MarketingActivityControl.OnHomeEvent -= Refresh;
        MarketingActivityControl.OnConfigChangeEvent -= Change;
    }

    private void Change(MarketingActivityConfig config) => Refresh();

    /// <summary>
    /// Closes the chain's window under either of its names, so no claim screen stays open past the
    /// end.
    /// </summary>
    private void End()
    {
        SnakeChainGiftPanel.CloseOpen();
        Node.Active = false;
    }
}
