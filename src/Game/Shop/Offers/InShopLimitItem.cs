/*
 * Ties the cards of a shop's list to the running limited offer. Starting pairs the cards with the
 * gifts, then subscribes to the clock of BusinessSystem and to purchases until destruction. Clock
 * reports drive the label and hide the node at zero, while purchases go on to the cards.
 */
namespace Tovel.Game;

/// <summary>The limited offer within the list of a shop.</summary>
public sealed class InShopLimitItem : Component
{
    public Label limitTime = null!;
    public ShopLimitItem[] ShopLimitItems = [];

    /// <summary>Flashes when little time is left.</summary>
    public Node flash = null!;

    private static BusinessSystem Business => AppEngine.GetSystem<BusinessSystem>();

    protected override void WhenStarted()
    {
        limitTime.Text = "";
        // A gift without a product hides the whole node, not just its card.
        foreach (var (card, gift) in ShopLimitItems.Zip(DataManager.businessGiftData.shopItem))
            card.SetGiftItem(gift, () => Node.Active = false);
        Business.timeLoop += ShowTime;
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Purchased);
        Business.LoopTime();
    }

    protected override void WhenDestroyed()
    {
        Business.timeLoop -= ShowTime;
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Purchased);
    }

    private void ShowTime(string left, int seconds)
    {
        limitTime.Text = left;
        if (left == ShopSystem.remainZero)
            Node.Active = false;
        else if (seconds > 0 && seconds < DataManager.businessGiftData.flashTime)
            flash.Active = true;
    }

    private void Purchased(IapProductConfig_Data row)
    {
        // ShopLimitDialog hears the same event; the flag on the row keeps a second listener from
        // showing the reward again.
        if (row.hasReward)
            return;
        foreach (var card in ShopLimitItems)
            card.PlayerPurchSuccessful(row);
    }
}
