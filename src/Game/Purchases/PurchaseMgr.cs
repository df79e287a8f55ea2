namespace Tovel.Game;

/// <summary>Buys a product for a caller that wants one answer. The first purchase to end, of whatever product, is taken for it.</summary>
public static class PurchaseMgr
{
    public static Action<bool>? ResultCallback { get; private set; }

    public static void BuyProduct(IapProductConfig_Data iap, RewardLocation location, Action<bool> OnPurchaseResult)
    {
        Unsubscribe();
        ResultCallback = OnPurchaseResult;
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Succeeded);
        EventDispatcher.AddEventListener(GlobalEvents.PurchaseFailed, Failed);
        AppEngine.SPurchaserManager.BuyProductId(iap, location);
    }

    private static void Succeeded(IapProductConfig_Data product) => Answer(true);

    private static void Failed() => Answer(false);

    private static void Answer(bool bought)
    {
        // Freed first, so that the caller may buy again from its callback.
        var callback = ResultCallback;
        Unsubscribe();
        ResultCallback = null;
        callback?.Invoke(bought);
    }

    private static void Unsubscribe()
    {
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Succeeded);
        EventDispatcher.RemoveEventListener(GlobalEvents.PurchaseFailed, Failed);
    }
}
