/*
 * Fills one shop item with the starter pack and closes after a purchase or a click on the reward
 * dialog's button. Opening sets the flag in BusinessSystem and adds both listeners, which
 * OnUiDestroy removes. The caller's action, if there is one, runs in OnClose.
 */
namespace Tovel.Game;

/// <summary>Offers the starter pack by itself.</summary>
public sealed class ShopIceBreakingDialog : UIWindowBase
{
    public ShopBaseItem shopItem = null!;
    public Label coinNumTxt = null!, moreTxt = null!;

    public override void OnOpen()
    {
        BusinessSystem.hadShowIceBreak = true;
        base.OnOpen();
        // Without a pack the item and both texts stay as they are, yet the listeners are still
        // added.
        if (DataManager.IapData.GetNoviceProductData() is { } pack)
        {
            shopItem.IapItem = pack;
            shopItem.Initialize();
            moreTxt.Text = $"{pack.PercentMore}%";
            coinNumTxt.Text = $"x {pack.ProductCoins}";
        }
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Purchased);
        EventDispatcher.AddEventListener(GlobalEvents.RewardDialogClamBtnClick, CloseFromAnyPhase);
    }

    public override void OnClose()
    {
        base.OnClose();
        Arg<Action>(0)?.Invoke();
    }

    public override void OnUiDestroy()
    {
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Purchased);
        EventDispatcher.RemoveEventListener(GlobalEvents.RewardDialogClamBtnClick, CloseFromAnyPhase);
    }

    public void Buy() => shopItem.BuyProduct();

    private void Purchased(IapProductConfig_Data row)
    {
        Close();
        // Any purchase closes the window, but this holds only for the pack's own; without a pack
        // the comparison with null is false.
        if (row.ItemID == shopItem.IapItem?.ItemID)
            HomeTabs.PopupOpened();
    }
}
