namespace Tovel.Game;

/// <summary>Covers the screen from the tap on a price until the purchase has ended, one way or the other.</summary>
public static class PurchaseOverlay
{
    private static bool shown;

    public static void Show()
    {
        if (shown)
            return;
        shown = true;
        UIManager.ShowLoading();
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Succeeded);
        EventDispatcher.AddEventListener(GlobalEvents.PurchaseFailed, Hide);
        // The product that removes the ads has no other answer.
        EventDispatcher.AddEventListener(GlobalEvents.RemoveAD, Hide);
    }

    private static void Succeeded(IapProductConfig_Data product) => Hide();

    private static void Hide()
    {
        shown = false;
        UIManager.CloseLoading();
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Succeeded);
        EventDispatcher.RemoveEventListener(GlobalEvents.PurchaseFailed, Hide);
        EventDispatcher.RemoveEventListener(GlobalEvents.RemoveAD, Hide);
    }
}
