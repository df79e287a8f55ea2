/*
 * Picks one reward at random from the configured offer, shows it on the button and pays it after
 * the video. Without a usable offer no click handler is added.
 */
using Config;

namespace Tovel.Game;

/// <summary>Offers a reward for a video on a win window.</summary>
public sealed class LevelCompleteRewardVideoBtn : Component
{
    private const AdManager.RewardVideoCallPlace Place = AdManager.RewardVideoCallPlace.LevelCompleteRewardVideo;

    public Button levelVideoBtn = null!;
    public Picture levelVideoRewardIcon = null!;
    public Label levelVideoRewardCount = null!;

    protected override void WhenStarted()
    {
        Node.Active = AdManager.CanShowRewardVideo(Place);
        if (FireBaseSDK.GetRewardVideoConfig(Place) is not LevelCompleteRewardVideoConfig { RewardCoins.Length: > 0 } offer)
            return;

        // The setting is a comma-separated list of reward ids, each with the same chance; a
        // repeated id is likelier.
        string[] ids = offer.RewardCoins.Split(',');
        string rewardId = ids[BoardShortcuts.Chance.Next(ids.Length)];
        // Only the first item of the reward is shown. An id that yields no items hides the button.
        if (InventoryData.GetRewards(rewardId) is not [var item, ..])
        {
            Node.Active = false;
            return;
        }
        levelVideoRewardIcon.ShowItem(item);
        levelVideoRewardCount.Text = item.count.ToString();
        levelVideoBtn.Click.Add(() =>
        {
            if (AdManager.HasVideoOrApologise(Place))
                AdManager.ShowRewardVideo(Place, () => Pay(rewardId), null);
        });
    }

    private void Pay(string rewardId)
    {
        // The node is switched off with the first payment, so a repeated callback pays nothing.
        if (!Node.Active)
            return;
        Node.Active = false;
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, null, new CommonRewardData
        {
            rewardId = rewardId,
            boxType = RewardBoxType.None,
            RewardSource = RewardLocation.LevelCompleteRewardVideo,
        });
    }
}
