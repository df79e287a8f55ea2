namespace Tovel.Game;

/// <summary>The list of side modes, which can move the unlocked ones to its top.</summary>
public sealed class EventItemUI : BaseHomeUI
{
    public List<IOrderItem> orders { get; private set; } = [];

    public void AddCallBack()
    {
        foreach (var item in childHomeUIs.OfType<IOrderItem>())
            item.UnlockCallback = HandleItemUnlocked;
    }

    public void HandleItemUnlocked()
    {
        orders = [.. childHomeUIs.OfType<IOrderItem>().Where(item => item.Unlocked()).OrderBy(item => item.OrderId)];
        for (int place = 0; place < orders.Count; place++)
            orders[place].Host.Index = place;
    }
}
