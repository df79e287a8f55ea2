namespace Tovel.Game;

/// <summary>Grants a confirmed purchase, or leaves it to the feature that sells it.</summary>
public sealed class CurrencyIapCommand : IapCommand
{
    public override void Execute()
    {
        if (Data is not IapProductConfig_Data row)
            return;
        if ((IapType)row.IapType is IapType.NoProduct or IapType.PiggyBank or IapType.GoldenWheel)
            EventDispatcher.TriggerEvent(GlobalEvents.PurchaseSuccessful, row);
        else if (row.ProductType is 0 or 1)
            PurchaserManager.GetReward(row);
    }
}

/// <summary>Sends the reports of a purchase, by its product's id; one that was restored is none of theirs.</summary>
public sealed class AnalysisIapCommand : IapCommand
{
    private static readonly GameEvent[] reports =
    [
        GameEvent.CustomIapEvent, GameEvent.FacebookIapEvent, GameEvent.FabricIapEvent, GameEvent.FirebaseIapEvent,
        GameEvent.AppsflyerIapEvent, GameEvent.AdjustIapEvent, GameEvent.FlurryIapEvent, GameEvent.FTDIapEvent,
    ];

    public override void Execute()
    {
        if (Data is not string productId || DataManager.ShopData.GetPendingReceiptProduct(productId) is not { } row)
            return;
        foreach (var report in reports)
            CommandBinder.DispatchBinding(report, row);
        DataManager.ShopData.RemovePendingReceiptProduct(productId);
    }
}

/// <summary>Reports the latest purchase to analytics, warehouse and attribution.</summary>
public sealed class CustomIapCommand : IapCommand
{
    public override void Execute()
    {
        DataManager.BusinessData.SubPlayerPayDistance();
        if (PurchaserManager.Report is not { } buy)
            return;
        GameAnalyze.LogusersBuy(buy.money, buy.currency, buy.itemName, buy.p_userTypeBefore, buy.p_userTypeAfter, buy.p_buyItemId,
            buy.p_moneyCost, buy.coinreward, buy.beforecoin, buy.beforehint1, buy.beforehint2, buy.beforehint3, buy.beforehint4,
            buy.beforehint5, buy.afterhint1, buy.afterhint2, buy.afterhint3, buy.afterhint4, buy.afterhint5, buy.p_orderId, false, false);
        BQReport.UserBuy(buy.p_buyItemId, buy.itemName, buy.dollermoney, false, buy.coinreward, buy.ProductHint1, buy.ProductHint2,
            buy.ProductHint3, buy.ProductHint4, buy.ProductHint5, buy.ProductTitle, buy.ProductPet, buy.p_orderId, buy.price, buy.currency,
            buy.tileLife, buy.tiletHint1, buy.tiletHint2, buy.tiletHint3);
        AOEReport.PlayerBuy(buy.money, buy.dollermoney, buy.currency, buy.itemName, buy.p_buyItemId);
        AOEReport.PlayerItemBuySucceed();
        AOEReport.FBLog("PCH");
    }
}

/// <summary>These services hear of purchases by other ways.</summary>
public sealed class FacebookIapCommand : IapCommand;

/// <inheritdoc cref="FacebookIapCommand"/>
public sealed class FirebaseIapCommand : IapCommand;

/// <summary>What the purchase commands have in common.</summary>
public abstract class IapCommand : ICommand
{
    public object? Data { get; set; }

    public void Initilize() { }

    public virtual void Execute() { }

    public void Release() { }
}
