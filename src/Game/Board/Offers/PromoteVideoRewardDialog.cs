/*
 * Stands between the ad and the letters it won. If no further ad may be offered, OnOpen closes the
 * window and grants the letters at once; otherwise Close grants them. The coins are a separate
 * reward, paid by GrantCoins after a second ad.
 */
namespace Tovel.Game;

/// <summary>
/// Shows the letters that an ad has won, offers coins for one more, and grants the letters as it closes.
/// Arguments: their number, what grants them, and the board's progress.
/// </summary>
public sealed class PromoteVideoRewardDialog : UIWindowBase
{
    public Button _moreButton = null!;
    public Node _moreRoot = null!;
    public Label _moreCoinLabel = null!, _coinMore = null!, _cellHint = null!;

    private static int Coins => FireBaseSDK.IngameRewardVideo_WatchMore_IconCount;

    public override void OnOpen()
    {
        if (Arg<BaseGameProgressData>(2) is not { } progressData || !MayOfferMore(progressData))
        {
            windowStatus = WindowStatus.Opened;
            // Goes to UIManager directly, since this class's own Close would grant the letters as
            // well and they would be given twice.
            UIManager.CloseUIWindow(this, isPlayAnim: false);
            GrantHints();
            return;
        }
        base.OnOpen();
        _cellHint.Text = $"+{Arg<int>(0)}";
        _coinMore.Node.Parent!.Active = false;
        _moreCoinLabel.Text = $"Get\n{Coins}";
        // Counts offers shown, not ads watched: with a limit of 2, the third window of the same
        // progress closes at once.
        progressData.watchMoreAdCount++;
        AOEReport.ingamerewardvideo_watchmore_popup();
    }

    public override void Close()
    {
        if (!ResponseClick)
            return;
        base.Close();
        GrantHints();
    }

    public void ClickMore()
    {
        if (!ResponseClick || _moreButton.Waiting)
            return;
        // Stays set here, so one window pays the coins at most once.
        _moreButton.Waiting = true;
        AOEReport.ingamerewardvideo_watchmore_clickbutton();
        AOEReport.ingamerewardvideo_watchmore_adstart();
        AdManager.ShowInter(AdManager.InterstitialCallPlace.InGameRewardVideo_WatchMore, GrantCoins);
    }

    private static bool MayOfferMore(BaseGameProgressData progress) =>
        AdManager.HasInterAd() && FireBaseSDK.IngameRewardVideo_WatchMore_IsOpen
        && progress.watchMoreAdCount < FireBaseSDK.IngameRewardVideo_WatchMore_Count;

    private void GrantCoins()
    {
        AOEReport.ingamerewardvideo_watchmore_adfinish();
        AOEReport.ingamerewardvideo_watchmore_getreward();
        DataManager.Inventory.RewardInventory("", InventoryType.Coin, Coins, RewardLocation.InGameRewardVideo_WatchMore);
        _moreRoot.Active = false;
        _coinMore.Text = $"+{Coins}";
        _coinMore.Node.Parent?.Active = true;
    }

    private void GrantHints()
    {
        // Runs the action passed along from the first offer; this is where the letters reach the
        // board.
        Arg<Action>(1)?.Invoke();
        BasePetWithVideo.AddHintCount();
    }
}
