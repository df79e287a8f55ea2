using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>
/// A pack of a gift chain, which opens when the one before it has been taken. The window that builds the chain sets its pack and its
/// neighbours before it initialises the card.
/// </summary>
public abstract class ChainBuyBaseItem : ShopBaseItem
{
    private const string Free = "free";

    public Node lockObj = null!;

    // The reward table has nothing for the product, so its own goods are shown; the purchase has granted them.
    private bool boughtGoods;

    public ChainBuyItemStatus buyItemStatus { get; private set; }

    public ChainBuyBaseItem? beforeNode { get; set; }

    public ChainBuyBaseItem? nextNode { get; set; }

    /// <summary>The reward table's row of goods; that of the product, if the pack has one.</summary>
    public string rewardAbId { get; set; } = "";

    public List<InventoryInfo> rewards { get; private set; } = [];

    /// <summary>Under which the chain remembers that the pack was taken.</summary>
    public string chainProductId { get; set; } = "";

    /// <summary>Its place in the chain, from 0.</summary>
    public int chainProductIndex { get; set; }

    private static ChainGiftSystem Chain => AppEngine.GetSystem<ChainGiftSystem>();

    private bool IsPaid => IapItem != null && DataManager.ShopData.GetPendingProduct(IapItem.ProductID)?.State == PurchaseItemState.GetReward;

    public override void Initialize()
    {
        rewardAbId = IapItem?.RewardAbId ?? rewardAbId;
        base.Initialize();
        rewards = InventoryData.GetRewards(rewardAbId);
        boughtGoods = rewards.Count == 0 && IapItem != null;
        if (boughtGoods)
            rewards = PurchaserManager.GoodsToShow(IapItem!);
        SetBuyItemStatus();
        ShowGoods();
        ShowTaken();
        // The game may have ended between the payment and the gift.
        if (IsPaid)
            OnPurchaseSucceed(IapItem);
    }

    public override void BuyProduct()
    {
        if (buyItemStatus != ChainBuyItemStatus.readyForBuy)
            UIManager.ShowMessage("Images need to be unlocked in order");
        else if (IapItem != null)
            base.BuyProduct();
        else
            BuyFree();
    }

    public virtual void BuyFree() => Take();

    public override void PlayCoinAnimation() => Take();

    /// <summary>From a pack that was taken down to the end of the chain.</summary>
    public virtual void RefreshUI()
    {
        SetBuyItemStatus();
        DoSuccessAni();
        nextNode?.RefreshUI();
    }

    public virtual void DoSuccessAni()
    {
        if (buyItemStatus != ChainBuyItemStatus.buyed)
            return;
        PlaySound("chainGiftChange.wav");
        foreach (var effect in Effect)
            effect.Active = false;
        ShowTaken();
    }

    protected abstract void ShowGoods();

    /// <summary>Marks a pack that has been taken, now or earlier.</summary>
    protected abstract void ShowTaken();

    /// <summary>Hands the goods over. The reward window grants them as it opens.</summary>
    protected virtual void DoChainGiftPurchaseSuccess()
    {
        var reward = IapItem is { } row
            ? PurchaserManager.RewardOf(row, RewardLocation.ChainGift, rewards)
            : new CommonRewardData
            {
                Tittle = "ChainGift", RewardSource = RewardLocation.ChainGift, rewardList = rewards, buyItem = "0", moneyCoast = "0", payType = "8",
            };
        (reward.boxType, reward.rewarded) = (RewardBoxType.ChainGift, boughtGoods);
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, null, _ => RefreshUI(), null, reward);
    }

    protected override void ShowPrice()
    {
        if (IapItem == null)
            ShowPrice(Free);
        else
            base.ShowPrice();
    }

    private void Take()
    {
        Chain.PurchaserSucceed(chainProductId);
        // At once, so that a second tap takes nothing more.
        SetBuyItemStatus();
        DoChainGiftPurchaseSuccess();
    }

    private void SetBuyItemStatus()
    {
        lockObj.Active = beforeNode is { buyItemStatus: not ChainBuyItemStatus.buyed };
        buyItemStatus = lockObj.Active ? ChainBuyItemStatus.locked
            : Chain.IsProductPurchased(chainProductId) ? ChainBuyItemStatus.buyed
            : ChainBuyItemStatus.readyForBuy;
    }
}

public enum ChainBuyItemStatus
{
    locked,
    readyForBuy,
    buyed,
}
