/*
 * Offers two ways to open the day passed as argument, and both end in Calendar.Play. ClickPlay
 * takes the coins, saves, and leaves FlyCoins to close the window and start the puzzle after the
 * animation. ClickAD closes the window first and opens the day only in the callback of a video
 * watched to its end.
 */
namespace Tovel.Game;

/// <summary>Opens a missed day for coins or for a video. Its argument is the day as "yyyyMMdd".</summary>
public sealed class DailyUnLockDialog : UIWindowBase
{
    private const int Price = 100, Coins = 5;
    private const float CoinSpacing = 0.1f, CoinSeconds = 0.7f;
    private const AdManager.RewardVideoCallPlace VideoPlace = AdManager.RewardVideoCallPlace.DailyCrossEntrance;
    private const string VideoLocation = "reward_video";

    public Label des = null!;
    public Button adBtn = null!;

    /// <summary>Where the paid coins land.</summary>
    public Node flyCupPos = null!;

    private bool canClick = true;

    private static NewDailySystem Calendar => AppEngine.GetSystem<NewDailySystem>();

    private string timeData => Arg<string>(0) ?? "";

    public override void OnOpen()
    {
        base.OnOpen();
        string day = timeData;
        // "20210809" is cut into month 08, day 09 and year 2021; int.Parse drops the leading
        // zeros, so the day reads 9.
        des.Text = $"{CommUtil.GetMonthName(int.Parse(day[4..6]))}  {int.Parse(day[6..8])},  {day[..4]}\nUnlock this puzzle for {Price} coins?";
        adBtn.Node.Active = AppEngine.SAdManager.IsRewardVideoReady();
    }

    /// <summary>The day is open as soon as it is paid for; the coins only show it.</summary>
    public void ClickPlay()
    {
        if (!canClick || !ResponseClick)
            return;
        // Cleared before anything is spent, so that a second press while the coins fly cannot
        // charge again.
        canClick = false;
        Calendar.ReportChoice();
        if (Player.Coin.Value < Price)
        {
            Close();
            DataManager.businessGiftData.MoneyNotEnough();
            return;
        }
        Player.NewDailyData.Value.SetDayState(timeData, DayItemState.Uncomplete);
        DataManager.Inventory.ConsumeInventory(InventoryType.Coin, Price, ConsumeLocation.unknown, InventoryTrigger.refresh, true);
        // Saves the opened day together with the payment before the animation, so closing the game
        // during the flight loses neither.
        Store.Flush();
        StartRoutine(FlyCoins());
    }

    public void ClickAD()
    {
        if (!ResponseClick)
            return;
        // Read before the window closes, because the callback needs the day later.
        string day = timeData;
        Close();
        BQReport.RewardADFunnel(new AdData(), VideoPlace.ToString(), "click");
        if (!AppEngine.SAdManager.CanShowRewardVideoOld(VideoPlace, true, VideoLocation))
        {
            UIManager.ShowMessage("Play failed. Please try again.");
            return;
        }
        AppEngine.SAdManager.ShowRewardVideoOld(VideoPlace, watched =>
        {
            if (!watched)
                return;
            Player.NewDailyData.Value.SetDayState(day, DayItemState.Uncomplete);
            Store.Flush();
            Calendar.Play(day, paid: false);
        }, VideoLocation);
    }

    private IEnumerator FlyCoins()
    {
        PlaySound("ui_cionfly.wav");
        for (int i = 0; i < Coins; i++)
        {
            var coin = Template.Find("coinFly.prefab")!.Make(Node);
            coin.LayoutPosition = CurrencyBallance.coinFlyPos?.LayoutBox.Middle ?? default;
            coin.SetScale(1.2f);
            PlaySound("getcoin.wav");
            coin.TweenLayout(flyCupPos.LayoutBox.Middle, CoinSeconds).Then(coin.Destroy);
            yield return Wait.Seconds(CoinSpacing);
        }
        // The last coin starts at 0.4 seconds and lands at 1.1; the loop ends at 0.5, so this wait
        // closes the window at about 1.2.
        yield return Wait.Seconds(CoinSeconds);
        Close();
        Calendar.Play(timeData, paid: true);
    }
}
