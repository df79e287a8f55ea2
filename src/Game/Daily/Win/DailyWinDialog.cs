namespace Tovel.Game;

/// <summary>The win window of the daily theme puzzle. A <see cref="WinType"/> may follow the number of squares.</summary>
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
        GrantDailyCoins(RewardLocation.DailyWin);
        TimersManager.SetTimer(2, RefreshCoinCounter);
        RewardCup();
        CheckGuide();
        WinPrize.CountForEvents(mainLevel: false);
        TaskSystem.SummerCoinSideBar.Show(Node, 1);
    }

    public void OnFirstAniOver() => continueBtn.Node.Offer(0.2f);

    public void ClickClaim()
    {
        if (!AcceptContinue())
            return;
        ShowInterstitial();
        FlyDailyCoins();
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
        if (Player.Stars.Value >= 1 && guides.GuideShown_DailyEnter.Value && !guides.GuideShown_DailyReward.Value)
            DataManager.ProcessData.showDailyGuide = guides.GuideShown_DailyReward.Value = true;
    }

    private void RewardCup()
    {
        var location = IsCrossword ? RewardLocation.DailyCrossWin : RewardLocation.DailyWin;
        WinPrize.GrantCups(cellCount, "2", Player.ClassicLevel.Value.ToString(), location);
        Cup.Show(cellCount);
        DataManager.ProcessData.wisdomNumber = cellCount;
        DataManager.ProcessData.wisdomAni = true;
    }
}
