/*
 * Tests the seven-day gift calendar of an event: how home offers it, how gifts and boxes are paid,
 * and how missed days are brought back. Open publishes the event and shows the calendar, Tomorrow
 * moves the clock, and Days and Week read the result. Days must be read while the calendar is
 * open, because it takes the status from the window. The remaining tests follow home through whole
 * visits and record which windows open.
 */
using Game;
using VideZozadazor.Prefs;
using static Tovel.Tests.HomeScreen;
using static Tovel.Tests.Seasons;

namespace Tovel.Tests;

/// <summary>The calendar of a seasonal event: a gift a day, missed days that come back, and boxes on the way.</summary>
public class EventCalendarTests
{
    static CommonSignInRewardsUI2025 Calendar => Stage.Find<CommonSignInRewardsUI2025>()!;

    /// <summary>
    /// One digit for each day. In these tests 1 is a gift taken, 2 one that can be claimed, 0 one
    /// still to come, and 3 or 4 a missed day. "3333200" is thus a fifth day with four missed
    /// before it.
    /// </summary>
    static string Days => string.Concat(Calendar.m_rewardItemList.Select(day => (int)day.m_curStatus));

    static int Week => ChristmasSystem.CircleIndex.Value;

    /// <summary>
    /// Shows the calendar with the given number of days already signed, counted from the first day
    /// of the current week. The clock is not moved, so the caller uses Tomorrow to reach the day
    /// after them.
    /// </summary>
    static void Open(Driver game, int days = 0)
    {
        game.PublishEvent("Summer2026");
        Player.ClassicLevel.Value = 40;
        OpenGifts();
        game.EmptyScreen();
        CommonSignInRewardsUI2025.Show();
        game.Until(() => Calendar is { ResponseClick: true });
        for (int day = 0; day < days; day++)
        {
            // The entry for the date and the count in SignDays are set together, as the calendar
            // relies on both; Refresh then brings the window up to date.
            Events.SetChristmasSignInRewardDic(ChristmasSystem.CircleDate.Value.AddDays(day), true);
            ChristmasSystem.SignDays.Value++;
        }
        Calendar.Refresh();
    }

    static void Tomorrow(Driver game, int days = 1)
    {
        Clock.Shift(TimeSpan.FromDays(days));
        // A short run after the shift gives the game frames in which to see the new day.
        game.Run(0.1);
    }

    static void TakeReward(Driver game)
    {
        game.Tap("ClamButton");
        // Waits until the dialog is gone, so that the caller's next tap does not land on it.
        game.Until(() => UIManager.GetUI(CommonRewardDialog.Template) == null);
    }

    /// <summary>
    /// Clearing the date makes the quiz due, yet the first evening lists just the calendar and the
    /// chain. The quiz comes by itself after the restart, and the evening that follows adds
    /// nothing.
    /// </summary>
    [Fact]
    public void Of_all_that_invites_home_shows_one_thing_at_a_start_and_keeps_the_rest_for_later() => Play.Before(() => PrefUtil.SetDate("Trivia.LastPopupTime", default)).Game(
        game =>
        {
            Assert.Equal(["SummerSignInRewardsUI2025", "ActivitySnakeChainGiftDialog"], Evening(game));
            Assert.Equal([], Evening(game));
            game.Kill();
        },
        game =>
        {
            game.Until(() => UIManager.GetUI("TriviaOpenDialog.prefab") != null);
            Assert.Equal([], Evening(game));
            // The game stays open for three days.
            Tomorrow(game, days: 3);
            // The calendar and the chain are due again after three days, and the welcome for a
            // returning player comes behind them.
            Assert.Equal(["SummerSignInRewardsUI2025", "ActivitySnakeChainGiftDialog", "GiftWelcomeBackDialog"], Evening(game));
        });

    /// <summary>A player of level 100 comes home on a day with an event and a quiz, and closes whatever opens.</summary>
    static List<string> Evening(Driver game)
    {
        game.UntilStarted();
        game.PublishEvent("Summer2026");
        Player.ClassicLevel.Value = 100;
        Player.ClassicLevel.ResetLastValue();
        DataManager.PlayerData.CurClassicWorldID.Value = 0;
        AppEngine.GetSystem<PlayerSignSystem>().CompleteSign();
        KnowGuides();
        OpenGifts();
        List<string> opened = [];
        // Listens from here on, so windows that opened earlier are not in the list. The names
        // stand in the order of opening.
        EventDispatcher.AddEventListener<string>("OpenUI", name => opened.Add(Path.GetFileNameWithoutExtension(name)));
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        // Five rounds of three seconds close up to five windows, one Escape each. The check below
        // fails if home is still busy after that.
        for (int times = 0; times < 5; times++)
        {
            game.Run(3);
            if (!UIManager.isEmpty())
                game.Key("Escape");
        }
        Assert.True(Machine.IsIdle() && Root.TakesClicks);
        return opened;
    }

    [Fact]
    public void Home_opens_it_once_a_day_then_the_chain_and_is_free_when_both_have_closed() => Play.Game(game =>
    {
        game.PublishEvent("Summer2026");
        Arrive(game, 40);
        OpenGifts();
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        game.Until(() => Calendar is { ResponseClick: true });
        // Home must not take clicks while the calendar is open, nor until the chain behind it has
        // closed too.
        Assert.False(Root.TakesClicks);
        game.Key("Escape");
        game.Until(() => Stage.Find<SnakeChainGiftPanel>() is { ResponseClick: true });
        Assert.Null(Stage.Find<CommonSignInRewardsUI2025>());
        game.Key("Escape");
        game.Until(() => Machine.IsIdle() && Root.TakesClicks);

        Return(game);
        // A second return on the same day must open nothing.
        Assert.True(UIManager.isEmpty());
        Tomorrow(game);
        AppEngine.GetSystem<PlayerSignSystem>().CompleteSign();
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        game.Until(() => Calendar is { ResponseClick: true });

        // The event ends while its calendar is open.
        game.PublishEvent("Summer2026", to: "2026/3/02");
        // No key is pressed: the calendar has to close by itself and give home back.
        game.Until(() => Machine.IsIdle() && Root.TakesClicks);
    });

    [Fact]
    public void A_gift_and_the_box_that_it_fills_are_paid_at_the_tap_and_outlast_a_kill() => Play.Game(
        game =>
        {
            Open(game, days: 6);
            // Days one to six are signed, so a shift of six days makes the seventh today:
            // "1111112".
            Tomorrow(game, 6);
            Assert.Equal("1111112", Days);
            game.Keep("coins", Player.Coin.Value);
            game.Tap("Day7");
            // Killed straight after the tap, before any reward window is dealt with, so the
            // payment must already be saved by then.
            game.Kill();
        },
        game =>
        {
            int box = InventoryData.GetRewards("7001")[0].count, gift = Events.SignIn7DayConfigs[6].Reward1Count;
            // Checked before the start has finished, so the coins must come from the store and not
            // from a later payment.
            Assert.Equal(game.Kept<int>("coins") + box + gift, Player.Coin.Value);
            game.UntilStarted();
            Open(game);
            Assert.Equal("1111111", Days);
            game.Until(() => game.Shows("Box1/Opened"));
            Assert.False(game.Shows("Box2/Opened"));
        });

    [Fact]
    public void A_filled_box_opens_after_the_gift_and_a_closed_screen_stays_usable() => Play.Game(game =>
    {
        Open(game, days: 6);
        Tomorrow(game, 6);
        int coins = Player.Coin.Value;
        game.Tap("Btn_Claim");
        TakeReward(game);
        // The second dialog belongs to the box, which the seventh gift has filled.
        game.Wait("ClamButton", 10);
        TakeReward(game);
        int paid = InventoryData.GetRewards("7001")[0].count + Events.SignIn7DayConfigs[6].Reward1Count;
        // The sum holds gift and box once each, so the dialogs must not pay again what the tap has
        // paid.
        Assert.Equal(coins + paid, Player.Coin.Value);

        Calendar.AddProcess();
        game.Run(0.2);
        Assert.True(UIManager.UILayerManager.BlockUI.Active);
        // Closing everything while a process holds the screen must also lift the block, or no tap
        // would get through any more.
        UIManager.CloseAll();
        game.Run(0.1);
        Assert.False(UIManager.UILayerManager.BlockUI.Active);
    });

    [Fact]
    public void A_week_begins_when_the_last_one_is_full_and_over() => Play.Game(game =>
    {
        Open(game, days: 6);
        Assert.Equal((1, "1111110"), (Week, Days));
        // Eight days on, the seventh day is past but not taken, so the week stays at 1 and is held
        // open by that gift.
        Tomorrow(game, 8);
        Assert.Equal((1, "1111114"), (Week, Days));     // the seventh day was missed, and waits
        Player.Coin.Value = Events.SignIn7DayConfigs[6].MissedSigninCoinCount;
        game.Tap("Day7");
        // The price was exactly covered. Bringing back the seventh day fills the week, whose days
        // are over, so week 2 begins today with its first gift ready.
        Assert.Equal((2, "2000000"), (Week, Days));
    });

    [Fact]
    public void Two_missed_days_can_be_brought_back_between_two_visits() => Play.Before(() => Outside.Set("ads", "fill")).Game(game =>
    {
        Open(game);
        Tomorrow(game, 4);
        Assert.Equal("3333200", Days);
        // With ads served, missed days read 3; once IsRemoveAd is set they read 4, and the taps
        // below are paid in coins.
        Player.IsRemoveAd.Value = true;
        Calendar.Refresh();
        Assert.Equal("4444200", Days);

        int price = Events.SignIn7DayConfigs[0].MissedSigninCoinCount;
        // One coin short, so the tap must lead to the shop and leave both the coins and the count
        // of signed days alone.
        Player.Coin.Value = price - 1;
        game.Tap("Day1");
        game.Wait("ShopDialog");
        Assert.Equal((0, price - 1), (ChristmasSystem.SignDays.Value, Player.Coin.Value));
        game.Key("Escape");
        game.Until(() => Calendar is { ResponseClick: true });

        foreach (string day in new[] { "Day1", "Day2" })
        {
            Player.Coin.Value = price;
            game.Tap(day);
            TakeReward(game);
            // Waits for the block and the message to go, since either could get in the way of the
            // next tap.
            game.Until(() => !UIManager.UILayerManager.BlockUI.Active && UIManager.GetUI("MessageNotice.prefab") == null);
        }
        // Plenty of coins, so the refusal can only come from the limit of two.
        Player.Coin.Value = 1000;
        game.Tap("Day3");
        game.Run(0.6);
        game.Expect("Today's make-up sign-in chance is used up.");
        Assert.Equal(("1144200", 2, 1000), (Days, ChristmasSystem.SignDays.Value, Player.Coin.Value));

        game.Run(4);
        game.Tap("Day7");
        game.Run(0.6);
        game.Expect("Tap Day5 to claim");
        game.Tap("Day5");
        TakeReward(game);
        game.Run(4);
        game.Tap("Day7");
        game.Run(0.6);
        // The fifth day is taken by now, and the seventh is 7 - 5 = 2 days away. Before that, the
        // same tap pointed to Day5.
        game.Expect("It will be available for collection after 2 days.");
    });
}
