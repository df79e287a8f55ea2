/*
 * Plays the prize wheel through its windows and compares the player's holdings before and after
 * each spin. Kinds and Purse are parallel: the position of a kind in one is the position of its
 * amount in the other, which is how a prize is matched to a change. CheckSpin carries out a whole
 * spin, while the other tests interrupt it, leave it owed or change what the first one costs.
 */
using Scripts_Game.Managers;
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class WheelTests
{
    const string Golden = "GoldenTurntableDialog";

    static TurntableSystem Wheel => AppEngine.GetSystem<TurntableSystem>();

    static InventoryType[] Kinds => [InventoryType.Coin, .. Enumerable.Range((int)InventoryType.Hint1, 4).Select(kind => (InventoryType)kind), InventoryType.Bee];

    /// <summary>
    /// Read anew at each use, so a copy has to be taken before a spin to have something to compare
    /// with.
    /// </summary>
    static int[] Purse => [.. Kinds.Select(kind => InventoryData.CounterOf(kind)!.Value)];

    [Fact]
    public void Every_spin_lands_on_what_it_pays_from_the_free_one_to_the_last_golden_one() => Play
        .Before(() => Outside.Set("ads", "fill"))
        .Game(game =>
        {
            Arrive(game);
            game.Until(Wheel.IsReady);
            game.Tap("Left/Wheel");
            game.Wait("Btn_Roll");
            CheckSpin(game, "TurntableDialog", 1);

            for (int spin = 0; spin < 3; spin++)
            {
                // Nothing is tapped to get here: the golden window has to open by itself after the
                // normal spin.
                game.Wait($"{Golden}/Btn_Pay", 10);
                CheckSpin(game, Golden, 5);
            }
            // After the third golden spin the normal wheel is back and takes clicks again, but its
            // roll button stays off until the rest of 72000 seconds is over.
            game.Until(() => UIManager.GetWindow<TurntableDialog>(TurntableDialog.Normal) is { ResponseClick: true, rollBtn.Interactive: false });
            Assert.False(Machine.IsIdle());
            Assert.Empty(DataManager.ShopData.PendingProductList);

            game.Do("clock +72000");
            game.Until(() => UIManager.GetWindow<TurntableDialog>(TurntableDialog.Normal)!.rollBtn.Interactive);

            // Home has waited for both wheels, and goes on with the new day.
            game.Tap("Btn_Close");
            game.Wait("DailySevenDaysRewardsDialog");
        });

    // No frame: the spin never happened. One frame: it has only begun. More: it turns, and stands.
    [Theory, InlineData(0), InlineData(1), InlineData(120), InlineData(360)]
    public void A_kill_while_it_turns_neither_loses_the_prize_nor_gives_another_spin(int frames) => Play.Game(frames,
        (game, frames) =>
        {
            Arrive(game);
            game.EmptyScreen();
            game.Open("TurntableDialog");
            game.Keep("purse", Purse);
            // Flushed before the press, so this cannot be what saves the result of the spin; the
            // spin has to see to that itself before the kill.
            Store.Flush();
            game.Find("Btn_Roll").Get<Button>()!.Press();
            for (int frame = 0; frame < frames; frame++)
                game.Step();
            game.Kill();
        },
        (game, frames) =>
        {
            game.UntilStarted();
            // Even a single frame uses up the free turn, so the prize must have been granted by
            // then as well.
            Assert.Equal(frames == 0 ? SectionType.free : SectionType.pay, Wheel.CurSection);
            var won = Purse.Zip(game.Kept<int[]>("purse"), (now, before) => now - before).ToArray();
            // Exactly one kind may have grown, which rules out both a lost prize and a second one.
            Assert.Equal(frames == 0 ? 0 : 1, won.Count(count => count > 0));
            if (frames > 0)
                Assert.Contains(Wheel.GetWheelRewards(false), prize => won[Array.IndexOf(Kinds, prize.type)] == prize.count);
        });

    [Fact]
    public void A_paid_spin_stays_owed_until_the_wheel_can_turn_and_other_purchases_turn_nothing() => Play.Game(game =>
    {
        Arrive(game);
        game.EmptyScreen();
        // Uses up the free turn without the window, so that the golden wheel opened below is on a
        // paid turn.
        Wheel.OnRollStart();
        Wheel.OnRollEnd();
        game.Open(Golden);
        var before = Purse;
        // A purchase of another product and then a cancelled one must both leave the purse as it
        // was.
        EventDispatcher.TriggerEvent(GlobalEvents.PurchaseSuccessful, DataManager.ShopData.GetIapProduct("tovel.battlepass")!);
        game.Tap("Btn_Pay");
        game.Tap("StoreSheet/Btn_Cancel");
        game.Run(2);
        Assert.Equal(before, Purse);

        string weights = Wheel.configData!.PayProbability;
        // Without weights no slot can be drawn, so the purchase succeeds but the spin cannot. It
        // stays pending in GetReward and the pay button remains.
        Wheel.configData.PayProbability = "";
        game.Tap("Btn_Pay");
        game.Tap("StoreSheet/Btn_Buy");
        game.Wait("Can`t Roll Now!");
        Assert.Equal((PurchaseItemState.GetReward, true), (Assert.Single(DataManager.ShopData.PendingProductList).State, game.Shows("Btn_Pay")));

        Wheel.configData.PayProbability = weights;
        // This tap redeems the pending purchase: the prize arrives and no store sheet appears, so
        // the player does not pay twice.
        game.Tap("Btn_Pay");
        game.Run(1);
        Assert.False(game.Shows("StoreSheet"));
        Assert.NotEqual(before, Purse);
        Assert.Empty(DataManager.ShopData.PendingProductList);
    });

    [Fact]
    public void Where_no_spin_is_free_the_first_one_is_for_a_video() => Play
        .Before(() => Outside.Set("ads", "fill"))
        .Game(game =>
        {
            Arrive(game);
            (Wheel.configData!.FreeTimes, Wheel.configData.AdFreeTimes) = (0, 1);
            // The section is awaited too, because the changed counts have to show as a video turn
            // before the wheel is opened.
            game.Until(() => Wheel.IsReady() && Wheel.CurSection == SectionType.ad_free);
            game.Tap("Left/Wheel");
            game.Tap("Btn_Video");
            game.WatchToEnd();
            game.Wait(Golden, 20);
        });

    /// <summary>Spins, and compares the slot below the pointer with what the player has got.</summary>
    static void CheckSpin(Driver game, string window, int times)
    {
        var before = Purse;
        game.Tap($"{window}/{(times == 1 ? "Btn_Roll" : "Btn_Pay")}");
        if (times > 1)
            game.Tap("StoreSheet/Btn_Buy");
        game.Wait($"{window}/Prize", 20);
        var wheel = game.Find(window).Get<TurntableDialog>()!;
        // The pointer is at the top, so the winning slot is the one whose icon has the largest Y,
        // read only after the prize is shown.
        var slot = wheel.turntableItems.MaxBy(item => item.iconImg.Node.LayoutPosition.Y)!;
        var prize = Wheel.GetWheelRewards(times > 1)[slot.index];
        int[] due = [.. before];
        // A golden spin pays fivefold: a slot with count 2 adds 10. The whole array is compared,
        // so a change in another kind fails too. A prize type missing from Kinds would give index
        // -1 and throw.
        due[Array.IndexOf(Kinds, prize.type)] += prize.count * times;
        Assert.Equal(due, Purse);
        // Waits for the spin to finish completely, so the caller can go on to the next window.
        game.Wait($"{window}/Btn_Close", 10);
    }
}
