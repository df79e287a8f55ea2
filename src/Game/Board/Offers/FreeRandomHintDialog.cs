/*
 * Offers the letters and starts the ad that pays for them. OnOpen either shows the window or, if
 * the player has chosen to skip it, hides it and clicks the watch button itself. ClickWatchBtn
 * serves an interstitial or a video, with Promote as the callback that opens the reward window.
 * Promote hands on the granting action, so nothing is granted here.
 */
namespace Tovel.Game;

/// <summary>
/// The pet's offer of letters for an ad. Arguments: their number, what grants them, the pet's place, whether the offer
/// opened by itself, whether an interstitial serves it, and the board's progress.
/// </summary>
public sealed class FreeRandomHintDialog : UIWindowBase
{
    private const AdManager.RewardVideoCallPlace VideoCallPlace = AdManager.RewardVideoCallPlace.IngameRewardVideo;
    private const AdManager.InterstitialCallPlace ShortCallPlace = AdManager.InterstitialCallPlace.IngameRewardVideo_FiveSeconds;
    private const int Undecided = 0, Skip = 1, Ask = 2;

    public Label hintNumText = null!;
    public Button watchBtn = null!;
    public Toggle SkipToggle = null!;

    private bool watching;

    private static IntPrefData VideoSkipPopupSwitch => field ??= new IntPrefData("VideoSkipPopupSwitch", Undecided);

    private int hintNum => Arg<int>(0);
    private bool isAuto => Arg<bool>(3);
    private bool isShowInter => Arg<bool>(4);

    public override void OnOpen()
    {
        base.OnOpen();
        string funnel = isShowInter ? ShortCallPlace.ToString() : VideoCallPlace.ToString();
        bool maySkip = FireBaseSDK.IngameRewardVideo_SkipPopUp_IsOpen;
        AOEReport.ADFunnel(funnel + "_clickbutton");
        hintNumText.Text = $"{hintNum} random hint";
        SkipToggle.Node.Active = maySkip;
        // Undecided shows as on, like Skip; Ask alone shows as off.
        SkipToggle.SetQuietly(VideoSkipPopupSwitch.Value < Ask);

        // An offer that opened by itself is shown even to a player who skips.
        if (maySkip && !isAuto && VideoSkipPopupSwitch.Value == Skip)
        {
            // Set before ClickWatchBtn, which returns at once unless ResponseClick holds.
            windowStatus = WindowStatus.Opened;
            m_uiRoot?.Active = false;
            ClickWatchBtn();
        }
        else
        {
            AOEReport.ADFunnel(funnel + "_popup");
        }
        // Comes after the test above, so the first offer is still shown; unless the player turns
        // the toggle off, the next one they ask for is skipped.
        if (maySkip && VideoSkipPopupSwitch.Value == Undecided)
            VideoSkipPopupSwitch.Value = Skip;
        Report("open");
        EventDispatcher.AddEventListener(GlobalEvents.SceneChanged, Close);
    }

    public override void OnClose()
    {
        base.OnClose();
        Report("close");
    }

    /// <summary>
    /// The listener stays through the close and goes when the window is destroyed; left behind, it
    /// would call Close on a dead window.
    /// </summary>
    public override void OnUiDestroy() => EventDispatcher.RemoveEventListener(GlobalEvents.SceneChanged, Close);

    public void SetSkip(bool on) => VideoSkipPopupSwitch.Value = on ? Skip : Ask;

    public void ClickWatchBtn()
    {
        if (!ResponseClick || watching)
            return;
        // Nothing here resets watching, so one opening starts at most one ad.
        watching = watchBtn.Waiting = true;
        CrashReporter.Log("FreeRandomHintDialog ClickWatchBtn");
        Report("click");
        if (isShowInter)
            AdManager.ShowInter(ShortCallPlace, Promote);
        else if (AdManager.HasVideoOrApologise(VideoCallPlace))
            AdManager.ShowRewardVideo(VideoCallPlace, Promote, null);
        // Set on every branch, so the window also goes away when there was no video to show.
        TimersManager.SetTimer(1, Close);
    }

    private static void Report(string status) => BQReport.RewardADFunnel(new AdData(), VideoCallPlace.ToString(), status);

    private void Promote() => UIManager.OpenUIAsync("PromoteVideoRewardDialog.prefab", OpenType.Over, callback: null,
        hintNum, Arg<Action>(1), Arg<BaseGameProgressData>(5));
}
