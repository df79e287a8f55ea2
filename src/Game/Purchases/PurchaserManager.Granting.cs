/*
 * Takes a paid order from the store through to granted goods, with the pending row's State as the
 * thread: StartBuy, then GetReward once Confirm has recorded the payment, ShowReward once the
 * goods are in the inventory, and End once they are shown. Process filters repeated and unknown
 * orders, confirms the row, then dispatches the events for granting and reporting. GetReward
 * grants by kind of product and ShowRewardWindow presents the result. Each step checks State
 * first, so repeating a call does not repeat its effect once the state has moved on.
 */
using Framework;
using Scripts_Game.Managers;

namespace Tovel.Game;

// From the store's confirmation to the window that shows the goods.
public sealed partial class PurchaserManager
{
    /// <summary>
    /// Lets a test build stop halfway through a purchase: 1 stops after the payment is recorded, 2
    /// withholds the success event after the goods are granted. In a release it is 0, so nothing
    /// stops.
    /// </summary>
    private static int BreakStep => PlatformUtil.GetAppIsRelease() ? 0 : forceBreakStep.Value;

    /// <summary>
    /// Takes a payment. The row, the goods and the order's number are on the disk before the store hears that the order is complete,
    /// so a kill at any moment leaves either all of it or none.
    /// </summary>
    public BillingResult ProcessPurchase(BillingOrder order)
    {
        Log.Guard(() => Process(order));
        // Must come before the return: once the store hears Complete it no longer delivers the
        // order, so the saved row is then the only trace of the payment.
        Store.Flush();
        return BillingResult.Complete;
    }

    /// <summary>Grants what is paid and not granted yet.</summary>
    public static void GetReward(IapProductConfig_Data IapItem)
    {
        // The guard against granting twice: GrantGoods moves the row on to ShowReward, and a later
        // call ends here.
        if (IapItem.State != PurchaseItemState.GetReward)
            return;
        if (IapItem.RemoveAd == 1 && !Player.IsRemoveAd.Value)
        {
            // Set before the row goes to the shop data; GoodsToShow later reads it to list the
            // removal of ads among the goods.
            IapItem.ShowRemoveAd = true;
            Shop.SetProductState(IapItem, PurchaseItemState.GetReward);
            AppEngine.SAdManager.DisableAD();
            EventDispatcher.TriggerEvent(GlobalEvents.RemoveAD);
            if (IapItem.ProductType == 1)
            {
                UIManager.CloseLoading();
                UIManager.OpenUIAsync("ShopRemoveAdsDialog.prefab", OpenType.Replace);
            }
        }
        // Something bought once leaves the pending list before its goods are handed out, while the
        // row object itself is still used below.
        if (IapItem.ProductType == 1)
            Shop.RemovePendingProduct(IapItem.ProductID);

        switch ((IapType)IapItem.IapType)
        {
            // The state stays GetReward here, so each further call raises the event again until
            // the feature that sells the product finishes the row.
            case IapType.NoProduct or IapType.PiggyBank:
                // Its owner may not have been there when it was paid.
                EventDispatcher.TriggerEvent(GlobalEvents.PurchaseSuccessful, IapItem);
                break;
            case IapType.GoldenWheel:
                SpinGoldenWheel(IapItem);
                break;
            default:
                GrantGoods(IapItem);
                break;
        }
    }

    /// <summary>Shows what was bought, once. The callback runs when the window has closed, or at once when there is nothing to show.</summary>
    public static void ShowRewardWindow(IapProductConfig_Data IapItem, Action? callback)
    {
        if (IapItem.State != PurchaseItemState.ShowReward)
            return;
        // Moved on before anything opens, so a second call returns at the check above, without
        // running its callback.
        IapItem.State = PurchaseItemState.End;
        var goods = GoodsToShow(IapItem);
        // The golden wheel has opened a window of its own, and products that are not consumable
        // get none here.
        if ((IapType)IapItem.IapType is IapType.NoProduct or IapType.GoldenWheel || IapItem.ProductType != 0 || goods.Count == 0)
        {
            callback?.Invoke();
            return;
        }

        var reward = RewardOf(IapItem, RewardLocation.unknown, goods);
        // GrantGoods has already put the goods in the inventory, so the window must only show
        // them. The golden wheel leaves this unset because there the window does the granting.
        reward.rewarded = true;
        reward.boxType = (RewardBoxType)IapItem.RewardBox;
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Replace, _ => callback?.Invoke(), null, null, reward);
        BQReport.LogException("PurchaseExtraProcess", "ShowRewardWindow");
    }

    private void Process(BillingOrder order)
    {
        var product = order.Product;
        bool isNew = Shop.TakeOrder(order.TransactionId);
        var row = Shop.GetPendingProduct(product.Id);
        // What is bought for good may be restored as often as the player likes.
        if (!isNew && product.Type == 0)
        {
            // The same order again, with its goods already handed over, leaves nothing to do but
            // drop the row. A row still at GetReward is kept, so the payment can be granted later.
            // The comparison relies on the order in which the states are declared.
            if (row?.TransactionID == order.TransactionId && row.State > PurchaseItemState.GetReward)
                Shop.RemovePendingProduct(product.Id);
            return;
        }
        if (row == null)
        {
            row = m_ListProduct.Find(listed => listed.ProductID == product.Id);
            if (row == null)
                return;
            // No purchase was under way for this product. The mark keeps Confirm from adding a
            // pending receipt, and without one AnalysisIapCommand sends no reports.
            row.IsRestore = true;
            Shop.AddPendingProduct(row);
        }
        // StartBuy is the one state in which a payment is expected.
        if (row.State != PurchaseItemState.StartBuy)
        {
            // A payment that is still to be handed over stays.
            if (row.State != PurchaseItemState.GetReward)
                Shop.RemovePendingProduct(product.Id);
            return;
        }

        // Comes before both dispatches: granting needs the state GetReward, and the reports need
        // the pending receipt and the counts taken before the goods arrive.
        Confirm(row, order);
        if (BreakStep == 1)
            return;
        CommandBinder.DispatchBinding(GameEvent.CurrencyIapEvent, row);
        // Passes the id rather than the row, because AnalysisIapCommand looks up the receipt by
        // product id and ignores other data.
        CommandBinder.DispatchBinding(GameEvent.AnalysisIapEvent, row.ProductID);
        // A product bought for good can get this far again with an order already taken; its price
        // must not be added to the player's spending twice.
        if (isNew)
        {
            Log.Guard(() =>
            {
                PlayerInfoSystem.Current.PlayBuy(row.ProductID, XUtils.GetDollerCent(row.ProductDollarPrice));
                Player.CommonUserSyncData.Value.AddPrice(row.ProductDollarPrice);
            });
        }
    }

    private static void Confirm(IapProductConfig_Data row, BillingOrder order)
    {
        if (DataManager.businessGiftData.shopItem.Any(gift => gift.giftId == row.ItemID))
            DataManager.businessGiftData.BuyItem(row.ItemID);

        row.hasReward = false;
        (row.Receipt, row.TransactionID) = (order.Receipt, order.TransactionId);
        // Follows the receipt and transaction id, so that the row handed over with its new state
        // already carries them. Process compares that id when an order comes again.
        Shop.SetProductState(row, PurchaseItemState.GetReward);
        if (!row.IsRestore)
            Shop.AddPendingReceiptProduct(row);
        if (IsPass(row))
            Log.Guard(Pass.OpenPaidTrack);
        Log.Guard(() =>
        {
            // One object is shared by the row and the static Report, which CustomIapCommand reads
            // later.
            Report = row._customData = ReportOf(row, order.Product);
            AppEngine.GetSystem<BusinessSystem>().PlayerBuyItem(row);
        });
    }

    private static void GrantGoods(IapProductConfig_Data row)
    {
        int[] amounts =
        [
            row.ProductCoins, row.ProductHint1, row.ProductHint2, row.ProductHint3, row.ProductHint4, row.ProductHint5, row.ProductTicket,
            row.ProductTileLeft, row.ProductTileHint1, row.ProductTileHint2, row.ProductTileHint3, row.TreasureChestID,
            row.ProductTitle, row.ProductPet, row.ShellCount,
        ];
        // A row that holds no goods, such as one that only removes ads, ends here with its state
        // unchanged and without the success event.
        if (!amounts.Any(amount => amount > 0))
            return;

        // Rounds halves to the even digit, so 2.345 becomes 2.34, while ReportOf rounds the same
        // price to 2.35.
        decimal price = Math.Round(row.ProductLocalizedPriceValue, 2);
        // When the inventory refuses, the row stays at GetReward and a later GetReward call can
        // try again.
        if (!DataManager.Inventory.BuyInventory(GoodsOf(row, ChestOf(row)), row.ProductID, rewardLocation, (float)price, InventoryTrigger.none))
            return;
        // Set before the event, so a listener that calls ShowRewardWindow finds the row ready to
        // be shown.
        Shop.SetProductState(row, PurchaseItemState.ShowReward);
        Shop.PurchaserSucceed(row.ProductID);
        if (BreakStep != 2)
            EventDispatcher.TriggerEvent(GlobalEvents.PurchaseSuccessful, row);
    }

    private static TreasureChestConfig ChestOf(IapProductConfig_Data row)
    {
        // An empty chest stands for none, which lets GoodsOf add its counts without a null check.
        // An unknown id is logged and the row's own goods are still granted.
        if (row.TreasureChestID <= 0)
            return new();
        var chest = ConfigMgr.GetAll<TreasureChestConfig>()?.Find(listed => listed.ID == row.TreasureChestID);
        if (chest == null)
            Log.Error($"TreasureChest ID error {row.TreasureChestID}");
        return chest ?? new();
    }

    // The zeros stay: the inventory passes over them.
    private static List<InventoryInfo> GoodsOf(IapProductConfig_Data row, TreasureChestConfig chest) =>
    [
        new(InventoryType.Coin, row.ProductCoins + chest.CoinCount),
        new(InventoryType.Hint1, row.ProductHint1 + chest.FingerCount),
        new(InventoryType.Hint2, row.ProductHint2 + chest.BulbCount),
        new(InventoryType.Hint3, row.ProductHint3 + chest.LightningCount),
        new(InventoryType.Hint4, row.ProductHint4 + chest.ProductHint4),
        new(InventoryType.Bee, row.ProductHint5 + chest.BeeCount),
        new(InventoryType.EliteTicket, row.ProductTicket),
        new(InventoryType.Pet, 1, row.ProductPet.ToString()),
        new(InventoryType.Title, 1, row.ProductTitle.ToString()),
        new(InventoryType.Tile_Heart, row.ProductTileLeft + chest.LifeCount),
        new(InventoryType.Tile_Undo, row.ProductTileHint1 + chest.RetreatCount),
        new(InventoryType.Tile_Magnet, row.ProductTileHint2 + chest.MagnetCount),
        new(InventoryType.Tile_Shuffle, row.ProductTileHint3 + chest.ShuffleCount),
        new(InventoryType.CoinSummer2026, row.ShellCount),
    ];

    /// <summary>
    /// Lists the row's own amounts, without chest contents, tile items or shells. Titles and pets
    /// are ids rather than amounts, so a set id becomes a count of 1 and an unset one a 0 that the
    /// filter drops.
    /// </summary>
    internal static List<InventoryInfo> GoodsToShow(IapProductConfig_Data row)
    {
        InventoryInfo[] goods =
        [
            new(InventoryType.Coin, row.ProductCoins),
            new(InventoryType.Hint1, row.ProductHint1),
            new(InventoryType.Hint2, row.ProductHint2),
            new(InventoryType.Hint3, row.ProductHint3),
            new(InventoryType.Hint4, row.ProductHint4),
            new(InventoryType.Bee, row.ProductHint5),
            new(InventoryType.EliteTicket, row.ProductTicket),
            new(InventoryType.Title, row.ProductTitle > 0 ? 1 : 0, row.ProductTitle.ToString()),
            new(InventoryType.Pet, row.ProductPet != 0 ? 1 : 0, row.ProductPet.ToString()),
            new(InventoryType.RemoveAd, row.ShowRemoveAd ? 1 : 0),
        ];
        return [.. goods.Where(item => item.count > 0)];
    }

    /// <summary>
    /// Fills what both reward windows share; callers set the box type and, where the goods are
    /// already granted, the rewarded flag.
    /// </summary>
    internal static CommonRewardData RewardOf(IapProductConfig_Data row, RewardLocation source, List<InventoryInfo> goods) => new()
    {
        Tittle = row.TitleName,
        RewardSource = source,
        rewardList = goods,
        buyItem = row.ProductID,
        moneyCoast = row.ProductDollarPrice,
        payType = row.IapType.ToString(),
    };

    /// <summary>One prize of the paid wheel, many times over.</summary>
    private static void SpinGoldenWheel(IapProductConfig_Data row)
    {
        var wheel = AppEngine.GetSystem<TurntableSystem>();
        // Without prizes the row stays pending at GetReward, so the paid spin is not lost.
        if (wheel?.GetWheelRewards(true) is not { Count: > 0 } prizes)
            return;
        // Picks a position in the list directly; the weights behind TurntableSystem.RollIndex are
        // not used here.
        var prize = prizes[Dice.Next(0, prizes.Count)];
        // Multiplies the prize's count: 50 coins with a multiple of 10 become 500. Without a
        // configuration the prize is given once.
        int multiple = PreLoadManager.GetPreLoadConfig<TurnTableReward>("TurnTableReward_rewardv2.asset")?.dataList[0].PayMultiple ?? 1;
        var reward = RewardOf(row, RewardLocation.GoldenWheel, [new(prize.type, prize.count * multiple, prize.subId)]);
        reward.Tittle = nameof(IapType.GoldenWheel);
        reward.boxType = (RewardBoxType)1;

        // Finished in the frame in which the window grants it, so that a kill neither loses nor doubles it.
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Replace, null, _ => Shop.RemovePendingProduct(row.ProductID), null, reward);
    }

    /// <summary>The counts are those before the goods are granted.</summary>
    private static ReportUserBuyData ReportOf(IapProductConfig_Data row, StoreProduct product)
    {
        decimal price = Math.Round(product.Price, 2, MidpointRounding.AwayFromZero);
        // The invariant culture writes the price with a dot, as in 4.99, whatever the device's
        // language. The hint counts after the purchase are sums, since nothing is granted yet: 3
        // held and 2 bought report 5.
        return new()
        {
            price = (float)price,
            money = XUtils.ParseCent(price.ToString(System.Globalization.CultureInfo.InvariantCulture)),
            currency = product.Currency,
            itemName = product.Title,
            p_buyItemId = row.ProductID,
            dollermoney = row.ProductDollarPrice,
            p_moneyCost = XUtils.GetDollerCent(row.ProductDollarPrice),
            coinreward = row.ProductCoins,
            beforecoin = Player.Coin.Value,
            beforehint1 = Player.Hint1.Value,
            beforehint2 = Player.Hint2.Value,
            beforehint3 = Player.Hint3.Value,
            beforehint4 = Player.Hint4.Value,
            beforehint5 = Player.Bee.Value,
            afterhint1 = Player.Hint1.Value + row.ProductHint1,
            afterhint2 = Player.Hint2.Value + row.ProductHint2,
            afterhint3 = Player.Hint3.Value + row.ProductHint3,
            afterhint4 = Player.Hint4.Value + row.ProductHint4,
            afterhint5 = Player.Bee.Value + row.ProductHint5,
            ProductHint1 = row.ProductHint1,
            ProductHint2 = row.ProductHint2,
            ProductHint3 = row.ProductHint3,
            ProductHint4 = row.ProductHint4,
            ProductHint5 = row.ProductHint5,
            tileLife = row.ProductTileLeft,
            tiletHint1 = row.ProductTileHint1,
            tiletHint2 = row.ProductTileHint2,
            tiletHint3 = row.ProductTileHint3,
            ProductTitle = row.ProductTitle,
            ProductPet = row.ProductPet,
            productType = product.Type,
            IapType = row.IapType,
            p_orderId = product.Id,
        };
    }
}
