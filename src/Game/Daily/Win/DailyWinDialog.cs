/*
 * Shows the daily win, grants its rewards if nobody has done so yet, and leads back home. OnOpen
 * settles the prize first, because the coins and trophies on display are taken from it, and keeps
 * the continue button back until OnFirstAniOver. ClickClaim starts the coins flying and leaves
 * after a delay. On the way, flags in ProcessData carry news to other windows.
 */
namespace Tovel.Game;

/// <summary>
/// The win window of the daily theme puzzle. A <see cref="WinType"/> may follow the number of squares. It grants when it opens, unless a
/// <see cref="WinPrize"/> follows them.
/// </summary>
public sealed class DailyWinDialog : WinWindow
{
    public Button continueBtn = null!;
    public CupCollectStartBar Cup = null!;

    private bool IsCrossword => Arg<WinType>(1) == WinType.DailyCross;

    public override void OnOpen()
    {
        base.OnOpen();
        Fanfare.Play("DailyWin.wav", 3);
        continueBtn.Node.Withhold();
        // A prize in the arguments has been granted before, so it is only shown. Granting again
        // here would pay the player twice.
        var prize = Arg<WinPrize>(1) ?? Grant(cellCount, IsCrossword ? RewardLocation.DailyCrossWin : RewardLocation.DailyWin);
        ShowDailyCoins(prize.Coins);
        TimersManager.SetTimer(2, RefreshCoinCounter);
        ShowCup(prize.Trophies);
        CheckGuide();
        TaskSystem.SummerCoinSideBar.Show(Node, 1);
    }

    /// <summary>A trophy for each lettered square, and the day's coins.</summary>
    public static WinPrize Grant(int squares, RewardLocation location)
    {
        // Read before the trophies are granted, so that the prize holds the count from before this
        // win.
        int before = Player.Cup.Value;
        int coins = WinPrize.GrantDailyCoins(RewardLocation.DailyWin);
        WinPrize.GrantCups(squares, "2", $"{Player.ClassicLevel.Value}", location);
        Log.Guard(() => WinPrize.CountForEvents(mainLevel: false));
        return new(before, squares, 0, 0, coins);
    }

    public void OnFirstAniOver() => continueBtn.Node.Offer(0.2f);

    public void ClickClaim()
    {
        // Nothing below runs unless the click is accepted, so a refused one starts no second
        // timer.
        if (!AcceptContinue())
            return;
        ShowInterstitial();
        FlyDailyCoins();
        // The flag is set just before leaving, once the coins have had 1.5 seconds to fly, and it
        // differs between crossword and theme puzzle.
        TimersManager.SetTimer(1.5f, () =>
        {
            if (IsCrossword)
                DataManager.ProcessData.DailyCrossWin = true;
            else
                DataManager.ProcessData.DailyThemeWin = true;
            WinExit.ToHome(CloseFromAnyPhase);
        });
    }

    private static void CheckGuide()
    {
        var guides = AppEngine.GetSystem<GuideSystem>();
        // Both flags are set together, so the month window is asked to explain the stars once
        // only. It needs a first star and a player who has already seen the guide to the daily
        // entry.
        if (Player.Stars.Value >= 1 && guides.GuideShown_DailyEnter.Value && !guides.GuideShown_DailyReward.Value)
            DataManager.ProcessData.showDailyGuide = guides.GuideShown_DailyReward.Value = true;
    }

    private void ShowCup(int trophies)
    {
        Cup.Show(trophies);
        // Left in ProcessData as well as shown here, so that the number outlasts this window.
        DataManager.ProcessData.wisdomNumber = trophies;
        DataManager.ProcessData.wisdomAni = true;
    }
}
