/*
 * Gathers a product, its price and the player's stock into one flat record of a purchase. The
 * method Of copies the goods from the product row, takes price, currency, title and id from the
 * store product, and adds the goods to the present counts to get the later ones. It grants nothing
 * and leaves the player's stock as it is.
 */
namespace Tovel.Game;

/// <summary>One purchase as it is reported. The counts after it leave out what a chest adds.</summary>
public sealed class ReportUserBuyData
{
    /// <summary>In the store's currency, and the same in cents.</summary>
    public float price;
    public int money;

    public string currency = "";
    public string itemName = "";
    /// <summary>
    /// Of leaves both at "NULL", which is a text and not a null reference.
    /// </summary>
    public string p_userTypeBefore = "NULL", p_userTypeAfter = "NULL";
    public string p_buyItemId = "";

    /// <summary>In dollars, and the same in cents.</summary>
    public string dollermoney = "";
    public int p_moneyCost;

    public int coinreward;
    /// <summary>
    /// The fifth hint is the bee: its counts come from Player.Bee.
    /// </summary>
    public int beforecoin, beforehint1, beforehint2, beforehint3, beforehint4, beforehint5;
    public int afterhint1, afterhint2, afterhint3, afterhint4, afterhint5;
    public int ProductHint1, ProductHint2, ProductHint3, ProductHint4, ProductHint5;
    public int tileLife, tiletHint1, tiletHint2, tiletHint3;
    public int ProductTitle, ProductPet;
    public int productType;
    public int IapType;
    public string p_orderId = "";

    /// <summary>To be called before the goods are granted.</summary>
    public static ReportUserBuyData Of(IapProductConfig_Data row, StoreProduct product)
    {
        // Rounding the decimal once, before the cast to float, bases price and cents on the same
        // amount: 4.985 becomes 4.99, where rounding to even would give 4.98.
        decimal price = Math.Round(product.Price, 2, MidpointRounding.AwayFromZero);
        // The counts are read live: 3 hints and 5 bought are reported as 3 and 8, but after the
        // granting they would read 8 and 13. The invariant culture writes the price with a point
        // whatever the device's language, so ParseCent gets 4.99 and not 4,99.
        return new()
        {
            price = (float)price,
            money = XUtils.ParseCent(price.ToString(System.Globalization.CultureInfo.InvariantCulture)),
            currency = product.Currency,
            itemName = product.Title,
            p_buyItemId = row.ProductID,
            dollermoney = row.ProductDollarPrice,
            p_moneyCost = XUtils.GetDollerCent(row.ProductDollarPrice),
            coinreward = row.ProductCoins,
            beforecoin = Player.Coin.Value,
            beforehint1 = Player.Hint1.Value,
            beforehint2 = Player.Hint2.Value,
            beforehint3 = Player.Hint3.Value,
            beforehint4 = Player.Hint4.Value,
            beforehint5 = Player.Bee.Value,
            afterhint1 = Player.Hint1.Value + row.ProductHint1,
            afterhint2 = Player.Hint2.Value + row.ProductHint2,
            afterhint3 = Player.Hint3.Value + row.ProductHint3,
            afterhint4 = Player.Hint4.Value + row.ProductHint4,
            afterhint5 = Player.Bee.Value + row.ProductHint5,
            ProductHint1 = row.ProductHint1,
            ProductHint2 = row.ProductHint2,
            ProductHint3 = row.ProductHint3,
            ProductHint4 = row.ProductHint4,
            ProductHint5 = row.ProductHint5,
            tileLife = row.ProductTileLeft,
            tiletHint1 = row.ProductTileHint1,
            tiletHint2 = row.ProductTileHint2,
            tiletHint3 = row.ProductTileHint3,
            ProductTitle = row.ProductTitle,
            ProductPet = row.ProductPet,
            productType = product.Type,
            IapType = row.IapType,
            p_orderId = product.Id,
        };
    }
}
