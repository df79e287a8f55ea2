namespace Tovel.Game;

/// <summary>The store that takes the money. Its answers come on the main thread, never within a call.</summary>
public interface IBillingService
{
    /// <summary>Opens the store with its first products. An order that the game has not completed before is delivered again then.</summary>
    void Initialize(IReadOnlyCollection<BillingProduct> products, IBillingListener listener);
}

/// <summary>What the store tells the game.</summary>
public interface IBillingListener
{
    void OnInitialized(IBillingController controller, IBillingExtensions extensions);

    void OnInitializeFailed(BillingInitFailure reason);

    void OnInitializeFailed(BillingInitFailure reason, string? message);

    /// <summary>A product is paid. The store delivers the order again until it hears that it is complete.</summary>
    BillingResult ProcessPurchase(BillingOrder order);

    void OnPurchaseFailed(StoreProduct product, BillingFailure reason);
}

/// <summary>The store, once it is open.</summary>
public interface IBillingController
{
    /// <summary>Null for a product that the store doesn't know.</summary>
    StoreProduct? Find(string productId);

    void FetchAdditionalProducts(IReadOnlyCollection<BillingProduct> products, Action succeeded, Action failed);

    void InitiatePurchase(StoreProduct product);

    /// <summary>Tells the store that an order which it still holds for this product is complete.</summary>
    void ConfirmPendingPurchase(StoreProduct product);
}

/// <summary>What only some stores can do.</summary>
public interface IBillingExtensions
{
    /// <summary>Delivers again what can be bought only once.</summary>
    void RestoreTransactions(Action<bool> answered);
}

/// <summary>A product as the game offers it to the store; the type is the store's: 0 consumable, 1 bought once, 2 subscription.</summary>
public sealed record BillingProduct(string Id, int Type);

/// <summary>A product as the store sells it.</summary>
public sealed record StoreProduct(string Id, int Type, string PriceText, decimal Price, string Title, string Currency, bool Available = true);

/// <summary>A payment for a product.</summary>
public sealed record BillingOrder(StoreProduct Product, string TransactionId, string Receipt);

public enum BillingResult
{
    Complete,
    Pending,
}

public enum BillingInitFailure
{
    PurchasingUnavailable,
    NoProductsAvailable,
    AppNotKnown,
}

/// <summary>Why a purchase has failed.</summary>
public enum BillingFailure
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}
