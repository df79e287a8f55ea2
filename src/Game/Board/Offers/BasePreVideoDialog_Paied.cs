/*
 * Adds a purchase with coins to the video offer. ClickByCoin checks the balance, sets Busy so that
 * further clicks are refused, and lets the coins fly; Buy then charges the price, sets VideoReward
 * and closes through Finish. The video path stays in the base class.
 */
namespace Tovel.Game;

/// <summary>The offer for a player who has paid before: it also sells for coins, and can be silenced for half a day.</summary>
public sealed class BasePreVideoDialog_Paied : BasePreVideoDialog
{
    private const int FlyingCoins = 5;
    private const float CoinGap = 0.1f, FlySeconds = 0.7f, CoinLife = 0.8f;

    public Node adBtn = null!, flyCupPos = null!;
    public Label costText = null!;
    public Toggle toggle = null!;
    public int cost = 50;

    private bool CanAfford => Player.Coin.Value >= cost;

    public override void OnOpen()
    {
        base.OnOpen();
        costText.Text = cost.ToString();
        adBtn.Active = AdManager.CanShowRewardVideo(Place);
    }

    public override void OnClose()
    {
        base.OnClose();
        // Stored as UTC seconds since 1970 whenever the window closes with the toggle on, whether
        // or not anything was bought.
        if (toggle.On)
            BasePreVideoState.disallowTime.Value = (float)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;
    }

    public void ClickByCoin()
    {
        if (!ResponseClick)
            return;
        if (!CanAfford)
        {
            DataManager.businessGiftData.MoneyNotEnough();
            return;
        }

        Busy = true;
        PlaySound("ui_cionfly.wav");
        for (int coin = 0; coin < FlyingCoins; coin++)
            Tween.Call(Node, coin * CoinGap, FlyCoin);
        // Coins start at 0, 0.1, 0.2, 0.3 and 0.4 seconds and fly for 0.7, so the purchase falls
        // at 1.1, as the last one lands.
        Tween.Call(Node, (FlyingCoins - 1) * CoinGap + FlySeconds, Buy);
    }

    private void FlyCoin()
    {
        var coin = Template.Find("coinFly.prefab")!.Make(Node);
        coin.SetScale(1.2f);
        coin.LayoutPosition = (CurrencyBallance.coinFlyPos.Exists() ? CurrencyBallance.coinFlyPos! : costText.Node).LayoutPosition;
        coin.TweenLayout(flyCupPos.LayoutPosition, FlySeconds);
        Tween.Call(coin, CoinLife, coin.Destroy);
        PlaySound("getcoin.wav");
    }

    private void Buy()
    {
        // Cleared before the balance is tested again, so that a purchase that falls through leaves
        // the window usable.
        Busy = false;
        // A newer copy of the record may have arrived while the coins flew.
        if (!CanAfford)
            return;
        BQItemConsum.data.consumeSource = videoFlag switch
        {
            AdManager.RewardVideoCallPlace.OneWord => BQConsumeLocation.oneword,
            AdManager.RewardVideoCallPlace.ElitePre => BQConsumeLocation.elitelevelword,
            AdManager.RewardVideoCallPlace.DailyThemePre => BQConsumeLocation.dailythemeword,
            AdManager.RewardVideoCallPlace.DailyCrossPre => BQConsumeLocation.dailycrossword,
            _ => BQConsumeLocation.classic,
        };
        BQReport.ItemConsume(() => DataManager.Inventory.ConsumeInventory(InventoryType.Coin, cost, triggerAni: InventoryTrigger.playAni));
        // Set before Finish, because the reward is granted at the close.
        VideoReward = true;
        Finish();
    }
}
