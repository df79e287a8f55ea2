/*
 * Checks the battle pass through its windows: reached steps open by themselves, the chest at the
 * end opens once a visit, and a purchase hands over the paid steps. Each test arrives at home,
 * sets up its steps with PassTests.Season and then the trophies, in that order because a new
 * season resets them. OpenPass or a tap on the bar opens the window, and TakeAll claims until no
 * more reward windows come. The tests then compare coins, hints and the ids in ownedList with what
 * the steps promise.
 */
using Scripts_Game.Managers;
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class PassWindowTests
{
    static BattlePassData Progress => Player.BattlePassData.Value;

    static int Coins => Player.Coin.Value;

    // Before a reward opens by itself, as it opens, and behind the first.
    [Theory, InlineData(30), InlineData(61), InlineData(62), InlineData(150)]
    public void A_reached_step_opens_by_itself_whole_and_once_also_after_a_kill(int frames) => Play.Game(frames,
        (game, frames) =>
        {
            Arrive(game, 19);
            PassTests.Season(game, (0, 10, "10,-1,5;11,-1,1;26,6,1"), (0, 20, "10,-1,70"), (0, 30, "10,-1,1000"));
            Player.BattlePass.Value = 20;
            game.Keep("before", (Coins, Player.Hint1.Value));
            // Stores the trophies before the window opens, so that the second run knows of the
            // reached steps however early the kill comes.
            Store.Flush();
            OpenPass(game);
            for (int frame = 0; frame < frames; frame++)
                game.Step();
            game.Kill();
        },
        (game, _) =>
        {
            Arrive(game, 19);
            OpenPass(game);
            TakeAll(game);
            Assert.Equal(["0", "1"], Progress.ownedList.Order());
            var (coins, hints) = game.Kept<(int, int)>("before");
            // Steps 0 and 1 give 5 + 70 coins and one hint; the step at 30 is out of reach with 20
            // trophies.
            Assert.Equal((coins + 75, hints + 1), (Coins, Player.Hint1.Value));
            Assert.True(AppEngine.GetSystem<HeadSystem>().IsHeadFrameOwned("6"));
        });

    [Fact]
    public void The_chest_at_the_end_opens_once_a_visit_and_keeps_the_trophies_that_are_left() => Play.Game(game =>
    {
        Arrive(game, 19);
        PassTests.Season(game, (0, 10, "10,-1,1"), (0, 20, "10,-1,2"), (2, 100, "10,-1,50"));
        Player.BattlePass.Value = 250;
        // The last step is at 20, so 230 trophies count for the chest. The first visit pays 1 + 2
        // + 50 and leaves 130, shown as a full 100/100; the second pays 50 and leaves 30; the
        // third pays nothing.
        int coins = Coins;
        (int Coins, string Way)[] visits = [(coins + 53, "100/100"), (coins + 103, "30/100"), (coins + 103, "30/100")];
        foreach (var visit in visits)
        {
            OpenPass(game);
            TakeAll(game);
            Assert.Equal(visit, (Coins, game.Find("TriviaPassDialog/Count").Get<Label>()!.Text));
            game.Tap("TriviaPassDialog/Btn_Close");
            game.Until(() => UIManager.isEmpty());
        }
        // BoxValue is the trophy count used up so far: 20 for the steps and 100 for each of the
        // two chests.
        Assert.Equal((220, 2), (Progress.BoxValue, Progress.GetBoxCount));
    });

    [Fact]
    public void The_paid_track_opens_when_it_is_paid_and_hands_over_what_is_reached_one_window_at_a_time() => Play.Game(game =>
    {
        Arrive(game, 19);
        PassTests.Season(game, (0, 10, "10,-1,5"), (1, 10, "10,-1,10;11,-1,1;12,-1,1"), (1, 20, "26,6,1"), (1, 30, "13,-1,1"), (1, 99, "10,-1,1000"));
        Player.BattlePass.Value = 30;
        OpenPass(game);
        TakeAll(game);
        // Read after the free step was claimed, so the later sums contain the paid steps alone.
        int coins = Coins;

        game.Tap("PayBattlePassReward");
        game.Tap("TriviaPassBuyDialog/Btn_Buy");
        game.Tap("StoreSheet/Btn_Cancel");
        game.Run(2);
        // Neither a cancelled sheet nor the success of another product may open the track or close
        // the buying window.
        EventDispatcher.TriggerEvent(GlobalEvents.PurchaseSuccessful, DataManager.ShopData.GetIapProduct("tovel.goldenwheel")!);
        Assert.Equal((false, coins, true), (Progress.IsPay, Coins, game.Shows("TriviaPassBuyDialog")));

        game.Tap("TriviaPassBuyDialog/Btn_Buy");
        game.Tap("StoreSheet/Btn_Buy");
        game.Wait("CommonRewardDialog");
        // As the first window opens, the free step and the three paid ones are already booked as
        // owned. The windows that follow just show them, so the coins do not rise again.
        Assert.Equal((true, coins + 10, 4), (Progress.IsPay, Coins, Progress.ownedList.Count));
        Assert.Single(UIManager.UIStackManager.ListPopupWindow.OfType<CommonRewardDialog>());
        TakeAll(game);
        Assert.Equal((coins + 10, 1), (Coins, Player.Hint3.Value));
        Assert.Empty(DataManager.ShopData.PendingProductList);
        Assert.False(game.Shows("TriviaPassDialog/Btn_Buy"));
    });

    [Fact]
    public void Home_offers_nothing_else_before_the_pass_that_it_opened_is_closed() => Play.Game(game =>
    {
        Arrive(game, 19);
        PassTests.Season(game, (0, 10, "10,-1,5"), (0, 20, "10,-1,70"));
        Player.BattlePass.Value = 20;
        game.Tap("PassBar");
        game.Wait("CommonRewardDialog");
        TakeAll(game);
        // The rewards are gone but the pass window is still open, and that alone must keep the
        // machine at home busy.
        Assert.False(Machine.IsIdle());
        game.Tap("TriviaPassDialog/Btn_Close");
        game.Until(() => Machine.IsIdle());
    });

    /// <summary>
    /// Returns as soon as the window exists, without waiting for its rewards, so a caller can count
    /// frames from there.
    /// </summary>
    static void OpenPass(Driver game)
    {
        game.Until(() => Pass.isInit);
        game.EmptyScreen();
        UIManager.OpenUIAsync(BattlePass.Window, null, true);
        game.Until(() => UIManager.GetUI(BattlePass.Window) != null);
    }

    /// <summary>Claims in every window that comes, until the pass is left alone.</summary>
    internal static void TakeAll(Driver game)
    {
        // Ends after three seconds without a reward window. Each one that shows up starts the
        // count anew, even when none of its buttons took the press yet, so the press is tried
        // again.
        for (double quiet = 0; quiet < 3; quiet += 0.1)
        {
            game.Run(0.1);
            if (UIManager.GetTopUI() is not (CommonRewardDialog or CommonSingleRewardDialog))
                continue;
            // Any stops at the first main button that accepts the press, so one round presses no
            // second one.
            UIManager.GetTopUI()!.Node.AllBelow<Button>(hiddenToo: false).Any(button => button.IsMain && button.Press());
            quiet = 0;
        }
        Assert.IsType<BattlePassDialog>(UIManager.GetTopUI());
    }
}
