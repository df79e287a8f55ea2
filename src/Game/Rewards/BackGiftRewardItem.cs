namespace Tovel.Game;

/// <summary>One item of the gift for coming back.</summary>
public sealed class BackGiftRewardItem : Component
{
    public Picture rewardImg = null!;
    public Label rewardCountText = null!;

    public void SetReward(InventoryInfo reward)
    {
        Node.Active = true;
        rewardCountText.Text = $"+{reward.count}";
        rewardImg.ShowItem(reward);
    }
}
