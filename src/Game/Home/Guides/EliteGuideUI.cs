/*
 * Grants ten elite tickets when the guide is dismissed. ClosePanel, where the back key ends too,
 * grants and saves them, lets them fly to the elite entrance if that is found, and then closes the
 * window.
 */
namespace Tovel.Game;

/// <summary>Presents the first elite tickets.</summary>
public sealed class EliteGuideUI : BaseGuideUi
{
    private const int Tickets = 10;

    public Node ticketImage = null!;
    public Label ticket = null!;

    private bool canclick = true;

    public override void OnOpen()
    {
        base.OnOpen();
        ticket.Text = $"x{Tickets}";
    }

    /// <summary>The back key takes the present too, rather than losing it.</summary>
    public override void CloseByBackPress() => ClosePanel();

    public void ClosePanel()
    {
        // The window stays for another 0.4 s, in which a second tap would grant the tickets again.
        if (!canclick)
            return;
        canclick = false;
        DataManager.Inventory.RewardInventory("", InventoryType.EliteTicket, Tickets, RewardLocation.eliteGui);
        // Saved before the flight, so that a kill during it does not lose the tickets.
        Store.Flush();
        if (MainSceneDirector.Instance?.GetUIRoot(GameUI.Home)?.Node.Below<EliteEnter>()?.Node.Children is [var entrance, ..])
            FlyRewardView.instance?.FlyTicketExpose(ticketImage.WorldPosition, entrance.WorldPosition, 5, 0.5f);
        After(0.4f, Close);
    }
}
