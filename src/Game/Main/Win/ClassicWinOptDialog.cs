/*
 * Takes a win from its prize to the way out. OnOpen hides the parts of the window, UpdateDataInfo
 * settles the prize and fills the labels, and only then does the OpenUI routine play the
 * celebration, the result and any interstitial. ShowBoxProgress runs the cup count up and, on the
 * main line, hands over to LevelBox, which calls back into Reward when the chest is due.
 * WhenDisabled jumps to the end of the show and WhenEnabled rebuilds the result, so being covered
 * leaves no half-played state. The way out is ClickNextBtn or ClickDailyClaim.
 */
using Framework;
using Zumbrile;

namespace Tovel.Game;

/// <summary>
/// The win window of the main line, and of the daily and the event crossword. Its arguments are the number of lettered squares and
/// the <see cref="WinType"/>. It grants when it opens, unless a <see cref="WinPrize"/> follows them; the rest is show, and may be cut short.
/// </summary>
public sealed partial class ClassicWinOptDialog : WinWindow
{
    public const string Template = "ClassicWinOptDialog.prefab";

    private const float WellDoneSeconds = 2, AfterglowSeconds = 2.5f, SkipSeconds = 3;
    private const int FirstSkipLevel = 8;

    public Label[] nextLevelText = [];
    public Label cupText = null!;
    public Label headingText = null!, gainText = null!, bonusText = null!;

    /// <summary>Tells of the bonuses where coins stand in their place.</summary>
    public Label bonusLine = null!;

    public LevelBox level_box = null!;
    public Button skipTweenBtn = null!;
    public Node flyCupPos = null!;
    public Node WellDoneAnimator = null!;

    /// <summary>The ribbon and the pet, which celebrate in the middle and then make room for the result.</summary>
    public Animator hero = null!;

    public Node resultObj = null!;
    public Node rewardUIObj = null!;
    public Node mask = null!;
    public UINewRewards UINewRewards = null!;
    public Node ShopStore = null!;
    public Button btnContinue = null!, levelBtn = null!;

    private WinType winType;
    /// <summary>
    /// The cup count before the prize, and the trophies it added; the label runs from the first to
    /// the sum.
    /// </summary>
    private int addFans, oldBalance;
    /// <summary>
    /// The first lets ShowBoxProgress run once, the second lets ClickNextBtn run once, and the
    /// third carries word from WhenDisabled to WhenEnabled.
    /// </summary>
    private bool isAniComplete, nextclick, interrupted;
    private Tween? _tweener;

    /// <summary>
    /// The order matters: the remote setting is cast to this enum by number, so 0, 1 and 2 must
    /// keep their meaning.
    /// </summary>
    private enum InterMoment { AfterWellDone, AfterAnimation, AtNext }

    public override bool IsShowBanner => false;

    /// <summary>
    /// The cast checks no range. With a number such as 3 none of the comparisons holds, and the
    /// main line shows no interstitial at these moments.
    /// </summary>
    private static InterMoment InterPos => (InterMoment)FireBaseSDK.GetConfig("ClassicWinInterPos").LongValue;

    private bool IsMainLevel => winType == WinType.MainLevel;

    public override void OnOpen()
    {
        PlaySound("win_fall.wav");
        // Read before the steps that ask IsMainLevel, such as UpdateDataInfo and OpenUI.
        winType = Arg<WinType>(1);
        // The routine brings these back in its own order. WhenDisabled also takes the state of the
        // first two as the sign that the show has begun.
        WellDoneAnimator.Active = resultObj.Active = rewardUIObj.Active = btnContinue.Node.Active = level_box.Node.Active = false;
        flyCoinPos?.Active = false;
        base.OnOpen();
        JoinSideEntries();
        cupText.Text = Player.Cup.Value.ToString();

        // Auto play returns before the prize, the labels and the show, and goes on to the next
        // level after three seconds.
        if (Const.AutoPlay)
        {
            TimersManager.SetTimer(3, ClickNextBtn);
            return;
        }
        // The prize is settled outside the routine, so cutting the show short can't lose it.
        UpdateDataInfo();
        StartRoutine(OpenUI());
    }

    public void ClickNextBtn()
    {
        if (nextclick || Gone)
            return;
        // Set before the awaited part, so that a second tap finds it. It also keeps
        // ShowBoxProgress and AskForRating from starting on a window that is leaving.
        nextclick = true;
        ShopStore.TakesTouches = false;
        if (IsMainLevel && InterPos == InterMoment.AtNext)
            ShowInterstitial();
        ExecuteClickNextBtn().Forget();
    }

    /// <summary>
    /// Answers btnContinue, the way on for wins off the main line. Summer leaves at once; the
    /// others send their coins flying first and leave a second later.
    /// </summary>
    public void ClickDailyClaim()
    {
        if (!AcceptContinue())
            return;
        if (winType == WinType.Summer)
        {
            DataManager.ProcessData.SpringCrossWin = true;
            WinExit.ToHome(CloseFromAnyPhase);
            return;
        }
        FlyDailyCoins();
        DataManager.ProcessData.DailyCrossWin = true;
        TimersManager.SetTimer(1, () => WinExit.ToHome(CloseFromAnyPhase));
    }

    /// <summary>
    /// Puts the show into its final state. The count is completed, not just stopped, so the label
    /// lands on the new balance. OpenIfDue comes after the routines are stopped and takes the place
    /// of the chest's delayed opening; it does nothing if the chest is not due or already open.
    /// </summary>
    public void OnSkipTweenAni()
    {
        _tweener?.Kill(complete: true);
        level_box.HomeProgress.SkipTween();
        StopRoutines();
        level_box.StopRoutines();
        level_box.OpenIfDue();
        RefreshSkipBtn(false);
        celebrationSprintProgress?.Node.Active = false;
    }

    public void RefreshSkipBtn(bool isEnable) => skipTweenBtn.Node.Active = isEnable;

    /// <summary>
    /// Called by LevelBox.OpenBox when the chest opens. The active rewardUIObj later tells
    /// ExecuteClickNextBtn to let the items fly before leaving.
    /// </summary>
    public void Reward(CommonRewardData commonRewardData, SubwordRewardTable_Data? subWordRewardTableData)
    {
        ShopStore.Active = rewardUIObj.Active = true;
        // From here on it only counts what flies to it: a shop over the window would keep that from closing.
        ShopStore.TakesTouches = false;
        recommendBtn?.Active = true;
        RefreshSkipBtn(false);
        UINewRewards.OnOpen(level_box.HomeProgress.endProgressItem.OrdinaryTreasure, commonRewardData, subWordRewardTableData);
    }

    protected override void WhenCreated()
    {
        btnContinue.Click.Add(ClickDailyClaim);
        // The curtain falls as the chest's coins land; their counter stays in front of it to run up.
        UINewRewards.ItemsLeft += () => ShopStore.Order = new DrawOrder(DrawLayer.UI2, 801);
    }

    // Covered in the middle of its sequence, the window must still come back with a way on.
    protected override void WhenEnabled()
    {
        if (!interrupted || Const.AutoPlay)
            return;
        interrupted = false;
        WellDoneAnimator.Active = mask.Active = false;
        hero.Finish();
        ShowResult();
        // The sequence is not played again, only its outcome is shown. If the progress had already
        // run before the window was covered, isAniComplete makes this call return at once.
        After(0, ShowBoxProgress);
    }

    protected override void WhenDisabled()
    {
        // Noted before the skip below. It is true once the celebration or the result has been
        // shown.
        interrupted = resultObj.Active || WellDoneAnimator.Active;
        OnSkipTweenAni();
    }

    protected override void WhenDestroyed() => LeaveSideEntries();

    private void UpdateDataInfo()
    {
        if (IsMainLevel)
            DataManager.businessGiftData.LevelPass();
        TaskSystem.SummerCoinSideBar.Show(Node, 1);
        UpdataRewardFansInfo();
        // ClassicLevel already names the level to play next, so the won one is one less: a value
        // of 13 gives "Level 12 complete".
        headingText.Text = IsMainLevel ? $"Level {Player.ClassicLevel.Value - 1} complete" : "Puzzle complete";
    }

    private void UpdataRewardFansInfo()
    {
        // A WinPrize among the arguments is taken as it is; Grant runs only when there is none, so
        // a prize handed in isn't granted twice.
        var prize = Arg<WinPrize>(2) ?? WinPrize.Grant(winType, cellCount);
        (oldBalance, addFans) = (prize.Before, prize.Trophies);
        // Goes back to the balance before the prize, so that the count in ShowBoxProgress has
        // something to climb.
        cupText.Text = oldBalance.ToString();
        gainText.Text = $"+{addFans}";
        if (winType == WinType.DailyTheme)
            ShowDailyCoins(prize.Coins);
        (string Name, int Count)[] bonuses = [("Hard level", prize.HardBonus), ("Race", prize.RaceBonus)];
        var told = winType == WinType.DailyTheme ? bonusLine : bonusText;
        // Bonuses of zero are left out: a hard bonus of 5 and a race bonus of 0 give the single
        // line "Hard level +5".
        told.Text = string.Join('\n', bonuses.Where(bonus => bonus.Count > 0).Select(bonus => $"{bonus.Name} +{bonus.Count}"));
        bonusLine.Node.Active = bonusLine.Text != "";

        EventDispatcher.TriggerEvent(GlobalEvents.BattlePassState);
        if (PassRewardWaits)
            Player.BattlePassData.Value.IsCanGetReward = true;
    }

    private IEnumerator OpenUI()
    {
        yield return PlaySpecialEffects();
        // Other wins have their interstitial here whatever the setting says; the main line only if
        // the setting names this moment.
        if (!IsMainLevel || InterPos == InterMoment.AfterWellDone)
            yield return ShowInterstitial();
        WellDoneAnimator.Active = false;
        yield return PlayAnim();

        // Asks first whether an interstitial can be shown, so the extra pause below is spent only
        // when one is to follow.
        if (IsMainLevel && InterPos == InterMoment.AfterAnimation && AdManager.CanShowInter(InterPlace))
        {
            if (DataManager.ProcessData._GameMode == GameMode.Classic)
                yield return Wait.Seconds(AfterglowSeconds);
            yield return ShowInterstitial();
        }
        AskForRating();
    }

    private IEnumerator PlaySpecialEffects()
    {
        WellDoneAnimator.Active = true;
        hero.Play("celebrate");
        yield return Wait.Seconds(WellDoneSeconds);
    }

    private IEnumerator PlayAnim()
    {
        ShowResult();
        Fanfare.Play("welldone_normal.wav", 7);
        ShowEventGains();
        yield return FlyCup();
        yield return AddCoinsAnimation();
        yield return RewardFans();
        TimersManager.SetTimer(AfterglowSeconds, RefreshTileEntry);
        yield return Wait.Seconds(AfterglowSeconds);
    }

    /// <summary>
    /// Used by PlayAnim and by WhenEnabled, so it sets up the whole result without relying on
    /// earlier steps. Just one of the two buttons is shown: levelBtn on the main line, btnContinue
    /// elsewhere.
    /// </summary>
    private void ShowResult()
    {
        resultObj.Active = true;
        levelBtn.Node.Active = IsMainLevel;
        btnContinue.Node.Active = !IsMainLevel;
        RefreshSideEntries();
        if (!IsMainLevel)
            return;
        foreach (var text in nextLevelText)
            text.Text = $"LEVEL {Player.ClassicLevel.Value}";
        // Only one chest can wait for the home screen; one that was walked past would be lost with the next.
        levelBtn.Interactive = !LevelBox.ChestEarned;
    }

    private void ShowBoxProgress()
    {
        if (isAniComplete || nextclick || !Live)
            return;
        // Guards more than the show: the level counter below must go up only once for each win.
        isAniComplete = true;
        // ClassicLevel is the next level, so the button first appears when level 7 has been won.
        // It goes away again after SkipSeconds.
        RefreshSkipBtn(Player.ClassicLevel.Value >= FirstSkipLevel && !Player.GuideClassicWinShowShop.Value);
        Timer.Schedule(this, SkipSeconds, () => RefreshSkipBtn(false));
        // With 120 cups before and 5 won, the label counts from 120 to 125 within a second.
        _tweener = Tween.Count(Node, oldBalance, oldBalance + addFans, 1, count => cupText.Text = count.ToString());
        cupText.Node.Above<Animator>()?.Play("bounce");
        flyCoinPos?.Active = winType == WinType.DailyTheme;

        if (IsMainLevel)
        {
            level_box.Node.Active = true;
            // Must be set before ShowOldView, which asks the window to make way when the chest is
            // due. ShowOldView in turn sets the full flag that is read below.
            level_box.winDialog = this;
            level_box.ShowOldView();
        }
        if (!level_box.full)
            TryShowTile();
        if (IsMainLevel)
        {
            Player.LogicCurCountingLevel.Value++;
            GameMgr.CheckUnlock();
        }
        if (!UIManager.IsLater("GameEntryPopup.prefab") && GameMgr.CheckPopup())
            UIManager.OpenUIAsync("GameEntryPopup.prefab", OpenType.Over, null, true);
    }

    private void AskForRating()
    {
        int won = Player.ClassicLevel.Value - 1;
        var rated = DataManager.PlayerData.RatedLevel;
        if (!IsMainLevel || nextclick || !FireBaseSDK.GetConfig(ConfigMgr.IsAllowedRate).BooleanValue)
            return;
        if (rated.Value < won && ConfigMgr.GetRateConfig().Contains(won))
        {
            UIManager.OpenUIAsync("OldRateDialog.prefab", OpenType.Over);
            // Remembers the level so it isn't asked about again. If 20 is in the list and was just
            // won, an earlier 10 lets the dialog open; afterwards 20 < 20 is false.
            rated.Value = won;
        }
    }

    private async Task ExecuteClickNextBtn()
    {
        // With the chest screen open, leaving waits until its items have flown.
        if (rewardUIObj.Active)
            await UINewRewards.FlyRewardItems(false);
        PlaySound("btn_normal.wav");
        GameAnalyze.ClickLevel(1, 1);
        WinExit.ToNextLevel(CloseFromAnyPhase);
        GameAnalyze.LogUsetAction("NextLevel");
        string day = DataManager.ProcessData._GameMode == GameMode.DailyCross ? DataManager.ProcessData.newDailyData ?? "" : "";
        BQReport.LoglevelPass(0, 3, day, "", 0, 0, "", "", -1, 0);
    }
}
