/*
 * Turns each logging call into an order for PlatformAndroid.Host. The event methods choose a mask
 * and meet in Send; Send and the two payment methods run through Call, which drops the order when
 * there is no host and passes an exception to LogException.
 */
using Table = System.Collections.Generic.IReadOnlyDictionary<string, string?>;

namespace VideZozadazor;

/// <summary>Hands events to the phone host, which passes them on to the analytics services that a mask names.</summary>
public static class GameAnalytics
{
    /// <summary>
    /// One hex digit per service, so masks combine with |: P_Fabric | P_Flurry | P_Facebook is
    /// 0x1101. P_All also sets three digits that have no name here.
    /// </summary>
    public const int P_Fabric = 0x1, P_Firebase = 0x10, P_Flurry = 0x100, P_Facebook = 0x1000, P_Appsflyer = 0x10000, P_All = 0x11111111;

    public static void LogEvent(string name) => Send(P_All, name, null);

    public static void LogEventWithParameters(string name, Table table) => Send(P_All, name, table);

    public static void fabricLogEvent(string name) => Send(P_Fabric, name, null);

    public static void fabricLogEventWithParameters(string name, Table table) => Send(P_Fabric, name, table);

    public static void LogPartEvent(string name, Table? table = null) => Send(P_Fabric | P_Flurry | P_Facebook, name, table);

    public static void LogFirebaseAFEvent(string name, Table? table = null) => Send(P_Firebase | P_Appsflyer, name, table);

    public static void FlurryLogPayment(string productName, string productId, int quantity, double price, string currency,
        string transactionId, Table? table) =>
        Call(host => host.LogPayment(productName, productId, quantity, price, currency, transactionId, ForHost(table)));

    public static void FbLogPurchase(double amount, string currencyCode) => Call(host => host.LogPurchase($"{amount}", currencyCode));

    /// <summary>
    /// Uses Tell and not Call, since Call's own catch ends here and a host that keeps failing would
    /// otherwise recurse.
    /// </summary>
    public static void LogException(Exception error) => PlatformAndroid.Tell(host => host.LogException(error.ToString()));

    private static void Send(int services, string name, Table? table) => Call(host => host.LogEvent(services, name, ForHost(table)));

    /// <summary>
    /// Leaves out pairs with an empty key and writes "null" for a null or empty value; no table
    /// gives an empty dictionary.
    /// </summary>
    private static Dictionary<string, string> ForHost(Table? table) =>
        table?.Where(pair => pair.Key != "").ToDictionary(pair => pair.Key, pair => pair.Value is null or "" ? "null" : pair.Value) ?? [];

    private static void Call(Action<IPhoneHost> order)
    {
        try
        {
            if (PlatformAndroid.Host is { } host)
                order(host);
        }
        catch (Exception error)
        {
            LogException(error);
        }
    }
}
