/*
 * Offers the level in Elite.currentLevelID for coins or for a video, and passes the outcome at
 * most once to the callback in its first argument. Both ways of paying end alike: the level is
 * unlocked, the store is flushed, and Answer(true) closes the window. Closing it by hand gives
 * Answer(false). While a video or a flight of coins runs, busy turns away both payments and the
 * close button. Coins are taken only in EnterGame, after the last one has landed, not at the tap.
 */
namespace Tovel.Game;

/// <summary>Sells a locked level for coins or for a video. Its first argument hears whether the level is open.</summary>
public sealed class CrossUnlockDialog : UIWindowBase
{
    private const int DefaultPrice = 50, Coins = 5;
    private const float CoinSpacing = 0.1f, CoinSeconds = 0.7f, CoinLife = 0.8f;
    private const AdManager.RewardVideoCallPlace VideoPlace = AdManager.RewardVideoCallPlace.EliteEntrance;
    private const string VideoLocation = "reward_video", VideoReport = "EliteEntrance";

    public Label level = null!;
    public Label[] coinNum = [];
    public Button adBtn = null!;

    /// <summary>Where the paid coins land.</summary>
    public Node flyCupPos = null!;

    private int needCoin = DefaultPrice;
    private bool answered, busy;

    private static EliteSystem Elite => AppEngine.GetSystem<EliteSystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        // Read once, so the labels, both balance checks and the amount taken agree. A level
        // without a config costs 50.
        needCoin = Elite.currentConfig?.coinCost ?? DefaultPrice;
        level.Text = $"Unlock Level : {Elite.currentLevelID}";
        foreach (var price in coinNum)
            price.Text = $"x{needCoin}";
        adBtn.Node.Active = AppEngine.SAdManager.IsRewardVideoReady();
        GameAnalyze.LogChanceType("ticket", 1, "1", "EliteEntry", "GameElite");
        ADAnalyze.ADBtnShow(VideoReport, "success");
    }

    public override void CloseByBackPress() => ClickClose();

    public void ClickClose()
    {
        if (!busy)
            Answer(false);
    }

    public void ClickShowAD()
    {
        if (!ResponseClick || busy)
            return;
        ADAnalyze.ADBtnShow(VideoReport, "click");
        if (!AppEngine.SAdManager.CanShowRewardVideoOld(VideoPlace, true, VideoLocation))
        {
            UIManager.ShowMessage("Play failed. Please try again.");
            return;
        }
        busy = true;
        AppEngine.SAdManager.ShowRewardVideoOld(VideoPlace, watched =>
        {
            // Cleared whether or not the video was watched to its end, so a player who broke it
            // off can try again or pay with coins.
            busy = false;
            if (!watched || answered)
                return;
            Elite.UnlockCurrentLevel();
            Store.Flush();
            Answer(true);
        }, VideoLocation);
    }

    public void OnClickCoin()
    {
        if (!ResponseClick || busy)
            return;
        if (Player.Coin.Value < needCoin)
        {
            UIManager.ShowMessage("Coin Not Enough!");
            return;
        }
        busy = true;
        FlyCoin();
    }

    public void FlyCoin()
    {
        var from = CurrencyBallance.coinFlyPos is { } counter ? counter.LayoutBox.Middle : Node.LayoutBox.Middle;
        StartRoutine(FlyMultiCoin(Template.Find("coinFly.prefab")!, from, flyCupPos.LayoutBox.Middle, Coins, EnterGame));
    }

    /// <summary>The callback runs when the last coin has landed.</summary>
    public IEnumerator FlyMultiCoin(Template flyPrefab, Vector2 startPos, Vector2 toPos, int flyNumber, Action flyCallBack)
    {
        PlaySound("ui_cionfly.wav");
        for (int i = 1; i <= flyNumber; i++)
        {
            // Coins start 0.1 s apart and fly for 0.7 s, so the fifth leaves at 0.4 s and lands at
            // about 1.1 s. CoinLife is longer than the flight, so a coin still exists when it
            // lands. With flyNumber below 1 no coin is made and the callback never runs.
            var coin = flyPrefab.Make(Node);
            coin.SetScale(1.2f);
            coin.LayoutPosition = startPos;
            coin.Add<DlayDestroy>().dlayTime = CoinLife;
            PlaySound("getcoin.wav");
            var flight = coin.TweenLayout(toPos, CoinSeconds);
            if (i == flyNumber)
                flight.Then(flyCallBack);
            yield return Wait.Seconds(CoinSpacing);
        }
    }

    public void EnterGame()
    {
        // Cleared before the check, so that a return for lack of coins leaves the window usable.
        busy = false;
        // A newer copy of the record may have arrived while the coins flew.
        if (Player.Coin.Value < needCoin)
        {
            UIManager.ShowMessage("Coin Not Enough!");
            return;
        }
        BQItemConsum.data.Init(BQConsumeLocation.elite_tickets);
        // Payment and unlock share one action and must both be done before the flush below, which
        // stores them together.
        BQReport.ItemConsume(() =>
        {
            DataManager.Inventory.ConsumeInventory(InventoryType.Coin, needCoin, ConsumeLocation.unknown, InventoryTrigger.refresh, true);
            Elite.UnlockCurrentLevel();
        }, "elit_ticket");
        Store.Flush();
        Answer(true);
    }

    private void Answer(bool unlocked)
    {
        if (answered || !ResponseClick)
            return;
        // Set before the callback is invoked, so a second answer cannot reach the caller.
        answered = true;
        Close();
        Arg<Action<bool>>(0)?.Invoke(unlocked);
    }
}
