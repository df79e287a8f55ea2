/*
 * Shows the button of one event gift chain while its system is open and links remain, and closes
 * the chain's window when the countdown ends. A config change or a claimed link runs Refresh
 * again.
 */
using Framework;
using static Tovel.Game.MarketingActivityControl;

namespace Tovel.Game;

/// <summary>The entrance to a gift chain of the event, with the time that is left.</summary>
public sealed class SnakeChainGiftEntrance : BaseEntranceBtn
{
    /// <summary>
    /// Normal or Tile: for Brix3d, GetSnakeChainGiftConfigs throws, and Refresh can reach it
    /// through HasLinksLeft.
    /// </summary>
    public SnakeChainGiftType chainType;
    private CountDownTimer countDown => Node.Get<CountDownTimer>()!;

    private MarketingRelativeSystem Part => SnakeChainGiftPopup.GetMarketingSystem(chainType);

    public override void OnEnter()
    {
        base.OnEnter();
        Refresh();
    }

    public override void Refresh()
    {
        Node.Active = IsSystemOpenAndLevelReady(Part) && SnakeChainGiftPanel.HasLinksLeft(chainType);
        if (Node.Active)
            countDown.SetTimer(EndTimeStamp, "{0}", End);
    }

    public void OnClick() => SnakeChainGiftPopup.ShowPopup(chainType);

    protected override void WhenCreated()
    {
        OnConfigChangeEvent += Change;
        SnakeChainGiftPanel.OnClaimRewardEvent += Refresh;
    }

    protected override void WhenDestroyed()
    {
        // Both events are static and would otherwise hold on to the destroyed entrance.
        OnConfigChangeEvent -= Change;
        SnakeChainGiftPanel.OnClaimRewardEvent -= Refresh;
    }

    private void Change(MarketingActivityConfig config) => Refresh();

    private void End()
    {
        SnakeChainGiftPanel.CloseOpen();
        Node.Active = false;
    }
}
