namespace Tovel.Game;

/// <summary>The developer's way to every product, also where no shop sells it.</summary>
public static class ShopCommands
{
    /// <summary>Buys a product by the key of its row.</summary>
    [DevCommand("buy")]
    public static void Buy(string id) => AppEngine.SPurchaserManager.BuyProductId(DataManager.IapData.GetProductDataByID(id), RewardLocation.shop);

    [DevCommand("restore-purchases")]
    public static void Restore() => AppEngine.SPurchaserManager.RestorePurchases();

    /// <summary>The purchases that are not finished, and how often each product was bought.</summary>
    [DevCommand("purchases")]
    public static string Purchases() => Json.Write(new
    {
        pending = DataManager.ShopData.PendingProductList.ToDictionary(row => row.ProductID, row => row.State.ToString()),
        bought = DataManager.ShopData.PurchasedItems,
    });
}
