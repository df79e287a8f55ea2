namespace Tovel.Game;

/// <summary>How far the purchase of a product has come.</summary>
public enum PurchaseItemState
{
    None,
    StartBuy,
    GetReward,
    ShowReward,
    End,
}
