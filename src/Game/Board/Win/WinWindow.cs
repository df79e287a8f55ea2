namespace Tovel.Game;

/// <summary>What the win windows of the word boards share. The first argument is the number of lettered squares.</summary>
public abstract class WinWindow : UIWindowBase
{
    protected const AdManager.InterstitialCallPlace InterPlace = AdManager.InterstitialCallPlace.ClassicLevelComplete;

    private const float LongestAdSeconds = 35;

    /// <summary>Where the coins of a daily puzzle are shown, and start from.</summary>
    public Node? flyCoinPos;

    public Label? coinText;

    protected int dailyRewardCoin;

    private bool canClick = true;

    /// <summary>The trophies that a running race adds to every win.</summary>
    public static int RaceBonus => AppEngine.GetSystem<FastRacePlaySystem>().ExtraTrophies;

    public static int ExpCup => DataManager.FastRaceData.RepFastRaceConfigPacketData?.expCup ?? 0;

    protected int cellCount => Arg<int>(0);

    // Behind the window there is only an emptied board.
    public override bool onBackPressed() => true;

    /// <summary>Shows one if it is due. A routine may yield the answer, so that its show doesn't play behind the ad.</summary>
    protected static Wait ShowInterstitial()
    {
        bool over = !AdManager.CanShowInter(InterPlace);
        if (!over)
            AdManager.ShowInter(InterPlace, () => over = true);
        double limit = Clock.RealTime + LongestAdSeconds;
        return Wait.Until(() => over || Clock.RealTime > limit);
    }

    /// <summary>Grants at once, so that no kill can lose them.</summary>
    protected void GrantDailyCoins(RewardLocation location) => ShowDailyCoins(WinPrize.GrantDailyCoins(location));

    protected void ShowDailyCoins(int coins)
    {
        dailyRewardCoin = coins;
        coinText?.Text = $"+{coins}";
    }

    protected static void RefreshCoinCounter() => EventDispatcher.TriggerEvent(nameof(InventoryType.Coin), InventoryTrigger.refresh);

    protected void FlyDailyCoins()
    {
        if (flyCoinPos == null)
            CrashReporter.LogException(new InvalidOperationException("ClickClaim  flyCoinPos==null"));
        else if (dailyRewardCoin > 0)
            FlyRewardView.instance?.FlyManyCoinTogether(dailyRewardCoin, flyCoinPos.WorldPosition, null, null);
    }

    /// <summary>True for the first press of Continue only.</summary>
    protected bool AcceptContinue()
    {
        bool first = canClick;
        canClick = false;
        return first;
    }
}
