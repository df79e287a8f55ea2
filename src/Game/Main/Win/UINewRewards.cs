namespace Tovel.Game;

/// <summary>The screen on which a chest opens.</summary>
public sealed class UINewRewards : Component
{
    public Button? NextLevelBtn, NextChapterBtn;

    public void OnOpen(Node progressChestTrans, CommonRewardData commonRewardData, SubwordRewardTable_Data? subWordRewardTableData) { }
}
