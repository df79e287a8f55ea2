/*
 * Shows one pack for sale, takes the player through buying it and counts the purchase against the
 * pack's limit. SetData ties the pack to its shop product, fills the texts and item cells, and
 * connects the button. A click starts the purchase, whose result comes back to OnPurchaseResult,
 * where the count is saved, the limit redrawn and the reward shown. The counts are stored by pack
 * ID and shared by all instances, so IsSoldOut can be asked before an item exists.
 */
using Framework;

namespace Tovel.Game;

/// <summary>A pack of the event's coin shop, large or small.</summary>
public sealed class SummerSaleShopItem : Component
{
    public Button BuyButton = null!;
    public Label PriceText = null!, LabelText = null!, BuyLimitText = null!, BuyPercentMoreText = null!;
    public Node BuyLimitObj = null!;

    /// <summary>The large pack has one grid; the small one has looks in a row of their own.</summary>
    public Grid? PropRoot;
    public SummerSalePropItem? PropPrefab, Layout1Prefab, Layout2Prefab;
    public Node? Layout1, Layout2;

    private SummerPackConfig m_packConfig = new();
    private IapProductConfig_Data? m_iap;
    private List<ItemData> m_purchaseitemDataList = [];

    /// <summary>How often each pack was bought; the next event clears it.</summary>
    private static ObjectPrefData<Dictionary<int, int>> SummerSaleBuyInfo => new("Anniv5thSaleShopItemInfo", []);

    /// <summary>
    /// A LimitedCount of zero or less means no limit. With a limit of 3, the pack is sold out from
    /// the third purchase on.
    /// </summary>
    public static bool IsSoldOut(SummerPackConfig config) => config.LimitedCount > 0 && BoughtOf(config) >= config.LimitedCount;

    public void SetData(SummerPackConfig packConfig)
    {
        m_packConfig = packConfig;
        m_iap = DataManager.IapData.GetAEOIapConfig(ShopGroup.All).Find(row => row.ItemID == packConfig.SectionReward);
        // Without a product there is no price to show, so the pack hides and its button stays
        // unconnected.
        if (m_iap == null)
        {
            Node.Active = false;
            return;
        }
        LabelText.Text = m_iap.TitleName;
        PriceText.Text = m_iap.GetPrice();
        BuyPercentMoreText.Text = $"{m_iap.PercentMore}% more";
        m_purchaseitemDataList = SystemManager.ShopSystem.GetItemDataList(m_iap);
        foreach (var item in m_purchaseitemDataList)
            MakeCell(item);
        FitGrid();
        ShowLimit();
        BuyButton.Click.Add(OnClickPurchaseBtn);
    }

    public void OnClickPurchaseBtn()
    {
        if (m_iap == null)
            return;
        WaitDialog.StartWait();
        PurchaseMgr.BuyProduct(m_iap, RewardLocation.ActivityBuy, OnPurchaseResult);
    }

    /// <summary>Another product's purchase may have ended just then; only this one's own counts.</summary>
    public void OnPurchaseResult(bool isSuccess)
    {
        WaitDialog.EndWait();
        if (isSuccess && DataManager.ShopData.RemovePendingProduct(m_iap!.ProductID))
        {
            // Each read of SummerSaleBuyInfo builds a new ObjectPrefData, so one is held here for
            // the change and the save to go through the same object.
            var bought = SummerSaleBuyInfo;
            bought.Value[m_packConfig.ID] = BoughtOf(m_packConfig) + 1;
            bought.Save();
            // The count is saved and the reward shown even if this item has gone meanwhile; only
            // the work on its own nodes is skipped.
            if (!Gone)
            {
                Node.Active = !IsSoldOut(m_packConfig);
                ShowLimit();
            }
            CommonRewardDialogVask.Show(m_purchaseitemDataList, m_iap.TitleName, RewardLocation.ActivityBuy, true);
        }
        // Sent after a failed purchase too, so listeners can't take it as proof of a sale.
        EventDispatcher.TriggerEvent(SummerSaleShopUI.BuyEvent);
    }

    private static int BoughtOf(SummerPackConfig config) => SummerSaleBuyInfo.Value.GetValueOrDefault(config.ID);

    private void ShowLimit()
    {
        BuyLimitObj.Active = m_packConfig.LimitedCount > 0;
        // Shows what is left, not what was bought: a limit of 5 with 2 bought reads 3/5.
        BuyLimitText.Text = $"{m_packConfig.LimitedCount - BoughtOf(m_packConfig)}/{m_packConfig.LimitedCount}";
    }

    private void MakeCell(ItemData item)
    {
        bool isLook = item.itemType is InventoryType.HeadFrame or InventoryType.HeadPortrait;
        // With a grid, everything goes there; otherwise head frames and portraits go to Layout1
        // and the rest to Layout2.
        var (prefab, parent) = PropRoot != null ? (PropPrefab, PropRoot.Node) : isLook ? (Layout1Prefab, Layout1) : (Layout2Prefab, Layout2);
        if (prefab == null)
            return;
        var cell = prefab.Node.Copy(parent);
        cell.Active = true;
        cell.Get<SummerSalePropItem>()!.SetData(item);
    }

    // Many things stand closer, and are smaller.
    private void FitGrid()
    {
        if (PropRoot == null)
            return;
        var (gap, scale) = m_purchaseitemDataList.Count switch
        {
            < 3 => (new Vector2(60, 0), 1f),
            < 7 => (new Vector2(0, -20), 0.8f),
            _ => (new Vector2(-10, -65), 0.6f),
        };
        PropRoot.Gap = gap;
        foreach (var cell in PropRoot.Node.Children)
            cell.SetScale(scale);
    }
}
