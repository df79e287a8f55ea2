namespace Tovel.Game;

/// <summary>Lets a developer look at rewards.</summary>
public static class RewardCommands
{
    /// <summary>Gives a row of the reward table, or a list like "10,0,500;11,0,3" (kind, sub-id, count), in the reward window.</summary>
    [DevCommand("reward")]
    public static void Reward(string rewardId, RewardBoxType box = RewardBoxType.None) =>
        UIManager.OpenUIAsync(CommonRewardDialog.Template, null, new CommonRewardData { rewardId = rewardId, boxType = box });
}
