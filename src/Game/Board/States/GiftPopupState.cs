namespace Tovel.Game;

/// <summary>Play rests for the shop, or for a gift pack that is due at the start of a level.</summary>
public class GiftPopupState : BasePopupState
{
    public enum GameMsg { none = 0, BusGiftPanel = 1 }

    private GameMsg msg;

    public override bool CheckCondition()
    {
        if (Const.AutoPlay || !DataManager.businessGiftData.LevelStart())
            return false;
        msg = GameMsg.BusGiftPanel;
        return true;
    }

    public override void Enter()
    {
        base.Enter();
        ShowMessage();
    }

    public void ShowMessage()
    {
        if (msg != GameMsg.BusGiftPanel)
            return;
        msg = GameMsg.none;
        string window = DataManager.businessGiftData.shopItem.Length == 1 ? "ShopLimitBagOneDialog.prefab" : "ShopLimitBagTwoDialog.prefab";
        UIManager.OpenUIAsync(window, OpenType.Stack, closeCallback: _ => OnUiClose());
    }

    public void OnUiClose() => OnCompleted();
}
