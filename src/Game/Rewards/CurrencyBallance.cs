namespace Tovel.Game;

/// <summary>How the coin counter moves when its number rises.</summary>
public enum RubyAniType { SingleCoin, MoreCoin, PromoUp, Reduce, None }

/// <summary>The number of a coin counter. A reward leaves it alone until its coins have landed.</summary>
public sealed class CurrencyBallance : Component
{
    private const string CoinEvent = nameof(InventoryType.Coin);
    private const float CountSeconds = 1;

    private static readonly List<CurrencyBallance> _CurrencyBallances = [];

    public Node coinPos = null!;

    private int shown;
    private Tween? counting;

    /// <summary>The icon to which coins fly: that of the newest counter in view, or else of the newest at all.</summary>
    public static Node? coinFlyPos => (_CurrencyBallances.FindLast(counter => counter.Live) ?? _CurrencyBallances.LastOrDefault())?.coinPos;

    public void UpdateBalance(int coin, bool showAnim, RubyAniType type)
    {
        counting?.Kill();
        if (!showAnim)
        {
            Write(coin);
            return;
        }
        if (shown < coin)
            Node.Above<AdsOnSaleIconCtrl>()?.TriggerRubyAni(type);
        counting = Tween.Count(Node, shown, coin, CountSeconds, Write);
    }

    public void OnRefreshData(InventoryTrigger trigger) =>
        UpdateBalance(Player.Coin.Value, trigger == InventoryTrigger.playAni, RubyAniType.SingleCoin);

    public void FadeUpdateBalance(int coin, RubyAniType type) => UpdateBalance(coin, true, type);

    /// <summary>Shows the balance as it was before a gain, and counts up a second later.</summary>
    public void DoFadeAnim(int coin, bool showFix)
    {
        if (coin == 0)
            return;
        UpdateBalance(showFix ? Math.Max(0, Player.Coin.Value - coin) : Player.Coin.Value, false, RubyAniType.None);
        if (showFix)
            After(1, () => FadeUpdateBalance(Player.Coin.Value, RubyAniType.MoreCoin));
    }

    protected override void WhenCreated()
    {
        _CurrencyBallances.Add(this);
        EventDispatcher.AddEventListener<InventoryTrigger>(CoinEvent, OnRefreshData);
    }

    // While it was hidden, coins may have come that never flew.
    protected override void WhenEnabled() => UpdateBalance(Player.Coin.Value, false, RubyAniType.None);

    protected override void WhenDestroyed()
    {
        _CurrencyBallances.Remove(this);
        EventDispatcher.RemoveEventListener<InventoryTrigger>(CoinEvent, OnRefreshData);
    }

    private void Write(int coin)
    {
        shown = coin;
        Node.Get<Label>()?.Text = coin.ToString();
    }
}
