/*
 * Plays an offerwall service locally, keeping the balance and the finished offers in one JSON
 * file. Open puts an instance behind TapjoyOfferwall and schedules Connect, which retries while
 * offline. RequestContent sets ready, and ShowContent uses it up to make the wall, whose taps come
 * back through Fulfil. The balance changes only in Pay, which saves at once.
 */
namespace Tovel.Services;

/// <summary>Stands in for the service of paid offers. It keeps the player's balance itself, and pays each offer once a day.</summary>
public sealed class LocalOfferwall : IOfferwallService
{
    public const string Service = "offerwall";

    private const float ConnectSeconds = 0.5f, ShowSeconds = 0.05f, AnswerSeconds = 0.3f;

    private sealed class Account
    {
        public int balance;
        public DateTime day;
        public List<int> done = [];
    }

    /// <summary>
    /// With no file, or one that Json cannot read, the account starts with balance 0 and the
    /// default day, so the first wall gets a fresh list.
    /// </summary>
    private readonly Account account = File.Exists(FilePath) && Json.TryRead(File.ReadAllText(FilePath), out Account? kept) ? kept : new();
    private PlaceholderOfferwall? wall;
    private bool connected, ready;

    public event Action? Connected, RequestFailed, ContentReady, ContentShown, ContentDismissed;
    public event Action<int>? CurrencyBalance, CurrencySpent;

    /// <summary>
    /// Going offline later turns this false though connected stays set, and coming back raises no
    /// second Connected.
    /// </summary>
    public bool IsConnected => connected && !Told.Offline;

    private static string FilePath => Path.Combine(Store.Folder, "offerwall.json");

    private static Conduct Told => Outside.ConductOf(Service);

    public static void Open()
    {
        var service = new LocalOfferwall();
        Clock.After(ConnectSeconds, service.Connect);
        TapjoyOfferwall.Service = service;
    }

    public void AskCurrencyBalance() => Answer(() => CurrencyBalance?.Invoke(account.balance));

    /// <summary>
    /// Refused or too dear, it returns without any event. Otherwise the balance is saved before the
    /// answer goes out: 30 spent of 100 leaves 70.
    /// </summary>
    public void SpendCurrency(int amount)
    {
        if (!Told.Ok || amount > account.balance)
            return;
        Pay(-amount, "spent");
        Answer(() => CurrencySpent?.Invoke(account.balance));
    }

    public void AwardCurrency(int amount) => Pay(amount, "awarded");

    /// <summary>Told "nofill", it answers without any offer.</summary>
    public void RequestContent(string placement)
    {
        ready = false;
        Outside.Answer(Service, told =>
        {
            ready = told.Ok && !told.Has("nofill");
            if (!told.Ok)
                RequestFailed?.Invoke();
            else if (ready)
                ContentReady?.Invoke();
        }, AnswerSeconds);
    }

    public bool IsContentReady(string placement) => ready;

    public void ShowContent(string placement)
    {
        if (!ready || wall != null)
            return;
        ready = false;
        if (account.day != Clock.Now.Date)
            (account.day, account.done) = (Clock.Now.Date, []);
        wall = Template.Find(nameof(PlaceholderOfferwall) + ".prefab")!.Make<PlaceholderOfferwall>();
        wall.Node.Lasting = true;
        // The wall holds the same list that Fulfil adds to, so its redraw after a tap finds the
        // new offer.
        wall.Begin(account.done, Fulfil, () =>
        {
            // Cleared before the event, since ShowContent returns early while wall is set.
            wall = null;
            ContentDismissed?.Invoke();
        });
        Clock.After(ShowSeconds, () => ContentShown?.Invoke());
    }

    private static void Answer(Action answer) => Outside.Answer(Service, told =>
    {
        if (told.Ok)
            answer();
    }, AnswerSeconds);

    private void Connect()
    {
        if (Told.Offline)
        {
            Clock.After(1, Connect);
            return;
        }
        connected = true;
        Connected?.Invoke();
    }

    private void Fulfil(int offer, int pay)
    {
        // Added first, so that the one write in Pay saves the offer together with its payment.
        account.done.Add(offer);
        Pay(pay, "earned");
    }

    private void Pay(int amount, string what)
    {
        account.balance += amount;
        PrivateFiles.Write(FilePath, Json.Write(account, indented: true));
        ReportLog.Write(Service, what, new { amount = Math.Abs(amount), account.balance });
    }
}
