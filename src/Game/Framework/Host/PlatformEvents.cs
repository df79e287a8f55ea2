namespace VideZozadazor;

/// <summary>Receives the messages that the phone host sends to the node "PlatformEvents".</summary>
public sealed class PlatformEvents : Component
{
    private static Action? screenOpened, viewAppeared, viewDisappeared;

    public static Action<Dictionary<string, string>>? appleLoginBack { get; set; }

    public static event Action onScreenOpenEvent
    {
        add => screenOpened = screenOpened - value + value;
        remove => screenOpened -= value;
    }

    public static event Action onViewDidAppearEvent
    {
        add => viewAppeared = viewAppeared - value + value;
        remove => viewAppeared -= value;
    }

    public static event Action onViewDisAppearEvent
    {
        add => viewDisappeared = viewDisappeared - value + value;
        remove => viewDisappeared -= value;
    }

    /// <summary>Messages of other names are accepted and ignored.</summary>
    public void Receive(string message, string text = "")
    {
        switch (message)
        {
            case "ReceiveLoginMessage" when StoredText.ToObject<Dictionary<string, string>?>(message, text, null) is { } login:
                appleLoginBack?.Invoke(login);
                break;
            case "onScreenOpen":
                screenOpened?.Invoke();
                break;
            case "viewDidAppear":
                viewAppeared?.Invoke();
                break;
            case "viewWillDisappear":
                viewDisappeared?.Invoke();
                break;
        }
    }
}
