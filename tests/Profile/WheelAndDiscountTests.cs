/*
 * Checks the timing rules of the prize wheel and of the hint discount, the first by calling the
 * system directly and the others through server answers or the home screen. Game time is moved by
 * running the game or shifting its clock, and each expectation sits just before or just after a
 * limit. The discount passes through three stages that the tests keep apart: offered, started and
 * run out.
 */
using Scripts_Game.Managers;
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class WheelAndDiscountTests
{
    static TurntableSystem Wheel => AppEngine.GetSystem<TurntableSystem>();

    static HintDiscountSystem Discount => AppEngine.GetSystem<HintDiscountSystem>();

    [Fact]
    public void The_wheel_turns_golden_then_rests_until_its_turn_is_over() => Play.Game(game =>
    {
        (Wheel.configData!.FreeTimes, Wheel.configData.AdFreeTimes) = (0, 1);
        List<int> heard = [];
        Action<int> listener = heard.Add;
        Wheel.OnTimeUpdate += listener;
        // Added twice on purpose: five UpdateTime calls must yield five values in all, so the
        // repeated subscription is heard once.
        Wheel.OnTimeUpdate += listener;
        Wheel.ResetForTest();

        List<SectionType> sections = [];
        for (int spin = 0; spin < 4; spin++)
        {
            sections.Add(Wheel.CurSection);
            // The first spin draws from the normal rewards and later ones from the golden list, so
            // the valid index range changes with the spin.
            Assert.InRange(Wheel.RollIndex(), 0, Wheel.GetWheelRewards(spin > 0).Count - 1);
            Wheel.OnRollStart();
            // Asked in the middle of a spin, the wheel still reports 0, even on the fourth. The
            // 72000 seconds of rest show up only after the last OnRollEnd.
            Wheel.UpdateTime();
            Wheel.OnRollEnd();
        }
        Wheel.UpdateTime();
        Assert.Equal([SectionType.ad_free, SectionType.pay, SectionType.pay, SectionType.pay], sections);
        Assert.Equal([0, 0, 0, 0, 72000], heard);
        Assert.Equal((SectionType.limit, false, -1), (Wheel.CurSection, Wheel.IsEnable(), Wheel.RollIndex()));

        // 71995 + 3 is 71998, still inside the 72000 second rest; 5 more seconds make 72003 and
        // open the next turn.
        game.Do("clock +71995");
        game.Run(3);
        Assert.Equal(SectionType.limit, Wheel.CurSection);
        game.Run(5);
        Assert.Equal(SectionType.ad_free, Wheel.CurSection);
        Player.IsRemoveAd.Value = true;
        EventDispatcher.TriggerEvent(GlobalEvents.RemoveAD);
        Assert.Equal((SectionType.pay, true), (Wheel.CurSection, Wheel.IsEnable()));

        // Fields are type, count and sub id. A missing count becomes 1 and a missing sub id null,
        // as the lone 10 shows.
        Wheel.configData.Reward = "10,50|23,1,5|10";
        Assert.Equal([(10, 50, null), (23, 1, "5"), (10, 1, null)],
            Wheel.GetWheelRewards(false).Select(prize => ((int)prize.type, prize.count, prize.subId)));
    });

    [Fact]
    public void A_hint_offer_waits_through_a_restart_and_runs_from_the_moment_it_is_started() => Play.Game(
        _ =>
        {
            Assert.Equal((false, false, "no"), (Discount.IsUnlock, Discount.HasNew, Discount.CurState));
            // Level 30 is past startLevel 10 for both offers, yet hint 5 unlocks nothing and hint
            // 2 does, so the level alone is not enough.
            Discount.OnResponse(Offer(hint: 5));
            Player.ClassicLevel.Value = 30;
            Assert.False(Discount.IsUnlock);
            Discount.OnResponse(Offer(hint: 2));
        },
        game =>
        {
            // Starts at -1 so that the 0 asserted next proves the listener was called before the
            // sale began.
            int left = -1;
            Discount.OnTimeUpdate += seconds => left = seconds;
            Assert.Equal((true, true, false, 0), (Discount.IsUnlock, Discount.HasNew, Discount.IsValid, left));
            Discount.StartHintDiscount();
            // The same offer arriving during the sale must neither mark it as new again nor
            // disturb the countdown.
            Discount.OnResponse(Offer(hint: 2));
            game.Run(10.9);
            Assert.Equal((false, "Hint2_50", 20), (Discount.HasNew, Discount.CurState, Discount.HintPrice));
            Assert.InRange(left, 50, 51);
            // 10.9 + 51 is 61.9 seconds, past the duration of 60.
            game.Run(51);
            Assert.Equal((false, 0), (Discount.IsValid, left));
        });

    [Fact]
    public void A_hint_sale_begins_as_its_offer_is_closed_and_a_look_at_it_does_not_begin_it_again() => Play.Develop.Game(game =>
    {
        Arrive(game, 30);
        game.Do("call hint-offer 2 600");
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        game.Wait("HintDiscountDialog/Btn_Ok");
        // These 20 seconds with the dialog open must not use up the sale, which begins when it is
        // closed.
        game.Run(20);
        game.Expect("Erases are");
        Assert.False(Discount.IsValid || game.Shows("Right/HintSale"));
        game.Tap("Btn_Ok");
        game.Until(() => Machine.IsIdle());

        game.Run(100);
        game.Tap("Right/HintSale");
        game.Wait("HintDiscountDialog/Btn_Ok");
        game.Tap("Btn_Ok");
        game.Until(() => Machine.IsIdle());
        // Together with the 100 before, about 590 of 600 seconds are gone; 12 more end the sale.
        // Had the second look begun it again, only about 502 would have passed and it would still
        // be valid.
        game.Run(490);
        Assert.True(Discount.IsValid);
        game.Run(12);
        Assert.False(Discount.IsValid || game.Shows("Right/HintSale"));
    });

    static WebAnswer Offer(int hint) => WebAnswer.Of(Json.Write(new HintDiscountResponse
    {
        code = 200,
        group = "B",
        data = new() { id = hint, props = hint, duration = 60, price = 20, discount = 50, startLevel = 10 },
    }));
}
