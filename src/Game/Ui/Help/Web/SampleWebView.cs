/*
 * Copies the built-in pages into the store folder, opens the start or error page, and carries
 * messages both ways. Page links arrive in Hear through the view's Said; answers go back through
 * its Run. The owner supplies closeAction, showContact and hiddenContact, and any left null is
 * skipped.
 */
namespace Tovel.Game;

/// <summary>The pages of the web help, and the talk between them and the game.</summary>
public sealed class SampleWebView : Component
{
    private const string startPage = "faqStart.html", errorPage = "faq404.html", Event = "event";

    public HelpPageView webViewObject = null!;

    public Action<int>? closeAction { get; set; }
    public Action? showContact { get; set; }
    public Action? hiddenContact { get; set; }

    /// <summary>A page of the web, or one of this device by its name.</summary>
    public void LoadUrl(string aUrl) =>
        webViewObject.Load((aUrl.StartsWith("http") ? aUrl : "file://" + SafeFile.PathIn(Store.Folder, aUrl)).Replace(" ", "%20"));

    public void LoadErrorPage() => LoadUrl(errorPage);

    public void LoadContactUs() => LoadUrl(AppSettings.ContactPage);

    public bool CanGoBack() => webViewObject.CanGoBack;

    public void UserClickGoBack() => webViewObject.Run("userClickGoBack()");

    public void LogEventToPlatForm(string eventName, Dictionary<string, string?> parameters)
    {
        // The event's name has already been taken out of the fields, so an event with nothing else
        // is logged without parameters.
        if (parameters.Count > 0)
            GameAnalytics.LogEventWithParameters(eventName, parameters);
        else
            GameAnalytics.LogEvent(eventName);
    }

    protected override void WhenStarted()
    {
        // The pages must be on disk before LoadUrl, which reads them from that folder.
        foreach (string page in new[] { startPage, errorPage })
            Unpack(page);
        webViewObject.Said = Hear;
        // Load calls this before it returns, so both handlers are set ahead of the first LoadUrl.
        webViewObject.Loaded = () => webViewObject.Run("setting()");
        LoadUrl(PlatformUtil.GetNetReachAble() ? startPage : errorPage);
    }

    // Never an empty page over a good one.
    private static void Unpack(string page)
    {
        if (Catalog.Bytes(page) is { Length: > 0 } bytes)
            SafeFile.Write(SafeFile.PathIn(Store.Folder, page), bytes);
    }

    private void Hear(string message)
    {
        switch (message)
        {
            case "close":
                closeAction?.Invoke(0);
                break;
            case "showContact":
                showContact?.Invoke();
                break;
            case "hiddenContact":
                hiddenContact?.Invoke();
                break;
            case "getNetWorkStatus":
                // Offline this yields setNetworkStatus({"status":"0"}). The quotes matter, since
                // Run looks for a quoted 0 to tell that the device is offline.
                webViewObject.Run($$"""setNetworkStatus({"status":"{{(PlatformUtil.GetNetReachAble() ? 1 : 0)}}"})""");
                break;
            // For event{"eventName":"open","page":"2"} the name is "open" and the fields left are
            // page = 2. A message that can't be read, or that has no name, matches no case and is
            // dropped.
            case var _ when message.StartsWith(Event) && Json.TryRead(message[Event.Length..], out Dictionary<string, string?>? fields)
                && fields.Remove("eventName", out var name) && name != null:
                LogEventToPlatForm(name, fields);
                break;
        }
    }
}
