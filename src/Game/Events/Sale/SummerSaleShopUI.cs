/*
 * Lists the packs that can still be bought, as large or small items under two roots. OnOpen copies
 * a prefab for each row that isn't sold out and lets the item fill itself. Each item then handles
 * its own purchase and reports back through BuyEvent, upon which the small row is laid out again.
 * The listener added on opening is removed on destruction.
 */
using Framework;

namespace Tovel.Game;

/// <summary>Packs of event coins for money, each sold so many times during an event.</summary>
public sealed class SummerSaleShopUI : EventWindow
{
    public const string BuyEvent = "SummerSaleShopBuy";

    public Label heading = null!;
    public Node DoubleItemRoot = null!, SingleItemRoot = null!;
    public SummerSaleShopItem ItemPrefabDouble = null!, ItemPrefabSingle = null!;
    public Button closeButton = null!;

    public List<SummerSaleShopItem> SavingItems { get; } = [];

    /// <summary>Opens and closes the shop.</summary>
    public static class Window
    {
        public const string Template = "ActivityShopUI.prefab";

        public static void Show() => EventWindow.Show(Template);

        public static void Hide() => EventWindow.Hide(Template);
    }

    public override void OnOpen()
    {
        base.OnOpen();
        heading.Text = EventLooks.Current.Coins;
        ItemPrefabDouble.Node.Active = ItemPrefabSingle.Node.Active = false;
        foreach (var row in ConfigMgr.GetAll<SummerPackConfig>() ?? [])
        {
            if (SummerSaleShopItem.IsSoldOut(row))
                continue;
            bool large = row.BordColor == 1;
            var item = (large ? ItemPrefabDouble : ItemPrefabSingle).Node.Copy(large ? DoubleItemRoot : SingleItemRoot).Get<SummerSaleShopItem>()!;
            // Must come before SetData, which switches the node off when the pack has no product;
            // the other order would show an empty pack.
            item.Node.Active = true;
            item.SetData(row);
            SavingItems.Add(item);
        }
        closeButton.Click.Add(Window.Hide);
        EventDispatcher.AddEventListener(BuyEvent, OnBuyResult);
    }

    /// <summary>
    /// A pack that has just sold out hides itself, and this closes the space it leaves.
    /// </summary>
    public void OnBuyResult() => Layout.Now(SingleItemRoot);

    protected override void WhenDestroyed() => EventDispatcher.RemoveEventListener(BuyEvent, OnBuyResult);
}
