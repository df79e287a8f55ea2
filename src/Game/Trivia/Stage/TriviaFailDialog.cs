using Framework;
using static Tovel.Game.AdManager;

namespace Tovel.Game;

/// <summary>How a player comes back after a wrong answer.</summary>
public enum TriviaRevival { None, Coins, Video, Heart }

/// <summary>
/// Offers to go on after a wrong answer, and takes the price. Its arguments: what hears the way that was chosen once the window has closed,
/// the price in coins, whether a video may pay, and how many hearts the player has. With a heart nothing else is asked for.
/// </summary>
public sealed class TriviaFailDialog : UIWindowBase
{
    public Label priceText = null!;
    public Button btnCoin = null!, btnVideo = null!, btnHeart = null!;

    private TriviaRevival revival;
    private int priceCoin;

    public override void OnOpen()
    {
        base.OnOpen();
        revival = TriviaRevival.None;
        priceCoin = Arg<int>(1);
        priceText.Text = $"{priceCoin}";
        bool heart = Arg<int>(3) > 0;
        btnHeart.Node.Active = heart;
        btnCoin.Node.Active = !heart;
        btnVideo.Node.Active = !heart && Arg<bool>(2) && ADMgr.CanShowRewardVideo(RewardVideoCallPlace.TrivialDaily);
    }

    public override void OnClose()
    {
        base.OnClose();
        Arg<Action<TriviaRevival>>(0)?.Invoke(revival);
    }

    public void OnClickCoin()
    {
        if (!ResponseClick)
            return;
        if (Player.Coin.Value < priceCoin)
        {
            ButtonCD.DoButtonCD(btnCoin);
            UIManager.OpenUIAsync("ShopDialog.prefab");
            return;
        }
        BQItemConsum.data.Init(BQConsumeLocation.trivia);
        BQReport.ItemConsume(() => DataManager.Inventory.ConsumeInventory(
            InventoryType.Coin, priceCoin, ConsumeLocation.TriviaResurgence, InventoryTrigger.playAni));
        PlaySound("btn_normal.wav");
        Revive(TriviaRevival.Coins);
    }

    public void OnClickVideo()
    {
        if (ResponseClick)
            ADMgr.ShowRewardVideo(RewardVideoCallPlace.TrivialDaily, () => Revive(TriviaRevival.Video));
    }

    public void OnClickHeart() => Revive(TriviaRevival.Heart);

    private void Revive(TriviaRevival way)
    {
        if (!ResponseClick)
            return;
        revival = way;
        Close();
    }
}
