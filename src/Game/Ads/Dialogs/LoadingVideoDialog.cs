/*
 * Opens with its close button locked and lets the outcome decide: an ad that appears closes the
 * window, while a failed display or 5 seconds of silence shows the failure and unlocks the button.
 */
namespace Tovel.Game;

/// <summary>Waits for a video to begin, and says so when it doesn't.</summary>
public sealed class LoadingVideoDialog : UIWindowBase
{
    private const float PatienceSeconds = 5;

    public Node loadingObj = null!, loadFailObj = null!, disableBtn = null!;
    public Button closeBtn = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        closeBtn.Interactive = false;
        Tween.Call(Node, PatienceSeconds, ShowFailure);
        EventDispatcher.AddEventListener<AdType>(GlobalEvents.OnAdDisplayed, OnAdDisplayed);
        EventDispatcher.AddEventListener<AdType>(GlobalEvents.onAdFailedToDisplay, OnAdFailed);
    }

    public override void OnUiDestroy()
    {
        EventDispatcher.RemoveEventListener<AdType>(GlobalEvents.OnAdDisplayed, OnAdDisplayed);
        EventDispatcher.RemoveEventListener<AdType>(GlobalEvents.onAdFailedToDisplay, OnAdFailed);
    }

    /// <summary>
    /// Still listens after the failure is shown, so an ad that appears late closes the window too.
    /// </summary>
    private void OnAdDisplayed(AdType _) => Close();

    private void OnAdFailed(AdType _) => ShowFailure();

    /// <summary>
    /// The timer and the event may both lead here; a second run sets the same states again.
    /// </summary>
    private void ShowFailure()
    {
        loadingObj.Active = disableBtn.Active = false;
        loadFailObj.Active = true;
        closeBtn.Interactive = true;
    }
}
