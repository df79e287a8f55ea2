namespace Tovel.Game;

/// <summary>The purchases that are under way.</summary>
public sealed class PurchaseData : IData
{
    public List<IapProductConfig_Data> PendingProductList { get; } = [];

    public bool RemovePendingProduct(string productId) => PendingProductList.RemoveAll(row => row.ProductID == productId) > 0;
}
