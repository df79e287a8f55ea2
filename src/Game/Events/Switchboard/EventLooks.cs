namespace Tovel.Game;

/// <summary>What each seasonal event is called and how it looks.</summary>
public sealed class EventLooks : BaseSheet<EventLooks_Data>
{
    private const string Usual = "Summer2026";

    private static EventLooks Table => field ??= ResourceManager.LoadAsset<EventLooks>("EventLooks_Events.asset")!;

    /// <summary>The look of the event that began last; it stays when that is over.</summary>
    public static EventLooks_Data Current => Of(MarketingActivityControl.SavedEventName.Value) ?? Of(Usual)!;

    /// <summary>Null for an event that this version doesn't know.</summary>
    public static EventLooks_Data? Of(string eventName) => Table.dataList.Find(row => row.ID == eventName);
}

/// <summary>The look of an event. The ID is its EventName, the hue one of colours.txt; Coins are what its coins are called, Item what its won levels bring.</summary>
public sealed class EventLooks_Data : BaseExcelData
{
    public string Name = "";
    public string Short = "";
    public string Hue = "";
    public string Scene = "";
    public string Emblem = "";
    public string Coin = "";
    public string Coins = "";
    public string Shop = "";
    public string Item = "";
    public string ItemPicture = "";
    public int Frame;

    /// <summary>Gives all windows that are made from now on this event's colours, scene, emblem and coin.</summary>
    internal void Wear()
    {
        Colour.Lend("event", Hue);
        Catalog.Rename("event-scene", Scene);
        Catalog.Rename("event-emblem", Emblem);
        Catalog.Rename("event-coin", Coin);
        Catalog.Rename("event-item", ItemPicture);
        PreLoadManager.GetPreLoadConfig<BagItems>("BagItems_ItemReward.asset")?.GetTarget($"{(int)MarketingActivityControl.CurrentInventoryType}")?.Name = Coins;
    }
}
