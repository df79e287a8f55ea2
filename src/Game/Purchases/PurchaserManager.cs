namespace Tovel.Game;

/// <summary>
/// The one door to the store: it opens it with the game's products, buys, and tells of the outcome by
/// <see cref="GlobalEvents.PurchaseSuccessful"/> and <see cref="GlobalEvents.PurchaseFailed"/>.
/// A product is pending from the tap until its goods have been shown, so that whatever is interrupted goes on at the next start.
/// </summary>
public sealed partial class PurchaserManager : IModule, IBillingListener
{
    private const int fetchSpace = 30;
    private const string NotReady = "The shop is not ready";

    private List<IapProductConfig_Data> m_ListProduct = [];
    private int currentFetchIndex;

    /// <summary>The store, which the launcher puts here.</summary>
    public static IBillingService? Billing { get; set; }

    public static IBillingController? m_StoreController { get; private set; }
    public static IBillingExtensions? m_StoreExtensionProvider { get; private set; }

    /// <summary>Where the latest purchase was asked for; reported as the source of its goods.</summary>
    public static RewardLocation rewardLocation { get; private set; } = RewardLocation.shop;

    /// <summary>The developer's way to stop a purchase: 1 when it is confirmed, 2 when its goods are granted.</summary>
    public static IntPrefData forceBreakStep => field ??= new IntPrefData("ForceBreakPurcaseFlowStep", 0);

    /// <summary>The report of the latest purchase.</summary>
    public static ReportUserBuyData? Report { get; private set; }

    private static PurchaseData Shop => DataManager.ShopData;

    public bool IsInitialized() => m_StoreController != null && m_StoreExtensionProvider != null;

    // Not earlier: an order of the last run arrives as soon as the store is open, and needs the systems.
    public override void AfterInit() => InitializePurchasing();

    public override void Shut()
    {
        m_StoreController = null;
        m_StoreExtensionProvider = null;
    }

    public void InitializePurchasing()
    {
        if (IsInitialized())
            return;
        m_ListProduct = DataManager.IapData.GetIapProductConfig(ShopGroup.A);
        currentFetchIndex = 0;
        Billing?.Initialize(NextBatch(), this);
    }

    public void OnInitialized(IBillingController controller, IBillingExtensions extensions)
    {
        (m_StoreController, m_StoreExtensionProvider) = (controller, extensions);
        FetchNext();
    }

    public void OnInitializeFailed(BillingInitFailure reason)
    {
        GameAnalyze.LogLoading("PFail", reason.ToString());
        EventDispatcher.TriggerEvent(GlobalEvents.PurchaseInitFailer);
    }

    public void OnInitializeFailed(BillingInitFailure reason, string? message) => OnInitializeFailed(reason);

    /// <summary>Begins a purchase. What was paid for the same product before, and never handed over, is handed over in its place.</summary>
    public void BuyProductId(IapProductConfig_Data? productData, RewardLocation location)
    {
        rewardLocation = location;
        AOEReport.PlayerItemBuyClick();
        if (!IsInitialized() || productData == null)
        {
            Refuse(NotReady, 1.2f);
            return;
        }
        if (m_StoreController!.Find(productData.ProductID) is not { Available: true } product)
        {
            Refuse(MessageOf(BillingFailure.ProductUnavailable), 3);
            return;
        }
        if (Shop.GetPendingProduct(productData.ProductID) is { State: PurchaseItemState.GetReward } owed && !IsPass(owed))
        {
            owed.hasReward = false;
            GetReward(owed);
            if (owed.State == PurchaseItemState.GetReward && Shop.ContainInPendingProduct(owed))
                Refuse(MessageOf(BillingFailure.ExistingPurchasePending), 3);
            return;
        }

        (productData.hasReward, productData.ShowRemoveAd, productData.IsRestore) = (false, false, false);
        Shop.AddPendingProduct(productData);
        DataManager.ProcessData.IgnoreBackInterstitial = true;
        AdManager.isSpecialActivity = true;
        m_StoreController.InitiatePurchase(product);
    }

    /// <summary>Asks the store for what was bought once and for all; it arrives like a purchase.</summary>
    public void RestorePurchases(Action<bool>? answered = null)
    {
        if (IsInitialized())
            m_StoreExtensionProvider!.RestoreTransactions(restored => answered?.Invoke(restored));
        else
            answered?.Invoke(false);
    }

    public void OnPurchaseFailed(StoreProduct product, BillingFailure reason)
    {
        UIManager.ShowMessage(MessageOf(reason), 3);
        if (reason == BillingFailure.DuplicateTransaction)
            m_StoreController?.ConfirmPendingPurchase(product);
        GameAnalyze.LogLoading("buyFail", reason.ToString());

        // An earlier payment is still to be handed over.
        if (Shop.GetPendingProduct(product.Id)?.State != PurchaseItemState.GetReward)
            Shop.RemovePendingProduct(product.Id);
        if (IsPass(product.Id))
            Pass.InitData();
        EventDispatcher.TriggerEvent(GlobalEvents.PurchaseFailed);
    }

    private static bool IsPass(string productId) => productId.Contains("battlepass");

    private static bool IsPass(IapProductConfig_Data row) => IsPass(row.ProductID);

    private static string MessageOf(BillingFailure reason) => reason switch
    {
        BillingFailure.UserCancelled => "Error05: Purchase failed,\nyou cancelled the purchase.",
        BillingFailure.DuplicateTransaction => "Error06: Purchase failed,\nthis is a repeated order.",
        >= BillingFailure.PurchasingUnavailable and <= BillingFailure.Unknown =>
            "Error07: Purchase failed,\nplease check the Internet connection and try again.",
        _ => throw new ArgumentOutOfRangeException("failureReason"),
    };

    private static void Refuse(string message, float seconds)
    {
        EventDispatcher.TriggerEvent(GlobalEvents.PurchaseFailed);
        UIManager.ShowMessage(message, seconds);
    }

    private List<BillingProduct> NextBatch()
    {
        var batch = m_ListProduct.Skip(currentFetchIndex).Take(fetchSpace).Select(row => new BillingProduct(row.ProductID, row.ProductType)).ToList();
        currentFetchIndex += batch.Count;
        return batch;
    }

    // A batch that fails is passed over.
    private void FetchNext()
    {
        if (NextBatch() is { Count: > 0 } batch)
            m_StoreController?.FetchAdditionalProducts(batch, FetchNext, FetchNext);
        Refresh();
    }

    /// <summary>Takes over the store's own prices.</summary>
    private void Refresh()
    {
        foreach (var row in m_ListProduct)
        {
            if (m_StoreController?.Find(row.ProductID) is not { } product)
                continue;
            row.ProductLocalizedPrice = product.PriceText;
            row.ProductLocalizedPriceValue = product.Price;
            row.LocalizedTitle = product.Title;
            row.IsoCurrencyCode = product.Currency;
        }
    }
}
