/*
 * Drives the event's task list and its exchange shop through the paths the game uses: progress
 * arrives as a dispatched event, claims and purchases go to the two managers, and coins link both,
 * since tasks pay them and the shop takes them. Begin must come first in a test that needs a
 * running event, as it sets the level before the event is published. After a clock change the
 * tests run six seconds so that the managers can notice the new time. The last test follows the
 * task window on screen while its event is replaced and then closed.
 */
using Framework;
using TaskSystem;
using static Tovel.Tests.Seasons;
using TaskType = TaskSystem.Task.TaskType;

namespace Tovel.Tests;

/// <summary>The event's tasks count what is done, pay once, and come back on time; the exchange shop takes what they paid.</summary>
public class EventTaskTests
{
    static SummerTaskManager Tasks => SummerTaskManager.Instance;

    static SummerShopManager Shop => SummerShopManager.Instance;

    static int Coins => SummerTaskManager.GetSummerCoin();

    /// <summary>
    /// Searches the lists of the task types for the id. First throws on an unknown id, so a wrong
    /// number fails here and not as a null later.
    /// </summary>
    static SummerTask One(int id) => Enum.GetValues<SummerTaskType>().SelectMany(Tasks.GetTasksByType).First(task => task.id == id);

    static void Report(TaskType type, int amount = 1) => EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, type, amount);

    /// <summary>
    /// Level 60 is set before publishing; at level 29, as the first test shows, reported progress
    /// isn't counted.
    /// </summary>
    static void Begin(Driver game, string name = "Summer2026")
    {
        Player.ClassicLevel.Value = 60;
        game.PublishEvent(name);
        game.Run(6);
    }

    [Fact]
    public void Progress_and_claims_outlast_a_kill_and_are_paid_once() => Play.Game(
        game =>
        {
            Player.ClassicLevel.Value = 29;
            game.PublishEvent("Summer2026");
            Report(TaskType.ConsumeItem);
            Assert.Equal(0, One(2).currentCount);

            Begin(game);
            // Task 1004 adds up the three reports, 4 + 5 + 1 = 10, while 2001 stands at 5.
            Report(TaskType.Main, 4);
            Report(TaskType.Tile, 5);
            Report(TaskType.AnyLevel);
            Assert.Equal((1, 10, 5), (One(4).currentCount, One(1004).currentCount, One(2001).currentCount));
            Tasks.ClaimTaskReward(1004);
            // The repeated claim of 1004 and the claim of the unfinished 2001 must both pay
            // nothing, so 15 coins is what a single payment leaves, even after the restart.
            Tasks.ClaimTaskReward(1004);
            Tasks.ClaimTaskReward(2001);
            game.Kill();
        },
        game =>
        {
            game.Run(2);
            Assert.Equal((15, 1), (Coins, Player.Bee.Value));
            Assert.True(One(1004).isRewarded);
            Assert.Equal((5, false), (One(2001).currentCount, One(2001).isCompleted));
            Tasks.ClaimTaskReward(1004);
            Assert.Equal(15, Coins);
        });

    [Fact]
    public void The_greeting_comes_back_after_two_hours_for_twice_the_coins_and_the_day_begins_at_five() => Play.Game(game =>
    {
        Begin(game);
        Tasks.ClaimTaskReward(0);
        Assert.Equal(5, Coins);
        // 7300 s is just over two hours. The greeting is then complete again with a multiplier of
        // 2, so the second claim adds 2 x 5 coins to the first 5.
        game.Do("clock +7300");
        game.Run(6);
        Assert.Equal((true, false, 2), (One(0).isCompleted, One(0).isRewarded, Tasks.GetTaskRewardMultiplier(0)));
        Tasks.ClaimTaskReward(0);
        Assert.Equal(15, Coins);
        // Another two hours change nothing: after the doubled claim the greeting stays rewarded
        // until the next day.
        game.Do("clock +7300");
        game.Run(6);
        Assert.True(One(0).isRewarded);

        Report(TaskType.ConsumeItem, 3);
        // One minute before five it is still the old day. Two minutes later task 2 starts afresh
        // and the greeting's multiplier is back to 1, while 1001 keeps its 3 because it runs by
        // the week.
        game.Do("clock 2026-03-12T04:59");
        game.Run(6);
        Assert.Equal((true, 3), (One(2).isCompleted, One(1001).currentCount));
        game.Do("clock 2026-03-12T05:01");
        game.Run(6);
        Assert.Equal((false, 3, 1), (One(2).isCompleted, One(1001).currentCount, Tasks.GetTaskRewardMultiplier(0)));
        // A time exactly on a weekly reset yields the one seven days later, not itself.
        Assert.Equal(new DateTime(2026, 3, 16, 5, 0, 0), Tasks.GetNextWeeklyResetTime(new DateTime(2026, 3, 9, 5, 0, 0)));
    });

    /// <summary>
    /// Text that can't be parsed, a missing list, and a list with one sound entry beside one that
    /// has an id but no counts.
    /// </summary>
    [Theory, InlineData("{ not json"), InlineData("""{"progressDataList":null}"""), InlineData("""{"progressDataList":[{"taskId":1002,"currentCount":10,"targetCount":20},{"taskId":7}]}""")]
    public void Broken_progress_leaves_a_playable_list_and_a_new_target_keeps_the_share(string stored) => Play.Game(stored, (game, stored) =>
    {
        Begin(game);
        // Stored after Begin, so the value expected for 1002 can show only if the manager reads
        // the store again.
        Store.SetText("SummerTaskProgress", stored);
        Player.IsRemoveAd.Value = true;
        EventDispatcher.TriggerEvent(GlobalEvents.RemoveAD);
        // 10 of 20 is half, and half is kept when the target differs: 500 stands for a present
        // target of 1000.
        Assert.Equal(stored.Contains("1002") ? 500 : 0, One(1002).currentCount);
        Report(TaskType.ConsumeItem);
        Assert.True(One(2).isCompleted);
    });

    [Fact]
    public void A_good_keeps_its_limit_until_its_day_and_a_look_is_sold_once() => Play.Game(game =>
    {
        Begin(game);
        ItemMgr.AddItem(MarketingActivityControl.CurrentInventoryType, 1000, RewardLocation.Activity);
        var (bee, frame) = (Shop.allItems.Find(good => good.itemDatas[0].itemType == InventoryType.Bee)!, Shop.allItems[0]);
        // The first bee costs 20 of the 1000 coins; the second is refused by its limit and must
        // cost nothing. The frame then takes 400.
        Assert.Equal((true, false, 980), (Shop.PurchaseItem(bee.id), Shop.PurchaseItem(bee.id), Coins));
        Assert.Equal((true, 580, true), (Shop.PurchaseItem(frame.id), Coins, frame.IsSoldOut));
        game.Run(6);
        // Two goods were bought, yet task 2003 counts one: the frame is a look, the bee isn't.
        Assert.Equal((1, 1), (bee.currentPurchaseCount, One(2003).currentCount));

        // A look that came from elsewhere counts, too, and can't be bought again.
        var picture = Shop.allItems.Find(good => good.itemDatas[0].itemType == InventoryType.HeadPortrait)!;
        game.Do($"call avatar {picture.itemDatas[0].subId}");
        game.Run(6);
        Assert.Equal((2, false), (One(2003).currentCount, Shop.PurchaseItem(picture.id)));

        // A minute past midnight already clears the bee's count, whereas the tasks' day turns at
        // five. The frame keeps its count because a look is sold once.
        game.Do("clock 2026-03-12T00:01");
        game.Run(6);
        Assert.Equal((0, 1, true), (bee.currentPurchaseCount, frame.currentPurchaseCount, Shop.PurchaseItem(bee.id)));

        // The next event's first purchase must not fall to a date of this one.
        game.PublishEvent("Spring2026");
        ItemMgr.AddItem(MarketingActivityControl.CurrentInventoryType, 100, RewardLocation.Activity);
        game.Do("clock 2026-03-14T10:00");
        game.Run(6);
        Assert.True(Shop.PurchaseItem(bee.id));
        // This run would clear the count if the purchase had been filed under an earlier date, and
        // the bee could then be bought twice in a day.
        game.Run(6);
        Assert.False(Shop.PurchaseItem(bee.id));
    });

    [Fact]
    public void A_window_leaves_with_its_event_and_gives_way_to_the_next() => Play.Game(game =>
    {
        HomeScreen.Pretend("ActivityShopUI");
        HomeScreen.Arrive(game, 60);
        game.PublishEvent("Summer2026");
        HomeScreen.Return(game);
        game.Tap("Right/Event");
        game.Run(1);
        game.Expect("Summer Splash");

        game.Tap("EventTasks");
        game.Wait(nameof(SummerTaskUI));
        game.Idle();
        // Published while the task window is open: the window has to close by itself, and the page
        // behind it must already show the new event.
        game.PublishEvent("Christmas2025");
        game.WaitGone(nameof(SummerTaskUI));
        game.Expect("Winter Lights");
        // The names event-coin and event.foot resolve by the current event, so they are looked up
        // after the new one is published.
        Assert.Equal(("items/stocking-coin", Colour.Parse("leaf.foot")), (Catalog.Resolve("event-coin"), Colour.Parse("event.foot")));
        game.Tap("EventTasks");
        game.Wait(nameof(SummerTaskUI));
        game.Idle();
        game.Expect("Winter tasks");
        // Closing the event also takes the window away, leaving a page that offers a reminder and
        // a home screen without the entrance.
        game.Publish("MarketingActivityConfig", """{ "IsOpen": false }""");
        game.WaitGone(nameof(SummerTaskUI));
        game.Expect("Opens in");

        game.Tap("Btn_Remind");
        game.Expect("We'll remind you");
        Assert.Contains(" is open", game.Do("call reminders"));
        game.Tap("Tab_Home");
        game.Run(1);
        Assert.False(game.Shows("Right/Event"));
    });
}
