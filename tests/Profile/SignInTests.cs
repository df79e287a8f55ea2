/*
 * Checks the daily sign-in: one gift a day, whichever way it is claimed, and none lost or doubled
 * by a kill. ComeHome resets the sign-ins and plays to the open calendar, and its answer is the
 * coin count that later sums build on. SignTimes, SignDays and the coins tell what was booked,
 * while ShownCoins reads what the header displays, which may lag behind.
 */
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class SignInTests
{
    const string Calendar = "DailySevenDaysRewardsDialog";

    static PlayerSignSystem Sign => AppEngine.GetSystem<PlayerSignSystem>();

    [Fact]
    public void The_first_home_visit_of_a_day_gives_its_gift_and_the_coins_count_up_as_they_land() => Play.Game(
        game =>
        {
            int coins = ComeHome(game);
            // Escape must not close the calendar; the claim button is tapped right after.
            game.Key("Escape");
            game.Run(1);
            game.Tap($"{Calendar}/Btn_Claim");
            game.Wait("CommonRewardDialog");
            // The 30 coins are booked with the claim, but the header keeps the old number until
            // they land.
            Assert.Equal((coins + 30, $"{coins}"), (Player.Coin.Value, ShownCoins(game)));

            game.Tap("ClamButton");
            game.Until(() => Machine.IsIdle() && UIManager.isEmpty(), 20);
            game.Run(3);
            Assert.Equal((coins + 30, $"{coins + 30}"), (Player.Coin.Value, ShownCoins(game)));
            Return(game);
            Assert.False(game.Shows(Calendar));
            // Three days pass, yet the next run offers day 2 and not day 4, as missed days do not
            // move the calendar on.
            game.Do($"clock +{3 * 86400}");
        },
        game =>
        {
            game.Wait($"{Calendar}/Btn_Claim");
            Assert.True(game.Shows("Day1/completedState") && game.Shows("Day2/currentState") && game.Shows("Day3/commonState"));
            int hints = Player.Hint1.Value;
            game.Tap("Day2");
            game.Wait("CommonRewardDialog");
            Assert.Equal((2, hints + 1), (Player.SignDays.Value, Player.Hint1.Value));
        });

    // No frame: the claim never happened. One frame: the reward window is not there yet. More: it is open.
    [Theory, InlineData(0), InlineData(1), InlineData(60)]
    public void A_kill_after_the_claim_neither_loses_nor_doubles_the_gift(int frames) => Play.Game(frames,
        (game, frames) =>
        {
            game.Keep("coins", ComeHome(game));
            Store.Flush();
            // Presses the button object itself, so that the frames before the kill are counted
            // from the claim.
            game.Find($"{Calendar}/Btn_Claim").Get<Button>()!.Press();
            for (int frame = 0; frame < frames; frame++)
                game.Step();
            game.Kill();
        },
        (game, frames) =>
        {
            game.Run(4);
            // Killed with no frame in between, the claim was not stored and the calendar comes
            // back to be claimed again. In the other cases it stays away, and the sums are the
            // same.
            Assert.Equal(frames == 0, game.Shows(Calendar));
            if (frames == 0)
                game.Tap($"{Calendar}/Btn_Claim");
            game.Run(2);
            Assert.Equal((1, game.Kept<int>("coins") + 30), (Player.SignTimes.Value, Player.Coin.Value));
        });

    [Fact]
    public void The_button_and_the_day_together_sign_in_once() => Play.Game(game =>
    {
        int coins = ComeHome(game);
        var day = game.Find("Day1").Get<SevenDaysSignItem>()!;
        // Both clicks come without a frame between them, so the calendar is still open for the
        // second. Claim answers null once the day is taken.
        game.Find(Calendar).Get<SevenDaysSignDialog>()!.OnClick();
        day.OnClick();
        Assert.Null(Sign.Claim("3002"));
        game.Run(2);
        Assert.Equal((1, 1, coins + 30), (Player.SignTimes.Value, Player.SignDays.Value, Player.Coin.Value));
    });

    [Fact]
    public void A_calendar_whose_sign_in_was_taken_meanwhile_gives_nothing_and_lets_the_home_screen_go_on() => Play.Game(game =>
    {
        int coins = ComeHome(game);
        // Books the day without paying its gift, so the claim that follows finds it taken. It must
        // still close the window, or home would never become idle.
        Sign.CompleteSign();
        game.Tap($"{Calendar}/Btn_Claim");
        game.Until(() => Machine.IsIdle() && UIManager.isEmpty());
        Assert.Equal((1, coins), (Player.SignTimes.Value, Player.Coin.Value));
    });

    [Fact]
    public void The_day_turns_at_midnight_a_clock_that_stood_wrong_is_forgiven_and_later_weeks_repeat_the_second() => Play.Game(game =>
    {
        Outside.Set(Outside.Network, "offline");
        // Forgets the last sign-in, so the first visit in the table is open whatever was taken
        // before.
        Sign.ResetLastSignDateForTest();
        (string Time, bool Open)[] visits =
        [
            ("2026-03-11 23:59", true), ("2026-03-11 23:59:30", false), ("2026-03-12 00:01", true),
            ("2026-03-11 12:00", false), ("2027-03-11 12:00", true), ("2026-03-13 12:00", true), ("2026-03-13 13:00", false),
        ];
        foreach (var (time, open) in visits)
        {
            // Parse leaves the kind of the time unspecified, so it is marked as UTC explicitly.
            Clock.SetDate(DateTime.SpecifyKind(DateTime.Parse(time), DateTimeKind.Utc));
            // Going back from 12 to 11 March opens nothing, but a sign-in dated a year ahead does
            // not lock the player out when the clock returns to 2026.
            Assert.True(open == Sign.CompleteSign(), time);
        }
        // From day 8 on the second week repeats: 15 is again the first day of that week and gives
        // 3008, 21 the last and gives 3014. Day 0 has no gift.
        Assert.Equal(["", "3001", "3007", "3008", "3008", "3014"], new[] { 0, 1, 7, 8, 15, 21 }.Select(Sign.GetSignGift));
        Sign.SetSignTimesForTest(14);
        Assert.Equal(("3008", "3014"), (Sign.GetCurSevenDayGift()[0], Sign.GetCurSevenDayGift()[6]));
    });

    [Fact]
    public void The_older_panel_takes_the_gift_of_its_own_day() => Play.Game(game =>
    {
        Arrive(game);
        game.Do("call sign-ins 5");
        int coins = Player.Coin.Value;
        // The panel claims by itself on opening: five sign-ins are booked, so it pays the sixth.
        // Its continue button appears after the reward window is dealt with.
        UIManager.OpenUIAsync("SignPanel.prefab", null, true);
        game.Wait("CommonRewardDialog");
        Assert.False(game.Shows("continueButton"));
        game.Wait("ClamButton");
        game.Tap("ClamButton");
        game.Wait("continueButton", 15);
        Assert.Equal((6, coins + 60), (Player.SignTimes.Value, Player.Coin.Value));
    });

    static string ShownCoins(Driver game) => game.Find("Header/Coins").Below<Label>()!.Text;

    /// <summary>Plays to the open calendar, and answers the coins that the player has then.</summary>
    static int ComeHome(Driver game)
    {
        // The sign-ins are set back before the level is called, so the home screen that follows
        // finds the gift of day 1 waiting.
        game.Run(2);
        game.Do("call sign-ins 0");
        game.Do("call level 5");
        game.Wait($"{Calendar}/Btn_Claim");
        game.Run(1);
        return Player.Coin.Value;
    }
}
