/*
 * Shows the card of the coin packs while SummerTaskManager reports itself open, as asked on
 * entering and on each call of RefreshState, and opens the sale window on a tap.
 */
namespace Tovel.Game;

/// <summary>The entrance to the packs of event coins.</summary>
public sealed class SummerSavingsEntry : BaseEntranceBtn
{
    public override void OnEnter()
    {
        base.OnEnter();
        RefreshState();
    }

    public static bool IsOpen() => SummerTaskManager.Instance.IsOpen();

    public void RefreshState()
    {
        Node.Active = IsOpen();
        Node.Get<EntrancePlace>()!.Tell($"More {EventLooks.Current.Coins.ToLowerInvariant()}");
    }

    public void OnClick() => SummerSaleShopUI.Window.Show();
}
