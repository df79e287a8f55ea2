/*
 * Shows one good as a card and passes on the player's wish to buy it. SetupItem ties the card to a
 * good and fills in what stays the same, then RefreshItemState sets what depends on the coins and
 * the purchase count, and can be run again at any time. The card changes neither of the two
 * itself: a tap raises OnPurchaseRequested, and the subscriber carries out the purchase. When a
 * countdown ends, Restock has the manager look for due resets and redraws the card.
 */
using Framework;
using Tovel.Game;

namespace TaskSystem;

/// <summary>The card of a good in the exchange shop.</summary>
public sealed class SummerShopItemUI : Component
{
    private const float FrameScale = 1.4f;

    public Label itemName = null!, itemNameSuper = null!, itemDescription = null!, itemNum = null!, priceText = null!, limitText = null!;
    public Label purchaseButtonText = null!;
    public Picture itemIcon = null!;
    public Button purchaseButton = null!, boxButton = null!;
    public CountDownTimer countDownTimer = null!;
    public Panel itemBackground = null!, buttonBackground = null!;
    public Node limitGroup = null!, newItemBadge = null!, soldOutOverlay = null!, cantAffordOverlay = null!, TileObj = null!, BubbleObj = null!;
    public TitleItem _TitleItem = null!;
    public DailyRewardBoxPopup BoxPopup = null!;

    /// <summary>The looks of a card and the hues of its button, for the three types of exchange.</summary>
    public string[] bgLooks = [], buttonHues = [];

    /// <summary>
    /// The same object that the manager holds in allItems, so a refresh sees a changed count
    /// without being handed it.
    /// </summary>
    private SummerShopItem? currentItem;

    public event Action<SummerShopItem>? OnPurchaseRequested;

    private static SummerShopManager Shop => SummerShopManager.Instance;

    public void SetupItem(SummerShopItem? good)
    {
        currentItem = good;
        Node.Active = good != null;
        if (good == null)
            return;
        countDownTimer.Node.Active = false;
        purchaseButton.Click.Add(RequestPurchase);
        boxButton.Click.Add(ShowContents);
        SetupItemInfo(good);
        RefreshItemState(Shop.GetSummerCoins());
    }

    public void RefreshItemState(int playerCoins)
    {
        if (currentItem is not { } good)
            return;
        SetupLimit(good);
        newItemBadge.Active = good.isNew && !good.IsSoldOut;
        soldOutOverlay.Active = good.IsSoldOut;
        cantAffordOverlay.Active = playerCoins < good.price && !good.IsSoldOut;
        purchaseButtonText.Text = good.CanPurchase(playerCoins, out _) ? "BUY"
            : good.IsSoldOut ? "SOLD OUT"
            : playerCoins < good.price ? "INSUFFICIENT"
            : "UNAVAILABLE";
        // The hue goes by the label just set, so a new wording for BUY has to be changed here too.
        buttonBackground.Hue = purchaseButtonText.Text == "BUY" ? buttonHues[Type(good)] : "grey";
    }

    public int GetItemId() => currentItem?.id ?? -1;

    // From 1 to 3.
    private static int Type(SummerShopItem good) => Math.Clamp(good.exchangeType - 1, 0, 2);

    /// <summary>
    /// Needs at least one entry in itemDatas, as it reads the first; CreateShopItems leaves out
    /// goods without any.
    /// </summary>
    private void SetupItemInfo(SummerShopItem good)
    {
        bool isBox = good.itemDatas.Count > 1;
        var first = good.itemDatas[0];
        itemName.Text = itemNameSuper.Text = isBox ? "Treasure" : good.name;
        itemName.Node.Active = !good.IsSpecialReward;
        itemNameSuper.Node.Active = BubbleObj.Active = good.IsSpecialReward;
        itemNum.Text = isBox || first.num == 1 ? "" : $"x{first.num}";
        itemDescription.Text = good.title;
        priceText.Text = $"{good.price}";
        // Type makes 1 to 3 an index from 0 to 2 and clamps the rest: an exchangeType of 0 takes
        // look 0, and 7 takes look 2.
        itemBackground.Look = bgLooks[Type(good)];

        boxButton.Node.Active = isBox;
        TileObj.Active = !isBox && first.itemType == InventoryType.TileSkin;
        _TitleItem.Node.Active = !isBox && first.itemType == InventoryType.Title;
        itemIcon.Node.Active = !TileObj.Active && !_TitleItem.Node.Active;
        if (_TitleItem.Node.Active)
            _TitleItem.Show(first.subId, -1);
        if (TileObj.Active)
            TileObj.Get<Picture>()!.Art = ResMgr.LoadSprite(TileMgr.GetSkinIconPath(first.subId));
        string? picture = isBox ? "common_box10-1.png" : SystemManager.ShopSystem.GetImgResourceByItem(first);
        if (!string.IsNullOrEmpty(picture))
            itemIcon.Art = ResMgr.LoadSprite(picture);
        itemIcon.Node.SetScale(!isBox && first.itemType == InventoryType.HeadFrame ? FrameScale : 1);
    }

    private void SetupLimit(SummerShopItem good)
    {
        limitGroup.Active = good.maxPurchaseCount > 0;
        limitText.Text = $"{good.GetRemainingCount()}/{good.maxPurchaseCount}";

        // MaxValue means that there is nothing to count down to; if the good is sold out as well,
        // the card is hidden below.
        var back = good.IsSoldOut && !good.IsOwned ? Shop.GetItemNextResetTime(good.id) : DateTime.MaxValue;
        countDownTimer.Node.Active = back != DateTime.MaxValue;
        if (countDownTimer.Node.Active)
            countDownTimer.SetTimer(DateMgr.ToUnixSeconds(back), "{0}", Restock);
        // What will not come back leaves its place to the others.
        Node.Active = !good.IsSoldOut || countDownTimer.Node.Active;
    }

    private void Restock()
    {
        // Clears the count if its date has come; the refresh that follows redraws the card even if
        // nothing was due.
        Shop.CheckAndResetPurchaseCounts();
        RefreshItemState(Shop.GetSummerCoins());
    }

    private void RequestPurchase()
    {
        // Shown when the card has no good, as the conditional call then never assigns a reason.
        string reason = "Failed";
        if (currentItem?.CanPurchase(Shop.GetSummerCoins(), out reason) == true)
            OnPurchaseRequested?.Invoke(currentItem);
        else
            MessageNotice.Show(reason);
    }

    private void ShowContents()
    {
        BoxPopup.Init(currentItem!.itemDatas);
        BoxPopup.PlayShowAnimation();
    }
}
