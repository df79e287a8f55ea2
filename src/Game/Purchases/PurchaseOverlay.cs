namespace Tovel.Game;

/// <summary>Covers the screen from the tap on a price until the purchase has ended, one way or the other.</summary>
public static class PurchaseOverlay
{
    /// <summary>A store may answer after days; the game goes on meanwhile.</summary>
    private const float LongestWait = 30;

    private static Action? ended;

    public static void Show(Action? whenEnded = null)
    {
        Hide();
        ended = whenEnded ?? (() => { });
        UIManager.ShowLoading();
        TimersManager.SetTimers(LongestWait, Hide);
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Succeeded);
        EventDispatcher.AddEventListener(GlobalEvents.PurchaseFailed, Hide);
        // The product that removes the ads has no other answer.
        EventDispatcher.AddEventListener(GlobalEvents.RemoveAD, Hide);
    }

    private static void Succeeded(IapProductConfig_Data product) => Hide();

    private static void Hide()
    {
        if (ended is not { } tell)
            return;
        ended = null;
        UIManager.CloseLoading();
        TimersManager.ClearTimer(Hide);
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Succeeded);
        EventDispatcher.RemoveEventListener(GlobalEvents.PurchaseFailed, Hide);
        EventDispatcher.RemoveEventListener(GlobalEvents.RemoveAD, Hide);
        tell();
    }
}
