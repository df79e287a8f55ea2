/*
 * Shows one day of a calendar and handles the tap on it. The window hands over date, reward row
 * and itself through InitReward, which must come first, because refreshing and tapping read them.
 * OnClickCommon acts on the status kept by the last RefreshUI: today's gift is claimed at once,
 * while a missed day first goes through a video or a payment. Both ways end in OnClickClaimed,
 * which marks the day, opens the gift and has the window count again.
 */
using Framework;
using Game;

namespace Tovel.Game;

/// <summary>A day of the older calendar.</summary>
public sealed class CommonSignInRewardItem : Component
{
    private static readonly int[] FinalTitles = [300005, 300006];

    public Node m_unclaimedObj = null!, m_currentObj = null!, m_finishObj = null!;
    public Node m_SupplementarySignatureCoinObj = null!, m_SupplementarySignatureADObj = null!;
    public Label dayText = null!, coinPrice = null!;
    public GiftSlot[] slots = [];

    private DateTime m_curDate;
    private MarketingActivitiesSignRewardConfig m_rewardConfig = null!;
    private CommonSignInRewardsUI m_dialog = null!;

    public SignInRewardStatus m_curStatus { get; private set; }

    private static ChristmasSystem Events => SystemManager.ChristmasSystem;

    /// <summary>
    /// Both dates are cut to midnight, so the hour of the first visit doesn't matter: a first visit
    /// on 3 June at 22:00 makes 5 June day 2 + 1 = 3.
    /// </summary>
    private int Number => (m_curDate.Date - ChristmasSystem.FirstSignDate.Value.Date).Days + 1;

    public void InitReward(DateTime date, MarketingActivitiesSignRewardConfig row, CommonSignInRewardsUI window)
    {
        (m_curDate, m_rewardConfig, m_dialog) = (date, row, window);
        dayText.Text = $"{Number}";
        coinPrice.Text = $"{row.MissedSigninCoinCount}";
        GiftSlot.Fill(slots, row.Items(), "{0}");
        RefreshUI();
    }

    public void RefreshUI()
    {
        m_curStatus = Events.StatusOf(m_curDate, ServerTime, m_rewardConfig);
        m_finishObj.Active = m_curStatus == SignInRewardStatus.Claimed;
        m_currentObj.Active = m_curStatus == SignInRewardStatus.Current;
        // The two make-up statuses also count as unclaimed here, so their buttons appear together
        // with this node.
        m_unclaimedObj.Active = !m_finishObj.Active && !m_currentObj.Active;
        m_SupplementarySignatureADObj.Active = m_curStatus == SignInRewardStatus.SupplementarySignatureAD;
        m_SupplementarySignatureCoinObj.Active = m_curStatus == SignInRewardStatus.SupplementarySignatureCoin;
        // Each call tells all listeners, so filling the calendar sends this once per cell. A
        // listener must not call this RefreshUI in turn, or the two would call each other without
        // end.
        EventDispatcher.TriggerEvent(GlobalEvents.RefreshChristmasDaily);
    }

    public void OnClickCommon()
    {
        if (!m_dialog.ResponseClick)
            return;
        switch (m_curStatus)
        {
            case SignInRewardStatus.Current:
                OnClickClaimed();
                break;
            case SignInRewardStatus.SupplementarySignatureAD:
                AppEngine.SAdManager.ShowRewardVideoOld(AdManager.RewardVideoCallPlace.ChristmasSign_2024, Watched, "reward_video");
                break;
            case SignInRewardStatus.SupplementarySignatureCoin:
                Pay();
                break;
            case SignInRewardStatus.Unclaimed:
                MessageNotice.Show(WhenItComes());
                break;
        }
    }

    /// <summary>The last day's gift comes with two titles, one after the other.</summary>
    public void CheckFinalGift()
    {
        if (Events.IsSignAllComplete)
            RewardTitles(FinalTitles);
    }

    /// <summary>
    /// Works through the list by way of the closing callback: 300005 opens first, its closing calls
    /// this with [300006], and the closing of that one passes an empty list, which ends the chain.
    /// </summary>
    private static void RewardTitles(int[] titles)
    {
        if (titles is not [var first, .. var others])
            return;
        var title = new CommSingleRewardData(RewardLocation.ActivitySignIn, new InventoryInfo(InventoryType.Title, 1, $"{first}"), null);
        UIManager.OpenUIAsync(CommonSingleRewardDialog.Template, OpenType.Stack, _ => RewardTitles(others), null, null, title);
    }

    private void Watched(bool whole)
    {
        if (!whole)
        {
            UIManager.ShowMessage("Ads are not ready!");
            return;
        }
        // A made-up day sends two reports: 3 for a video or 4 for coins here, and then 2 from
        // OnClickClaimed.
        AOEReport.SeasonSignInEvent(Number, 3);
        OnClickClaimed();
    }

    private void Pay()
    {
        int price = m_rewardConfig.MissedSigninCoinCount;
        if (Player.Coin.Value < price)
        {
            UIManager.OpenUIAsync("ShopDialog.prefab");
            return;
        }
        DataManager.Inventory.ConsumeInventory(InventoryType.Coin, price, ConsumeLocation.unknown, InventoryTrigger.playAni);
        AOEReport.SeasonSignInEvent(Number, 4);
        OnClickClaimed();
    }

    private void OnClickClaimed()
    {
        // The mark must come first: RefreshUI, the window's count and the check for the final gift
        // all read it.
        Events.SetChristmasSignInRewardDic(m_curDate, true);
        var gift = new CommonRewardData
        {
            Tittle = MarketingActivityControl.ActivityRewardTitle, rewardList = m_rewardConfig.Items(), RewardSource = RewardLocation.ActivitySignIn,
        };
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Stack, _ => CheckFinalGift(), null, null, gift.Grant());
        RefreshUI();
        m_dialog.CheckIsClaimed();
        AOEReport.SeasonSignInEvent(Number, 2);
    }

    private string WhenItComes()
    {
        // The day number stops at 12: on the 20th day after the start, counting the first as 1,
        // the text still names day 12.
        int today = Math.Min((ServerTime.Date - ChristmasSystem.FirstSignDate.Value.Date).Days + 1, 12);
        return !Events.IsSignedOn(ServerTime) && ServerTime <= Events.EndDate
            ? $"Tap <color=#7BC800FF>day{today}</color> to claim"
            : $"It will be available for collection after {(m_curDate.Date - ServerTime.Date).Days} days.";
    }
}
