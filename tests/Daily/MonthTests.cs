/*
 * Checks the window of the monthly challenge: how stars fill its four steps, what a full step
 * pays, and how the window follows a change of month. ShowStars sets up the stars and claimed
 * steps and opens the window; Steps then sums up the four steps in four letters. The gap between
 * the last shown and the current number of stars is what ShowWin lets fly in.
 */
using Scripts_Game.Managers;

namespace Tovel.Tests;

/// <summary>The steps of a month take 3, 4, 6 and 9 stars.</summary>
public class MonthTests
{
    const string Window = "DailyChallengeRewardDialog";

    /// <summary>
    /// Looked up anew at each use, because the tests close and reopen the window. It must be open.
    /// </summary>
    static DailyChallengeEventDialog Month => Stage.Find<DailyChallengeEventDialog>()!;

    /// <summary>A letter for each step: Claimed, Full, Begun, or a dot.</summary>
    static string Steps => string.Concat(Month.dailyrewardItems.Select(step =>
        step.Finish.Active ? 'C' : step.Available.Active ? 'F' : step.currentProgress.Active ? 'B' : '.'));

    /// <summary>
    /// The steps add up to 3, 7, 13 and 22 stars. With 8 stars the first two are full and the third
    /// has one of its six. With exactly 13 the third is full and the fourth counts as begun with
    /// none.
    /// </summary>
    [Theory]
    [InlineData(0, "", "B...")]
    [InlineData(2, "", "B...")]
    [InlineData(3, "", "FB..")]
    [InlineData(8, "0", "CFB.")]
    [InlineData(13, "01", "CCFB")]
    [InlineData(28, "0", "CFFF")]
    public void The_stars_stand_in_the_steps(int stars, string claimed, string steps) => Play.Game((stars, claimed, steps), (game, test) =>
    {
        ShowStars(game, test.stars, test.stars, test.claimed);
        Assert.Equal((test.steps, $"{test.stars}"), (Steps, Month.starsText.Text));
        Assert.Equal("3 7 13 22", string.Join(' ', Month.progressText.Select(text => text.Text)));
    });

    [Fact]
    public void New_stars_fly_one_by_one_and_a_full_step_pays_once() => Play.Game(
        game =>
        {
            // A step that needs a single star is full with it, though it was not begun.
            AppEngine.GetSystem<DailySystem>().MonthRewards!.data.Star2 = 1;
            // The first two steps now take 3 and 1 stars, so the third star fills one and the
            // fourth the other.
            ShowStars(game, 2, 4);
            DataManager.ProcessData.showDailyGuide = true;
            Month.ShowWin();
            game.Run(2);
            // The stars do not move until Escape has been pressed.
            Assert.Equal(("B...", "2"), (Steps, Month.starsText.Text));
            game.Key("Escape");
            game.Run(1.5);
            Assert.Equal("F...", Steps);
            game.Run(8);
            Assert.Equal("FF..", Steps);
            game.Tap("Guide/Btn_Got");
            // The last shown value has caught up, so the same stars will not fly again.
            Assert.Equal(4, Player.Stars.LastValue);

            // Adds up all four hints, so the check holds whichever kind the step gives.
            int coins = Player.Coin.Value, hints = Player.Hint1.Value + Player.Hint2.Value + Player.Hint3.Value + Player.Hint4.Value;
            game.Tap("Step1/Available");
            Assert.Equal((coins + 30, hints + 1), (Player.Coin.Value, Player.Hint1.Value + Player.Hint2.Value + Player.Hint3.Value + Player.Hint4.Value));
            game.Keep("coins", Player.Coin.Value);
            // Right after the tap, so the payment and the claimed step must already be stored.
            game.Kill();
        },
        game =>
        {
            Assert.Equal((game.Kept<int>("coins"), "1,0,0,0"), (Player.Coin.Value, Player.DailyRewardState.Value));
            game.EmptyScreen();
            game.Open(Window);
            Assert.StartsWith("C", Steps);
        });

    [Fact]
    public void The_months_pet_is_the_first_that_is_missing_and_whoever_has_all_gets_more_hints_in_its_step_alone() => Play.Game(game =>
    {
        // With 1000002 owned, 1000003 is the first that is missing; 28 stars fill the last step,
        // which gives it.
        Player.Pets.Value.AddPet("1000002");
        ShowStars(game, 28, 28);
        game.Tap("Step4/Available");
        game.Run(2);
        Assert.True(Player.Pets.Value.petItems.ContainsKey("1000003"));
        game.Key("Escape");
        game.Run(1);
        game.Open(Window);
        // Single also fails if two pets are left showing in the step.
        Assert.Equal("Pet_Fox.prefab", Month.dailyrewardItems[3].petContent.Children.Single(pet => !pet.Gone).Name);
        game.Key("Escape");
        game.Run(1);

        // Covers 1000002 to 1000014, including those already owned.
        foreach (int pet in Enumerable.Range(1000002, 13))
            Player.Pets.Value.AddPet($"{pet}");
        // Leads into a new month, whose last step can be claimed again but has no pet left to
        // give.
        Clock.Shift(TimeSpan.FromDays(31));
        AppEngine.GetSystem<DailySystem>().CheckDailyInfo();
        // The second visit shows that the extra hint is not added once more at each opening.
        for (int visit = 0; visit < 2; visit++)
        {
            ShowStars(game, 28, 28);
            Assert.Equal("1 1 1 2", string.Join(' ', Month.dailyrewardItems.Select(step => step.propText.Text)));
            game.Key("Escape");
            game.Run(1);
        }
    });

    [Fact]
    public void A_month_that_ends_under_the_open_window_makes_way_for_the_new_one_whose_topics_the_wheel_draws() => Play
        .Before(() => Clock.SetDate(new(2026, 3, 31, 23, 59, 50, DateTimeKind.Utc)))
        .Game(game =>
        {
            // A finished day hides the play button, so its return below proves that a new day has
            // begun.
            Player.ToadyFinished.Value = true;
            ShowStars(game, 4, 4);
            Assert.Equal(("MARCH", "FB..", false), (Month.monthText.Text, Steps, Month.PlayButton.Active));
            // Ten seconds were left in March. The window stays open and must change its month, day
            // and steps by itself.
            game.Do("clock +60");
            game.Run(0.2);
            Assert.Equal(("APRIL", "1", "B...", true), (Month.monthText.Text, Month.TodayDayText.Text, Steps, Month.PlayButton.Active));
            game.Tap("PlayButton");
            game.Wait("DailyChallengeWindow");
        });

    static void ShowStars(Driver game, int shown, int now, string claimed = "")
    {
        // Comes first, so that the month is set up before its stars are overwritten.
        AppEngine.GetSystem<DailySystem>().CheckDailyInfo();
        Player.Stars.Value = shown;
        // Marks the first number as already shown; whatever the next line adds is new. With equal
        // numbers nothing is left to fly.
        Player.Stars.ResetLastValue();
        Player.Stars.Value = now;
        // Each digit is the index of a step counted from 0, so "01" claims the first two.
        foreach (char step in claimed)
            DailySystem.Claim(step - '0');
        game.EmptyScreen();
        game.Open(Window);
    }
}
