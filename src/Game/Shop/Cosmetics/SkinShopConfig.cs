namespace Tovel.Game;

/// <summary>What the skin shop offers.</summary>
public sealed class SkinShopConfig() : WebABConfig<SkinShopConfigData>(ServerCode.SkinShop)
{
    public Action? loadCompleteCallback;

    public override void OnLoadComplete() => loadCompleteCallback?.Invoke();
}

/// <summary>The offers.</summary>
public sealed class SkinShopConfigData
{
    public List<SkinShopConfigDetailData> products = [];
}

/// <summary>One offer, with its period in Unix seconds.</summary>
public sealed class SkinShopConfigDetailData
{
    public int id;
    public int type;
    public string subId = "";
    public int purchaseMethod;
    public int price;
    public int available;
    public long startTime;
    public long endTime;
    public int orderNum;
    public string IapID = "";
}
