/*
 * Shows the number of coins on opening and pays them when Claim is clicked; ShopOver follows from
 * the flight's callback, after the window has been told to close.
 */
namespace Tovel.Game;

/// <summary>Thanks for a video that the shop has offered, and pays its coins at the claim. Its argument is their number.</summary>
public sealed class VideoGiftDialog : UIWindowBase
{
    private const string txtFormat = "Thank you for watching!\nYou got<color=\"#81191C\"> {0} FREE COINS</color>";

    public Label txtCoin = null!;
    public Node coinContent = null!;
    public Button claimButton = null!;

    private int rewardCoin;

    public override void OnOpen()
    {
        base.OnOpen();
        rewardCoin = Arg<int>(0);
        txtCoin.Text = string.Format(txtFormat, rewardCoin);
        canClose = false;
    }

    public void Claim()
    {
        if (!ResponseClick || !claimButton.Interactive)
            return;
        // Keeps a second click from paying again, since Claim returns early once the button is
        // off.
        claimButton.Interactive = false;
        DataManager.Inventory.RewardInventory(null, InventoryType.Coin, rewardCoin, DataManager.ProcessData.advideosource, InventoryTrigger.none);
        // Read before Close, because the flight starts only 0.2 seconds later.
        var from = coinContent.WorldPosition;
        Close();
        TimersManager.SetTimer(0.2f, () => FlyRewardView.instance?.FlyManyCoinTogether(
            rewardCoin, from, null, () => EventDispatcher.TriggerEvent(GlobalEvents.ShopOver)));
    }
}
