/*
 * Keeps the number on the bar in step with Player.EliteTicket. It listens for the ticket event
 * while it is enabled, so OnShow and OnHidden must stay paired.
 */
using Scripts_Game.Views;

namespace Tovel.Game;

/// <summary>The player's tickets, each of which opens a locked level.</summary>
public sealed class EliteTicketBar : NumberBar
{
    private const string TicketEvent = nameof(InventoryType.EliteTicket);

    public void OnShow()
    {
        UpdateNum();
        EventDispatcher.AddEventListener<InventoryTrigger>(TicketEvent, OnRefreshData);
    }

    public void OnHidden() => EventDispatcher.RemoveEventListener<InventoryTrigger>(TicketEvent, OnRefreshData);

    public void UpdateNum() => SetNumber(Player.EliteTicket.Value);

    public void OnRefreshData(InventoryTrigger trigger)
    {
        // With playAni the number changes by animation; other triggers set it at once.
        if (trigger == InventoryTrigger.playAni)
            ChangeNumberWithAni(Player.EliteTicket.Value);
        else
            UpdateNum();
    }

    protected override void WhenEnabled() => OnShow();

    protected override void WhenDisabled() => OnHidden();
}
