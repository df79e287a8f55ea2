namespace Tovel.Game;

/// <summary>The window that shows the goods of a purchase. They have been granted before.</summary>
public static class ShopReward
{
    /// <summary>A product of type 1 has a window of its own, which the purchase opens; one of type 2 has none.</summary>
    public static void Show(IapProductConfig_Data row, RewardLocation source)
    {
        if (row.ProductType != 0)
            return;
        var reward = PurchaserManager.RewardOf(row, source, PurchaserManager.GoodsToShow(row));
        (reward.rewarded, reward.boxType) = (true, (RewardBoxType)row.RewardBox);
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Replace, callback: null, reward);
    }
}
