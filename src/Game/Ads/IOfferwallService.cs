namespace Tovel.Game;

/// <summary>
/// Offers that pay in a currency of the service's own, which it keeps until the game spends it. Its notices come on the main thread,
/// never within a call.
/// </summary>
public interface IOfferwallService
{
    event Action? Connected, RequestFailed, ContentReady, ContentShown, ContentDismissed;

    /// <summary>The balance that was asked for, or that a spending has left.</summary>
    event Action<int>? CurrencyBalance, CurrencySpent;

    /// <summary>It connects by itself.</summary>
    bool IsConnected { get; }

    void AskCurrencyBalance();

    void SpendCurrency(int amount);

    void AwardCurrency(int amount);

    /// <summary>Fetches the offers of a placement anew.</summary>
    void RequestContent(string placement);

    bool IsContentReady(string placement);

    void ShowContent(string placement);
}
