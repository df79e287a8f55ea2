using System.Globalization;
using System.Text.RegularExpressions;

namespace Tovel.Game;

/// <summary>
/// The sheet of everything that is sold for money. Each product is one object that all share: the shop shows it,
/// and the purchase keeps the store's price and its own state in it.
/// </summary>
public sealed partial class IapData : IData
{
    /// <summary>The id that stands for no product.</summary>
    public const string InvalidID = "-1";

    private List<IapProductConfig_Data> _config = [];

    public static List<IapProductConfig_Data> All => Sheet?.dataList ?? [];

    private static IapProductConfig? Sheet => PreLoadManager.GetPreLoadConfig<IapProductConfig>("IapProductConfig_Android.asset");

    private static string TestGroup => AppEngine.GetSystem<ShopSystem>().GetABValue();

    private List<IapProductConfig_Data> Products => GetAEOIapConfig(ShopGroup.Unknown);

    public IapProductConfig? GetIapConfig() => Sheet;

    public List<IapProductConfig_Data> GetIapProductConfig(ShopGroup group)
    {
        if (group == ShopGroup.All)
            return All;
        string letter = group == ShopGroup.Unknown ? TestGroup : group.ToString();
        return All.FindAll(row => row.Group.Contains(letter));
    }

    /// <summary>The player's products, which stay those of the first call that found any.</summary>
    public List<IapProductConfig_Data> GetAEOIapConfig(ShopGroup group) =>
        _config.Count > 0 ? _config : _config = GetIapProductConfig(group);

    /// <summary>The starter pack.</summary>
    public IapProductConfig_Data? GetNoviceProductData() => Products.Find(row => row.IapType == (int)IapType.NoviceGift);

    public IapProductConfig_Data? GetNoAdsProduct() => Products.Find(row => row is { IapType: (int)IapType.Normal, ProductType: 1 });

    /// <summary>The coin packs.</summary>
    public List<IapProductConfig_Data> GetNormalProducts() => Products.FindAll(row => row is { IapType: (int)IapType.Normal, ProductType: 0 });

    public List<IapProductConfig_Data> GetProductsByType(int iapType) => Products.FindAll(row => row.IapType == iapType);

    /// <summary>By the store's id.</summary>
    public IapProductConfig_Data? GetProductDataById(string productId) => Products.Find(row => row.ProductID == productId);

    /// <summary>By the key of the row.</summary>
    public IapProductConfig_Data? GetProductDataByID(string id) => GetIapProductConfig(ShopGroup.Unknown).Find(row => row.ID == id);

    /// <summary>The crossed-out price: what the pack's contents would cost without its bonus.</summary>
    public string? GetOriginPrice(IapProductConfig_Data row)
    {
        string price = string.IsNullOrEmpty(row.ProductLocalizedPrice) ? row.ProductDollarPrice : row.ProductLocalizedPrice;
        if (Number().Match(price) is not { Success: true } number || string.IsNullOrEmpty(row.PercentMore))
            return null;
        float more = float.Parse(row.PercentMore, CultureInfo.InvariantCulture) * 0.01f + 1;
        return Number().Replace(price, "") + string.Format(CultureInfo.InvariantCulture, "{0:N1}9", more * ToFloat(number));
    }

    public float GetLocalizedPrice(string localizedPrice) => Number().Match(localizedPrice) is { Success: true } number ? ToFloat(number) : 0;

    private static float ToFloat(Match number) => float.Parse(number.Value, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"\d+\.?\d*")]
    private static partial Regex Number();
}
