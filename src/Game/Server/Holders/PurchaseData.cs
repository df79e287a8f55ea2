namespace Tovel.Game;

/// <summary>What was bought for money, and the purchases under way. Until there is a shop it only reads, and stores nothing.</summary>
public sealed class PurchaseData : IData
{
    public List<IapProductConfig_Data> PendingProductList { get; } = [];

    /// <summary>How often each product was bought.</summary>
    public Dictionary<string, int> PurchasedItems { get; private set; } = [];

    public void Initilize() => PurchasedItems = Json.TryRead(Record.GetString(PrefKeys.PurchasedItem), out Dictionary<string, int>? read) ? read : [];

    public bool IsItemPurchased(string productID) => PurchasedItems.GetValueOrDefault(productID) > 0;

    public IapProductConfig_Data? GetIapProduct(string id) => IapData.All.Find(row => row.ProductID == id);

    public bool RemovePendingProduct(string productId) => PendingProductList.RemoveAll(row => row.ProductID == productId) > 0;
}
