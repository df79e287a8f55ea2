namespace Tovel.Game;

/// <summary>The sheet of everything that is sold for money. Until there is a shop, only the starter pack is looked up in it.</summary>
public sealed class IapData : IData
{
    public static List<IapProductConfig_Data> All =>
        PreLoadManager.GetPreLoadConfig<IapProductConfig>("IapProductConfig_Android.asset")?.dataList ?? [];

    /// <summary>The starter pack of the player's test group.</summary>
    public IapProductConfig_Data? GetNoviceProductData() =>
        All.Find(row => row.IapType == (int)IapType.NoviceGift && row.Group.Contains(AppEngine.GetSystem<ShopSystem>().GetABValue()));
}
