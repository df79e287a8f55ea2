namespace Tovel.Game;

/// <summary>What only the app's host on the phone can give or do. Any member may throw.</summary>
public interface IPhoneHost
{
    string AdvertisingId { get; }
    string AndroidId { get; }
    string UniquePseudoId { get; }
    string AppSetId { get; }
    string Imei { get; }
    string Country { get; }
    string AppLabel { get; }
    bool IsNetEnabled { get; }
    int ClickedNotificationId { get; }

    bool IsInstalled(string packageName);

    void CopyTextToClipboard(string text);

    void OpenUrl(string url);

    void OpenStorePage();

    void OpenSetting();

    void OpenNotificationSetting();

    void ShareTextPicture(string text, string picture);

    void RestartApplication();

    void LogException(string text);

    /// <summary>Hands an event to the analytics services that the bits of <paramref name="services"/> name.</summary>
    void LogEvent(int services, string name, IReadOnlyDictionary<string, string> values);

    void LogPayment(string productName, string productId, int quantity, double price, string currency, string transactionId,
        IReadOnlyDictionary<string, string> values);

    void LogPurchase(string amount, string currencyCode);
}
