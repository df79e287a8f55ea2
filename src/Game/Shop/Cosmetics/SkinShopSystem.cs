using Tovel.Game;

namespace Scripts_Game.Managers;

/// <summary>Knows what the skin shop offers, and hands over what was bought there.</summary>
public sealed class SkinShopSystem : ISystem
{
    public SkinShopConfigData? data => WebConfigMgr.Get<SkinShopConfig>().data;

    private static GameSkinSystem Skins => AppEngine.GetSystem<GameSkinSystem>();

    private static HeadSystem Heads => AppEngine.GetSystem<HeadSystem>();

    // The player may have left the shop, or the game, before the store answered.
    public override void InitSystem()
    {
        base.InitSystem();
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, HandOver);
    }

    public bool IsProductOwned(SkinShopConfigDetailData entry) => (InventoryType)entry.type switch
    {
        InventoryType.HeadPortrait => Heads.IsHeadOwned(entry.subId),
        InventoryType.HeadFrame => Heads.IsHeadFrameOwned(entry.subId),
        InventoryType.Skin => Skins.IsSkinOwned(entry.subId),
        _ => false,
    };

    public GameSkinConfig_Data GetSkinConfig_Data(string id) => Skins.GetSkin(id);

    public HeadConfig_Data? GetHeadConfig_Data(string id) => Heads.GetHead(id);

    public HeadFrameConfig_Data? GetHeadFrameConfig_Data(string id) => Heads.GetHeadFrame(id);

    public void GotSkin(string id) => Skins.GotSkin(id, RewardLocation.SkinShop);

    public void GotHead(string id) => Heads.GotHead(id, RewardLocation.SkinShop);

    public void GotHeadFrame(string id) => Heads.GotHeadFrame(id, RewardLocation.SkinShop);

    /// <summary>Grants what an entry sells, and offers it to be worn at once.</summary>
    public void Succeed(SkinShopConfigDetailData entry)
    {
        string window = Grant(entry);
        if (window != "")
            UIManager.OpenUIAsync(window, null, entry);
    }

    private string Grant(SkinShopConfigDetailData entry)
    {
        switch ((InventoryType)entry.type)
        {
            case InventoryType.HeadPortrait:
                GotHead(entry.subId);
                return "HeadBoardBuySuccessDialog.prefab";
            case InventoryType.HeadFrame:
                GotHeadFrame(entry.subId);
                return "HeadBuySuccessDialog.prefab";
            case InventoryType.Skin:
                GotSkin(entry.subId);
                return "SkinBuySuccessDialog.prefab";
            default:
                return "";
        }
    }

    private void HandOver(IapProductConfig_Data row)
    {
        if (data?.products.Find(entry => entry.purchaseMethod == (int)PurchaseMethod.cash && entry.IapID == row.ID) is not { } entry)
            return;
        // What was paid in an earlier run arrives while the game still loads; it is found under the looks, marked as new.
        if (MainSceneDirector.Instance.Exists())
            Succeed(entry);
        else
            Grant(entry);
        row.hasReward = true;
        DataManager.ShopData.RemovePendingProduct(row.ProductID);
    }
}

/// <summary>How an entry of the skin shop is paid.</summary>
public enum PurchaseMethod
{
    coin = 1,
    cash = 2,
}
