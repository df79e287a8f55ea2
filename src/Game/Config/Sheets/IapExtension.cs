namespace Tovel.Game;

/// <summary>What shops ask of a product's row.</summary>
public static class IapExtension
{
    /// <summary>How many kinds of coins, hints and bees the product holds.</summary>
    public static int ItemCount(this IapProductConfig_Data data) =>
        new[] { data.ProductCoins, data.ProductHint1, data.ProductHint2, data.ProductHint3, data.ProductHint4, data.ProductHint5 }
            .Count(amount => amount >= 1);

    public static string GetPrice(this IapProductConfig_Data iap) =>
        string.IsNullOrEmpty(iap.ProductLocalizedPrice) ? "$" + iap.ProductDollarPrice : iap.ProductLocalizedPrice;
}
