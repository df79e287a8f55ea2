/*
 * Checks what the home tab shows unasked, in which order, and that it becomes idle again
 * afterwards. Some tests make things due and then visit home; others ask CheckToShowMessage
 * directly, where 0 means that nothing is due, or put the state machine into a chosen message or
 * guide by reflection. Arrive completes the day's sign-in and waits for the idle state, so
 * whatever a test wants due at a later visit is set after it.
 */
using Tovel.Drive;
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class HomeMessageTests
{
    [Fact]
    public void All_that_is_due_is_shown_in_order_one_window_at_a_time_and_once() => Play.Game(game =>
    {
        Arrive(game, 200);
        // Undoes the sign-in that Arrive has just completed, so it can't be moved before that
        // call.
        Player.LastSignDate.Date = DateTime.MinValue;
        TapjoyOfferwall.OfferwallReward.Value = 77;
        PublishRecommendation(game);
        DataManager.ProcessData.BackGiftBox = 1;
        WebConfigMgr.Get<NotifyWebConfig>().versionData!.data = new() { backGiftSwitch = 1, backGift1Reward = "10,50" };
        List<string> opened = [];
        // Listening starts after Arrive and before the switch, so the list holds this visit's
        // windows and no earlier ones.
        EventDispatcher.AddEventListener<string>("OpenUI", name => opened.Add(Path.GetFileNameWithoutExtension(name)));
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);

        string[] order = ["DailySevenDaysRewardsDialog", "CommonRewardDialog", "CommonRewardDialog", "RecommendDialog", "GiftWelcomeBackDialog"];
        for (int shown = 1; shown <= order.Length; shown++)
        {
            game.Until(() => opened.Count >= shown);
            game.Run(5);
            HomeRootFsmManager.CheckRefresh();
            // Compares the whole list so far: at shown = 2 it must be exactly the first two names.
            // The five seconds and the refresh above give a window that comes too early the time
            // to show itself.
            Assert.Equal(order[..shown], opened);
            game.Key(order[shown - 1] == "RecommendDialog" ? "Escape" : "Enter");
        }

        game.Run(5);
        Assert.Equal(0, TapjoyOfferwall.OfferwallReward.Value);
        opened.Clear();
        Return(game);
        Assert.Empty(opened);
    });

    [Fact]
    public void A_published_recommendation_comes_at_level_200_then_after_five_and_ten_days_and_no_more() => Play.Game(game =>
    {
        Arrive(game, Const.TotalLevelCount);
        Assert.True(UIManager.isEmpty() && !game.Shows("Right/Recommend"), "As shipped there is nothing to recommend.");

        PublishRecommendation(game);
        game.Publish("WordTriviaConfig", "{}");
        (int Level, double DaysLater, bool Due)[] visits =
            [(199, 0, false), (200, 0, true), (200, 4.9, false), (200, 0.2, true), (200, 9.9, false), (200, 0.2, true), (200, 400, false)];
        // The shifts add up, and each wait counts from the last showing: 4.9 days is too soon and
        // 5.1 is due, then 9.9 is too soon and 10.1 is due. After the third showing even 400 days
        // bring nothing.
        foreach (var visit in visits)
        {
            Player.ClassicLevel.Value = visit.Level;
            Clock.Shift(TimeSpan.FromDays(visit.DaysLater));
            // No window opens here. The check itself counts as the showing, which is why the next
            // visit's result depends on this call.
            Assert.Equal(visit.Due ? (int)HomeMsg.InternalRecommend : 0, Machine.message.CheckToShowMessage());
        }
    });

    [Fact]
    public void The_invitation_to_the_trivia_keeps_the_tab_busy_until_it_closes() => Play.Game(game =>
    {
        Arrive(game);
        // Chooses the message by hand and enters its state directly, so the window comes whether
        // or not it is due.
        typeof(BaseThemeMessageState).GetProperty("msgType")!.SetValue(Machine.message, (int)HomeMsg.TriviaPopupCheck);
        Machine.ChangeState(Machine.message);
        game.Run(2);
        Assert.True(UIManager.GetUI("TriviaOpenDialog.prefab") != null && !Machine.IsIdle());

        game.Key("Escape");
        game.Until(() => Machine.IsIdle() && Root.TakesClicks, 1);
    });

    [Fact]
    public void A_paid_purchase_that_nobody_has_granted_stays_pending_and_does_not_hold_the_tab_up() => Play.Game(game =>
    {
        var pending = DataManager.ShopData.PendingProductList;
        pending.Add(new() { ProductID = "paid", State = PurchaseItemState.GetReward });
        pending.Add(new() { ProductID = "abandoned", State = PurchaseItemState.StartBuy });
        // Arrive returns only once the machine is idle, so getting past it shows that the paid
        // entry holds nothing up. The purchase that was merely started is gone afterwards.
        Arrive(game);
        Assert.Equal("paid", Assert.Single(pending).ProductID);
    });

    [Theory, InlineData("cross"), InlineData("Escape"), InlineData("button")]
    public void However_a_window_that_home_opened_is_closed_home_is_idle_again(string way) => Play.Game(way, (game, way) =>
    {
        Arrive(game, 60);
        Pretend([.. LaterWindows.Names]);
        var home = (HomeFsmManager)Machine;
        // Boxing as Enum keeps the type of each value, so messages and guides with the same number
        // can still be told apart below. Skip(1) drops the lowest value of each message enum.
        Enum[] messages = [.. Enum.GetValues<BaseThemeMsg>().Skip(1).Cast<Enum>(), .. Enum.GetValues<HomeMsg>().Skip(1).Cast<Enum>()];
        HomeGuide[] guides = [HomeGuide.Elite, HomeGuide.DailyCross, HomeGuide.HomeWisdomk, HomeGuide.Profile, HomeGuide.BattlePass];
        foreach (var shown in messages.Concat(guides.Cast<Enum>()))
        {
            // The check for them opens the event's calendar and gift chain by itself, before the message is shown.
            if (shown is HomeMsg.SpringHomeSignCheck or HomeMsg.ThreeYearChainGift)
                continue;
            BaseThemeState state = shown is HomeGuide ? home.guide : home.message;
            var choice = shown is HomeGuide
                ? typeof(BaseThemeGuideState).GetProperty("guideType")
                : typeof(BaseThemeMessageState).GetProperty("msgType");
            choice!.SetValue(state, Convert.ToInt32(shown));
            home.ChangeState(state);
            // One window may lead to another, as a guide does, so up to six are closed. If the tab
            // is still busy after that, the assertion below names the message and the way.
            for (int windows = 0; windows < 6 && !(home.IsIdle() && UIManager.isEmpty()); windows++)
            {
                game.Run(4);
                CloseTop(game, way);
                game.Run(2);
            }

            Assert.True(home.IsIdle(), $"{shown} by {way}: {game.See()}");
        }
    });

    /// <summary>
    /// Closes the first shown window, looking at guides before popups, and does nothing if none is
    /// shown. It presses the first shown button on the list for this way; if there is none, it
    /// falls back to Escape.
    /// </summary>
    static void CloseTop(Driver game, string way)
    {
        var stacks = UIManager.UIStackManager;
        if (stacks.ListGuideUiWindow.Concat(stacks.ListPopupWindow).FirstOrDefault(window => window.Node.Shown) is not { } top)
            return;
        // A guide has no other way out than its button; what it leads to has.
        string[] buttons = way == "cross" ? ["GotBtn", "Btn_Close"] : way == "button" ? ["GotBtn", "Btn_Got", "Btn_Claim"] : ["GotBtn"];
        // An action handed to the window is run here by hand, before a button is looked for.
        if (way == "button")
            top.objs.OfType<Action>().FirstOrDefault()?.Invoke();
        if (buttons.Select(name => top.Node.Search(name)).FirstOrDefault(button => button?.Shown == true)?.Get<Button>() is { } found)
            found.Press();
        else
            game.Key("Escape");
        game.Run(1);
        // A reward has been granted, and can only be taken.
        if (game.Shows("ClamButton"))
            game.Key("Enter");
    }

    [Fact]
    public void A_message_waits_unspent_until_its_window_is_built() => Play.Game(game =>
    {
        Arrive(game);
        var cup = AppEngine.GetSystem<CupWeeklyPlaySystem>();
        var elite = AppEngine.GetSystem<EliteSystem>();
        elite.PopupSelectLvDialog = true;
        ((HashSet<string>)LaterWindows.Names).UnionWith(["NewWeekendRankWinDialog", "HappinessSelectLevelDialog"]);
        // The select dialog is due, but its window counts as lacking. The check must report
        // nothing and leave the flag standing; the later check finds it without its being set
        // again.
        Assert.Equal(0, Machine.message.CheckToShowMessage());

        cup.showRewardDialog = true;
        Pretend("NewWeekendRankWinDialog", "HappinessSelectLevelDialog");
        // Each check spends one message, and the cup comes first although it was set last. The
        // third call finds nothing left.
        Assert.Equal(
            [HomeMsg.CupMonthReward, HomeMsg.EliteHappinessSelectLv, 0],
            Enumerable.Range(0, 3).Select(_ => (HomeMsg)Machine.message.CheckToShowMessage()));
    });
}
