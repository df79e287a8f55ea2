/*
 * Keeps the card of the exchange shop current. OnEnter decides whether it shows and sets its
 * title, while Refresh sets only the dot and the line of text. Refresh also runs when the shop's
 * items are reset or the number of event coins changes, from WhenCreated until WhenDestroyed.
 */
using Framework;
using TaskSystem;

namespace Tovel.Game;

/// <summary>The entrance to the event's exchange shop. It stays a week longer than the event, for the coins that are left.</summary>
public sealed class SummerShopEntry : BaseEntranceBtn
{
    public Node Dot = null!;
    public Label Title = null!;

    private EntrancePlace Place => Node.Get<EntrancePlace>()!;

    public override void OnEnter()
    {
        base.OnEnter();
        Node.Active = SummerShopManager.IsShopOpen;
        Title.Text = EventLooks.Current.Shop;
        Refresh();
    }

    public override void Refresh()
    {
        Dot.Active = SummerShopManager.Instance.HasAffordableItems();
        // During the event the card invites to spend; after it, the same line counts down to the
        // shop's closing.
        Place.Tell(MarketingActivityControl.IsOpen()
            ? $"Spend {EventLooks.Current.Coins.ToLowerInvariant()}"
            : $"{EventsPage.Left(SummerShopManager.Closing - DateMgr.Now)} left");
    }

    public void OnClick() => SummerShopUI_Window.Show();

    protected override void WhenCreated()
    {
        EventDispatcher.AddEventListener<EItemType, int>(GlobalEvents.OnItemNumChanged, ItemsChanged);
        SummerShopManager.Instance.OnItemReset += Refresh;
    }

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener<EItemType, int>(GlobalEvents.OnItemNumChanged, ItemsChanged);
        SummerShopManager.Instance.OnItemReset -= Refresh;
    }

    private void ItemsChanged(EItemType item, int count)
    {
        // The event reports changes of other items too; those cannot alter what the event coins
        // will buy.
        if (item == MarketingActivityControl.CurrentActivityCoinType)
            Refresh();
    }
}
