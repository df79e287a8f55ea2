/*
 * Rewards a daily crossword win and brings the calendar back. OnOpen grants the coins and trophies
 * at once and, two seconds later, puts the calendar in place. The continue button is offered only
 * after OnFirstAniOver has let the trophies fly. ClickClaim closes the window and, after another
 * two seconds, tells the calendar to show the win.
 */
namespace Tovel.Game;

/// <summary>A win window for the daily crossword that hands the player back to the calendar.</summary>
public sealed class NewDailyWinDialog : WinWindow
{
    private const string Calendar = "NewDailyChallengeDialog.prefab";

    public CupCollectProgressBar cupBar = null!;
    public PassLevelActivityCollectBar? passLevelBar;
    public Button continueBtn = null!;

    public override void OnOpen()
    {
        Fanfare.Play("DailyWin.wav", 3);
        // This OnOpen doesn't call the base method, as DailyWinDialog does, and so asks for the
        // back key itself.
        ListenForBackKey();
        continueBtn.Node.Withhold();
        GrantDailyCoins(RewardLocation.DailyCrossWin);
        TimersManager.SetTimer(2, () =>
        {
            ShowCalendar();
            RefreshCoinCounter();
        });
        RewardCup();
    }

    public void OnFirstAniOver()
    {
        continueBtn.Node.Withhold();
        // The button comes in the callback, so the player can't continue before the trophies have
        // arrived.
        cupBar.Fly(() =>
        {
            passLevelBar?.Hide();
            continueBtn.Node.Offer(0.2f);
        });
    }

    public void ClickClaim()
    {
        if (!AcceptContinue())
            return;
        ShowInterstitial();
        Close();
        FlyDailyCoins();
        TimersManager.SetTimer(2, () =>
        {
            // Looked up only now, since the calendar may have closed during the two seconds.
            // Without one there is nothing to show.
            if (UIManager.GetUI(Calendar) is not { } calendar)
                return;
            calendar.Node.Active = true;
            (calendar as IDailyWinWindow)?.ShowWin();
        });
    }

    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        yield return Wait.Seconds(1.5f);
        ExitSuccess();
    }

    private void ShowCalendar()
    {
        if (UIManager.GetUI(Calendar) is { } calendar)
        {
            calendar.Node.Active = true;
            // An open calendar gets this window's arguments in place of its own, the same ones
            // that a newly opened calendar receives below.
            calendar.objs = objs;
        }
        else
        {
            UIManager.OpenUIAsync(Calendar, null, objs);
        }
    }

    private void RewardCup()
    {
        // The bonus counts as trophies: 30 squares and a bonus of 5 grant and show 35.
        int cups = cellCount + RaceBonus;
        WinPrize.GrantCups(cups, "6", DataManager.ProcessData.newDailyData, RewardLocation.DailyCrossWin);
        cupBar.Show();
        cupBar.startBar.Show(cups);
        passLevelBar?.Show(false);
    }
}
