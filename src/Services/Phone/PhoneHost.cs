/*
 * Gives the game the phone's ids, country and settings from the simulated device, and turns
 * actions such as sharing or restarting into entries of the report log. Results and logged calls
 * pass through Answer, which looks the conduct up afresh, so an edit to services.json counts from
 * the next call after it is read. Only a refusal matters there: the calls are synchronous, so
 * "slow", "never" and "twice" change nothing.
 */
namespace Tovel.Services;

/// <summary>Stands in for the app's host on the phone; while "phone" is told to refuse, every call fails as a missing host would.</summary>
public sealed class PhoneHost : IPhoneHost
{
    private const string Name = "phone", CountryKey = "phone.country";

    public string AdvertisingId => new Guid(IdFor("advertising")).ToString();
    /// <summary>
    /// Takes the first 16 of the 32 digits; the ids that go through Guid use all 32 and gain
    /// dashes.
    /// </summary>
    public string AndroidId => IdFor("android")[..16];
    public string UniquePseudoId => new Guid(IdFor("pseudo")).ToString();
    public string AppSetId => new Guid(IdFor("app set")).ToString();
    public string Imei => Answer("");
    public string Country => Answer(KeptCountry());
    public string AppLabel => Answer("Tovel");
    public bool IsNetEnabled => Answer(Web.Reachable);
    public int ClickedNotificationId => Answer(0);

    public bool IsInstalled(string packageName) => Answer(false);

    public void CopyTextToClipboard(string text) => Device.Clipboard = Answer(text);

    /// <summary>
    /// Answer runs before OpenLink, so a refusing host throws and no link opens.
    /// </summary>
    public void OpenUrl(string url) => Device.OpenLink(Answer(url));

    public void OpenStorePage() => OpenUrl(Const.APPSTORE_URL);

    public void OpenSetting() => Note("openSetting");

    public void OpenNotificationSetting() => Note("openNotificationSetting");

    public void ShareTextPicture(string text, string picture) => Note("shareTextPicture", new[] { text, picture });

    public void RestartApplication() => Note("restartApplication");

    public void LogException(string text) => Note("logException", text);

    public void LogEvent(int services, string name, IReadOnlyDictionary<string, string> values) =>
        Note("logEvent", new { services, name, values });

    public void LogPayment(string productName, string productId, int quantity, double price, string currency, string transactionId,
        IReadOnlyDictionary<string, string> values) =>
        Note("logPayment", new { productName, productId, quantity, price, currency, transactionId, values });

    public void LogPurchase(string amount, string currencyCode) => Note("logPurchase", new { amount, currencyCode });

    /// <summary>
    /// The argument is worked out before the check, so the first read of Country stores it even if
    /// that read then throws.
    /// </summary>
    private static T Answer<T>(T answer) =>
        Outside.ConductOf(Name).Refusal is null ? answer : throw new InvalidOperationException("The phone host refuses.");

    private static void Note(string call, object? arguments = null) => ReportLog.Write(Name, Answer(call), arguments);

    /// <summary>
    /// The first read fixes the country in the store; a later change of Device.Country goes unseen
    /// while the key is there.
    /// </summary>
    private static string KeptCountry()
    {
        if (!Store.Has(CountryKey))
            Store.SetText(CountryKey, Device.Country);
        return Store.GetText(CountryKey);
    }

    // Each kind of id is its own 32 digits, and stays as long as the device's id does.
    private static string IdFor(string kind) =>
        Answer(new Random(kind.Concat(Device.Id).Aggregate(17, (sum, c) => sum * 31 + c)).GetHexString(32, true));
}
