namespace Tovel.Game;

/// <summary>The door to the billing service, closed while there is no shop: nothing is sold, so nothing is due.</summary>
public sealed class PurchaserManager : IModule
{
    /// <summary>Tells whether the store has restored the earlier purchases; without a store it has not.</summary>
    public static void RestorePurchases(Action<bool> answered) => answered(false);

    public void BuyProductId(IapProductConfig_Data? productData, RewardLocation location)
    {
        EventDispatcher.TriggerEvent(GlobalEvents.PurchaseFailed);
        UIManager.ShowMessage("The shop is not ready");
    }

    public static void GetReward(IapProductConfig_Data IapItem) { }

    public static void ShowRewardWindow(IapProductConfig_Data IapItem, Action? callback) => callback?.Invoke();
}
