/*
 * Sells one heart for 200 coins and, while the window is open, redraws the countdown whenever
 * HeartManager raises RecoverHeartAction.
 */
namespace Tovel.Game;

/// <summary>Sells a life to those who don't want to wait for the next one.</summary>
public sealed class UITileStamina : UIWindowBase
{
    private const int needCoinCount = 200;

    public UICountDown fillTime = null!;
    public Label price = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        PlaySound("Tile_Click.ogg");
        price.Text = $"{needCoinCount}";
        HeartManager.Instance.RecoverHeartAction += Recount;
        // Fills the countdown at once instead of waiting for the event. Recount ignores its
        // argument, so the 0 carries no meaning.
        Recount(0);
    }

    public override void OnClose()
    {
        HeartManager.Instance.RecoverHeartAction -= Recount;
        base.OnClose();
    }

    public void Buy()
    {
        if (!ResponseClick)
            return;
        Close();
        // A balance of 199 leads to the shop and 200 goes on to the purchase.
        if (Player.Coin.Value < needCoinCount)
        {
            UIManager.OpenUIAsync("ShopDialog.prefab");
            return;
        }
        DataManager.Inventory.ConsumeInventory(InventoryType.Coin, needCoinCount, ConsumeLocation.unknown, InventoryTrigger.playAni);
        DataManager.Inventory.RewardInventory("", InventoryType.Tile_Heart, 1, RewardLocation.TileLevelCoinLife, InventoryTrigger.none);
        PlaySound("Tile_LifeUp.ogg");
    }

    private void Recount(int count) => fillTime.Show(HeartManager.Instance.GetRewardTime);
}
