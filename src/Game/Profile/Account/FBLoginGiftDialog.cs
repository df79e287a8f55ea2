/*
 * Grants 200 coins as soon as it opens; confirming, by button or back press, only plays the coin
 * flight and closes the window a second later.
 */
namespace Tovel.Game;

/// <summary>Thanks for the first sign-in with coins, granted at opening.</summary>
public sealed class FBLoginGiftDialog : UIWindowBase
{
    private const int rewardCoin = 200;
    private const float LeaveSeconds = 1;

    public Node coinsStartTrans = null!;

    private bool claimed;

    public override void OnOpen()
    {
        base.OnOpen();
        EventDispatcher.TriggerEvent(GlobalEvents.SkipBalanceAni);
        DataManager.Inventory.RewardInventory("", InventoryType.Coin, rewardCoin, RewardLocation.fbLogin, InventoryTrigger.none);
    }

    public override void CloseByBackPress() => Confirm();

    public void Confirm()
    {
        if (!ResponseClick || claimed)
            return;
        // Set before the wait, so that another press within that second neither repeats the flight
        // nor schedules a second close.
        claimed = true;
        PlaySound("btn_normal.wav");
        FlyRewardView.instance?.FlyManyCoinTogether(rewardCoin, coinsStartTrans.WorldPosition, null, null);
        After(LeaveSeconds, Close);
    }
}
