/*
 * Ends a visit to the shop in one of two ways: a plain close triggers ShopOver from OnClose, while
 * ClickVideo shows the video and closes without that event.
 */
using Place = Tovel.Game.AdManager.RewardVideoCallPlace;

namespace Tovel.Game;

/// <summary>Offers a video to who leaves the shop. Its argument is the number of coins.</summary>
public sealed class RewardVideoDialog : UIWindowBase
{
    public Label DescriptionText = null!;

    private bool watchVideo;

    public override void OnOpen()
    {
        base.OnOpen();
        DescriptionText.Text = "Watch a quick\n<color=#81191C>VIDEO</color> to receive\nfree coins!";
    }

    public override void OnClose()
    {
        base.OnClose();
        if (!watchVideo)
            EventDispatcher.TriggerEvent(GlobalEvents.ShopOver);
    }

    public void ClickVideo()
    {
        if (!ResponseClick)
            return;
        ADAnalyze.ADBtnShow(nameof(Place.ShopClose), "click");
        DataManager.ProcessData.advideosource = RewardLocation.closeShopAD;
        AdManager.ShowRewardVideo(Place.Shop, null);
        // Set before Close, as OnClose reads it and would otherwise trigger ShopOver although a
        // video was chosen.
        watchVideo = true;
        Close();
    }

    public void ClickOfferwall() => AppEngine.SAdManager.ShowOfferwall();

    public void CloseButton() => Close();
}
