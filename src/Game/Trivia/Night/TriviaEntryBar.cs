using Scripts_Game.Views;

namespace Tovel.Game;

/// <summary>What an entry is paid with: how much the player has, and what it costs.</summary>
public abstract class TriviaEntryBar : NumberBar
{
    public Animator useAni = null!;
    public Label useCountText = null!;

    public abstract InventoryType Item { get; }

    public abstract int Price { get; }

    public abstract int Owned { get; }

    /// <summary>Counts down after a payment, or shakes its head.</summary>
    public void PlayUseAni(bool use)
    {
        useAni.Play(use ? "useticket" : "noticket");
        if (use)
            ChangeNumberWithAni(Owned);
    }

    protected override void WhenEnabled()
    {
        useCountText.Text = $"-{Price}";
        SetNumber(Owned);
        EventDispatcher.AddEventListener<InventoryTrigger>(Item.ToString(), OnRefreshData);
    }

    protected override void WhenDisabled() => EventDispatcher.RemoveEventListener<InventoryTrigger>(Item.ToString(), OnRefreshData);

    private void OnRefreshData(InventoryTrigger trigger)
    {
        if (trigger == InventoryTrigger.playAni)
            ChangeNumberWithAni(Owned);
        else
            SetNumber(Owned);
    }
}

/// <summary>The player's coins, written out.</summary>
public sealed class TriviaCoinBar : TriviaEntryBar
{
    public override InventoryType Item => InventoryType.Coin;

    public override int Price => Trivia_PVEGameManager.Night.CurConfig?.enterCoin ?? 0;

    public override int Owned => Player.Coin.Value;

    public override string GetNumText(int num) => $"{num}";
}

/// <summary>The player's tickets for the quiz night.</summary>
public sealed class TriviaTicketBar : TriviaEntryBar
{
    public override InventoryType Item => InventoryType.TriviaTicket;

    public override int Price => 1;

    public override int Owned => Player.TriviaTicket.Value;
}
