namespace Tovel.Game;

/// <summary>Shows the one message that is due on a tab, and keeps the tab busy until it has been read.</summary>
public class BaseThemeMessageState : BaseThemeState
{
    protected const string RewardWindow = "CommonRewardDialog.prefab";

    /// <summary>The message chosen by the last check; 0 for none.</summary>
    public int msgType { get; private set; }

    public override bool CheckCondition() => (msgType = CheckToShowMessage()) != 0;

    public override void Enter()
    {
        base.Enter();
        fsm.BanClick(true);
        ShowMessage();
    }

    public override void Leave()
    {
        fsm.BanClick(false);
        base.Leave();
    }

    public void OnUIClosed(UIWindowBase window) => OnCompleted();

    public virtual int CheckToShowMessage() => Const.AutoPlay ? 0 : CheckRecords() is not 0 and var due ? due : CheckRace();

    /// <summary>Every way through it ends in <see cref="BaseState.OnCompleted"/>.</summary>
    public virtual void ShowMessage()
    {
        switch ((BaseThemeMsg)msgType)
        {
            case BaseThemeMsg.TwoRecords:
                ChooseRecord();
                break;
            case BaseThemeMsg.Rate:
                OpenUntilClosed("OldRateDialog.prefab");
                break;
            case BaseThemeMsg.TournamentReward:
                ShowRaceReward();
                break;
            case BaseThemeMsg.FastRace:
                OpenUntilClosed(FastRaceHelpDialog.Window);
                break;
            case BaseThemeMsg.BusinessGiftPanel:
                DataManager.businessGiftData.HomePanelShow();
                DataManager.businessGiftData.needshowpanel = 2;
                OpenUntilClosed(GiftLimitIcon.OfferWindow);
                break;
            default:
                OnCompleted();
                break;
        }
    }

    protected static int CheckRecords() => PlayerLoginSystem.Current.OtherRecord == null ? 0 : (int)BaseThemeMsg.TwoRecords;

    protected static int CheckRace()
    {
        if (DataManager.FastRaceData.CanGetReward)
            return (int)BaseThemeMsg.TournamentReward;
        return Invite(() => AppEngine.GetSystem<FastRacePlaySystem>().ShowFRWelcomePanel() ? (int)BaseThemeMsg.FastRace : 0);
    }

    /// <summary>
    /// Asks for a message that invites, to play or to buy, rather than hands over what is the player's. One comes after each start of the app,
    /// and one on each further day; the others are not asked for, and so stay due.
    /// </summary>
    protected static int Invite(Func<int> take)
    {
        var today = Clock.Now.Date;
        if (DataManager.ProcessData.lastInvited == today)
            return 0;
        int due = take();
        if (due != 0)
            DataManager.ProcessData.lastInvited = today;
        return due;
    }

    /// <summary>For a window that leads to the next: nothing else may come between them.</summary>
    protected IEnumerator CompleteWhenNothingIsOpen()
    {
        int shown = msgType;
        do
            yield return Wait.Seconds(0.2f);
        while (!UIManager.isEmpty());
        if (msgType == shown)
            OnCompleted();
    }

    private void ChooseRecord()
    {
        if (PlayerLoginSystem.Current.OtherRecord is var (copy, account))
            UIManager.OpenUIAsync(FBChooseBindDialog.Template, null, copy, account);
        PlayerLoginSystem.Current.OtherRecord = null;
        StartCoroutine(CompleteWhenNothingIsOpen());
    }

    private void ShowRaceReward()
    {
        var race = DataManager.FastRaceData;
        UIManager.CloseUIByName(FastRaceDialog.Window);
        var reward = new CommonRewardData
        {
            boxType = RewardBoxType.FastRace,
            RewardSource = RewardLocation.FastRaceReward,
            rewardList = [new InventoryInfo((InventoryType)race.rewardID, race.rewardNum)],
            callback = () => TimersManager.SetTimer(0.5f, ShowRaceRanks),
        };

        // Claimed in the frame in which the window grants it, so that a kill neither loses nor doubles it.
        UIManager.OpenUIAsync(RewardWindow, OpenType.Stack, null, _ => AppEngine.GetSystem<FastRacePlaySystem>().GetReward(null), null, reward);
    }

    private void ShowRaceRanks() => OpenUntilDone(FastRaceDialog.Window, OnCompleted);
}
