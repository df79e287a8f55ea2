/*
 * Listens for successful purchases from OnOpen to OnClose, and takes each bought product off the
 * pending list before showing its reward. A subclass that overrides OnOpen, OnClose or Bought has
 * to call the base method, or this handling is lost.
 */
namespace Tovel.Game;

/// <summary>A window that sells packs for the tile game, and shows what was bought.</summary>
public abstract class TileShopWindow : UIWindowBase
{
    protected static List<IapProductConfig_Data> Products(IapType kind) => DataManager.IapData.GetProductsByType((int)kind);

    public override void OnOpen()
    {
        base.OnOpen();
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Bought);
    }

    public override void OnClose()
    {
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Bought);
        base.OnClose();
    }

    protected virtual void Bought(IapProductConfig_Data product)
    {
        DataManager.ShopData.RemovePendingProduct(product.ProductID);
        ShopReward.Show(product, RewardLocation.TileLevelShop);
    }
}
