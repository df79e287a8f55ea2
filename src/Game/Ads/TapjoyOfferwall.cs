namespace Tovel.Game;

/// <summary>The wall of offers. What it pays waits in <see cref="OfferwallReward"/> until the home screen gives it as coins.</summary>
public sealed class TapjoyOfferwall
{
    private const string Placement = "offerwall";

    /// <summary>After so long the player is told that there are no offers.</summary>
    private const float LongestWait = 10;

    // Stored, since the game may end between a spending and its answer.
    private readonly IntPrefData beforeSpendBalance = new("offerwallBalance");
    private Action<bool>? openAction;

    public TapjoyOfferwall()
    {
        Service.Connected += Service.AskCurrencyBalance;
        Service.CurrencyBalance += balance =>
        {
            Credit(balance);
            if (balance > 0)
                Service.SpendCurrency(balance);
        };
        Service.CurrencySpent += Credit;
        Service.RequestFailed += () => Answer(false);
        Service.ContentReady += () =>
        {
            if (openAction != null)
                Service.ShowContent(Placement);
        };
        Service.ContentShown += () => Answer(true);
        Service.ContentDismissed += () =>
        {
            Service.AskCurrencyBalance();
            Load();
        };
        Load();
        if (Service.IsConnected)
            Service.AskCurrencyBalance();
    }

    public static IOfferwallService Service { get; set; } = null!;

    public static IntPrefData OfferwallReward => field ??= new IntPrefData("offerwallReward");

    public bool IsReady => Service.IsContentReady(Placement);

    /// <summary>Answers once: whether the offers have appeared.</summary>
    public void Show(Action<bool> shown)
    {
        Answer(false);
        openAction = shown;
        Clock.After(LongestWait, () =>
        {
            if (openAction == shown)
                Answer(false);
        });
        if (IsReady)
            Service.ShowContent(Placement);
        else
            Load();
    }

    private void Load()
    {
        if (Service.IsConnected)
            Service.RequestContent(Placement);
        else
            Answer(false);
    }

    /// <summary>What has gone from the balance since it was last seen is the player's.</summary>
    private void Credit(int balance)
    {
        int before = beforeSpendBalance.Value;
        beforeSpendBalance.Value = balance;
        if (balance < before)
            OfferwallReward.Value += before - balance;
    }

    private void Answer(bool shown)
    {
        var asked = openAction;
        openAction = null;
        asked?.Invoke(shown);
    }
}
