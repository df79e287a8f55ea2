/*
 * Checks the life of a seasonal event, from its announcement through its running time to the wipe
 * that the next one brings. MakeProgress leaves traces in the stores that belong to an event, and
 * Progress tells for each whether it is still there, so a test can demand that all survive or that
 * all are gone. The wipe hangs on the saved event name: it happens when a different event begins,
 * not on a restart, a changed date or an unreadable configuration. Other tests ask which features
 * are open by event, level and time, and play the main line while an event runs.
 */
using System.Globalization;
using static Tovel.Game.MarketingActivityControl;
using static Tovel.Game.MarketingRelativeSystem;
using static Tovel.Tests.Boards;
using static Tovel.Tests.Seasons;

namespace Tovel.Tests;

/// <summary>A seasonal event begins, is noticed once, opens its features and wipes the last one's progress.</summary>
public class SeasonalEventTests
{
    // A number of each feature's own, with what it is after a wipe.
    static readonly (string Key, int Fresh)[] Counters =
    [
        ("fiveyear_level_330280", 0), ("TileGameCurLevel_Activity", 1), ("TileGameArchiveLevel_Summer", 0),
        ("LocalData.CelebrationSprintHasShowAllRewards.CollectItem", 0),
    ];

    [Fact]
    public void An_event_is_noticed_once_and_only_the_next_one_wipes_its_progress() => Play.Game(
        game =>
        {
            Player.ClassicLevel.Value = 200;
            Assert.Equal((false, "None", ""), (IsOpen(), Events.SaveEventName.Value, OpenFeatures));
            var heard = new List<string>();
            // Both events are recorded in one list so that their order is checked as well: the
            // notice of a new event comes before that of the change.
            OnNewActivityStartEvent += config => heard.Add("new " + config.EventName);
            OnConfigChangeEvent += _ => heard.Add("change");

            game.PublishEvent("Spring2026");
            MakeProgress();
            // The same event with another end date. It raises the change event again and moves
            // EndDate, but isn't new and must keep the progress.
            game.PublishEvent("Spring2026", to: "2026/04/02");

            Assert.Equal(["new Spring2026", "change", "change"], heard);
            Assert.Equal(new DateTime(2026, 4, 2), Events.EndDate);
            Assert.True(Events.GetMaxCollectedCount(WordLevelMode.Mode0) > 0);
        },
        game =>
        {
            game.Run(2);
            Assert.True(IsOpen());
            Assert.DoesNotContain(false, Progress());
            // The wipe takes place as soon as the event is published, without any time passing.
            game.PublishEvent("Summer2026");
            Assert.DoesNotContain(true, Progress());
            game.Run(0.5);
            game.Kill();
        },
        game =>
        {
            // The saved name is that of the event's kind, not the published Summer2026.
            Assert.Equal("SummerActivity", Events.SaveEventName.Value);
            Assert.DoesNotContain(true, Progress());
        });

    [Fact]
    public void An_announced_event_waits_for_its_day_and_then_begins_with_the_start_of_the_game() => Play.Game(
        game =>
        {
            game.PublishEvent("Summer2026");
            MakeProgress();
            // The start lies in the future, so nothing is open, and the old event stays current
            // with its progress untouched.
            game.PublishEvent("Spring2026", from: "2026/3/13");
            Assert.Equal((false, MarketingActivityEnums.SummerActivity), (IsOpen(), CurrentEventName));
            Assert.DoesNotContain(false, Progress());
            // Three days ahead, past the announced start. The next run finds the event open
            // without a new publication and makes the wipe then.
            game.Do("clock +259200");
        },
        game =>
        {
            game.Run(2);
            Assert.Equal((true, "SpringActivity"), (IsOpen(), Events.SaveEventName.Value));
            Assert.DoesNotContain(true, Progress());
            MakeProgress();
        },
        game =>
        {
            // A further start during the same event must not wipe again, which would happen if the
            // saved name were not kept.
            game.Run(2);
            Assert.DoesNotContain(false, Progress());
        });

    [Fact]
    public void Each_event_opens_its_own_features_from_level_30() => Play.Game(game =>
    {
        // The features that three of the events share, in the order in which OpenFeatures names
        // them; a different order would fail the comparison.
        const string Season = "Tile Word SignIn NormalChainGift TileChainGift Brix3dChainGift";
        (string Name, bool Tasks, string Open, string WithLogic)[] events =
        [
            ("ThreeYearActivity", true, "SignIn NormalChainGift TileChainGift", "SignIn NormalChainGift TileChainGift"),
            ("Christmas2025", true, Season + " Task", Season + " Logic Task"),
            ("Spring2026", false, Season, Season + " Logic"),
            ("Summer2026", true, Season + " Task", Season + " Logic Task"),
            ("Anniv5thActivity", true, "Tile ChainGift TileGift Word SignIn", "Tile ChainGift TileGift Word SignIn Logic"),
            ("summer2026", true, "", ""),
        ];
        // A row gives the event, whether its tasks are switched on, and the features expected
        // without and with the logic game. The last row differs from Summer2026 just in its first
        // letter and opens nothing, so names are compared by case.
        foreach (var (name, tasks, open, withLogic) in events)
        {
            game.PublishEvent(name, tasks: tasks);
            // Level 29 opens nothing, even with the logic level high enough. Level 30 opens the
            // features, and Logic joins them when the logic level goes from 5 to 6. The name
            // stands on both sides so that a failure tells which event it was.
            Assert.Equal((name, "", open, withLogic), (name, At(29, 6), At(30, 5), At(30, 6)));

            // With all its days signed the sign-in closes, except in Anniv5thActivity. The next
            // event's wipe clears these days, without which SignIn would be missing from the
            // following row.
            for (int day = 0; day < ChristmasSystem.TotalDays; day++)
                Events.SetChristmasSignInRewardDic(Clock.Now.AddDays(day), true);
            Assert.Equal(name == "Anniv5thActivity", IsSystemOpen(SignIn));
        }

        // Sets both levels before reading, as OpenFeatures is worked out from the state at that
        // moment.
        static string At(int mainLevel, int logicLevel)
        {
            (Player.ClassicLevel.Value, Player.LogicCurLevel.Value) = (mainLevel, logicLevel);
            return OpenFeatures;
        }
    });

    [Fact]
    public void The_period_leaves_out_both_its_ends_and_the_home_screen_tells_only_of_an_open_event() => Play.Game(game =>
    {
        int visits = 0;
        OnHomeEvent += () => visits++;
        HomeScreen.Arrive(game, 40);
        // Arriving at home without an open event must not raise OnHomeEvent; the return after
        // publishing raises it once.
        Assert.Equal(0, visits);
        game.PublishEvent("Summer2026");
        HomeScreen.Return(game);
        Assert.Equal(1, visits);

        var (start, end, second) = (CurrentConfig.StartTime, CurrentConfig.EndTime, TimeSpan.FromSeconds(1));
        // At the exact start and the exact end the feature is closed, and one second inside either
        // it is open. The level condition doesn't depend on the period and holds at all four
        // times.
        foreach (var (time, open) in ((DateTime, bool)[])[(start, false), (start + second, true), (end - second, true), (end, false)])
        {
            // Shift takes a difference, so the distance from now puts the clock on the wanted
            // time, forwards or backwards.
            Clock.Shift(time - Clock.Now);
            Assert.Equal((time, open, true), (time, IsSystemOpen(Word), IsSystemLevelReady(Word)));
        }
    });

    /// <summary>
    /// Broken JSON, a date that can't be read, and a document that is valid but null.
    /// </summary>
    [Theory, InlineData("{ not json"), InlineData("""{ "IsOpen": true, "StartTime": "soon" }"""), InlineData("null")]
    public void An_unreadable_event_changes_nothing_and_does_not_hold_up_the_start(string text) => Play.Game(text,
        (game, text) =>
        {
            game.PublishEvent("Summer2026");
            MakeProgress();
            game.Publish("MarketingActivityConfig", text);
            // The running event stays open when its replacement can't be read.
            Assert.True(IsOpen());
        },
        (game, _) =>
        {
            game.Run(2);
            // After the restart no event is open, but the old one's name and progress remain, so a
            // later sound configuration for it would find them.
            Assert.Equal((false, MarketingActivityEnums.SummerActivity), (IsOpen(), CurrentEventName));
            Assert.DoesNotContain(false, Progress());
        });

    [Fact]
    public void A_signed_day_stays_signed_in_another_region() => Play.Game(game =>
    {
        var region = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        region.DateTimeFormat.ShortDatePattern = "dd.MM.yyyy";
        var (today, yesterday) = (Clock.Now, Clock.Now.AddDays(-1));

        CultureInfo.CurrentCulture = region;
        // Writes a key as this region formats dates, day first. It must be found while the region
        // is set, and the day signed by the method must be found under another culture.
        Events.SignInRewardDic[yesterday.Date.ToString(region)] = true;
        Events.SetChristmasSignInRewardDic(today, true);
        Assert.True(Events.IsSignedOn(yesterday));

        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Assert.True(Events.IsSignedOn(today));
        // The next day must not count as signed, so the lookup can't simply accept whatever it
        // finds.
        Assert.False(Events.IsSignedOn(today.AddDays(1)));
    });

    [Theory, InlineData("Summer2026"), InlineData("Anniv5thActivity"), InlineData("ThreeYearActivity")]
    public void During_an_event_the_main_line_plays_on_and_nothing_leads_to_a_missing_window(string name) => Play.Game(name, (game, name) =>
    {
        Ways.SkipGuides();
        HomeScreen.Arrive(game, 120);
        game.Run(3);
        // Taken before the event is published, so that the comparison below shows that the event
        // adds no entrance but its own.
        var entrances = Stage.FindAll<BaseEntranceBtn>();
        var opened = new List<string>();
        // Collects the name of each window requested from here on. At the end none may be one that
        // UIManager lists as later.
        EventDispatcher.AddEventListener<string>("OpenUI", opened.Add);

        game.PublishEvent(name);
        game.Publish("LogicPuzzleConfig", """{ "IsOpen": true }""");
        HomeScreen.Return(game);
        game.Run(3);
        Assert.True(IsOpen());
        Assert.Equal(entrances, Stage.FindAll<BaseEntranceBtn>().Where(entrance => entrance is not EventEntrance));

        // Solving level 120 during the event must lead to 121, as on a day without one.
        game.OpenLevel(120);
        game.Solve();
        game.Wait("levelBtn", 30);
        Assert.Equal(121, Player.ClassicLevel.Value);
        Assert.DoesNotContain(opened, UIManager.IsLater);
    });

    [Fact]
    public void A_sprint_that_runs_at_the_start_keeps_its_candles_and_pays_its_stages() => Play.Game(
        game =>
        {
            game.PublishEvent("ThreeYearActivity");
            game.OpenLevel(41);
            game.Solve();
            game.Until(() => Player.ClassicLevel.Value == 42);
            game.Kill();
        },
        game =>
        {
            game.Run(2);
            // Fetched after the restart, so the 3 candles from the solved level must have been
            // loaded from storage.
            var sprint = CelebrationSprintSystem.Running!;
            Assert.Equal(3, sprint.CurrentCollectItem.Value);
            int coins = Player.Coin.Value;
            // Puts the first stage within reach of one win: 3 + 3 = 6 candles, which pays that
            // stage's first reward.
            sprint.CelebrationSprintConfigs[0].CollectItemCount = 6;
            sprint.OnWinGame(GameMode.Classic);
            Assert.Equal((6, coins + sprint.CelebrationSprintConfigs[0].Reward1Count), (sprint.CurrentCollectItem.Value, Player.Coin.Value));

            // A shorter list must take nothing away.
            sprint.CelebrationSprintConfigs.RemoveAll(row => row.Step > 1);
            // Only the first stage is left, and its goal of 6 is already met. Another win adds
            // nothing, and GetCandlesOnWinGame says so.
            sprint.OnWinGame(GameMode.Classic);
            Assert.Equal((6, false), (sprint.CurrentCollectItem.Value, sprint.GetCandlesOnWinGame()));
        });

    /// <summary>
    /// Must be called while the event in question is current, since the coins go to that event's
    /// own currency. Something added here needs its check in Progress, which the tests use in both
    /// directions.
    /// </summary>
    static void MakeProgress()
    {
        Events.addMode0CollectedInfo.Value = new AddStickInfo { AddCount = 1 };
        Events.IsUnlockOtherMode.Value = true;
        Events.LevelStatusDic["330241"] = true;
        // A fixed date, so that Progress can ask for the same day after a test has moved the
        // clock.
        Events.SetChristmasSignInRewardDic(Driver.FirstDate, true);
        ChristmasSystem.SignDays.Value = 1;
        Events.ChainGiftStep = 2;
        Events.NextGiftData.Value = new ChainGiftCountDown { IsPassed = true };
        SnakeChainGiftPanel.GetConfigCount(SnakeChainGiftType.Normal);      // the first on a device forgets the price tier
        // Fixing the tier replaces the -1 that marks it as not yet chosen.
        Events.FixPurchasePower();
        Events.TileIndexPrefData.Value = 3;
        SystemManager.ActivityLogicSystem.OnFinishGame(10000241);
        Framework.ItemMgr.AddItem(CurrentInventoryType, 30, RewardLocation.ActivityTaskReward);
        // Seven differs from both fresh values, 0 and 1, so a counter that was missed by the wipe
        // is noticed.
        foreach (var (key, _) in Counters)
            Store.SetInt(key, 7);
        Store.SetText("Anniv5thShopPurchaseData", """{"records":[{"itemId":1}]}""");
        // A wipe leaves an empty object in this store, which is what Progress compares with.
        Store.SetText("Anniv5thSaleShopItemInfo", """{"1":2}""");
    }

    /// <summary>For each thing that <see cref="MakeProgress"/> does, whether it is still there.</summary>
    static bool[] Progress() =>
    [
        Events.addMode0CollectedInfo.Value?.AddCount > 0,
        Events.IsUnlockOtherMode.Value,
        Events.LevelStatusDic.Count > 0,
        Events.IsSignedOn(Driver.FirstDate),
        ChristmasSystem.SignDays.Value > 0,
        Events.ChainGiftStep > 0,
        Events.NextGiftData.Value.IsPassed,
        Events.ChainGiftMaxBuyValue.Value != -1,
        Events.TileIndexPrefData.Value > 0,
        SystemManager.ActivityLogicSystem.GetLevelStatus(10000241) != ActivityLogicLevelStatus.InProgress,
        Framework.ItemMgr.GetItemCountByType(CurrentInventoryType) > 0,
        .. Counters.Select(counter => Store.GetInt(counter.Key) != counter.Fresh),
        Store.GetText("Anniv5thShopPurchaseData").Contains("itemId"),
        Store.GetText("Anniv5thSaleShopItemInfo") != "{}",
    ];
}
