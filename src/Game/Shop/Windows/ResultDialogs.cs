namespace Tovel.Game;

/// <summary>The ads are gone.</summary>
public sealed class ShopNoAdsSuccessDialog : UIWindowBase
{
    public override void OnClose()
    {
        base.OnClose();
        EventDispatcher.TriggerEvent(GlobalEvents.ShopOver);
    }
}

/// <summary>The way from a look that costs too many coins to the coins.</summary>
public sealed class GoToShopDialog : UIWindowBase
{
    public void BtnAction()
    {
        if (!ResponseClick)
            return;
        Close();
        UIManager.OpenUIAsync("ShopDialog.prefab");
    }
}
