/*
 * Runs one cell of the weekly calendar. The window calls InitReward again at each of its
 * refreshes, so a living cell can be given another date. OnClickCommon claims today's gift, or
 * leads a missed day through a video or coins, and OnClickClaimed then signs the day, opens the
 * gift and tells the listeners. Once the gift window closes, RewardSucceed moves the window's
 * progress bar. All cells share one saved count of make-ups, whichever way they were paid for.
 */
using Framework;
using Game;

namespace Tovel.Game;

/// <summary>A day of an event's calendar: its gift, and a tap that takes it or brings it back.</summary>
public sealed class CommonSignInRewardItem2025 : Component
{
    private const int MakeUpsOfADay = 2;
    private const float AboveButton = 42;
    private const string NoneLeft = "Today's make-up sign-in chance is used up.";

    public Label[] dayTexts = [];
    public Node unclaimedObj = null!, currentObj = null!, finishObj = null!, missedObj = null!;
    public Node coinButton = null!, adButton = null!, Gift = null!;
    public Label coinPrice = null!;
    public GiftSlot[] slots = [];

    private DateTime m_curDate;
    private MarketingActivitiesSignRewardConfig m_rewardConfig = null!;
    private CommonSignInRewardsUI2025 m_dialog = null!;

    public SignInRewardStatus m_curStatus { get; private set; }

    public bool isReSign { get; private set; }

    /// <summary>
    /// With a limit of 2, counts of 0 and 1 still allow a make-up. The window's TryOpen sets the
    /// count back to 0.
    /// </summary>
    public static bool canReSign => DataMgr.localData.SupplementarySignCount.Value < MakeUpsOfADay;

    private static ChristmasSystem Events => SystemManager.ChristmasSystem;

    /// <summary>
    /// The day is only the caption; status, signing and waiting time all go by the date.
    /// </summary>
    public void InitReward(int day, DateTime date, MarketingActivitiesSignRewardConfig row, CommonSignInRewardsUI2025 window)
    {
        (m_curDate, m_rewardConfig, m_dialog) = (date, row, window);
        foreach (var text in dayTexts)
            text.Text = $"DAY {day}";
        RefreshUI();
    }

    public void RefreshUI()
    {
        coinPrice.Text = $"-{m_rewardConfig.MissedSigninCoinCount}";
        SetUI(m_curStatus = Events.StatusOf(m_curDate, DateMgr.Now, m_rewardConfig));
    }

    public void SetUI(SignInRewardStatus status)
    {
        GiftSlot.Fill(slots, m_rewardConfig.Items(), "+{0}");
        bool byCoins = status == SignInRewardStatus.SupplementarySignatureCoin, byVideo = status == SignInRewardStatus.SupplementarySignatureAD;
        currentObj.Active = status == SignInRewardStatus.Current;
        unclaimedObj.Active = !currentObj.Active;
        finishObj.Active = status == SignInRewardStatus.Claimed;
        missedObj.Active = byCoins || byVideo;
        coinButton.Active = byCoins && canReSign;
        adButton.Active = byVideo && canReSign;
        // The gift moves up only when a button is really shown, so a missed day without chances
        // left keeps it in place.
        Gift.Nudge = new Vector2(0, coinButton.Active || adButton.Active ? AboveButton : 0);
    }

    public void OnClickCommon()
    {
        if (!m_dialog.ResponseClick)
            return;
        switch (m_curStatus)
        {
            case SignInRewardStatus.Current:
                OnClickClaimed(reSign: false);
                break;
            case SignInRewardStatus.Unclaimed:
                MessageNotice.Show(WhenItComes());
                break;
            case SignInRewardStatus.Claimed:
                break;
            // This catches whatever status is left, so its place matters: above it stand the cases
            // that need no chance, below it the two that use one up.
            case var _ when !canReSign:
                MessageNotice.Show(NoneLeft);
                break;
            case SignInRewardStatus.SupplementarySignatureAD:
                WatchVideo();
                break;
            case SignInRewardStatus.SupplementarySignatureCoin:
                Pay();
                break;
        }
    }

    /// <summary>The day's name within the week that is shown.</summary>
    public static string GetDay(DateTime date) => $"Day{(date.Date - ChristmasSystem.CircleDate.Value.Date).Days % 7 + 1}";

    private void WatchVideo()
    {
        if (!ADMgr.CanShowRewardVideo(AdManager.RewardVideoCallPlace.ActivitySignIn))
        {
            MessageNotice.Show("Ads are not ready!");
            return;
        }
        ADMgr.ShowRewardVideo(AdManager.RewardVideoCallPlace.ActivitySignIn, () => OnClickClaimed(reSign: true));
    }

    private void Pay()
    {
        int price = m_rewardConfig.MissedSigninCoinCount;
        if (ItemMgr.GetItemCountByType(InventoryType.Coin) < price)
        {
            UIManager.OpenUIAsync("ShopDialog.prefab");
            return;
        }
        // The price is taken before the day is signed. Having exactly the price is enough, since
        // only a smaller sum leads to the shop.
        ItemMgr.ConsumeItem(InventoryType.Coin, price, ConsumeLocation.EVENT_SignIn_Summer2025);
        OnClickClaimed(reSign: true);
    }

    private void OnClickClaimed(bool reSign)
    {
        // A video may end after midnight has dealt this cell another day.
        if (Events.IsSignedOn(m_curDate))
            return;
        // Kept in a field because RewardSucceed reads it later, when the gift window has closed.
        isReSign = reSign;
        // Counted before RefreshUI, so that the second make-up of the day also hides the remaining
        // buttons.
        if (reSign)
            DataMgr.localData.SupplementarySignCount.Value++;
        var gift = Events.Sign(m_curDate, m_rewardConfig);
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, _ => RewardSucceed(), null, null, gift);
        RefreshUI();
        // The open window answers by calling InitReward on its cells, which runs RefreshUI again.
        // That is why the event is sent from here and not from RefreshUI, where it would loop.
        EventDispatcher.TriggerEvent(GlobalEvents.RefreshChristmasDaily);
    }

    private void RewardSucceed()
    {
        // The cell may have been removed while the gift window was open.
        if (Gone)
            return;
        m_dialog.AddProcess();
        if (isReSign)
            MessageNotice.Show(canReSign ? "One more make-up sign-in chance." : NoneLeft);
    }

    private string WhenItComes()
    {
        var now = DateMgr.Now;
        // GetDay wraps by weeks: with a circle date of 1 June, 10 June gives 9 % 7 + 1, so "Day3".
        if (!Events.IsSignedOn(now) && now <= Events.EndDate)
            return $"Tap <color=#7BC800FF>{GetDay(now)}</color> to claim";
        int days = (m_curDate.Date - now.Date).Days;
        return $"It will be available for collection after {days} {(days < 2 ? "day" : "days")}.";
    }
}
