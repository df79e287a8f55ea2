/*
 * Shows what the season's paid track gives and sells it as an in-app product. OnOpen finds the
 * product, fills the cells and starts listening; ClickBuy starts the purchase, and its result
 * comes back through global events. Success either leaves the window open in its bought state or
 * closes it and claims the waiting rewards. WhenDestroyed ends the listening.
 */
namespace Tovel.Game;

/// <summary>Sells the paid track of the season. What is reached already is handed over at once.</summary>
public sealed class BattlePassBuyDialog : UIWindowBase
{
    public const string Template = "TriviaPassBuyDialog.prefab";

    /// <summary>The cells of titles, and of everything else.</summary>
    public Node title = null!, pro = null!;
    public Button BuyBtn = null!;
    public Label price = null!;
    public Node des = null!, depurchaseds = null!;

    private IapProductConfig_Data? targetIap;
    /// <summary>
    /// True from ClickBuy until a result or the window's end, so that StopBuying closes only a
    /// loading screen that this window opened.
    /// </summary>
    private bool buying;

    public override void OnOpen()
    {
        base.OnOpen();
        depurchaseds.Active = false;
        targetIap = IapData.All.Find(row => row.ID == Pass.data?.shopId.ToString());
        // When no product matches the season's shopId, the price keeps the text it had in the
        // template.
        if (targetIap != null)
            price.Text = targetIap.GetPrice();
        ShowRewardItem();
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, OnPurchaseSucceed);
        EventDispatcher.AddEventListener(GlobalEvents.PurchaseFailed, OnPurchaserFailed);
    }

    public void ClickBuy()
    {
        if (Player.BattlePassData.Value.IsPay)
        {
            UIManager.ShowMessage("You already have the pass");
            return;
        }
        BuyBtn.Interactive = false;
        buying = true;
        UIManager.ShowLoading();
        AppEngine.SPurchaserManager.BuyProductId(targetIap, RewardLocation.shop);
    }

    protected override void WhenDestroyed()
    {
        StopBuying();
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, OnPurchaseSucceed);
        EventDispatcher.RemoveEventListener(GlobalEvents.PurchaseFailed, OnPurchaserFailed);
    }

    /// <summary>Everything on the paid track, each kind once.</summary>
    private void ShowRewardItem()
    {
        List<InventoryInfo> invertoryList = [];
        foreach (var item in Pass.payReward.SelectMany(step => BattlePassSystem.GetRewards(step.rewardId)))
            invertoryList.Merge(item);
        foreach (var item in invertoryList)
        {
            var (cell, place) = item.type switch
            {
                InventoryType.Pet => ("payShowPet", pro),
                InventoryType.Title => ("payShowTitle", title),
                _ => ("payShowItem", pro),
            };
            // Init gets no step id, so the cell only shows its item and a tap on it does nothing.
            ResourceManager.LoadAsset<Template>(cell + ".prefab")!.Make<BattlePassBaseReward>(place).Init([item]);
        }
        title.Active = title.Children.Count > 0;
    }

    private void OnPurchaseSucceed(IapProductConfig_Data product)
    {
        // The event is global and can carry another product, which must not end this purchase.
        if (product.ProductID != targetIap?.ProductID)
            return;
        StopBuying();
        // All in one frame: the purchase is over when its rewards are the player's.
        DataManager.ShopData.RemovePendingProduct(product.ProductID);
        // With no reached reward waiting, the window stays to show that the pass is bought;
        // otherwise it makes way for ClaimAll.
        if (Pass.NextClaim == null)
        {
            BuyBtn.Node.Active = des.Active = false;
            depurchaseds.Active = true;
            EventDispatcher.TriggerEvent(GlobalEvents.BattlePassDialog);
            return;
        }
        CloseFromAnyPhase();
        Pass.ClaimAll();
    }

    /// <summary>
    /// The event names no product. ClickBuy switched the button off, and it has to come back on for
    /// another try.
    /// </summary>
    private void OnPurchaserFailed()
    {
        StopBuying();
        BuyBtn.Interactive = true;
    }

    private void StopBuying()
    {
        if (buying)
            UIManager.CloseLoading();
        buying = false;
    }
}
