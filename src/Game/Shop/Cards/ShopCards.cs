/*
 * Gives each kind of product its own card on top of ShopBaseItem, which handles price, purchase
 * and reward. Each Initialize calls the base first and then fills in its own labels and pictures.
 * IapItem must be set before that: the base accepts null, but these overrides read the row without
 * checking. Source names the place of sale, which the base writes into the row's PayType.
 */
namespace Tovel.Game;

/// <summary>A pack of coins.</summary>
public sealed class ShopNormalItem : ShopBaseItem
{
    private static readonly Colour odd = Colour.Parse("#F7E6BA"), even = Colour.Parse("#FFF7E1");

    public Label TextCoins = null!;
    public Panel ImageBg = null!;
    public Node ImgParent = null!;

    protected override string Source => PayType.NormalType;

    public override void Initialize()
    {
        base.Initialize();
        TextCoins.Text = $"{IapItem!.ProductCoins:N0}";
        ChoosePicture(ImgParent);
    }

    /// <summary>
    /// The parameter hides the colour of the same name, hence the class name in front of the field.
    /// </summary>
    public override void ChangeColor(bool odd) => ImageBg.Fill = odd ? ShopNormalItem.odd : even;
}

/// <summary>Takes the ads away. It goes with them.</summary>
public sealed class ShopRemoveAdItem : ShopBaseItem
{
    /// <summary>
    /// More than a label for reports: the base destroys a card whose row has this type once the ads
    /// are removed.
    /// </summary>
    protected override string Source => PayType.RemoveadsType;
}

/// <summary>Bundles and bees, which are always there.</summary>
public class PromotionNormalItem : ShopBaseItem
{
    public BreakIceLayout Goods = null!;
    public Label Heading = null!;
    public Label OriginPrice = null!;
    public Node? ImgParent;

    protected override string Source => PayType.ResidentType;

    public override void Initialize()
    {
        base.Initialize();
        Goods.SetData(IapItem!);
        Heading.Text = IapItem!.TitleName.ToUpperInvariant();
        // Must come after the base call, which writes the longer text: 20 becomes "20%" instead of
        // "20% Extra!".
        moreText?.Text = $"{IapItem.PercentMore}%";
        // Without a discount, or without a known original price, the label is emptied and hidden.
        string? origin = IapItem.PercentMore == "0" ? null : DataManager.IapData.GetOriginPrice(IapItem);
        OriginPrice.Text = origin ?? "";
        OriginPrice.Node.Active = origin != null;
        ChoosePicture(ImgParent);
    }
}

public sealed class PromotionBeeNormalItem : PromotionNormalItem;

/// <summary>Tickets for the shelf of crosswords.</summary>
public sealed class TicketGift : ShopBaseItem
{
    public Label ticketText = null!;

    public override void Initialize()
    {
        base.Initialize();
        ticketText.Text = $"{IapItem!.ProductTicket}";
    }
}

/// <summary>A pack with a title, on sale until its time is up.</summary>
public sealed class ShopTitleItem : ShopBaseItem
{
    public BreakIceLayout Goods = null!;
    public TitleItem Title = null!;
    public Label timeText = null!;

    private static ShopSystem Countdowns => AppEngine.GetSystem<ShopSystem>();

    protected override string Source => PayType.ShopTitleType;

    public override void Initialize()
    {
        base.Initialize();
        Goods.SetData(IapItem!);
        Title.Show(IapItem!.ProductTitle, -1);
        // Registered under the row's ID; WhenDestroyed must remove the same pair.
        Countdowns.AddObserver(IapItem.ID, ShowTime);
    }

    public override void OnPurchaseSucceed(IapProductConfig_Data? row)
    {
        base.OnPurchaseSucceed(row);
        // Compares ItemID, where the base compares ProductID, and hides the card even if another
        // card has already shown the reward.
        if (row != null && row.ItemID == IapItem?.ItemID)
            Node.Active = false;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (IapItem != null)
            Countdowns.RemoveObserver(IapItem.ID, ShowTime);
    }

    private void ShowTime(string left)
    {
        timeText.Text = left;
        // The countdown's zero text is the signal that the offer is over.
        if (left == ShopSystem.remainZero)
            Node.Active = false;
    }
}

/// <summary>The starter pack.</summary>
public sealed class PromotionNoviceItem : EffectableShopBaseItem
{
    /// <summary>It stands in the list of a shop, not in a window of its own.</summary>
    public bool IsShop;

    public BreakIceLayout LayoutGoods1 = null!, LayoutGoods2 = null!;
    public Label Text_500 = null!;

    protected override string Source => IsShop ? PayType.ShopgreenhandType : PayType.DialogGreenhandType;

    public override void Initialize()
    {
        base.Initialize();
        // Both layouts get the same row, and each shows itself only if the number of kinds fits
        // its range. With ranges 0 to 3 and 3 to 99, three kinds use the first and four the
        // second.
        LayoutGoods1.SetData(IapItem!);
        LayoutGoods2.SetData(IapItem!);
        // Any digit from 1 to 9 counts, so "10" is shown as "10%", while "0", "00" and an empty
        // text leave the label blank.
        bool more = IapItem!.PercentMore.Any(digit => digit is >= '1' and <= '9');
        Text_500.Text = more ? $"{IapItem.PercentMore}%" : "";
    }
}
