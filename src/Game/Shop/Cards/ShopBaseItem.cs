namespace Tovel.Game;

/// <summary>A product on sale: shows its price, buys it at a tap, and shows what the purchase has brought.</summary>
public class ShopBaseItem : Component
{
    private const float AdsCheckSeconds = 0.2f;

    /// <summary>Every text that shows the price.</summary>
    public Label[] TextPrice = [];

    /// <summary>Says that the pack also removes the ads.</summary>
    public Node? removeAdObj;

    /// <summary>Decorations for fast devices.</summary>
    public Node[] Effect = [];

    public ShopSubscript? shopSubscript;
    public Label? moreText;
    public Node? moreObj;

    /// <summary>The window that sells the item, if it is the only one there.</summary>
    public ShopBaseDialog? Dialog;

    private float _remove;
    private bool buying, listening;

    /// <summary>The row of the catalogue, which all who sell the product share.</summary>
    public IapProductConfig_Data? IapItem { get; set; }

    /// <summary>The place of sale, for the reports.</summary>
    protected virtual string Source => PayType.RestoreType;

    private Button? BuyButton => Node.Below<Button>();

    public virtual void Initialize()
    {
        ShowPrice();
        SetClickable(true);
        if (IapItem is not { } row)
            return;
        row.PayType = Source;
        shopSubscript?.Show(row);
        bool more = row.PercentMore is not ("" or "0");
        moreText?.Text = more ? $"{row.PercentMore}% Extra!" : "";
        moreObj?.Active = more;
        CheckAds();
    }

    public virtual void BuyProduct()
    {
        if (buying || IapItem == null)
            return;
        if (Dialog != null)
        {
            Dialog.StartLoading();
            if (!Web.Reachable)
            {
                UIManager.ShowMessage("Please check your connection and try again later");
                Dialog.StopLoading();
                Dialog.SetCloseButtonCanClick();
                return;
            }
            Dialog.CloseInteractable();
        }

        buying = true;
        SetClickable(false);
        PurchaseOverlay.Show(EndPurchase);
        AppEngine.SPurchaserManager.BuyProductId(IapItem, RewardLocation.shop);
        PlaySound("btn_normal.wav");
    }

    public virtual void OnPurchaseSucceed(IapProductConfig_Data? row)
    {
        if (row == null || row.ProductID != IapItem?.ProductID)
            return;
        // The first to hear of it shows it. A gift of the limited offer is shown by the offer.
        if (row.hasReward || DataManager.businessGiftData.shopItem.Any(gift => gift.giftId == row.ItemID))
            return;
        row.hasReward = true;
        DataManager.ShopData.RemovePendingProduct(row.ProductID);
        PlayCoinAnimation();
    }

    /// <summary>Shows what was bought.</summary>
    public virtual void PlayCoinAnimation() => ShopReward.Show(IapItem!, RewardLocation.shop);

    /// <summary>Tells neighbours in a list apart.</summary>
    public virtual void ChangeColor(bool odd) { }

    protected override void WhenEnabled()
    {
        BuyButton?.Click.Remove(BuyProduct);
        BuyButton?.Click.Add(BuyProduct);
        Listen(true);
        ShowPrice();
        bool fast = DevicePerformanceUtil.GetDevicePerformanceLevel() == DevicePerformanceLevel.High;
        foreach (var effect in Effect)
            effect.Active = fast;
    }

    // The answer to a purchase may come while another window covers this one.
    protected override void WhenDisabled()
    {
        if (!buying)
            Listen(false);
    }

    protected override void WhenDestroyed() => Listen(false);

    protected override void WhenStepped(float seconds)
    {
        if ((_remove += seconds) < AdsCheckSeconds)
            return;
        _remove = 0;
        CheckAds();
    }

    protected virtual void ShowPrice() => ShowPrice(IapItem?.GetPrice());

    protected void ShowPrice(string? price)
    {
        foreach (var text in TextPrice)
            text.Text = price ?? text.Text;
    }

    /// <summary>Shows one of several pictures: the row's, or the last for a row that asks for more.</summary>
    protected void ChoosePicture(Node? pictures)
    {
        foreach (var (i, picture) in pictures?.Children.Index() ?? [])
            picture.Active = i == Math.Clamp(IapItem!.ImageType - 1, 0, pictures!.Children.Count - 1);
    }

    private void CheckAds()
    {
        bool removed = Player.IsRemoveAd.Value;
        removeAdObj?.Active = !removed && IapItem?.RemoveAd == 1;
        if (removed && IapItem?.PayType == PayType.RemoveadsType)
            Node.Destroy();
    }

    private void EndPurchase()
    {
        buying = false;
        SetClickable(true);
        if (!Live)
            Listen(false);
    }

    private void SetClickable(bool on)
    {
        if (BuyButton is { } button)
            button.Interactive = on;
    }

    private void Listen(bool on)
    {
        if (on == listening)
            return;
        listening = on;
        if (on)
            EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, OnPurchaseSucceed);
        else
            EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, OnPurchaseSucceed);
    }
}
