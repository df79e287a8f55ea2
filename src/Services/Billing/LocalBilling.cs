/*
 * Takes a purchase from the store sheet to the game's confirmation. Initialize reads the kept
 * orders and, after a short wait, makes the products known to the listener; until then Find has
 * nothing to give. Buying on the sheet leads to Pay, which saves an order, and from there to
 * Deliver, which hands it to the listener. The order stays open until ProcessPurchase returns
 * Complete or the game calls ConfirmPendingPurchase. The conduct that Outside holds for this
 * service decides at each step whether it succeeds.
 */
namespace Tovel.Services;

/// <summary>
/// Stands in for the store that takes the money, and takes none. Like a real one it keeps its orders itself, and delivers each again
/// at every start until the game has said that it is complete.
/// </summary>
public sealed class LocalBilling : IBillingService, IBillingController, IBillingExtensions
{
    public const string Service = "billing";

    private const float StartSeconds = 0.3f, FetchSeconds = 0.05f, AnswerSeconds = 0.4f;

    /// <summary>
    /// The list of these is what billing.json holds. The product is kept by its id and looked up
    /// again at each delivery.
    /// </summary>
    private sealed class Order
    {
        public string product = "";
        public string number = "";
        public bool complete;
    }

    /// <summary>
    /// Filled by Add alone, with products that the game has named and that have a price in IapData.
    /// </summary>
    private readonly Dictionary<string, StoreProduct> products = [];
    private List<Order> orders = [];
    private IBillingListener? listener;
    private StoreSheet? sheet;

    private static string FilePath => Path.Combine(Store.Folder, "billing.json");

    /// <summary>
    /// Asked anew at each use, so a changed conduct counts from the next step on.
    /// </summary>
    private static Conduct Told => Outside.ConductOf(Service);

    public static void Open() => PurchaserManager.Billing = new LocalBilling();

    public void Initialize(IReadOnlyCollection<BillingProduct> first, IBillingListener game)
    {
        listener = game;
        // A missing or unreadable file counts as no orders.
        orders = File.Exists(FilePath) && Json.TryRead(File.ReadAllText(FilePath), out List<Order>? kept) ? kept : [];
        Clock.After(StartSeconds, Start);

        void Start()
        {
            if (Told.Offline)
            {
                // A store waits for the network, however long it takes.
                Clock.After(1, Start);
                return;
            }
            if (Told.Has("closed"))
            {
                listener.OnInitializeFailed(BillingInitFailure.PurchasingUnavailable, "closed");
                return;
            }
            Add(first);
            listener.OnInitialized(this, this);
            DeliverUnfinished();
        }
    }

    public StoreProduct? Find(string productId) => products.GetValueOrDefault(productId);

    public void FetchAdditionalProducts(IReadOnlyCollection<BillingProduct> more, Action succeeded, Action failed) =>
        Clock.After(FetchSeconds, () =>
        {
            bool known = !Told.Offline;
            if (known)
                Add(more);
            (known ? succeeded : failed)();
            // Comes after the callback, so that the game knows of its new products before it gets
            // orders for them. An order still open is delivered again here, so the game can see
            // the same number more than once.
            DeliverUnfinished();
        });

    public void InitiatePurchase(StoreProduct product)
    {
        // While one sheet is open, a second purchase fails and leaves the first alone.
        if (sheet is { Gone: false })
        {
            Fail(product, BillingFailure.ExistingPurchasePending);
            return;
        }
        if (Told.Offline)
        {
            Fail(product, BillingFailure.PurchasingUnavailable);
            return;
        }
        sheet = Template.Find(nameof(StoreSheet) + ".prefab")!.Make<StoreSheet>();
        sheet.Node.Lasting = true;
        sheet.Begin(product, () => Pay(product), () => Fail(product, BillingFailure.UserCancelled));
    }

    public void ConfirmPendingPurchase(StoreProduct product)
    {
        // The game names a product and no order number, so all orders for that product are closed
        // together.
        foreach (var order in orders.Where(order => order.product == product.Id))
            order.complete = true;
        Save();
    }

    public void RestoreTransactions(Action<bool> answered) => Clock.After(Told.Slow ?? AnswerSeconds, () =>
    {
        // Takes complete orders too, but one for each product: three orders for the same product
        // of type 1 make one delivery. The deliveries come before the answer.
        if (Told.Ok)
            orders.Where(order => Find(order.product)?.Type == 1).DistinctBy(order => order.product).ToList().ForEach(Deliver);
        answered(Told.Ok);
    });

    private static BillingFailure Reason(int refusal) => Enum.IsDefined((BillingFailure)refusal) ? (BillingFailure)refusal : BillingFailure.Unknown;

    private void Add(IEnumerable<BillingProduct> added)
    {
        foreach (var (id, type) in added)
        {
            // A product without a row or a readable price is left out silently, and Find then
            // returns null for it.
            if (IapData.All.Find(row => row.ProductID == id) is { } row && decimal.TryParse(row.ProductDollarPrice, out decimal price))
                products[id] = new(id, type, "$" + row.ProductDollarPrice, price, row.TitleName, "USD", !Told.Has("lacks"));
        }
    }

    private void Pay(StoreProduct product)
    {
        if (Told.Refusal is { } refusal)
        {
            Fail(product, Reason(refusal));
            return;
        }
        // Written before the game hears of it: what is paid stays paid.
        var order = new Order { product = product.Id, number = $"LOCAL-{Guid.NewGuid():N}" };
        orders.Add(order);
        Save();
        ReportLog.Write(Service, "paid", new { product.Id, order.number });
        // The order is saved but stays undelivered until the next start or fetch of products.
        if (Told.Has("later"))
            return;
        Outside.Answer(Service, _ => Deliver(order), AnswerSeconds);
    }

    /// <summary>An order waits until its product is among those that the game has named.</summary>
    private void DeliverUnfinished() => orders.Where(order => !order.complete).ToList().ForEach(Deliver);

    private void Deliver(Order order)
    {
        // Nothing is lost by returning here: an open order stays in the list for the next
        // DeliverUnfinished.
        if (Find(order.product) is not { } product || listener == null)
            return;
        ReportLog.Write(Service, "delivered", new { product.Id, order.number });
        // Any other result keeps the order open, to be closed by ConfirmPendingPurchase or a later
        // delivery.
        if (listener.ProcessPurchase(new(product, order.number, $"{{\"order\":\"{order.number}\"}}")) != BillingResult.Complete)
            return;
        order.complete = true;
        Save();
    }

    private void Fail(StoreProduct product, BillingFailure reason) => Outside.Answer(Service, _ =>
    {
        ReportLog.Write(Service, "failed", new { product.Id, reason = reason.ToString() });
        listener?.OnPurchaseFailed(product, reason);
    });

    /// <summary>
    /// Complete orders are written as well, since RestoreTransactions draws on them.
    /// </summary>
    private void Save() => PrivateFiles.Write(FilePath, Json.Write(orders, indented: true));
}
