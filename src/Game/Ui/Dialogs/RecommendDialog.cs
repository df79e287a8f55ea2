/*
 * Shows a picture chosen by a remote number; a click closes the window, reports itself, opens the
 * store link with the player's id, and records the recommendation as taken before announcing the
 * refresh.
 */
namespace Tovel.Game;

/// <summary>Recommends another game, with the picture that the remote configuration names.</summary>
public sealed class RecommendDialog : UIWindowBase
{
    public Picture img_fg = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        string picture = $"RecommendFg_{FireBaseSDK.GetConfig("InternalRecommendPkg").LongValue}.png";
        // A number without a matching picture leaves the template's own in place.
        if (Art.Exists(picture))
            img_fg.Art = Art.Named(picture);
    }

    public void OnBtnClick()
    {
        if (!ResponseClick)
            return;
        Close();
        Analytics.Send("Click_DownloadButton");
        BQReport.InternalRecommendInfo(2);
        PlatformUtil.LeavesForUs = true;
        PlatformUtil.OpenUrl(AppSettings.RecommendLink + Uri.EscapeDataString(PlayerLoginSystem.Current.AFID.Value));
        DataManager.PlayerData.IsRecommend.Value = true;
        EventDispatcher.TriggerEvent("RecommendRefresh");
    }
}
