namespace Tovel.Game;

/// <summary>The window that shows the goods of a purchase. They have been granted before.</summary>
public static class ShopReward
{
    /// <summary>A product of type 1 has a window of its own, which the purchase opens; one of type 2 has none.</summary>
    public static void Show(IapProductConfig_Data row, RewardLocation source)
    {
        if (row.ProductType != 0)
            return;
        var reward = new CommonRewardData
        {
            rewarded = true,
            Tittle = row.TitleName,
            boxType = (RewardBoxType)row.RewardBox,
            RewardSource = source,
            buyItem = row.ProductID,
            moneyCoast = row.ProductDollarPrice,
            payType = row.IapType.ToString(),
            rewardList = GoodsOf(row),
        };
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Replace, callback: null, reward);
    }

    /// <summary>What a player sees of a pack's contents, in order.</summary>
    public static List<InventoryInfo> GoodsOf(IapProductConfig_Data row)
    {
        InventoryInfo[] goods =
        [
            new(InventoryType.Coin, row.ProductCoins),
            new(InventoryType.Hint1, row.ProductHint1),
            new(InventoryType.Hint2, row.ProductHint2),
            new(InventoryType.Hint3, row.ProductHint3),
            new(InventoryType.Hint4, row.ProductHint4),
            new(InventoryType.Bee, row.ProductHint5),
            new(InventoryType.EliteTicket, row.ProductTicket),
            new(InventoryType.Title, row.ProductTitle > 0 ? 1 : 0, row.ProductTitle.ToString()),
            new(InventoryType.Pet, row.ProductPet != 0 ? 1 : 0, row.ProductPet.ToString()),
            new(InventoryType.RemoveAd, row.ShowRemoveAd ? 1 : 0),
        ];
        return [.. goods.Where(item => item.count > 0)];
    }
}
