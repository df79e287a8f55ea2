namespace Tovel.Game;

/// <summary>One purchase as it is reported. The counts after it leave out what a chest adds.</summary>
public sealed class ReportUserBuyData
{
    /// <summary>In the store's currency, and the same in cents.</summary>
    public float price;
    public int money;

    public string currency = "";
    public string itemName = "";
    public string p_userTypeBefore = "NULL", p_userTypeAfter = "NULL";
    public string p_buyItemId = "";

    /// <summary>In dollars, and the same in cents.</summary>
    public string dollermoney = "";
    public int p_moneyCost;

    public int coinreward;
    public int beforecoin, beforehint1, beforehint2, beforehint3, beforehint4, beforehint5;
    public int afterhint1, afterhint2, afterhint3, afterhint4, afterhint5;
    public int ProductHint1, ProductHint2, ProductHint3, ProductHint4, ProductHint5;
    public int tileLife, tiletHint1, tiletHint2, tiletHint3;
    public int ProductTitle, ProductPet;
    public int productType;
    public int IapType;
    public string p_orderId = "";
}
