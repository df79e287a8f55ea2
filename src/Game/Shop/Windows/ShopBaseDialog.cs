/*
 * Ties a window to the purchase events while it is open: OnOpen subscribes and calls Init, and
 * OnClose takes the same handlers off again. Success and failure both run StopLoading and
 * SetCloseButtonCanClick, so a derived window that overrides either handler must call its base to
 * be unlocked at the result.
 */
namespace Tovel.Game;

/// <summary>A window that sells products of the catalogue.</summary>
public class ShopBaseDialog : UIWindowBase
{
    private const float LongestLock = 5;

    public Button CloseButton = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        EventDispatcher.AddEventListener(GlobalEvents.PurchaseInitSuccessful, StopLoading);
        EventDispatcher.AddEventListener(GlobalEvents.PurchaseInitFailer, StopLoading);
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, OnPurchaseSucceed);
        EventDispatcher.AddEventListener(GlobalEvents.PurchaseFailed, OnPurchaserFailed);
        CloseButton.Click.Add(CloseByBackPress);
        Init();
    }

    /// <summary>
    /// Mirrors OnOpen; a handler added there and not removed here would keep answering for a closed
    /// window.
    /// </summary>
    public override void OnClose()
    {
        EventDispatcher.RemoveEventListener(GlobalEvents.PurchaseInitSuccessful, StopLoading);
        EventDispatcher.RemoveEventListener(GlobalEvents.PurchaseInitFailer, StopLoading);
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, OnPurchaseSucceed);
        EventDispatcher.RemoveEventListener(GlobalEvents.PurchaseFailed, OnPurchaserFailed);
        CloseButton.Click.Remove(CloseByBackPress);
        base.OnClose();
    }

    public virtual void Init() { }

    public virtual void StartLoading() { }

    public virtual void StopLoading() { }

    /// <summary>Locks the close button while a purchase begins, for a few seconds at most.</summary>
    public virtual void CloseInteractable()
    {
        CloseButton.Interactive = false;
        // Unlocks after 5 seconds even when no result arrives, or the close button would stay
        // dead.
        After(LongestLock, SetCloseButtonCanClick);
    }

    public void SetCloseButtonCanClick() => CloseButton.Interactive = true;

    public virtual void OnPurchaserFailed()
    {
        StopLoading();
        SetCloseButtonCanClick();
    }

    public virtual void OnPurchaseSucceed(IapProductConfig_Data row)
    {
        StopLoading();
        SetCloseButtonCanClick();
        // Removing first keeps a single subscription: two purchases before the reward window
        // closes still ask once.
        CommonRewardDialog.OnCloseCallback -= AskToLogIn;
        if (!PlayerInfoSystem.Current.FBLogined.Value && FireBaseSDK.GetRemoteConfigSwitch("LoginBanPopup"))
            CommonRewardDialog.OnCloseCallback += AskToLogIn;
    }

    // Once the goods have been claimed.
    private static void AskToLogIn()
    {
        // Takes itself off, so the rewards that follow don't ask again.
        CommonRewardDialog.OnCloseCallback -= AskToLogIn;
        FaceBookSDK.ShowLoginPanel(null);
    }
}
