namespace Tovel.Game;

/// <summary>What was bought for money, and the purchases under way. Each change is stored at once.</summary>
public sealed class PurchaseData : IData
{
    private const string OrdersKey = "ShopFinishedOrders";
    private const int OrdersKept = 100;

    private readonly IntPrefData popupTimes = new("P_PopupTimesPerDay", 0);
    private readonly BoolPrefData noAdsSale = new("ShowNoAdsSale", false);

    // The store may deliver an order again long after its product has left the list.
    private List<string> finishedOrders = [];

    public int PromotePopupTimesPerDay
    {
        get => popupTimes.Value;
        set => popupTimes.Value = value;
    }

    public bool ShowNoAdsSale
    {
        get => noAdsSale.Value;
        set => noAdsSale.Value = value;
    }

    /// <summary>How often each product was bought.</summary>
    public Dictionary<string, int> PurchasedItems { get; set; } = [];

    /// <summary>The purchases that are not finished, one a product. Those of an earlier run are not the catalogue's objects.</summary>
    public List<IapProductConfig_Data> PendingProductList { get; private set; } = [];

    /// <summary>The purchases that are still to be reported.</summary>
    public List<IapProductConfig_Data> PendingReceiptList { get; private set; } = [];

    public void Initilize()
    {
        PurchasedItems = Read<Dictionary<string, int>>(PrefKeys.PurchasedItem);
        PendingProductList = Read<List<IapProductConfig_Data>>(PrefKeys.ShopPendingList);
        PendingReceiptList = Read<List<IapProductConfig_Data>>(PrefKeys.ShopPendingReceiptList);
        finishedOrders = Read<List<string>>(OrdersKey);
    }

    /// <summary>Counts a purchase whose goods are granted.</summary>
    public void PurchaserSucceed(string productId)
    {
        PurchasedItems[productId] = PurchasedItems.GetValueOrDefault(productId) + 1;
        Record.SetObject(PrefKeys.PurchasedItem, PurchasedItems);
    }

    public bool IsItemPurchased(string productID) => PurchasedItems.GetValueOrDefault(productID) > 0;

    public void SetProductState(IapProductConfig_Data product, PurchaseItemState state)
    {
        product.State = state;
        SavePending();
    }

    /// <summary>Begins a purchase. What an earlier one of the same product has left behind gives way.</summary>
    public void AddPendingProduct(IapProductConfig_Data product)
    {
        PendingProductList.RemoveAll(row => row.ProductID == product.ProductID);
        PendingProductList.Add(product);
        SetProductState(product, PurchaseItemState.StartBuy);
    }

    public bool ContainInPendingProduct(IapProductConfig_Data product) => GetPendingProduct(product.ProductID) != null;

    public IapProductConfig_Data? GetPendingProduct(string productId) => PendingProductList.Find(row => row.ProductID == productId);

    public bool RemovePendingProduct(string productId)
    {
        if (GetPendingProduct(productId) is not { } row)
            return false;
        PendingProductList.Remove(row);
        SavePending();
        return true;
    }

    public bool RemoveAllPendingProduct()
    {
        PendingProductList.Clear();
        SavePending();
        return true;
    }

    public void AddPendingReceiptProduct(IapProductConfig_Data product)
    {
        if (GetPendingReceiptProduct(product.ProductID) != null)
            return;
        PendingReceiptList.Add(product);
        Record.SetObject(PrefKeys.ShopPendingReceiptList, PendingReceiptList);
    }

    public IapProductConfig_Data? GetPendingReceiptProduct(string productId) => PendingReceiptList.Find(row => row.ProductID == productId);

    public bool RemovePendingReceiptProduct(string productId)
    {
        if (GetPendingReceiptProduct(productId) is not { } row)
            return false;
        PendingReceiptList.Remove(row);
        Record.SetObject(PrefKeys.ShopPendingReceiptList, PendingReceiptList);
        return true;
    }

    /// <summary>By the store's id, whatever the player's test group.</summary>
    public IapProductConfig_Data? GetIapProduct(string id) => IapData.All.Find(row => row.ProductID == id);

    /// <summary>Remembers an order of the store; false when it is known already.</summary>
    public bool TakeOrder(string transactionId)
    {
        if (transactionId == "")
            return true;
        if (finishedOrders.Contains(transactionId))
            return false;
        finishedOrders = [.. finishedOrders.TakeLast(OrdersKept - 1), transactionId];
        Record.SetObject(OrdersKey, finishedOrders);
        return true;
    }

    private static T Read<T>(string key) where T : new() => Json.TryRead(Record.GetString(key), out T? read) ? read : new();

    private void SavePending() => Record.SetObject(PrefKeys.ShopPendingList, PendingProductList);
}
