/*
 * Displays the coin count and redraws it on the inventory's coin event, with an animation only for
 * playAni. OnStart lists the bar in the shared CoinBars and subscribes; OnRelease undoes both.
 */
namespace Scripts_Game.Views;

/// <summary>Shows the player's coins, and follows the inventory.</summary>
public class BaseCoinBar : NumberBar
{
    /// <summary>Those alive, in the order in which they started.</summary>
    public static List<BaseCoinBar> CoinBars { get; } = [];

    private static int Coins => Player.Coin.Value;

    public override void OnStart()
    {
        CoinBars.Add(this);
        SetNumber(Coins);
        EventDispatcher.AddEventListener<InventoryTrigger>(nameof(InventoryType.Coin), OnCoinsChanged);
    }

    public override void OnRelease()
    {
        // Remove tells whether the bar was listed, so a release without a start, or a second
        // release, unsubscribes nothing.
        if (CoinBars.Remove(this))
            EventDispatcher.RemoveEventListener<InventoryTrigger>(nameof(InventoryType.Coin), OnCoinsChanged);
    }

    public override string GetNumText(int num) => num.ToString();

    private void OnCoinsChanged(InventoryTrigger trigger)
    {
        if (trigger == InventoryTrigger.playAni)
            ChangeNumberWithAni(Coins);
        else
            SetNumber(Coins);
    }
}
