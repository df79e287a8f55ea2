namespace Tovel.Game;

/// <summary>Finishes a purchase that was interrupted between payment and its result window.</summary>
public sealed class HomeCheckPurchaseState : HomeState
{
    // A row that stays as it is must not be asked again and again; it gets its next chance at the next start.
    private readonly HashSet<(IapProductConfig_Data Row, PurchaseItemState State)> tried = [];

    public override bool CheckCondition() => NextRow() != null;

    protected override void Run()
    {
        if (NextRow() is not { } row)
        {
            OnCompleted();
            return;
        }

        tried.Add((row, row.State));
        if (row.ProductID.Contains("battlepass"))
        {
            FinishPass(row);
            return;
        }
        else if (row.State == PurchaseItemState.ShowReward)
        {
            PurchaserManager.ShowRewardWindow(row, OnCompleted);
            return;
        }
        else if (row.State == PurchaseItemState.GetReward)
        {
            // It is paid: it stays on the list until its owner has granted it.
            PurchaserManager.GetReward(row);
        }
        else
        {
            DataManager.ShopData.RemovePendingProduct(row.ProductID);
        }

        OnCompleted();
    }

    private void FinishPass(IapProductConfig_Data row)
    {
        DataManager.ShopData.RemovePendingProduct(row.ProductID);
        if (row.State != PurchaseItemState.GetReward)
        {
            OnCompleted();
            return;
        }
        Player.BattlePassData.Value.IsPay = true;
        Pass.ShowGetPayRewardDialog(OnCompleted);
    }

    private IapProductConfig_Data? NextRow() => DataManager.ShopData.PendingProductList.Find(row => !tried.Contains((row, row.State)));
}
