/*
 * Decides which message the home tab shows next, and shows it. CheckToShowMessage walks an ordered
 * list of rules and returns the number of the first one that is due, or 0; ShowMessage then
 * switches on that number, held in msgType. The Take methods clear or count the very flag they
 * read, so a positive check already uses the message up, and calling one just to look would lose
 * it. Numbers without a case here go to the base class. Each branch has its own way to completion:
 * a closing window, a callback or a coroutine.
 */
using Framework;
using Game;
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The messages of the home tab, in the order of their importance. Picking one uses it up.</summary>
public sealed class HomeMessageState : BaseThemeMessageState
{
    /// <summary>
    /// The window names are constants because the check and the show both need them: the window
    /// tested with CanOpen has to be the one that is opened afterwards.
    /// </summary>
    private const string LoginGift = "FBLoginGiftDialog.prefab";
    private const string IceBreakGift = GiftIceBreakIcon.Window;
    private const string NewEliteVolume = "EliteLevelStartDialog.prefab";
    private const string Wheel = TurntableDialog.Normal;
    private const string HintDiscount = "HintDiscountDialog.prefab";
    private const string ChainGift = "ChainGiftDialog.prefab";
    private const string Trivia = "TriviaOpenDialog.prefab";
    private const string NewSeason = "BattlePassNewSeasonNotice.prefab";
    private const string Recommendation = "RecommendDialog.prefab";

    private static EliteSystem Elite => AppEngine.GetSystem<EliteSystem>();

    /// <summary>
    /// Steps from 1 to 2 to 1000 in ShowLoginGift. The rule for the login gift answers to 1 and 2
    /// only, so 1000 ends the sequence.
    /// </summary>
    private static IntPrefData FirstBind => AppEngine.GetSystem<PlayerLoginSystem>().firstBind;

    public override int CheckToShowMessage()
    {
        if (Const.AutoPlay)
            return 0;

        // The order of the list is the priority. Where a rule joins CanOpen and a Take method with
        // &&, CanOpen has to stand first: a window that can't open then stops the rule before the
        // flag is used up, and the message stays due for a later check.
        Func<int>[] rules =
        [
            CheckRecords,
            () => If(FirstBind.Value == 2 || (FirstBind.Value == 1 && CanOpen(LoginGift)), BaseThemeMsg.FBLoginGift),
            () => Invite(() => CanOpen("PiggyBankDialog.prefab") && AppEngine.GetSystem<PiggyBankSystem>().CanRewardInitialCoins(),
                BaseThemeMsg.PiggyBankDialog),
            () => Invite(TakeBusinessGift),
            CheckRace,
            () => Invite(() => CanOpen(NewEliteVolume) && TakeNewEliteVolume(), BaseThemeMsg.EliteNewLevel),
            () => Invite(() => CanOpen(Wheel) && TakeWheel(), HomeMsg.Turntable),
            () => Invite(() => CanOpen(HintDiscount) && HasHintDiscount(), HomeMsg.HintDiscount),
            () => If(TakeWeeklyResult(), HomeMsg.CupMonthReward),
            () => Invite(() => CanOpen(ChainGift) && TakeChainPoster(), HomeMsg.ChainGiftPoster),
            () => If(CanOpen(HappinessSelectDialog.Window) && TakeEliteLevels(), HomeMsg.EliteHappinessSelectLv),
            () => Invite(() => CanOpen(ThreeYearCakeDialog.ResPath) && ThreeYearCakeDialog.TryOpen(OnUIClosed), HomeMsg.SpringHomeSignCheck),
            () => If(CanOpen(CommonSignInRewardsUI2025.Window) && CommonSignInRewardsUI.TryOpen(OnUIClosed), HomeMsg.SpringHomeSignCheck),
            () => Invite(() => SnakeChainGiftPopup.TryPopup(SnakeChainGiftType.Normal, OnUIClosed), HomeMsg.ThreeYearChainGift),
            () => Invite(() => CanOpen(Trivia) && SystemMgr.TriviaSystem.CanPopup(), HomeMsg.TriviaPopupCheck),
            () => If(TapjoyOfferwall.OfferwallReward.Value > 0, HomeMsg.OfferwallReward),
            () => If(CanOpen(NewSeason) && TakeNewSeason(), HomeMsg.BattlePassNewSeason),
            () => Invite(() => CanOpen("LoginSyncDialog.prefab") && TakeLoginPrompt(), HomeMsg.FBLogin),
            () => Invite(() => CanOpen(Recommendation) && TakeRecommendation(), HomeMsg.InternalRecommend),
        ];
        // Stops at the first number other than 0. The rules behind it are not run, so their flags
        // stay untouched and they get their turn at a later check.
        foreach (var rule in rules)
        {
            if (rule() is not 0 and var due)
                return due;
        }

        // Reached only when no rule is due, so the level's last value stands as long as messages
        // are still coming. AnswerNewEliteVolume resets it as well when the offer is accepted.
        Player.ClassicLevel.ResetLastValue();
        return 0;
    }

    public override void ShowMessage()
    {
        fsm.BanClick(true);
        // Labels from two enums meet in this one int. Two equal labels would not compile, but a
        // HomeMsg number equal to one that only the base class handles would silently take over
        // that message.
        switch (msgType)
        {
            case (int)BaseThemeMsg.EliteNewLevel:
                OfferNewEliteVolume();
                break;
            case (int)BaseThemeMsg.FBLoginGift:
                ShowLoginGift();
                break;
            case (int)BaseThemeMsg.PiggyBankDialog:
                AppEngine.GetSystem<PiggyBankSystem>().RewardInitialCoins(_ => OnCompleted());
                break;
            // The section is read again here, since TakeWheel saw it earlier. If it is neither of
            // the two by now, the guard fails and the message falls through to the default branch.
            case (int)HomeMsg.Turntable when AppEngine.GetSystem<TurntableSystem>().CurSection is SectionType.free or SectionType.ad_free:
                OpenUntilClosed(Wheel);
                break;
            case (int)HomeMsg.HintDiscount:
                OpenUntilClosed(HintDiscount);
                break;
            case (int)HomeMsg.CupMonthReward:
                OpenUntilClosed(CupWeeklyDialog.Window);
                break;
            case (int)HomeMsg.ShopIceBreakGift:
                OpenUntilClosed(IceBreakGift);
                break;
            case (int)HomeMsg.ChainGiftPoster:
                OpenUntilClosed(ChainGift);
                break;
            case (int)HomeMsg.EliteHappinessSelectLv:
                OpenUntilClosed(HappinessSelectDialog.Window);
                break;
            case (int)HomeMsg.OfferwallReward:
                ShowOfferwallCoins();
                break;
            case (int)HomeMsg.BattlePassNewSeason:
                OpenUntilClosed(NewSeason);
                break;
            case (int)HomeMsg.FBLogin:
                FaceBookSDK.ShowLoginPanel(OnCompleted);
                break;
            case (int)HomeMsg.InternalRecommend:
                ShowRecommendation();
                break;
            case (int)HomeMsg.SpringHomeSignCheck or (int)HomeMsg.ThreeYearChainGift:
                // The check has opened the window, whose closing completes this state.
                break;
            case (int)HomeMsg.TriviaPopupCheck:
                SystemMgr.TriviaSystem.PopUp();
                // PopUp is given no callback that could complete this state, so a coroutine has to
                // do it.
                StartCoroutine(CompleteWhenNothingIsOpen());
                break;
            default:
                base.ShowMessage();
                break;
        }
    }

    /// <summary>
    /// Turns a condition into a rule's result. As 0 means that nothing is due, a message with the
    /// value 0 could never be shown. Taking Enum lets members of BaseThemeMsg and HomeMsg share the
    /// helper.
    /// </summary>
    private static int If(bool due, Enum message) => due ? Convert.ToInt32(message) : 0;

    /// <summary>
    /// The condition is passed on as a delegate and not evaluated here, so nothing is taken before
    /// the overload for int rules runs it.
    /// </summary>
    private static int Invite(Func<bool> take, Enum message) => Invite(() => If(take(), message));

    /// <summary>
    /// Picks one of two gifts, the ice-break gift before the limited one, and counts both against
    /// the same limit of two. With HomeAutoShowGiftTimes at 1 a due gift is returned and the count
    /// becomes 2; from then on the first test returns 0.
    /// </summary>
    private static int TakeBusinessGift()
    {
        var gift = DataManager.businessGiftData;
        if (!gift.canHomeAutoShowGift || gift.HomeAutoShowGiftTimes.Value >= 2)
            return 0;

        var business = AppEngine.GetSystem<BusinessSystem>();
        int due = CanOpen(IceBreakGift) && business.GiftIceBreakEnable()
            ? (int)HomeMsg.ShopIceBreakGift
            : If(CanOpen(GiftLimitIcon.OfferWindow) && business.GiftLimitEnable() && gift.needshowpanel == 1, BaseThemeMsg.BusinessGiftPanel);
        if (due != 0)
        {
            // Reached only with a gift to show, so a check that finds none spends neither the
            // permission nor one of the two times.
            gift.canHomeAutoShowGift = false;
            gift.HomeAutoShowGiftTimes.Value++;
        }

        return due;
    }

    /// <summary>
    /// Setting showEliteSystem makes every further call return false while the flag stands, so a
    /// volume is not offered twice in that time.
    /// </summary>
    private static bool TakeNewEliteVolume()
    {
        if (!Player.GuideEliteEnter.Value || !Elite.CanShowNew() || DataManager.ProcessData.showEliteSystem || Elite.GetCanNewSubWorld() == null)
            return false;
        DataManager.ProcessData.showEliteSystem = true;
        return true;
    }

    private static bool TakeWheel()
    {
        var wheel = AppEngine.GetSystem<TurntableSystem>();
        // The wheel needs more than two logins today, so the third is the first that can bring it.
        if (OperationPoint.LoginsToday <= 2 || !wheel.IsEnable() || !wheel.canPopup)
            return false;
        // Cleared before the section is looked at: a wheel in another section uses up its pop-up
        // as well, and later calls fail at canPopup until it is set again.
        wheel.canPopup = false;
        return wheel.CurSection is SectionType.free or SectionType.ad_free;
    }

    private static bool HasHintDiscount()
    {
        var discount = AppEngine.GetSystem<HintDiscountSystem>();
        return discount.IsUnlock && discount.HasNew;
    }

    private static bool TakeWeeklyResult()
    {
        var cup = AppEngine.GetSystem<CupWeeklyPlaySystem>();
        bool due = cup.showRewardDialog;
        cup.showRewardDialog = false;
        return due;
    }

    /// <summary>
    /// The poster needs a count of 0 and sets it to 1, so it can't come again until the count is
    /// reset.
    /// </summary>
    private static bool TakeChainPoster()
    {
        var gift = DataManager.businessGiftData;
        if (!AppEngine.GetSystem<ChainGiftSystem>().CanPopPoster() || gift.ChainGiftPopTimes.Value != 0)
            return false;
        gift.ChainGiftPopTimes.Value = 1;
        return true;
    }

    /// <summary>Whether the player comes from a crossword of the shelf, and has not been led back to its volume yet.</summary>
    internal static bool TakeEliteLevels()
    {
        // The message state of the activity tab calls this too. Whichever tab checks first takes
        // the flag, and the other finds it cleared.
        bool due = Elite.PopupSelectLvDialog;
        Elite.PopupSelectLvDialog = false;
        return due;
    }

    private static bool TakeNewSeason()
    {
        var pass = Player.BattlePassData.Value;
        // While the pass is not open the new-season flag is left set, so the notice is only
        // postponed.
        if (!pass.IsNewSeason || !Pass.Bp_WhetherOpen())
            return false;
        pass.IsNewSeason = false;
        return true;
    }

    /// <summary>
    /// Takes nothing, unlike its neighbours: the answer stays true until the player is logged in,
    /// the login check fails or the config value bans the prompt.
    /// </summary>
    private static bool TakeLoginPrompt() =>
        !AppEngine.GetSystem<PlayerInfoSystem>().FBLogined && FaceBookSDK.CheckFBLoginState()
        && !FireBaseSDK.GetConfig("LoginBanPopup").BooleanValue;

    private static bool TakeRecommendation()
    {
        var device = DataManager.PlayerData;
        int shown = device.AutoRecommendIndex.Value;
        if (device.IsRecommend.Value || Player.ClassicLevel.Value < FireBaseSDK.GetInternalRecommendConfig(1) || shown > 2)
            return false;

        var now = ServerTime;
        // The wait grows out of the number of times shown: with shown at 1, more than the days in
        // config entry 2 must have passed since the last time. With shown at 2 entry 3 counts, the
        // index becomes 3, and the test above refuses from then on.
        if ((now - device.AutoRecommendDate.Value).TotalDays <= FireBaseSDK.GetInternalRecommendConfig(shown + 1))
            return false;
        device.AutoRecommendIndex.Value = shown + 1;
        device.AutoRecommendDate.Value = now;
        return true;
    }

    /// <summary>A player who closes the offer has answered, too.</summary>
    private void OfferNewEliteVolume()
    {
        bool accepted = false;
        // Both closing the window and answering call this, and the wrapper is there so that the
        // state completes once. The lambda reads accepted when it runs, not when it is made, so
        // the callback below must set it before calling answer.
        var answer = Once(() => AnswerNewEliteVolume(accepted));
        UIManager.OpenUIAsync(NewEliteVolume, OpenType.Stack, _ => answer(), null, null, new Action<bool>(yes =>
        {
            accepted = yes;
            answer();
        }));
    }

    private void AnswerNewEliteVolume(bool accepted)
    {
        if (accepted)
        {
            Player.ClassicLevel.ResetLastValue();
            // The flag is taken by the activity tab's message state, which clears it and returns
            // its Elite message.
            RootFsm.SetData<VarBool>(HomeRootFsmManager.ShowElite, true);
        }

        OnCompleted();
    }

    /// <summary>
    /// Runs twice for one binding. At 1 it moves the value to 2 and opens the gift window; the next
    /// check finds 2, and this time the title is given without a window, so OnCompleted has to be
    /// called directly.
    /// </summary>
    private void ShowLoginGift()
    {
        if (FirstBind.Value == 1)
        {
            FirstBind.Value = 2;
            OpenUntilClosed(LoginGift, OpenType.Replace);
            return;
        }

        FirstBind.Value = 1000;
        Player.GiveFbTitle.Value = true;
        OnCompleted();
    }

    private void ShowOfferwallCoins()
    {
        var reward = new CommonRewardData
        {
            Tittle = "Offerwall Reward",
            boxType = RewardBoxType.None,
            RewardSource = RewardLocation.Offerwall,
            rewardList = [new InventoryInfo(InventoryType.Coin, TapjoyOfferwall.OfferwallReward.Value)],
        };

        // Taken in the frame in which the window grants them, so that a kill between the two loses nothing.
        UIManager.OpenUIAsync(RewardWindow, OpenType.Stack, OnUIClosed, _ => TapjoyOfferwall.OfferwallReward.Value = 0, null, reward);
    }

    private void ShowRecommendation()
    {
        OpenUntilClosed(Recommendation);
        GameAnalyze.LogEvent("Panel_AutoOpen",
            new Dictionary<string, string> { ["value"] = FireBaseSDK.GetConfig("InternalRecommendPkg").LongValue.ToString() });
        BQReport.InternalRecommendInfo(1);
    }
}
