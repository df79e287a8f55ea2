/*
 * Offers an extra word on a solved board. ShowComplete calls CheckRefresh, which shows the button
 * only if an extra word can be had; a click leads to OnRewarded, either at once or through the
 * video's callback.
 */
namespace Tovel.Game;

/// <summary>Unlocks an extra word for a video, or for nothing if the player has bought the ads away.</summary>
public sealed class OneWordRewardVideo : GameEntity
{
    private const string Place = nameof(AdManager.RewardVideoCallPlace.OneWord), Location = "reward_video";

    /// <summary>What marks the button as a video's.</summary>
    public Node[] adImgs = [];

    private static DailyOneWordSystem OneWord => AppEngine.GetSystem<DailyOneWordSystem>();

    public void CheckRefresh()
    {
        Node.Active = OneWord.CanRefreshExLevel;
        Array.ForEach(adImgs, image => image.Active = !Player.IsRemoveAd.Value);
        // Reported on each refresh, also when the button stays hidden, which counts as "fail".
        ADAnalyze.ADBtnShow(Place, Node.Active ? "success" : "fail");
    }

    public void OnClickWatch()
    {
        if (Player.IsRemoveAd.Value)
        {
            OnRewarded(true);
            return;
        }
        ADAnalyze.ADBtnShow(Place, "click");
        var ads = AppEngine.SAdManager;
        if (ads.CanShowRewardVideoOld(AdManager.RewardVideoCallPlace.OneWord, true, Location))
            ads.ShowRewardVideoOld(AdManager.RewardVideoCallPlace.OneWord, OnRewarded, Location);
        else
            UIManager.ShowMessage("No videos available, please try again in a few minutes!", 1.2f, ToastPositionEnum.middle);
    }

    private void OnRewarded(bool reward)
    {
        if (!reward)
            return;
        // The extra word is enabled before Enter, because the new board asks the system for its
        // level as it is built.
        OneWord.SetExLevelEnable(GameManager.GetLevelID());
        OneVuvuRevuManager.Enter();
    }
}
